/**
 * The kinds of components that a scene may set, by type code: how their rows and panels show what it sets, and how people
 * say it.
 */
import { coolerFan } from '../climate/coolerFan';
import { splitUnitSwingTextMap } from '../climate/labels';
import { isBypass, zoneModes } from '../climate/zone';
import { blindState } from '../devices/blind';
import { durationText, LONGEST_RUN } from '../devices/irrigationStation';
import { acSystem, component, device, type Row, splitUnit, station, vrfUnit, zone } from '../protocol';
import { setpoint as setpointText } from '../protocol/codecs';
import { type SceneSettings, type SceneWords, sceneZoneModes, zoneModeCodes } from '../protocol/texts/sceneRecord';
import { splitFansOf } from '../protocol/texts/splitFan';
import {
  acunitFanMap,
  acunitModeMap,
  acunitSleepTimerMap,
  getACUnitModeNameWithUnitBrand,
  isCooler,
} from '../protocol/words/acNames';
import { type DeviceKind, deviceKind } from '../protocol/words/deviceKinds';
import { fxNameMap } from '../protocol/words/lightEffects';
import { getColorNameByRGB, getColorTempNameByKelvin, percentage2Kelvin } from '../values/colour';
import { nextOf } from '../values/lists';

interface MemberKind {
  /** Its name in the account's records, which know nothing of irrigation stations. */
  words?: SceneWords;
  /** What the row shows, be it the component's own or one that has come back from its panel. */
  read(row: Row): SceneSettings;
  /** The row from which the component's panel starts. */
  write(row: Row, settings: SceneSettings): Row;
  says(settings: SceneSettings, row: Row): string;
  /** How people say that it's left out; by default that it stays as it is. */
  saysNothing?: string;
  /** Where one tap leads: round the modes, and back to what the scene has stored. */
  next?(row: Row, settings?: SceneSettings, stored?: SceneSettings): SceneSettings | undefined;
}

type Names = Readonly<Record<number, string>>;

const NOT_SET = 'Not Set';

/** The settings without those that aren't set. */
const only = (settings: { readonly [Name in keyof SceneSettings]: SceneSettings[Name] | undefined }): SceneSettings =>
  Object.fromEntries(Object.entries(settings).filter(([, value]) => value !== undefined));

/** "Not Set" and "Sleep" have no code, or code 0. */
const codeOf = (names: Names, name = '') => {
  const [code] = Object.entries(names).find(([, each]) => each === name) ?? [];
  return Number(code) || undefined;
};

/** Ventilation has no temperature. */
export const isOnlyFan = ({ mode }: SceneSettings): boolean => mode === codeOf(acunitModeMap, 'Vent');

const said = (...words: readonly (string | false | undefined)[]) => words.filter(Boolean).join(', ');
const degrees = (setpoint: number) => `${Number(setpoint.toFixed(1))}°`;

interface UnitFields {
  on: number;
  mode: number;
  fan: number;
  setpoint: number;
  sleep: number;
  swing?: number;
}

/** Everything that heats and cools has the same few settings, under names. */
function unit(
  { on, mode, fan, setpoint, sleep, swing }: UnitFields,
  words: SceneWords,
  whole: (row: Row) => Row,
  fansOf: (row: Row) => Names = () => acunitFanMap,
): MemberKind {
  return {
    words,
    read(row) {
      if (row[on] === 'Off') return { on: false };
      return only({
        on: row[on] === 'On' || undefined,
        mode: codeOf(acunitModeMap, row[mode]),
        fan: codeOf(fansOf(row), row[fan]),
        setpoint: row[acSystem.at.controlSensor] === 'zones' ? undefined : setpointText.read(row[setpoint]),
        swing: swing === undefined ? undefined : Number(row[swing]) || 0,
        sleep: codeOf(acunitSleepTimerMap, row[sleep]),
      });
    },
    write(row, settings) {
      const shown = [...whole(row)];
      if (settings.on === false) return shown.with(on, 'Off').with(sleep, NOT_SET);
      shown[on] = settings.on ? 'On' : NOT_SET;
      shown[mode] = (acunitModeMap as Names)[settings.mode ?? -1] ?? NOT_SET;
      shown[fan] = fansOf(row)[settings.fan ?? -1] ?? NOT_SET;
      shown[sleep] = (acunitSleepTimerMap as Names)[settings.sleep ?? -1] ?? NOT_SET;
      shown[setpoint] = settings.setpoint ? setpointText.write(settings.setpoint) : '0';
      if (swing !== undefined && settings.swing !== undefined) shown[swing] = String(settings.swing);
      return shown;
    },
    says(settings, row) {
      if (settings.on === false) return 'Off';
      const { unitBrand } = acSystem.read(row);
      const modeName = (acunitModeMap as Names)[settings.mode ?? -1];
      const fanName = fansOf(row)[settings.fan ?? -1];
      return (
        said(
          modeName && getACUnitModeNameWithUnitBrand(modeName, unitBrand),
          settings.setpoint !== undefined && !isOnlyFan(settings) && degrees(settings.setpoint),
          fanName && `${fanName.toLowerCase()} fan`,
          !!settings.swing && `${splitUnitSwingTextMap[settings.swing]?.toLowerCase()} swing`,
          !!settings.sleep && `off after ${(acunitSleepTimerMap as Names)[settings.sleep]}`,
        ) || 'On'
      );
    },
  };
}

const { at: ac } = acSystem;
const aircon = unit(
  { on: ac.power, mode: ac.mode, fan: ac.fanSpeed, setpoint: ac.setpoint, sleep: ac.sleepTimer },
  'halvio2_systemsettings',
  (row) => acSystem.write({}, row),
);

const AUTO = codeOf(acunitModeMap, 'Auto');
const blowing = ['Cool', 'Vent', 'Exhaust'].map((name) => codeOf(acunitModeMap, name));

/** What counts in its mode: only "Auto" goes by a setpoint, and only some modes blow. */
export const ofCoolerMode = ({ fan: _, setpoint, fanPercent, ...others }: SceneSettings): SceneSettings =>
  only({
    ...others,
    setpoint: others.mode === AUTO ? setpoint : undefined,
    fanPercent: blowing.includes(others.mode) ? fanPercent : undefined,
  });

const cooler: MemberKind = {
  ...aircon,
  read(row) {
    const { fan: _, ...settings } = aircon.read(row);
    return settings.on === false ? settings : only({ ...settings, fanPercent: coolerFan(row).percent });
  },
  write(row, settings) {
    // Favourites keep one speed for all modes.
    const { fanPercent: FanSpeed } = settings;
    const Extra = { ...acSystem.read(row).Extra, FanSpeed, ExhSpeed: FanSpeed };
    return aircon.write(acSystem.write({ Extra }, row), settings);
  },
  says(settings, row) {
    const { fanPercent, ...others } = ofCoolerMode(settings);
    return said(aircon.says(others, row), fanPercent !== undefined && `fan at ${fanPercent} %`);
  },
};

const { at: vrf } = vrfUnit;
const fanCoilUnit = unit(
  { on: vrf.On, mode: vrf.mode, fan: vrf.fanSpeed, setpoint: vrf.FCUSetpoint, sleep: vrf.sleepTimer },
  'vrf_fcus',
  (row) => vrfUnit.write({}, row),
);

const { at: split } = splitUnit;
const splitFans = (row: Row): Names =>
  Object.fromEntries(splitFansOf(splitUnit.read(row).brand).map((name, i) => [i + 1, name]));
const splitAir = unit(
  {
    on: split.On,
    mode: split.Mode,
    fan: split.Fan,
    setpoint: split.Setpoint,
    sleep: split.SleepTimer,
    swing: split.Swing,
  },
  'split_units',
  (row) => splitUnit.write({}, row),
  splitFans,
);

const zones: MemberKind = {
  words: 'halvio2_zones',
  read(row) {
    const { Mode, resumeMode, setpoint, maxAir } = zone.read(row);
    const mode = codeOf(sceneZoneModes, Mode === 'Off' ? resumeMode : Mode);
    return only({
      mode,
      setpoint: mode === zoneModeCodes.climate ? setpoint : undefined,
      maxAir: mode === zoneModeCodes.open ? maxAir || undefined : undefined,
    });
  },
  write(row, { mode, setpoint, maxAir = 0 }) {
    const shown = zone.write({ maxAir, ...(setpoint && { setpoint }) }, row);
    shown[zone.at.Mode] = (sceneZoneModes as Names)[mode ?? 0] ?? NOT_SET;
    return shown;
  },
  says: ({ mode, setpoint, maxAir }) =>
    said(
      (sceneZoneModes as Names)[mode ?? 0],
      setpoint !== undefined && degrees(setpoint),
      !!maxAir && `up to ${maxAir} % air`,
    ),
  next(row, settings, stored) {
    const { setpoint = 23 } = zone.read(row);
    const modes = zoneModes(row)
      .map((name) => codeOf(sceneZoneModes, name))
      .filter((mode) => mode !== stored?.mode)
      .map((mode) => only({ mode, setpoint: mode === zoneModeCodes.climate ? setpoint : undefined }));
    const round = stored ? [stored, ...modes] : modes;
    return nextOf(
      round,
      round.find(({ mode }) => mode === settings?.mode),
    );
  },
};

const tone = (warmth: number) =>
  getColorTempNameByKelvin(percentage2Kelvin(warmth)).replace(' White', '').toLowerCase();

const light: MemberKind = {
  words: 'lumbrel_lamps',
  read(row) {
    const { On, Brig, colourMode, colourTemp, red = 0, green = 0, blue = 0, Fx, Acce, Type } = device.read(row);
    if (!On) return { on: false };
    const isColoured = deviceKind(Type) === 'colourLight';
    return only({
      on: true,
      brightness: Brig,
      colour: isColoured && colourMode ? [red, green, blue] : undefined,
      colourTemp: isColoured && !colourMode ? colourTemp : undefined,
      effect: Fx || undefined,
      effectSpeed: Fx ? Acce : undefined,
    });
  },
  write(row, { on, brightness, colour, colourTemp, effect = 0, effectSpeed }) {
    const [red, green, blue] = colour ?? [];
    return device.write(
      {
        ...(on !== undefined && { On: on }),
        ...(brightness !== undefined && { Brig: brightness }),
        ...(colour && { red, green, blue }),
        ...(colourTemp !== undefined && { colourTemp }),
        ...((colour || colourTemp !== undefined) && { colourMode: !!colour }),
        ...(effectSpeed !== undefined && { Acce: effectSpeed }),
        Fx: effect,
      },
      row,
    );
  },
  says: ({ on, brightness, colour, colourTemp, effect }) =>
    on === false
      ? 'Off'
      : said(
          brightness !== undefined && `${brightness} %`,
          colour && (getColorNameByRGB(...colour) || 'coloured'),
          colourTemp !== undefined && tone(colourTemp),
          !!effect && `${fxNameMap[effect]?.toLowerCase()} effect`,
        ) || 'On',
};

const onOff: MemberKind = {
  words: 'lumbrel_plugs',
  read: (row) => ({ on: device.read(row).On }),
  write: (row, { on = false }) => device.write({ On: on }, row),
  says: ({ on }) => (on ? 'On' : 'Off'),
};

const blind: MemberKind = {
  words: 'lumbrel_blinds',
  read: (row) => ({ position: device.read(row).colourTemp ?? 0 }),
  write: (row, { position = 0 }) => device.write({ On: true, colourTemp: position, Pos: position }, row),
  says: ({ position = 0 }) => blindState(position),
};

/** A row without minutes for a scene stands for the time that the station usually runs. */
const watering: MemberKind = {
  read(row) {
    const { sceneMinutes, runMinutes = 0 } = station.read(row);
    return only({ minutes: sceneMinutes || (runMinutes > LONGEST_RUN ? undefined : runMinutes || undefined) });
  },
  write: (row, { minutes = 0 }) => station.write({ sceneMinutes: minutes }, row),
  says: ({ minutes }) => (minutes ? durationText(minutes) : ''),
  saysNothing: 'Off',
};

/** False: no scene can set it. */
const deviceKinds: Readonly<Record<DeviceKind, MemberKind | false>> = {
  colourLight: light,
  dimmer: light,
  switched: onOff,
  blind,
  garageDoor: false,
  doorStrike: false,
  heaterControl: false,
  coolerControl: false,
  fireplace: false,
};

const kinds: Readonly<Record<string, MemberKind>> = {
  Aircon: aircon,
  ZONE: zones,
  VRFFCU: fanCoilUnit,
  SPLITUNIT: splitAir,
  STATION: watering,
};

/** Undefined for what no scene can set. */
export function memberKind(row: Row | undefined): MemberKind | undefined {
  const { Type } = component.read(row);
  if (isCooler(acSystem.read(row)) && Type === acSystem.types[0]) return cooler;
  const kind = deviceKind(Type);
  return (kind ? deviceKinds[kind] : kinds[Type]) || undefined;
}

/** Whether a scene can set it. Bypass zones only take the air that nobody wants. */
export const isSettable = (row: Row): boolean => !!memberKind(row) && !(row[1] === zone.group && isBypass(row));
