/** Whether what a recipe waits for is so at the moment. */
import {
  acSystem,
  camera,
  device,
  irrigationSystem,
  keyOf,
  powerChannel,
  type Row,
  securityEvent,
  securitySystem,
  splitUnit,
  station,
  vrfUnit,
  weather,
  zone,
} from '../../protocol';
import { recSubTyp2IntMap, vrfMembers } from '../../protocol/texts/memberKeys';
import type { Rule } from '../../protocol/texts/rule';
import { acunitModeIntMap } from '../../protocol/words/acNames';
import { readNumber } from '../../values/parse';
import { powerLog } from '../cloud/powerLog';
import type { Home } from '../home';
import { isOnDay, minuteOfDay } from './schedules';

type Value = number | string | boolean | undefined;

const SECOND = 1000;
const MINUTE = 60 * SECOND;
/** What happens at a moment is so for this long. */
const MOMENT = 5 * SECOND;

/** The key for when something happened last that no row shows: a button pressed, a doorbell rung. */
export const momentKey = (what: string) => `moment_${what}`;
const isNow = (home: Home, time: number) => home.clock.now() - time < MOMENT;
const hasJustHappened = (home: Home, what: string) => isNow(home, Number(home.keys.get(momentKey(what)) ?? 0));

/** Temperatures are compared in hundredths. */
const hundredths = (degrees: number | undefined) => degrees && Math.round(100 * degrees);
const modeCode = (mode: string | undefined) => Number(acunitModeIntMap[mode as keyof typeof acunitModeIntMap] ?? 0);
const zoneModes = ['Off', 'Open', 'Closed', 'Climate'];

const airLevel = (worth: number, limits: readonly number[]) => limits.filter((limit) => worth > limit).length;
const outdoorAir = [33, 66, 99, 149];
const indoorAir = [600, 800, 1000];
/** From the best to the worst; indoors the last ones have another name. */
const levels: Readonly<Record<string, number>> = { great: 0, good: 1, fair: 2, poor: 3, unhealthy: 3, hazadous: 4 };
const dampness = (percent = 50) => (percent < 30 ? 'dry' : percent > 60 ? 'humid' : 'comfortable');

/** What a camera has just seen. */
const sees =
  (...kinds: readonly string[]) =>
  (home: Home, row: Row): boolean =>
    home.rows.list(securityEvent.group, row[0]).some((event) => {
      const { time = 0, kind = '', sourceKey } = securityEvent.read(event);
      return sourceKey === camera.read(row).camKey && kinds.includes(kind) && isNow(home, SECOND * time);
    });

function wattHours(home: Home, row: Row, daysAgo = 0): number {
  const { uid, idx } = powerChannel.read(row);
  const { PowerLogData } = powerLog(home, uid, { Type: 1, No: daysAgo, No1: 0 }) as {
    PowerLogData: { Datasets: number[][][] };
  };
  const hours = PowerLogData.Datasets.flat()[Number(idx)] ?? [];
  return hours.reduce((sum, hour) => sum + (hour === 65535 ? 0 : hour), 0);
}

/** Whole days are compared: the last one with the one before it. */
function hasChanged(home: Home, row: Row, operator: string, share: string): boolean {
  const [last, before] = [wattHours(home, row, 1), wattHours(home, row, 2)];
  const change = (100 * (last - before)) / before;
  return (operator === '->' ? -change : change) > Number.parseInt(share, 10);
}

const readings: Readonly<Record<string, Readonly<Record<string, (home: Home, row: Row) => Value>>>> = {
  [acSystem.group]: {
    SysOn: (_, row) => acSystem.read(row).power,
    SysMode: (_, row) => modeCode(acSystem.read(row).mode),
    Setpoint: (_, row) => hundredths(acSystem.read(row).setpoint),
    Temp: (_, row) => hundredths(acSystem.read(row).returnAirTemp),
    ACError: (_, row) => acSystem.read(row).status,
    Warnings: (_, row) => acSystem.read(row).filterReminder,
    WendexOn: (_, row) => acSystem.read(row).wendex === 'WendexOn',
    IndoorAQ: (_, row) => airLevel(acSystem.read(row).eco2 ?? 0, indoorAir),
    InRh: (_, row) => dampness(acSystem.read(row).humidity),
  },
  [zone.group]: {
    Mode: (_, row) => zoneModes.indexOf(zone.read(row).Mode ?? 'Off'),
    Setpoint: (_, row) => hundredths(zone.read(row).setpoint),
    Temp: (_, row) => hundredths(zone.read(row).temperature),
    Rh: (_, row) => dampness(zone.read(row).humidity),
    DmpFlt: (_, row) => zone.read(row).damperFault,
    SensorFault: (_, row) => zone.read(row).sensorFault,
    BattVolt: (_, row) => zone.read(row).battery,
  },
  [device.group]: {
    On: (_, row) => device.read(row).On,
    BldPos: (_, row) => device.read(row).Pos,
    Reed: (_, row) => device.read(row).Reed !== 'Open',
  },
  [irrigationSystem.group]: {
    CurrentProgram: (_, row) => irrigationSystem.read(row).CurrentProgram,
    CtrlErr: (_, row) => !['', '0'].includes(irrigationSystem.read(row).fault),
  },
  [station.group]: {
    State: (_, row) => station.read(row).State,
    Error: (_, row) => station.read(row).Error,
    Mode: (_, row) => station.read(row).Mode,
  },
  '10': {
    PwrDevBatt: ({ rows }, [uid]) =>
      Math.min(...rows.list(powerChannel.group, uid).map((row) => powerChannel.read(row).battery ?? 3)),
  },
  [powerChannel.group]: {
    InstantPower: (_, row) => powerChannel.read(row).Pwr,
    DailyPower: (home, row) => wattHours(home, row),
  },
  [securitySystem.group]: { ArmMode: (_, row) => securitySystem.read(row).ArmMode },
  [camera.group]: {
    Ring: (home, row) => hasJustHappened(home, camera.read(row).camKey),
    Human: sees('human'),
    Motion: sees('human', 'windoor'),
  },
  [splitUnit.group]: {
    On: (_, row) => splitUnit.read(row).On,
    Mode: (_, row) => modeCode(splitUnit.read(row).Mode),
    Setpoint: (_, row) => hundredths(splitUnit.read(row).Setpoint),
    Temp: (_, row) => hundredths(splitUnit.read(row).Temp),
  },
  [vrfUnit.group]: {
    On: (_, row) => vrfUnit.read(row).On,
    Mode: (_, row) => modeCode(vrfUnit.read(row).mode),
    Setpoint: (_, row) => hundredths(vrfUnit.read(row).FCUSetpoint),
    Temp: (_, row) => hundredths(vrfUnit.read(row).temperature),
    Er: (_, row) => vrfUnit.read(row).status,
  },
  '12': {
    Icon: (_, row) => weather.read(row).Icon,
    F1Icon: (_, row) => weather.read(row).F1Icon,
    Temp: (_, row) => hundredths(weather.read(row).Temp),
    MinTemp: (_, row) => hundredths(weather.read(row).MinTemp),
    MaxTemp: (_, row) => hundredths(weather.read(row).MaxTemp),
    F1MinTemp: (_, row) => hundredths(weather.read(row).F1MinTemp),
    F1MaxTemp: (_, row) => hundredths(weather.read(row).F1MaxTemp),
    AQI: (_, row) => airLevel(weather.read(row).AQI ?? 0, outdoorAir),
    RH: (_, row) => dampness(weather.read(row).RH),
    UV: (_, row) => weather.read(row).UV,
  },
};

/** "+2" is rain and everything worse. */
function isSo(value: Value, operator: string, wanted: string): boolean {
  const given = typeof value === 'boolean' ? Number(value) : value;
  if (given === undefined) return false;
  if (wanted.startsWith('+')) return Number(given) >= Number(wanted);
  const [one, other] = typeof given === 'string' ? [given, wanted] : [given, readNumber(wanted) ?? levels[wanted] ?? 0];
  switch (operator) {
    case '!':
      return one !== other;
    case '>':
      return one > other;
    case '<':
      return one < other;
    case '>=':
      return one >= other;
    case '<=':
      return one <= other;
    default:
      return one === other;
  }
}

const minuteAt = (clock = 0) => 60 * Math.floor(clock / 100) + (clock % 100);

/** At a time of day, before or after it, or so many minutes from when the sun rises or sets. */
function isTime(home: Home, kind: string, [condition, operator, value, days]: readonly string[]): boolean {
  const time = new Date(home.clock.now());
  if (!isOnDay(Number(days ?? 127), time)) return false;
  const { Sunrise, Sunset } = weather.read(home.rows.list('12')[0]);
  const sun = { sunrise: Sunrise, sunset: Sunset }[kind];
  const minute = sun === undefined ? minuteAt(Number(value)) : minuteAt(sun) + Number(value);
  const now = minuteOfDay(time);
  if (condition === '%2t') return now === minute;
  return operator === '<' ? now < minute : now > minute;
}

/** When doors were first seen open. */
const seenOpen = new WeakMap<Home, Map<string, number>>();

function isLeftOpen(home: Home, row: Row, minutes: number): boolean {
  const seen = seenOpen.get(home) ?? new Map<string, number>();
  seenOpen.set(home, seen);
  const now = home.clock.now();
  if (device.read(row).Reed !== 'Open') seen.delete(keyOf(row));
  else if (!seen.has(keyOf(row))) seen.set(keyOf(row), now);
  return now - (seen.get(keyOf(row)) ?? now) >= minutes * MINUTE;
}

export function holds(home: Home, { key, fields }: Rule): boolean {
  const [uid = '', system = '', kind = '', idx = '', field = ''] = key;
  const [condition = '', operator = '', wanted = ''] = fields;
  const words = `${system}_${kind}`;
  if (system === 'clock') return isTime(home, kind, fields);
  const group = recSubTyp2IntMap[words] ?? vrfMembers[words] ?? '';
  const row =
    group === '12'
      ? home.rows.list(group).find((place) => weather.read(place).placeKey === idx)
      : home.rows.find(uid, group, idx);
  if (!row) return false;
  if (condition.startsWith('%gdi')) return isLeftOpen(home, row, condition === '%gdi5' ? 5 : 15);
  if (kind === 'switches') return hasJustHappened(home, [uid, group, idx, field].join('_'));
  if (wanted.endsWith('%')) return hasChanged(home, row, operator, wanted);
  const value = readings[group]?.[field]?.(home, row);
  if (condition === '%2v') return value === true;
  // Air is worse the higher its level is, and people compare how good it is.
  const isAir = condition.includes('aq');
  return isSo(value, isAir ? ({ '<': '>', '>': '<' }[operator] ?? operator) : operator, wanted);
}
