/** The favourites, programs and scenes that other scenes run, and those that solar diverters feed. */
import {
  acFavourite,
  deviceFavourite,
  globalScene,
  localScene,
  program,
  type Row,
  solarDiverter,
  splitFavourite,
} from '../protocol';
import { readMember, recSubTyp2IntMap } from '../protocol/texts/memberKeys';

/** Which kind stands at each place of a list of slots, and the last part of its address. */
const places: Readonly<Record<number, readonly [group: string, proto: string]>> = {
  0: [acFavourite.group, '2'],
  5: [deviceFavourite.group, '5'],
  6: [program.group, '25'],
  7: [splitFavourite.group, '625'],
};
const protos: Readonly<Record<string, string>> = {
  ...Object.fromEntries(Object.values(places)),
  [localScene.group]: '0',
};

const SLOTS = 9;

const inSlots = (uid: string, slots: readonly (number | undefined)[]): Row[] =>
  slots.flatMap((slot, place) => {
    const [group, proto] = places[place] ?? [];
    return group && proto && slot !== undefined && slot < SLOTS ? [[uid, group, String(slot), proto]] : [];
  });

function inRecord(row: Row): Row[] {
  return row.slice(globalScene.at.member1).flatMap((member) => {
    const { uid, words, idx } = readMember(member.split('|||')[0] ?? '');
    const group = recSubTyp2IntMap[words] ?? '';
    const proto = protos[group];
    return proto ? [[uid, group, idx, proto]] : [];
  });
}

/** The addresses of the scenes that this one runs. Devices that a global scene sets by itself are not among them. */
export function membersOf(row: Row): readonly Row[] {
  const [uid = '', group] = row;
  if (group === localScene.group) return inSlots(uid, localScene.read(row).members);
  if (group === solarDiverter.group) return inSlots(uid, solarDiverter.read(row).loads);
  return group === globalScene.group ? inRecord(row) : [];
}
