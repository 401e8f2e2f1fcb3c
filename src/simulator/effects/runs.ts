/** Favourites, programs and scenes: what somebody starts by hand, and what schedules, scenes and diverters start and end. */
import {
  acFavourite,
  acSystem,
  device,
  deviceFavourite,
  deviceSystem,
  globalScene,
  localScene,
  program,
  type Row,
  solarDiverter,
  splitFavourite,
  splitUnit,
  vrfFavourite,
  vrfUnit,
} from '../../protocol';
import { readMember } from '../../protocol/texts/memberKeys';
import { deviceKind } from '../../protocol/words/deviceKinds';
import { parseJson } from '../../values/parse';
import type { Home } from '../home';
import { orderProgram } from './irrigation';
import { carryOut } from './members';

type Act = (home: Home, row: Row) => void;

/**
 * Makes an Act that sends one fixed command to whichever row it is given.
 */
const command =
  (name: string, ...args: string[]): Act =>
  (home, row) =>
    home.command(row, name, ...args);

/** A scene and a diverter name the favourites and the program of their hub by slot. */
function membersOf(home: Home, [uid = '']: Row, slots: readonly (number | undefined)[]): Row[] {
  // The keys are places in the slots list, not slots themselves: slots[0] names the air
  // conditioning favourite, slots[6] the program. Whole-number keys are listed in ascending order,
  // so members are started and ended in that order.
  const places = { 0: acFavourite, 5: deviceFavourite, 6: program, 7: splitFavourite };
  const rows = Object.entries(places).map(([place, { group }]) =>
    home.rows.find(uid, group, String(slots[Number(place)])),
  );
  // A place without a slot, or a slot whose row is gone, is skipped, and the other members still
  // run.
  return rows.filter((row) => row !== undefined);
}

/**
 * The act is start or end itself, which looks up each member in runs again. This goes no deeper
 * than one level, because membersOf finds favourites and programs but no scenes or diverters.
 */
const eachMember =
  (act: Act, slotsOf: (row: Row) => readonly (number | undefined)[]): Act =>
  (home, row) => {
    for (const member of membersOf(home, row, slotsOf(row))) act(home, member);
  };

/** Blinds and doors stay where they are. */
const switchedKinds = ['colourLight', 'dimmer', 'switched', 'heaterControl', 'coolerControl', 'fireplace'];

/**
 * Only devices that the favourite itself switches on are switched off. The place of a setting in
 * deviceSettings is the slot of its device, so the list must not be filtered before entries()
 * numbers it.
 */
function endDevices(home: Home, row: Row): void {
  for (const [idx, { member, on }] of deviceFavourite.read(row).deviceSettings.entries()) {
    const part = home.rows.find(row[0] ?? '', device.group, String(idx));
    const kind = part && deviceKind(device.read(part).Type);
    if (kind && member && on && switchedKinds.includes(kind)) home.command(part, 'toggleLightPower', '0');
  }
}

/**
 * The same for split and VRF units: those the favourite leaves off are not touched, and neither is
 * a setting whose unit can't be found.
 */
const endUnits =
  (group: string, powerCommand: string, unitsOf: (row: Row) => readonly { index?: number; on: boolean }[]): Act =>
  (home, row) => {
    for (const { index, on } of unitsOf(row)) {
      const unit = home.rows.find(row[0] ?? '', group, String(index));
      if (unit && on) home.command(unit, powerCommand, 'Off');
    }
  };

/** A scene of the account says what to set, by member key. */
const settingsOf = (row: Row): [key: string, values: readonly unknown[]][] =>
  row.slice(globalScene.at.member1).flatMap((member) => {
    // A member is a key and JSON joined by "|||", and the values are the second entry of that
    // JSON: k|||[0,["1"]] gives the key k with the values ["1"]. Anything of another shape is
    // dropped without stopping the rest.
    const [key = '', value] = member.split('|||');
    const parsed = parseJson(value);
    return Array.isArray(parsed) && Array.isArray(parsed[1]) ? [[key, parsed[1]]] : [];
  });

/** Does what the scene sets itself: whoever runs it has run its parts before. */
export function startAlone(home: Home, row: Row): void {
  for (const [key, values] of settingsOf(row)) if (readMember(key).field !== 'favActivate') carryOut(home, key, values);
}

const sceneSlots = (row: Row) => localScene.read(row).members;
const diverterSlots = (row: Row) => solarDiverter.read(row).loads;

/**
 * Keyed by the group in a row's second field, so start and end serve every kind listed here. A new
 * kind that can be run needs an entry with both acts.
 */
const runs: Readonly<Record<string, { start: Act; end: Act }>> = {
  [acFavourite.group]: {
    /** What runs by itself starts the system, too. */
    start(home, row) {
      const system = home.rows.find(row[0] ?? '', acSystem.group);
      if (system) home.command(system, 'toggleAirconPower', 'On');
      home.command(row, 'activateAirconFav');
    },
    // Ends the whole system, whichever of its favourites is given.
    end(home, [uid = '']) {
      const system = home.rows.find(uid, acSystem.group);
      if (system) home.command(system, 'toggleAirconPower', 'Off');
    },
  },
  [deviceFavourite.group]: {
    // The command goes to the device system and not to the favourite, so a row of that group is
    // put together here and the favourite's slot goes along as the argument.
    start: (home, [uid = '', , slot = '']) =>
      home.command([uid, deviceSystem.group, '0', '5'], 'activateDevsFav', slot),
    end: endDevices,
  },
  [program.group]: { start: orderProgram('1'), end: orderProgram('0') },
  [splitFavourite.group]: {
    start: command('activateSplitFav'),
    end: endUnits(splitUnit.group, 'toggleSplitUnitPower', (row) => splitFavourite.read(row).unitSettings),
  },
  [vrfFavourite.group]: {
    start: command('activateVrfFavor'),
    end: endUnits(vrfUnit.group, 'toggleVrfUnitPower', (row) =>
      vrfFavourite.read(row).unitSettings.filter(({ member }) => member),
    ),
  },
  [localScene.group]: { start: eachMember(start, sceneSlots), end: eachMember(end, sceneSlots) },
  [globalScene.group]: {
    start(home, row) {
      // Unlike startAlone this carries out the favActivate settings too.
      for (const [key, values] of settingsOf(row)) carryOut(home, key, values);
    },
    end(home, row) {
      // Only power that the scene has set to 1 is taken back to 0. Its other settings stay, as
      // nothing records what was there before.
      for (const [key, values] of settingsOf(row))
        if (readMember(key).field === 'power' && String(values[0]) === '1') carryOut(home, key, ['0']);
    },
  },
  [solarDiverter.group]: { start: eachMember(start, diverterSlots), end: eachMember(end, diverterSlots) },
};

export function start(home: Home, row: Row): void {
  // A row of a group without an entry does nothing, so callers needn't check what they pass.
  runs[row[1] ?? '']?.start(home, row);
}

/** What it has switched on goes off again. */
export function end(home: Home, row: Row): void {
  runs[row[1] ?? '']?.end(home, row);
}
