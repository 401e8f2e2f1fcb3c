/** Fields that show what other rows of the hub hold, so that no command has to keep them in step. */
import {
  acSystem,
  device,
  deviceSystem,
  hub,
  irrigationSystem,
  type Row,
  securitySystem,
  splitSystem,
  splitUnit,
  station,
  tablet,
  vrfSystem,
  vrfUnit,
  wallSwitch,
  weather,
  zone,
} from '../../protocol';
import { garageSummary, strikeSummary } from '../../protocol/texts/doorSummary';
import { isCooler } from '../../protocol/words/acNames';
import { type DeviceKind, deviceKind } from '../../protocol/words/deviceKinds';
import { generationOf } from '../generation';
import type { ReadRows } from '../home';
import type { Place } from '../layouts';
import { serviceEntry } from './hubs';
import type { Source } from './query';
import { wateringPlan } from './wateringPlan';

/**
 * `to` is an index in the row that is shown, `from` one in the row that is copied from; the two
 * rows can have different layouts.
 */
type Pairs = readonly (readonly [to: number, from: number])[];
type Texts = readonly (readonly [index: number, text: string])[];

/**
 * A missing source row or field gives '', and that '' then replaces whatever the shown row held
 * itself.
 */
const copied = (from: Row | undefined, pairs: Pairs): Texts => pairs.map(([to, index]) => [to, from?.[index] ?? '']);

const zoneFromSystem: Pairs = [
  [zone.at.hideTemp, acSystem.at.hideActTemp],
  [zone.at.hideTempTile, acSystem.at.hideActTemp],
  [zone.at.controlSensor, acSystem.at.controlSensor],
  [zone.at.hideInductTemp, acSystem.at.hideInductTemp],
  [zone.at.masterZone, acSystem.at.masterZone],
  [zone.at.systemConstants, acSystem.at.NoOfConstants],
  [zone.at.systemCnstAreaEn, acSystem.at.cnstCtrlAreaEn],
  [zone.at.CnstArea, acSystem.at.CnstCtrlArea],
  [zone.at.scrooge, acSystem.at.scrooge],
  [zone.at.systemZones, acSystem.at.NoOfZones],
];

const hubFromDevices: Pairs = [
  [hub.at.RfCh, deviceSystem.at.RfCh],
  [hub.at.CpuDetected, deviceSystem.at.CpuDetected],
  [hub.at.cpuLinked, deviceSystem.at.cpuLinked],
  [hub.at.cpuId, deviceSystem.at.cpuId],
  [hub.at.hotspot, deviceSystem.at.hotspot],
  [hub.at.linkState, deviceSystem.at.linkState],
  [hub.at.LiPwrOn, deviceSystem.at.LiPwrOn],
];

export const ofKind = (rows: readonly Row[], kind: DeviceKind): readonly Row[] =>
  rows.filter((row) => deviceKind(row[device.at.Type] ?? '') === kind);

/**
 * The devices system and the security system both take their summaries from here, so they can't
 * disagree about a door. Only a Reed of exactly 'Open' counts as open, and a strike without a
 * pulse is written with 0.
 */
function doorSummaries(rows: ReadRows, uid: string) {
  const devices = rows.list(device.group, uid);
  const garages = ofKind(devices, 'garageDoor').map(device.read);
  const strikes = ofKind(devices, 'doorStrike').map(device.read);
  return {
    garages: garageSummary.write(garages.map(({ idx, On, Reed }) => ({ open: Reed === 'Open', relay: On, idx }))),
    strikes: strikeSummary.write(strikes.map(({ idx, On, pulse = 0 }) => ({ relay: On, pulse, idx }))),
  };
}

/**
 * Takes the index of the last row listed without comparing numbers, so it relies on the order in
 * which `rows.list` gives them.
 */
const lastIndex = (rows: ReadRows, group: string, uid: string, none: string) =>
  rows.list(group, uid).at(-1)?.[2] ?? none;

/** How many split units a hub can have: more than there are, mostly. */
export const placesForUnits = (rows: ReadRows, uid: string): number =>
  Math.max(4, rows.list(splitUnit.group, uid).length);

/**
 * A mode that isn't listed here is shown under its own name.
 */
const coolerStates: Readonly<Record<string, string>> = {
  Cool: 'Cooling',
  Vent: 'Venting',
  Auto: 'Auto',
  Exhaust: 'Exhausting',
  Pump: 'Pump only',
};

/**
 * Each entry returns only the fields to replace, as index and text; `completed` puts them into the
 * row. A group without an entry is shown as it is stored.
 */
const copies: Readonly<Record<string, (home: Source, uid: string, row: Row) => Texts>> = {
  [acSystem.group](_home, _uid, row) {
    const unit = acSystem.read(row);
    if (!isCooler(unit)) return [];
    const { power, mode = '' } = unit;
    // Power is looked at before the mode: "Cool" shows as "Cooling" while the unit runs, but as
    // "Standby" once it is off.
    const State = power ? (coolerStates[mode] ?? mode) : 'Standby';
    const { Extra } = acSystem.fields;
    return [[acSystem.at.Extra, Extra[1].replace?.(row[acSystem.at.Extra], 'State', State) ?? '']];
  },

  // The system is looked up by hub alone. Without one, all fields in `zoneFromSystem` become ''.
  [zone.group]: ({ rows }, uid) => copied(rows.find(uid, acSystem.group), zoneFromSystem),

  [irrigationSystem.group](_home, uid, row) {
    const { Ratio = 0 } = irrigationSystem.read(row);
    // A ratio of 80 is shown as "80%" by hubs of generation 1 and as "80" by others.
    return [[irrigationSystem.at.Ratio, generationOf(uid) === 1 ? `${Ratio}%` : String(Ratio)]];
  },

  [station.group](home, uid, row) {
    const { nextRun, weeklyMinutes } = wateringPlan(home, uid, row);
    return [
      ...copied(home.rows.find(uid, irrigationSystem.group), [
        [station.at.systemStations, irrigationSystem.at.NoOfStations],
      ]),
      [station.at.nextRun, String(nextRun)],
      [station.at.weeklyMinutes, String(weeklyMinutes)],
    ];
  },

  [hub.group]({ rows }, uid) {
    const devices = rows.find(uid, deviceSystem.group);
    // The check keeps a hub's own texts when it has no devices system; `copied` would blank them.
    return devices ? copied(devices, hubFromDevices) : [];
  },

  // With no devices LiLast is "0", but with no wall switches lastSwitch is "255".
  [deviceSystem.group]({ rows }, uid) {
    const { garages, strikes } = doorSummaries(rows, uid);
    return [
      [deviceSystem.at.garageSummary, garages],
      [deviceSystem.at.strikeSummary, strikes],
      [deviceSystem.at.LiLast, lastIndex(rows, device.group, uid, '0')],
      [deviceSystem.at.lastSwitch, lastIndex(rows, wallSwitch.group, uid, '255')],
    ];
  },

  // An empty strike summary reads "None" here, while the devices system shows it as it comes.
  [securitySystem.group]({ rows }, uid) {
    const { garages, strikes } = doorSummaries(rows, uid);
    return [
      [securitySystem.at.garageSummary, garages],
      [securitySystem.at.strikeSummary, strikes || 'None'],
    ];
  },

  // Two units still give "4", six give "6".
  [splitSystem.group]: ({ rows }, uid) => [[splitSystem.at.MaxZones, String(placesForUnits(rows, uid))]],

  // Count and indexes come from one list and so agree: units 0, 1 and 3 give "3" and "0,1,3".
  [vrfSystem.group]({ rows }, uid) {
    const indexes = rows.list(vrfUnit.group, uid).map((row) => row[2]);
    return [
      [vrfSystem.at.NoOfFCUs, String(indexes.length)],
      [vrfSystem.at.FCUIdxs, indexes.join(',')],
    ];
  },
};

/** Groups whose field 4 says something else than how they are reached. */
const withoutLink = [wallSwitch.group, weather.group, hub.group, tablet.group];
/**
 * The digit test leaves out groups with names, such as "site" or "room", whose field 4 must not be
 * overwritten with a link.
 */
const isReached = (group: string) => /^\d/.test(group) && !withoutLink.includes(group);

/**
 * Stored rows are never changed here: a differing text leads to a copy. If nothing differs, the
 * same row object comes back, so that comparing rows by identity still works.
 */
function withTexts(row: Row, texts: Texts): Row {
  if (texts.every(([index, text]) => row[index] === text)) return row;
  const shown = [...row];
  for (const [index, text] of texts) shown[index] = text;
  return shown;
}

/** The row that stands at a place, with what it copies from others. */
export const completed = (home: Source, [uid, group]: Place, row: Row): Row =>
  withTexts(row, copies[group]?.(home, uid, row) ?? []);

/** The row with how its hub is reached at this moment: nobody has to ask for that. */
export function reached(home: Source, [uid, group]: Place, row: Row): Row {
  // A hub that isn't on the local network has an empty entry, and `&&` then blanks its IP as well.
  // Otherwise the stored address stays.
  if (group === hub.group) {
    const entry = serviceEntry(home, uid);
    return withTexts(row, [
      [hub.at.IP, entry && (row[hub.at.IP] ?? '')],
      [hub.at.serviceEntry, entry],
    ]);
  }
  return isReached(group) ? withTexts(row, [[4, home.linkNow(uid, row[4] ?? '')]]) : row;
}
