/** What the members of a scene will show once it has run: the first thing that they don't show yet confirms the run. */
import {
  type ActionList,
  checkLoading,
  life,
  loadCompRow,
  onOrder,
  pollUntil,
  refresh,
  requestsFor,
  sleepInFront,
  TOLD_AFTER,
} from '../data';
import {
  acFavourite,
  acSystem,
  component,
  device,
  deviceFavourite,
  globalScene,
  keyOf,
  type Operator,
  program,
  type Row,
  solarDiverter,
  splitFavourite,
  splitUnit,
  vrfFavourite,
  vrfUnit,
  zone,
} from '../protocol';
import type { ValueOf } from '../protocol/codecs';
import { isMember, type keptDevice, keptPosition } from '../protocol/texts/favouriteSettings';
import { readSceneEntry, type SceneSettings, sceneZoneModes, zoneModeCodes } from '../protocol/texts/sceneRecord';
import { acunitModeMap } from '../protocol/words/acNames';
import { type DeviceKind, deviceKind } from '../protocol/words/deviceKinds';
import { isConstant } from './favourites/air';
import { isOnlyFan } from './memberKinds';
import { partsOf } from './parts';

type Target = NonNullable<ActionList['Target']>;
/** What a field will show. */
type Wanted = readonly [field: number, operator: Operator, value: string | number];
/** What a scene sets. Without a value it leaves the field alone. */
type Setting = readonly [field: number, operator: Operator, value: string | number | undefined];

interface Member {
  address: Row;
  wanted(row: Row): readonly Wanted[];
}

const onOff = (on?: boolean) => (on === undefined ? undefined : on ? 'On' : 'Off');
const flag = (on?: boolean) => (on === undefined ? undefined : on ? '1' : '0');
const degrees = (setpoint?: number) => setpoint?.toFixed(1);
const modeNames: Readonly<Record<number, string>> = acunitModeMap;
const modeName = (code = 0) => (code === 0 ? undefined : modeNames[code]);
const zoneModes: Readonly<Record<number, string>> = sceneZoneModes;

const unit =
  (power: number, mode: number, setpoint: number) =>
  (settings: SceneSettings): Setting[] => [
    [power, '=', onOff(settings.on)],
    [mode, '=', modeName(settings.mode)],
    [setpoint, '=f', isOnlyFan(settings) ? undefined : degrees(settings.setpoint)],
  ];

const { at } = device;

/** The fields that show what is set, by the component's group. */
const shownIn: Readonly<Record<string, (settings: SceneSettings) => Setting[]>> = {
  [acSystem.group]: unit(acSystem.at.power, acSystem.at.mode, acSystem.at.setpoint),
  [splitUnit.group]: unit(splitUnit.at.On, splitUnit.at.Mode, splitUnit.at.Setpoint),
  [vrfUnit.group]: unit(vrfUnit.at.On, vrfUnit.at.mode, vrfUnit.at.FCUSetpoint),
  [zone.group]: ({ mode = 0, setpoint }) => [
    [zone.at.Mode, '=mode', zoneModes[mode]],
    [zone.at.setpoint, '=f', degrees(setpoint)],
  ],
  [device.group]: ({ on, brightness, effect, effectSpeed, colour, colourTemp, position }) => [
    [at.On, '=', flag(on)],
    [at.Brig, '=±1', brightness],
    [at.Fx, '=', effect],
    [at.Acce, '=', effectSpeed],
    [at.colourTemp, '=', colourTemp],
    [at.red, '=', colour?.[0]],
    [at.green, '=', colour?.[1]],
    [at.blue, '=', colour?.[2]],
    [at.colourMode, '=', colour || colourTemp !== undefined ? flag(!!colour) : undefined],
    [at.Pos, '=±1', position],
  ],
};

/** A component with what is set of it, which may depend on what it is. */
const member = (address: Row, settings: (row: Row) => SceneSettings): Member => ({
  address,
  wanted(row) {
    if (row[1] === device.group && !device.read(row).link) return [];
    const set = shownIn[address[1] ?? '']?.(settings(row)) ?? [];
    return set.filter((each): each is Wanted => each[2] !== undefined);
  },
});

async function zonesOf(scene: Row): Promise<Member[]> {
  const [uid = ''] = scene;
  const { NoOfZones = 0 } = acSystem.read(await loadCompRow([uid, acSystem.group, '0']));
  const kept = acFavourite.read(scene).zoneSettings.slice(0, NoOfZones);
  return kept.map(({ mode, setpoint }, idx) => {
    const settings = { mode, setpoint: mode === zoneModeCodes.climate ? setpoint : undefined };
    return member([uid, zone.group, String(idx)], (row) => (isConstant(row) ? {} : settings));
  });
}

type Kept = ValueOf<typeof keptDevice>;

const light = ({ on, brightness, effect, effectSpeed }: Kept): SceneSettings => ({
  on,
  brightness,
  effect,
  effectSpeed,
});

const settingsOf: Readonly<Partial<Record<DeviceKind, (kept: Kept) => SceneSettings>>> = {
  colourLight(kept) {
    const { colourMode, colourTemp, red = 0, green = 0, blue = 0 } = kept;
    return { ...light(kept), ...(colourMode ? { colour: [red, green, blue] } : { colourTemp }) };
  },
  dimmer: light,
  blind: (kept) => ({ position: keptPosition(kept) }),
  // No favourite moves these.
  garageDoor: () => ({}),
  doorStrike: () => ({}),
};

const devicesOf = (scene: Row): Member[] =>
  deviceFavourite.read(scene).deviceSettings.flatMap((kept, idx) => {
    const settings = (row: Row) => {
      const kind = deviceKind(component.read(row).Type);
      return kind ? (settingsOf[kind]?.(kept) ?? { on: kept.on }) : {};
    };
    return kept.member ? [member([scene[0] ?? '', device.group, String(idx)], settings)] : [];
  });

const unitsOf =
  (group: string, kept: (scene: Row) => readonly (SceneSettings & { index?: number })[]) =>
  (scene: Row): Member[] =>
    kept(scene).map(({ index, ...settings }) => member([scene[0] ?? '', group, String(index)], () => settings));

/** What the account sets by itself. */
const inRecord = (scene: Row): Member[] =>
  scene.slice(globalScene.at.member1).flatMap((text) => {
    const { uid, group, idx, settings } = readSceneEntry(text);
    return settings ? [member([uid, group, idx], () => settings)] : [];
  });

const itself =
  (...wanted: Wanted) =>
  (scene: Row): Member[] => [{ address: scene.slice(0, 3), wanted: () => [wanted] }];

const kinds: Readonly<Record<string, (scene: Row) => readonly Member[] | Promise<readonly Member[]>>> = {
  [acFavourite.group]: zonesOf,
  [deviceFavourite.group]: devicesOf,
  [splitFavourite.group]: unitsOf(splitUnit.group, (scene) => splitFavourite.read(scene).unitSettings.filter(isMember)),
  [vrfFavourite.group]: unitsOf(vrfUnit.group, (scene) =>
    vrfFavourite.read(scene).unitSettings.filter((each) => each.member),
  ),
  [program.group]: itself(program.at.running, '=', '1'),
  [solarDiverter.group]: itself(solarDiverter.at.ManualOn, '=', '1'),
  [globalScene.group]: inRecord,
};

/** What a scene sets, with all that it runs. */
async function membersOf(scene: Row): Promise<Member[]> {
  const parts = scene[1] === solarDiverter.group ? [] : partsOf(scene);
  const rows = await Promise.all(parts.map((address) => loadCompRow(address.slice(0, 3))));
  const members = await Promise.all(rows.map((row) => (row ? membersOf(row) : [])));
  return [...members.flat(), ...((await kinds[scene[1] ?? '']?.(scene)) ?? [])];
}

/** What is said of a component more than once holds as it was said last. */
function byAddress(members: readonly Member[]): Member[] {
  const all = new Map<string, Member>();
  for (const { address, wanted } of members) {
    const before = all.get(keyOf(address));
    const both = (row: Row) => [
      ...new Map([...(before?.wanted(row) ?? []), ...wanted(row)].map((each) => [each[0], each])).values(),
    ];
    all.set(keyOf(address), { address, wanted: both });
  }
  return [...all.values()];
}

const shows = (row: Row, [, field, operator, value]: Target) =>
  checkLoading({ since: 0, field, operator, value }, row) === 'confirmed';

/** What tells that it is set. A blind takes its time, but leaves its place at once. */
const telling = (row: Row, [field, operator, value]: Wanted): Target =>
  field === at.Pos ? [row, field, '!=', row[field] ?? ''] : [row, field, operator, value];

/** Nobody waits longer for a scene to begin, and whoever puts the app away not even so long. */
const SOON = 1000;

/** No two looks at its members lie further apart, in milliseconds, unless the app was put away meanwhile. */
const APART = 5000;

/** The last scene to set each component; none once people have asked something else of it. */
const setBy = new Map<string, symbol>();
onOrder((row) => setBy.delete(keyOf(row)));

/**
 * What tells that a scene has run: the first thing that its members don't show yet, as far as hubs tell at once. All is done
 * when each member has shown that it was set, or when hubs have had the time to tell how things are and nothing is missing.
 */
export async function differencesOf(scene: Row): Promise<Pick<ActionList, 'Target' | 'isAllDone'>> {
  let lookedAt = performance.now();
  /** What hubs have had of time, in milliseconds, while somebody could hear them. */
  let passed = 0;
  const run = Symbol();
  let open = byAddress(await membersOf(scene));
  for (const { address } of open) setBy.set(keyOf(address), run);
  const lacked = new Map<Member, readonly Target[]>();

  /** Resolves to the first thing that its row doesn't show yet. */
  const lookAt = async (member: Member): Promise<Target | undefined> => {
    const row = await loadCompRow(member.address);
    const wanted = row ? member.wanted(row) : [];
    // A hub takes a command whole: one field tells for all of them.
    const isSet = row && lacked.get(member)?.some((target) => shows(row, target));
    if (!row || wanted.length === 0 || isSet) {
      open = open.filter((other) => other !== member);
      return undefined;
    }
    const lacking = wanted.filter((each) => !shows(row, [row, ...each])).map((each) => telling(row, each));
    if (lacking.length > 0) lacked.set(member, lacking);
    return lacking[0];
  };
  const look = async (): Promise<Target | undefined> => {
    open = open.filter(({ address }) => setBy.get(keyOf(address)) === run);
    const asked = requestsFor(open.map(({ address }) => address)).map((request) => refresh(request));
    await Promise.race([Promise.all(asked), sleepInFront(SOON)]);
    return (await Promise.all(open.map(lookAt))).find((target) => target !== undefined);
  };
  const probe = async () => {
    const missing = await look();
    const now = performance.now();
    passed += Math.min(now - lookedAt, APART);
    lookedAt = now;
    if (open.length === 0 || (!missing && passed > TOLD_AFTER)) return true;
    return passed > life.timeoutMsecShort ? false : undefined;
  };
  return { Target: await look(), isAllDone: async () => !!(await pollUntil({ every: 1500, probe })) };
}
