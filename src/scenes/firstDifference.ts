/** What the members of a scene will show once it has run: the first thing that they don't show yet confirms the run. */
import { type ActionList, checkLoading, loadCompRow } from '../data';
import {
  acFavourite,
  acSystem,
  component,
  device,
  deviceFavourite,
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
import type { keptDevice } from '../protocol/texts/favouriteSettings';
import { sceneZoneModes, zoneModeCodes } from '../protocol/texts/sceneRecord';
import { acunitModeMap } from '../protocol/words/acNames';
import { type DeviceKind, deviceKind } from '../protocol/words/deviceKinds';
import { partsOf } from './parts';

/** What a field will show. Without a value the scene leaves it alone. */
type Wanted = readonly [field: number, operator: string, value: string | number | undefined];

interface Member {
  address: Row;
  wanted(row: Row): readonly Wanted[];
}

const onOff = (on: boolean) => (on ? 'On' : 'Off');
const flag = (on: boolean) => (on ? '1' : '0');
const degrees = (setpoint?: number) => setpoint?.toFixed(1);
const modeNames: Readonly<Record<number, string>> = acunitModeMap;
const modeName = (code = 0) => (code === 0 ? undefined : modeNames[code]);

const zoneModes: Readonly<Record<number, string>> = sceneZoneModes;

async function zonesOf(scene: Row): Promise<Member[]> {
  const [uid = ''] = scene;
  const { NoOfZones = 0 } = acSystem.read(await loadCompRow([uid, acSystem.group, '0']));
  const kept = acFavourite.read(scene).zoneSettings.slice(0, NoOfZones);
  return kept.map(({ mode = 0, setpoint }, idx) => ({
    address: [uid, zone.group, String(idx)],
    wanted: () => [
      [zone.at.Mode, '=', zoneModes[mode]],
      [zone.at.setpoint, '=f', mode === zoneModeCodes.climate ? degrees(setpoint) : undefined],
    ],
  }));
}

type Kept = ValueOf<typeof keptDevice>;
const { at } = device;

const power = ({ on }: Kept): Wanted => [at.On, '=', flag(on)];
const light = (kept: Kept): Wanted[] => [
  power(kept),
  [at.Brig, '=±1', kept.brightness],
  [at.Fx, '=', kept.effect],
  [at.Acce, '=', kept.effectSpeed],
];
const white = ({ colourTemp }: Kept): Wanted[] => [[at.colourTemp, '=', colourTemp]];
const colour = ({ red, green, blue }: Kept): Wanted[] => [
  [at.red, '=', red],
  [at.green, '=', green],
  [at.blue, '=', blue],
];

const wantedOf: Readonly<Partial<Record<DeviceKind, (kept: Kept) => Wanted[]>>> = {
  colourLight: (kept) => [
    ...light(kept),
    ...(kept.colourMode ? colour(kept) : white(kept)),
    [at.colourMode, '=', flag(kept.colourMode)],
  ],
  dimmer: light,
  blind: ({ colourTemp }) => [[at.Pos, '=±1', colourTemp]],
  // No favourite moves these.
  garageDoor: () => [],
  doorStrike: () => [],
};

function devicesOf(scene: Row): Member[] {
  const kept = deviceFavourite.read(scene).deviceSettings;
  return kept.flatMap((settings, idx) => {
    if (!settings.member) return [];
    const wanted = (row: Row) => {
      const kind = deviceKind(component.read(row).Type);
      if (!kind || !device.read(row).link) return [];
      return wantedOf[kind]?.(settings) ?? [power(settings)];
    };
    return [{ address: [scene[0] ?? '', device.group, String(idx)], wanted }];
  });
}

const splitUnitsOf = (scene: Row): Member[] =>
  splitFavourite.read(scene).unitSettings.map(({ index = -1, on, mode, setpoint }) => ({
    address: [scene[0] ?? '', splitUnit.group, String(index)],
    wanted: () => [
      [splitUnit.at.On, '=', onOff(on)],
      [splitUnit.at.Mode, '=', modeName(mode)],
      [splitUnit.at.Setpoint, '=f', degrees(setpoint)],
    ],
  }));

const vrfUnitsOf = (scene: Row): Member[] =>
  vrfFavourite.read(scene).unitSettings.flatMap(({ index, member, on, mode, setpoint }) => {
    const wanted = (): Wanted[] => [
      [vrfUnit.at.On, '=', onOff(on)],
      [vrfUnit.at.mode, '=', modeName(mode)],
      [vrfUnit.at.FCUSetpoint, '=f', degrees(setpoint)],
    ];
    return member ? [{ address: [scene[0] ?? '', vrfUnit.group, String(index)], wanted }] : [];
  });

const itself =
  (...wanted: Wanted) =>
  (scene: Row): Member[] => [{ address: scene.slice(0, 3), wanted: () => [wanted] }];

const kinds: Readonly<Record<string, (scene: Row) => readonly Member[] | Promise<readonly Member[]>>> = {
  [acFavourite.group]: zonesOf,
  [deviceFavourite.group]: devicesOf,
  [splitFavourite.group]: splitUnitsOf,
  [vrfFavourite.group]: vrfUnitsOf,
  [program.group]: itself(program.at.running, '=', '1'),
  [solarDiverter.group]: itself(solarDiverter.at.ManualOn, '=', '1'),
};

async function notYetShown({ address, wanted }: Member): Promise<ActionList['Target']> {
  const row = await loadCompRow(address);
  if (!row) return undefined;
  for (const [field, operator, value] of wanted(row)) {
    if (value === undefined) continue;
    const isShown = checkLoading({ since: 0, field, operator, value }, row) === 'confirmed';
    if (!isShown) return [row, field, operator, value];
  }
  return undefined;
}

/** Undefined when all is as the scene wants it already, or when nothing tells. */
export async function firstDifference(scene: Row): Promise<ActionList['Target']> {
  const changes = await kinds[scene[1] ?? '']?.(scene);
  for (const member of changes ?? []) {
    const target = await notYetShown(member);
    if (target) return target;
  }
  // What only runs other scenes shows what they do.
  for (const address of changes ? [] : partsOf(scene)) {
    const row = await loadCompRow(address.slice(0, 3));
    const target = row && (await firstDifference(row));
    if (target) return target;
  }
  return undefined;
}
