/** What tells that an order is done, and what is shown until then: worked out from the texts of its commands. */
import { type Call, type Expectation, familyOf, type Operator, type Row } from '../protocol';
import { expectationsOf, rowAfter, takerOf } from '../protocol/outcome';
import type { Pending } from './components';
import { isShown, TAKEN } from './expectation';

/** What confirms an order or one of its commands. */
export type Wait = Omit<Pending, 'order' | 'since' | 'send' | 'end'>;

/** What an order changes. Most commands tell which field confirms them; for others say it. */
export interface Asked extends Partial<Expectation> {
  /** Texts to show meanwhile, by field; by default what the command sets. */
  shown?: Readonly<Record<number, string>>;
  /** Commands that the hub must have taken before, in this order. They are part of the change. */
  after?: readonly Call[];
}

/** Schedules of global scenes keep several things in one field. */
export const subjectOf = ({ field, member, operator }: Expectation): string =>
  `${field} ${member ?? (operator.startsWith('=globsched') ? operator : '')}`;

/** A command's name and address, without its values. What moves from room to room is in one of them at most. */
export const commandKey = (command: Call) =>
  (command[0] === 'manageRoom' ? command.slice(5) : command.slice(0, 5)).join();

/** Sensors stand under a group of their own, and take the commands of the component that they belong to. */
const isAbout = (row: Row, command: Call) =>
  command[1] === row[0] && command[3] === row[2] && takerOf(command) === familyOf(row);

/** The first field that a command changes. */
function changedField(row: Row, after: Row): Expectation | undefined {
  const field = after.findIndex((text, index) => text !== (row[index] ?? ''));
  return field < 0 ? undefined : { field, operator: '=', value: after[field] ?? '' };
}

const showsItsValue: readonly Operator[] = ['=', '=f', '=±1', '>=', '<='];

/** `row` is as it will be before the command. Where nothing will tell that it has worked, the hub's reply does. */
function waitFor(row: Row, command: Call, given?: Expectation, shown: Asked['shown'] = {}): Wait {
  const isOwn = isAbout(row, command);
  const after = (before: Row) => (isOwn ? rowAfter(before, command) : before);
  const fields = isOwn ? expectationsOf(command) : [];
  // A hub takes a command whole: any field that doesn't show it yet will tell, also where a hub has its own way with one.
  const [first, ...or] = fields.filter((each) => !isShown(each, row));
  const known = first && { ...first, or };
  // Shown as a whole: it takes the place of an earlier order that changes another part of the field.
  const whole = given ?? (known ? undefined : changedField(row, after(row)));
  const value = whole && showsItsValue.includes(whole.operator) && { [whole.field]: String(whole.value) };
  // Which field tells may differ from one time to the next; what it is about doesn't.
  const about = whole ?? (known && fields[0]) ?? TAKEN;
  const patch: Asked['shown'] = { ...value, ...shown };
  return {
    ...(whole ?? known ?? TAKEN),
    subject: about.field === TAKEN.field ? commandKey(command) : subjectOf(about),
    shows: (before) => after(before).map((text, index) => patch[index] ?? text),
  };
}

/** All of an order is awaited: a hub may take one of its commands and forget another. */
export function waitsFor(row: Row, command: Call, { after = [], shown, ...asked }: Asked): readonly Wait[] {
  const { field, operator = '=', value, member } = asked;
  const given = field === undefined || value === undefined ? undefined : { field, operator, value, member };
  // Several may set one field: it will show what the last of them makes of it.
  const waits = new Map<string, Wait>();
  let before = row;
  const add = (wait: Wait) => {
    waits.set(wait.subject, wait);
    before = wait.shows(before);
  };
  for (const each of after) {
    const wait = waitFor(before, each);
    if (wait.operator !== TAKEN.operator) add(wait);
  }
  add(waitFor(before, command, given, shown));
  return [...waits.values()];
}
