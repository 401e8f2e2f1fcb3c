/**
 * The eight kinds of scenes, by group: what each is called while nobody has named it, when it runs, and the commands
 * that run and change it.
 */
import { isNewController } from '../climate/oldControllers';
import {
  acFavourite,
  type Call,
  component,
  deviceFavourite,
  deviceSystem,
  globalScene,
  irrigationSystem,
  localScene,
  manageScene,
  program,
  type Row,
  solarDiverter,
  splitFavourite,
  vrfFavourite,
} from '../protocol';
import { readSceneEntry } from '../protocol/texts/sceneRecord';
import type { SceneSchedule } from '../protocol/texts/sceneSchedule';
import type { Times } from '../protocol/texts/schedule';
import { slotsOf } from './parts';

export interface SceneFamily {
  /** What a hub calls a free slot, before its number. */
  freeName?: string;
  schedule(row: Row): SceneSchedule;
  /** Undefined for what only runs others: see `runScene.ts`. */
  run(row: Row): Call | undefined;
  /** It goes on for a while: whether it does, what ends it, and the field that shows that somebody has started it. */
  lasts?: { isRunning(row: Row): boolean; stop(row: Row): Call; startedField: number };
  enableSchedule(row: Row, on: boolean): Call;
  setSchedule(row: Row, times: Times, days: number): Call;
  rename(row: Row, name: string): Call;
  /** Whether its hub lets it be changed; by default it does. */
  mayChange?(row: Row): boolean;
  /** For what only lists the favourites and programs that it runs. */
  setParts?(row: Row, parts: readonly Row[]): Call;
  /** The part of a hub that keeps them; "" is in every hub. Undefined: the account keeps them. */
  module?: string;
}

type Scheduled = (row: Row) => { enabled: boolean; times: Times; days?: number };

const scheduleIn =
  (read: Scheduled) =>
  (row: Row): SceneSchedule => {
    const { enabled, times, days = 0 } = read(row);
    return { enabled, times, days };
  };

/** The account's record also sets components, and doesn't only run favourites. */
const setsByItself = (row: Row) =>
  row.slice(globalScene.at.member1).some((text) => text && !readSceneEntry(text).isRun);

export const sceneFamilies: Readonly<Record<string, SceneFamily>> = {
  [acFavourite.group]: {
    freeName: 'Favourite',
    schedule: scheduleIn(acFavourite.read),
    run: (row) => acFavourite.command('activateAirconFav', row),
    enableSchedule: (row, on) => acFavourite.command('toggleAirconSchedule', row, on),
    setSchedule: (row, times, days) => acFavourite.command('setAirconScheduleTimeSettings', row, times, days),
    rename: (row, name) => acFavourite.command('renameAirconSchedule', row, name),
    mayChange: isNewController,
    module: 'Halvio',
  },
  [deviceFavourite.group]: {
    freeName: 'Favourite',
    schedule: scheduleIn(deviceFavourite.read),
    run: (row) => deviceSystem.command('activateDevsFav', row, Number(row[2])),
    enableSchedule: (row, on) => deviceFavourite.command('toggleDevsSchedule', row, on),
    setSchedule: (row, times, days) => deviceFavourite.command('setDevsFavTimeSettings', row, times, days),
    rename: (row, name) => deviceFavourite.command('renameDevsFav', row, name),
    module: 'Lumbrel',
  },
  [program.group]: {
    freeName: 'Program',
    schedule: scheduleIn(program.read),
    run: (row) => irrigationSystem.command('toggleReticProgram', row, Number(row[2]), true),
    lasts: {
      isRunning: (row) => program.read(row).running,
      stop: (row) => irrigationSystem.command('toggleReticProgram', row, Number(row[2]), false),
      startedField: program.at.running,
    },
    enableSchedule: (row, on) => program.command('toggleReticSchedule', row, on),
    // A program ends by itself, when its last station is done.
    setSchedule: (row, { start }, days) => program.command('setReticProgTimeSettings', row, { start }, days),
    rename: (row, name) => program.command('renameReticProg', row, name),
    module: 'Sprell',
  },
  [solarDiverter.group]: {
    freeName: 'Diverter',
    schedule: scheduleIn((row) => {
      const { Enabled, times, days } = solarDiverter.read(row);
      return { enabled: Enabled, times, days };
    }),
    run: (row) => solarDiverter.command('toggleSolarDiverter', row, true),
    lasts: {
      isRunning(row) {
        const { AutoOn, LoadOn, ManualOn } = solarDiverter.read(row);
        return AutoOn || LoadOn || ManualOn;
      },
      stop: (row) => solarDiverter.command('toggleSolarDiverter', row, false),
      startedField: solarDiverter.at.ManualOn,
    },
    enableSchedule: (row, on) => solarDiverter.command('toggleSolarDiverterSchedule', row, on),
    setSchedule: (row, times, days) => solarDiverter.command('setSolarDiverterScheduleTimeSettings', row, times, days),
    rename: (row, name) => solarDiverter.command('renameSolarDiverter', row, name),
    setParts: (row, parts) => solarDiverter.command('setSolarDiverterLoadSettings', row, slotsOf(parts)),
    module: 'Voltrin',
  },
  [localScene.group]: {
    freeName: 'Scene',
    schedule: scheduleIn(localScene.read),
    run: () => undefined,
    enableSchedule: (row, on) => localScene.command('toggleSceneLocalSchedule', row, on),
    setSchedule: (row, times, days) => localScene.command('setSceneLocalSchedule', row, times, days),
    rename: (row, name) => localScene.command('renameSceneLocal', row, name),
    setParts: (row, parts) => localScene.command('setSceneLocalSettings', row, slotsOf(parts)),
    module: '',
  },
  [splitFavourite.group]: {
    freeName: 'Favourite',
    schedule: scheduleIn(splitFavourite.read),
    run: (row) => splitFavourite.command('activateSplitFav', row),
    enableSchedule: (row, on) => splitFavourite.command('toggleSplitSchedule', row, on),
    setSchedule: (row, times, days) => splitFavourite.command('setSplitScheduleTimeSettings', row, times, days),
    rename: (row, name) => splitFavourite.command('renameSplitFave', row, name),
    module: 'Split',
  },
  [globalScene.group]: {
    schedule: (row) => globalScene.read(row).schedule,
    run: (row) => (setsByItself(row) ? manageScene.run(row[2] ?? '') : undefined),
    enableSchedule: manageScene.enableSchedule,
    setSchedule: manageScene.schedule,
    rename: ([, , slot = ''], name) => manageScene.rename(slot, name),
  },
  [vrfFavourite.group]: {
    freeName: 'Favourite',
    schedule: scheduleIn(vrfFavourite.read),
    run: (row) => vrfFavourite.command('activateVrfFavor', row),
    enableSchedule: (row, on) => vrfFavourite.command('toggleVrfSchedule', row, on),
    setSchedule: (row, times, days) => vrfFavourite.command('setVrfScheduleTimeSettings', row, times, days),
    rename: (row, name) => vrfFavourite.command('renameVrfFavor', row, name),
    module: 'VRF',
  },
};

export const familyOfScene = (row: Row): SceneFamily | undefined => sceneFamilies[row[1] ?? ''];

/** The name that a slot has until somebody names it. */
export const freeNameOf = (row: Row): string => {
  const word = familyOfScene(row)?.freeName;
  return word ? `${word} ${Number(row[2]) + 1}` : '';
};

/** What a favourite is called whose name can't be kept. */
export const nameInNeed = (row: Row): string | undefined =>
  freeNameOf(row).startsWith('Favourite') ? `Fav ${Number(row[2]) + 1}` : undefined;

/** Nobody has named the slot. Some hubs shorten "Program". */
export function looksFree(row: Row): boolean {
  const name = component.read(row).name;
  const free = freeNameOf(row);
  return name === '' || name === free || (row[1] === program.group && name === free.replace('Program', 'Pr'));
}

/** Without a name a favourite still counts when it has a time and a day to run. */
export function runsByItself(row: Row): boolean {
  const { enabled, times, days } = familyOfScene(row)?.schedule(row) ?? {};
  return !!enabled && !!(times?.start || times?.stop) && (days ?? 0) > 0;
}

/** Who shares the scene with this account, by the first name: then it may only be looked at. */
export function ownerOf(row: Row): string | undefined {
  const [first, ...others] = row[1] === globalScene.group ? globalScene.read(row).owner.split(' ') : [];
  return others.length > 0 ? first : undefined;
}
