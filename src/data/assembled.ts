/**
 * What the library can't answer as a whole is put together from what it can.
 *
 * It tells all that stands in a location. A hub that stands in none, as where nobody is signed in, has to be asked
 * itself: its id then stands in queries for that of a location, and `START_SITE` for all hubs in reach.
 */
import {
  ACCOUNT,
  acFavourite,
  acSystem,
  deviceFavourite,
  deviceSystem,
  hotWater,
  hotWaterSystem,
  irrigationSystem,
  isFree,
  keyOf,
  localScene,
  parentIndex,
  powerMonitor,
  program,
  type Query,
  type Row,
  START_SITE,
  securitySystem,
  siteIdOf,
  solarDiverter,
  splitFavourite,
  splitSystem,
  vendorDoor,
  vendorLock,
  vrfFavourite,
  vrfSystem,
  vrfUnit,
  wallSwitch,
  zone,
} from '../protocol';
import { memberQueries, SLOTS } from '../protocol/memberQueries';
import { indexes } from '../values/lists';
import { validatorUID } from '../values/validators';

type Ask = (query: Query) => Promise<readonly Row[] | undefined>;
type Family = { group: string };

const at = (uid: string, { group }: Family, places: readonly string[]): Query[] =>
  places.map((idx) => ['GetCompKV', uid, group, idx]);

const { zones, devices, wallSwitches, stations, channels, cameras, splitUnits } = memberQueries;
const NO_INDEX = '255';

/** Lists without a query of the library's own: each member is asked for. */
const singly: Readonly<Partial<Record<Query[0], (uid: string, limit: string) => readonly Query[]>>> = {
  AirconZones: (uid, count) => at(uid, zone, indexes(Number(count))),
  SwitchX: (uid, last) => at(uid, wallSwitch, last === NO_INDEX ? [] : indexes(Number(last) + 1)),
};

const LINKED_DOORS = 'CenturionGarageDoor';

/** Places for locks of other makers. */
const LOCKS = 3;

/** The AC system stands for the first unit. */
const otherUnits = (row: Row) => vrfSystem.read(row).FCUIdxs.filter((idx) => idx !== '0');

/** Each kind of system, and what asks for its members. */
const systems: readonly (readonly [system: Family, members: (row: Row, uid: string) => readonly Query[]])[] = [
  [acSystem, (row) => [zones(row)]],
  [deviceSystem, (row) => [devices(row), wallSwitches(row)]],
  [irrigationSystem, (row, uid) => [stations(row), ...at(uid, program, indexes(SLOTS))]],
  [powerMonitor, (row) => [channels(row)]],
  [
    securitySystem,
    (row, uid) => [
      cameras(row),
      ['SecuritySensors', uid],
      [LINKED_DOORS, uid, '2'],
      ...indexes(LOCKS).map((idx) => ['GetNestedCompKV', uid, vendorLock.group, '0', idx] as const),
    ],
  ],
  [splitSystem, (row) => [splitUnits(row)]],
  [vrfSystem, (row, uid) => at(uid, vrfUnit, otherUnits(row))],
  [hotWaterSystem, (_, uid) => at(uid, hotWater, ['0'])],
];

const scenes = [
  ...[acFavourite, deviceFavourite, program, solarDiverter],
  ...[localScene, splitFavourite, vrfFavourite],
];

/** Undefined when one of the answers is missing: what it would have told isn't gone. */
async function askAll(queries: readonly Query[], ask: Ask): Promise<readonly Row[] | undefined> {
  const answers = await Promise.all(queries.map((query) => assemble(query, ask) ?? ask(query)));
  return answers.includes(undefined) ? undefined : answers.flatMap((rows = []) => rows);
}

/** The list of doors of another maker only names them: how each of them is, its own row tells. */
async function vendorDoorsOf(uid: string, ask: Ask): Promise<readonly Row[] | undefined> {
  const doors = await ask([LINKED_DOORS, uid, '2']);
  const own = ([, , idx = '']: Row): Query => ['GetNestedCompKV', uid, vendorDoor.group, parentIndex(idx), idx];
  return doors && askAll(doors.map(own), ask);
}

async function componentsOf(uid: string, ask: Ask): Promise<readonly Row[] | undefined> {
  const rows = await Promise.all(
    systems.map(async ([system, members]) => {
      const own = await ask(['GetCompKV', uid, system.group, '0']);
      const [row] = own ?? [];
      const others = row ? await askAll(members(row, uid), ask) : [];
      return own && others && [...own, ...others];
    }),
  );
  if (rows.includes(undefined)) return undefined;
  // What is asked for a part that isn't there may answer with the whole.
  const known = new Map(rows.flatMap((own = []) => own).map((row) => [keyOf(row), row]));
  return [...known.values()].filter((row) => !isFree(row));
}

/** The hub's scenes with the account's, which may run them: any location has these. */
async function scenesOf(uid: string, ask: Ask): Promise<readonly Row[] | undefined> {
  const slots = scenes.flatMap((family) => at(uid, family, indexes(SLOTS)));
  const [own, sites] = await Promise.all([askAll(slots, ask), ask(['Sites'])]);
  const all = sites?.[0] ? await ask(['Scenes', siteIdOf(sites[0])]) : [];
  return own && all && [...own, ...all.filter(([owner]) => owner === ACCOUNT)];
}

const ofHub: Readonly<Partial<Record<Query[0], typeof componentsOf>>> = {
  CategoryDevices: componentsOf,
  Scenes: scenesOf,
  // They are an account's.
  PinnedRooms: async () => [],
};

/** Undefined where the library has an answer of its own. */
export function assemble([name, place = '', limit = '']: Query, ask: Ask): ReturnType<Ask> | undefined {
  const members = singly[name]?.(place, limit);
  if (members) return askAll(members, ask);
  if (name === LINKED_DOORS) return vendorDoorsOf(place, ask);
  const tell = ofHub[name];
  if (!tell || (place !== START_SITE && !validatorUID(place))) return undefined;
  if (place !== START_SITE) return tell(place, ask);
  return ask(['']).then(async (all) => {
    const hubs = new Set(all?.flatMap(([uid = '']) => (uid === ACCOUNT ? [] : [uid])));
    const rows = await Promise.all([...hubs].map((uid) => tell(uid, ask)));
    return all && !rows.includes(undefined) ? rows.flatMap((own = []) => own) : undefined;
  });
}
