/** What a command leads to, told from its texts alone. */
import type { Expectation, Family, Row } from './family';
import { families } from './familyOf';

const takers = new Map(
  families.flatMap((family) =>
    Object.entries(family.commands).map(([name, { to = [] }]) => [`${name} ${to[0] ?? family.group}`, family]),
  ),
);

/** The kind of component that takes the command. */
export const takerOf = ([name, , sub]: Row): Family | undefined => takers.get(`${name} ${sub}`);

/** Whether a hub that sleeps would lose the command. */
export const wakesHub = (command: Row): boolean => takerOf(command)?.commands[command[0] ?? '']?.wakes ?? false;

/** The system of its hub that must be awake before one of several commands is sent, as the address of its row. */
export function sleeperOf(command: Row): Row | undefined {
  const [, uid = '', , , proto = ''] = command;
  const system = takerOf(command)?.asleep;
  return system === undefined ? undefined : [uid, system, '0', proto];
}

/** Milliseconds that a hub needs after the command before it takes another one. */
export const restAfter = (command: Row): number => takerOf(command)?.commands[command[0] ?? '']?.rests ?? 0;

/** What the component's row must show once the command has worked, for each field that tells. */
export function expectationsOf(command: Row): readonly Expectation[] {
  const [name = '', , , , , ...texts] = command;
  return takerOf(command)?.expects(name, texts) ?? [];
}

/** The one that the command is about; undefined when no field tells. */
export const expectationOf = (command: Row): Expectation | undefined => expectationsOf(command)[0];

/** The component's row as the command will leave it. */
export function rowAfter(row: Row, command: Row): Row {
  const [name = '', , , , , ...texts] = command;
  return takerOf(command)?.apply(name, row, texts) ?? row;
}
