/** What the members of a scene will show once it has run: the first thing that they don't show yet confirms the run. */
import { type ActionList, checkLoading, life, loadCompRow, refresh, requestsFor, sleepInFront } from '../data';
import {
  acFavourite,
  acSystem,
  component,
  device,
  deviceFavourite,
  globalScene,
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
import { partsOf } from './parts';

type Target = NonNullable<ActionList['Target']>;
/** What a field will show. Without a value the scene leaves it alone. */
type Wanted = readonly [field: number, operator: Operator, value: string | number | undefined];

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
  (settings: SceneSettings): Wanted[] => [
    [power, '=', onOff(settings.on)],
    [mode, '=', modeName(settings.mode)],
    [setpoint, '=f', degrees(settings.setpoint)],
  ];

const { at } = device;

/** The fields that show what is set, by the component's group. */
const shownIn: Readonly<Record<string, (settings: SceneSettings) => Wanted[]>> = {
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
  wanted: (row) =>
    row[1] === device.group && !device.read(row).link ? [] : (shownIn[address[1] ?? '']?.(settings(row)) ?? []),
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

/** Of a scene, and of all that it runs. */
async function membersOf(scene: Row): Promise<Member[]> {
  const parts = scene[1] === solarDiverter.group ? [] : partsOf(scene);
  const rows = await Promise.all(parts.map((address) => loadCompRow(address.slice(0, 3))));
  const members = await Promise.all(rows.map((row) => (row ? membersOf(row) : [])));
  return [...members.flat(), ...((await kinds[scene[1] ?? '']?.(scene)) ?? [])];
}

async function notYetShown({ address, wanted }: Member): Promise<Target | undefined> {
  const row = await loadCompRow(address);
  if (!row) return undefined;
  for (const [field, operator, value] of wanted(row)) {
    if (value === undefined) continue;
    const isShown = checkLoading({ since: 0, field, operator, value }, row) === 'confirmed';
    if (!isShown) return [row, field, operator, value];
  }
  return undefined;
}

async function firstOf(members: readonly Member[]): Promise<Target | undefined> {
  for (const each of members) {
    const target = await notYetShown(each);
    if (target) return target;
  }
  return undefined;
}

/** Has their hubs asked. The result are those of hubs that have told them, at the latest after `patience` milliseconds. */
async function renewed(members: readonly Member[], patience: number): Promise<readonly Member[]> {
  const told = new Set<string | undefined>();
  const asked = requestsFor(members.map(({ address }) => address)).map(async (request) => {
    await refresh(request);
    told.add(request[1]);
  });
  await Promise.race([Promise.all(asked), sleepInFront(patience)]);
  return members.filter(({ address: [uid] }) => told.has(uid));
}

/** Nobody waits longer for a scene to begin, and whoever puts the app away not even so long. */
const SOON = 1000;

/** As hubs tell it now. Undefined when all is as the scene wants it already, or when nothing tells. */
export const firstDifference = async (scene: Row): Promise<Target | undefined> =>
  firstOf(await renewed(await membersOf(scene), SOON));

/** What hubs but for one still lack once the scene has run: for each the first thing, in rows that were read anew. */
export async function differencesElsewhere(scene: Row, confirmed = ''): Promise<readonly Target[]> {
  const others = (await membersOf(scene)).filter(({ address: [uid] }) => uid !== confirmed);
  const members = await renewed(others, life.timeoutMsecShort);
  const hubs = [...new Set(members.map(({ address: [uid] }) => uid))];
  const found = await Promise.all(hubs.map((uid) => firstOf(members.filter(({ address }) => address[0] === uid))));
  return found.filter((target) => target !== undefined);
}
