/** What hubs tell of an AC system only among the settings of its hub. */
import { acSystem, settingsAc } from './families';
import type { Row } from './family';

/** A field may be put together from several. */
const fromSettings: readonly (readonly [to: keyof typeof acSystem.at, ...from: (keyof typeof settingsAc.at)[]])[] = [
  ['airflowLock', 'airflowLock'],
  ['airflowMinLock', 'airflowMinLock'],
  ['scrooge', 'scrooge'],
  ['hideActTemp', 'hideActTemp'],
  ['wiredLed', 'wiredLed'],
  ['DamperTiming', 'damperTiming'],
  ['reverseDamper', 'reverseDamper'],
  ['openWhenOff', 'openWhenOff'],
  ['unitAutoOff', 'unitAutoOff'],
  ['AutoDeadBand', 'autoDeadBand'],
  ['FanCapacity', 'unitAirflow'],
  ['permOnOff', 'ownOnOff', 'extOnOff'],
  ['permMode', 'ownMode', 'extMode'],
  ['permFan', 'ownFan', 'extFan'],
  ['permSetpoint', 'ownSetpoint', 'extSetpoint'],
  ['showActTemps', 'showActTemps'],
  ['lockZoneNames', 'lockZoneNames'],
];

export const isAcSystem = (row: Row): boolean => row[1] === acSystem.group && row[6] === acSystem.types[0];

/** The system's row with them. `settings` are those of all hubs. */
export function withSettings(row: Row, settings: readonly Row[]): Row {
  const own = settings.find(([uid, sub]) => uid === row[0] && sub === row[1]);
  if (!own) return row;
  const whole = acSystem.write({}, row);
  for (const [to, ...from] of fromSettings) {
    whole[acSystem.at[to]] = from.map((field) => own[settingsAc.at[field]] ?? '').join('');
  }
  return whole;
}
