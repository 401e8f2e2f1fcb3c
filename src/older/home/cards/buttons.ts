/** Buttons that several cards have. */
import { agrees, ask } from '../../../control/questions';
import { type Control, forgetFailure, load, refresh, reportFailure, saveAll } from '../../../data';
import { takeIn } from '../../../installer/pairing';
import { kindOf } from '../../../kinds';
import type { SystemList } from '../../../kinds/systemLists';
import type { Call, Row } from '../../../protocol';
import { about, navigation } from '../../../state/navigation';
import type { CardButton } from './card';

export const openPage =
  (name: 'LifeComponent' | 'LifeDash') =>
  ({ row }: Control) =>
    navigation.navigate(name, about(row));

/** What a system switches as one. */
export interface Together {
  what: string;
  command: (row: Row, on: boolean) => Call;
  list: SystemList;
  follows: (member: Row, on: boolean) => boolean;
}

/** Has its hub tell how all of it is. */
async function renew(row: Row, { list }: Together) {
  const query = list.query(row);
  const members = (await load(query)) ?? [];
  await refresh([query[0], row[0] ?? '', ...members.map(([, , idx = '']) => idx)]);
}

/** Sends it, and people are told when nothing has followed. Which lamps do is known to the hub alone: one of them tells. */
async function switchAll(row: Row, on: boolean, together: Together) {
  const { command, list, follows } = together;
  const countOthers = async () =>
    (await load(list.query(row)))?.filter((each) => follows(each, on) && kindOf(each)?.isOn?.(each) !== on).length;
  const before = (await countOthers()) ?? 0;
  const order = command(row, on);
  forgetFailure(row);
  const missing = await saveAll([order], async () => {
    if (before === 0) return [];
    await renew(row, together);
    const left = await countOthers();
    return left === undefined ? undefined : left < before ? [] : [order];
  });
  if (missing.length > 0) reportFailure(row);
}

/** All of a system, after a question: some of it may be out of sight. */
export const everything = (way: 'On' | 'Off', together: Together): CardButton => ({
  face: 'power',
  state: () => way,
  caption: `All ${way}`,
  async press({ row }) {
    void renew(row, together); // while people answer: lamps may have been switched without the app
    const message = `Are you sure you want to Turn ${way} all ${together.what} that have 'All ${way}' enabled?`;
    if (await agrees(`All ${way}`, message)) await switchAll(row, way === 'On', together);
  },
});

/** Leads to what can be paired, in the house only. */
export const pair: CardButton = { face: 'pair', caption: 'Pair', if: (_row, isLocal) => isLocal };

const HOW = 'How to Pair';

/** The hub takes in whatever waits. When nothing does, `help` shows what people do at the device. */
export const takesIn = (command: (row: Row) => Call, help: (system: Row) => void): CardButton => ({
  ...pair,
  async press({ row }) {
    const message = await takeIn(command(row));
    if (message) void ask('Pair', ['OK'], { message });
    else {
      const answer = ask('Pair', ['OK', HOW], { message: 'No device paired', dismissable: true });
      void answer.then((pressed) => pressed === HOW && help(row));
    }
  },
});
