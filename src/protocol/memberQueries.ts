/** What lists the members of a system, from the system's own row. */
import { indexes } from '../values/lists';
import { acSystem, deviceSystem, irrigationSystem, splitSystem } from './families';
import type { Row } from './family';
import type { Query, Refresh } from './queries';
import { isCooler } from './words/acNames';

const COOLER_ZONES = 13;

/** How many zones to ask for. An evaporative cooler's two rooms are its zones 11 and 12, whatever its hub counts. */
export function zoneCount(row: Row): number {
  const unit = acSystem.read(row);
  return Math.max(unit.NoOfZones ?? 0, isCooler(unit) ? COOLER_ZONES : 0);
}

/** The highest index of a device, as far as it's known. Devices of the security system are those of its hub. */
export const lastDevice = (row: Row): string =>
  String(row[1] === deviceSystem.group ? (deviceSystem.read(row).LiLast ?? 248) : 127);

const uidOf = ([uid = '']: Row) => uid;

export const memberQueries = {
  zones: (row) => ['AirconZones', uidOf(row), String(zoneCount(row))],
  splitUnits: (row) => ['SplitSummary', uidOf(row), String(splitSystem.read(row).MaxZones ?? 8)],
  devices: (row) => ['DevicesSummaries', uidOf(row), lastDevice(row)],
  wallSwitches: (row) => ['SwitchX', uidOf(row), String(deviceSystem.read(row).lastSwitch ?? 255)],
  /** When and how long each runs is worked out from what the system adds to its programs. */
  stations(row) {
    const { uid, NoOfStations = 0, Ratio = 0, SoakTime = 0, SoakPeriods = 0 } = irrigationSystem.read(row);
    const ratio = irrigationSystem.fields.Ratio[1].write(Ratio);
    return ['ReticStations', uid, String(NoOfStations), ratio, String(SoakTime), String(SoakPeriods)];
  },
  channels: (row) => ['PowerChannels', uidOf(row)],
  cameras: (row) => ['Cameras', uidOf(row), '245'],
} satisfies Record<string, (row: Row) => Query>;

/** How many places a hub has for favourites, programs and the like. */
export const SLOTS = 9;
const upTo = (count: number) => (count > 0 ? indexes(count) : undefined);
const counted = (count: string) => upTo(Number(count));
const inclusive = (last: string) => upTo(Number(last) + 1);
const slots = () => indexes(SLOTS);
const all = () => [];
const UNKNOWN = '255';

/** The places of a list, from the last word of what asks for it; undefined: it has none. Some are told as a whole. */
const placesIn: Readonly<Partial<Record<Query[0], (limit: string) => readonly string[] | undefined>>> = {
  AirconSchedules: slots,
  AirconZones: counted,
  Cameras: (count) => [count],
  DevicesFavs: (last) => [...slots(), last],
  DevicesSummaries: inclusive,
  DoorStrikes: inclusive,
  EntertainmentSys: (idx) => [idx],
  Faces: all,
  GarageDoors: inclusive,
  PowerChannels: all,
  PowerSolarDiverters: slots,
  Recipes: all,
  ReticPrograms: slots,
  ReticStations: counted,
  SecurityEvents: all,
  SecuritySensors: all,
  Speakers: all,
  SplitFave: counted,
  SplitSummary: counted,
  SwitchX: (last) => (last === UNKNOWN ? undefined : inclusive(last)),
};

const listsOf: Readonly<Record<string, readonly ((row: Row) => Query)[]>> = {
  [acSystem.group]: [memberQueries.zones],
  [deviceSystem.group]: [memberQueries.devices, memberQueries.wallSwitches],
  [irrigationSystem.group]: [memberQueries.stations],
  [splitSystem.group]: [memberQueries.splitUnits],
};

/**
 * What has all places of a list read anew, also those where nothing stood: something may have joined it. The list of a
 * location tells its systems itself, in `rows`. Who knows better which places are taken names them in `known`.
 */
export function requestsForList(
  query: readonly string[],
  rows: readonly Row[] = [],
  known?: readonly string[],
): readonly Refresh[] {
  const [name, uid, limit = ''] = query as Query;
  if (known) return known.length > 0 ? [[name, uid ?? '', ...known]] : [];
  if (name === 'CategoryDevices') {
    return rows.flatMap((row) => (listsOf[row[1] ?? ''] ?? []).flatMap((listOf) => requestsForList(listOf(row))));
  }
  const places = placesIn[name]?.(limit);
  return places ? [[name, ...(uid === undefined ? [] : [uid]), ...places]] : [];
}
