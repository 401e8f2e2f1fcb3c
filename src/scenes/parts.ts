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
  vrfFavourite,
} from '../protocol';
import { SLOTS } from '../protocol/memberQueries';
import { readSceneEntry } from '../protocol/texts/sceneRecord';

/** Where each kind stands in a list of slots. */
const places: Readonly<Record<string, number>> = {
  [acFavourite.group]: 0,
  [deviceFavourite.group]: 5,
  [program.group]: 6,
  [splitFavourite.group]: 7,
};

/** The last part of their addresses. */
const protos: Readonly<Record<string, string>> = {
  [acFavourite.group]: '2',
  [deviceFavourite.group]: '5',
  [program.group]: '25',
  [splitFavourite.group]: '625',
  [vrfFavourite.group]: '3125',
  [localScene.group]: '0',
};

/** Marks a place without a slot, as every higher number does. */
const NONE = 15;

const inSlots = (uid: string, slots: readonly (number | undefined)[]): Row[] =>
  Object.entries(places).flatMap(([group, place]) => {
    const slot = slots[place] ?? NONE;
    return slot < SLOTS ? [[uid, group, String(slot), protos[group] ?? '']] : [];
  });

function inRecord(row: Row): Row[] {
  return row.slice(globalScene.at.member1).flatMap((text) => {
    const { uid, group, idx, isRun } = readSceneEntry(text);
    return isRun ? [[uid, group, idx, protos[group] ?? '']] : [];
  });
}

/** The addresses of what this scene runs. Components that it sets by itself are not among them. */
export function partsOf(row: Row): readonly Row[] {
  const [uid = '', group] = row;
  if (group === localScene.group) return inSlots(uid, localScene.read(row).members);
  if (group === solarDiverter.group) return inSlots(uid, solarDiverter.read(row).loads);
  return group === globalScene.group ? inRecord(row) : [];
}

/** Whether local scenes and diverters can run it. */
export const hasPlace = ([, group = '']: Row): boolean => group in places;

/** The list of slots that runs these, in as many places as commands carry. */
export const slotsOf = (parts: readonly Row[]): number[] =>
  Array.from({ length: 10 }, (_, place) => {
    const part = parts.find(([, group = '']) => places[group] === place);
    return part ? Number(part[2]) : NONE;
  });
