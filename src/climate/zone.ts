import type { Changeable } from '../data';
import { type Row, zone } from '../protocol';
import { turnACUnitOn, wantsACUnitOn } from './acUnit';

const isOpenMode = (mode?: string) => mode === 'Open' || mode === 'Climate';

/** The zone has a temperature to keep; others are only open or closed. */
export function hasClimate(row: Row): boolean {
  const { ZoneType, ConstClimate } = zone.read(row);
  return ZoneType === 'auto' || (ZoneType === 'const' && ConstClimate);
}

/** The constant zone that takes what the others leave: nobody switches it. */
export function isBypass(row: Row): boolean {
  const { ZoneType, Bypass } = zone.read(row);
  return ZoneType === 'const' && Bypass;
}

/** A constant zone that is in use. */
export function isConstantActive(row: Row): boolean {
  const { ZoneType, constantActive } = zone.read(row);
  return ZoneType === 'const' && constantActive;
}

export const getsAir = (row: Row): boolean => isOpenMode(zone.read(row).Mode);

/** Open, or open again as soon as the AC system runs. */
export function isZoneOpen(row: Row): boolean {
  const { Mode, resumeMode } = zone.read(row);
  return isOpenMode(Mode === 'Off' ? resumeMode : Mode);
}

/** In square metres. */
export const areaText = (area = 0): string => (area > 0 ? `${area} m²` : 'Not Set');

/** Undefined when there is no reading, or when it isn't to be shown. */
export function zoneTemperature(row: Row): number | undefined {
  const { temperature, hideTemp, hideTemp2 } = zone.read(row);
  return hideTemp || hideTemp2 || !temperature || temperature < 0 ? undefined : temperature;
}

/** Percent; 0: there is no sensor for it. */
export const zoneHumidity = (row: Row): number => zone.read(row).humidity ?? 0;

/** The zone's limits can only narrow the range. They count in whole degrees. */
export function zoneSetpointRange(row: Row) {
  const { limitsOn, minSetpoint = 15, maxSetpoint = 30 } = zone.read(row);
  if (!limitsOn) return { min: 15, max: 30 };
  return { min: Math.max(15, Math.floor(minSetpoint)), max: Math.min(30, Math.floor(maxSetpoint)) };
}

const TOUCH_SCREEN = 0;
const QELSOR = 2;

/** The AC system's own touch screen measures the temperature of this zone. */
export function hasTouchScreen(row: Row): boolean {
  const { ZoneType, SensType } = zone.read(row);
  return ZoneType === 'auto' && SensType === TOUCH_SCREEN;
}

/** Its sensor has stopped answering. Those that are part of a controller can't. */
export function isZoneSensorSilent(row: Row): boolean {
  const { sensorFault, ZoneType, SensType } = zone.read(row);
  return sensorFault && !(ZoneType === 'auto' && (SensType === TOUCH_SCREEN || SensType === QELSOR));
}

export type ZoneMode = 'Open' | 'Closed' | 'Climate';

/** While the AC system is off the zone takes the mode for its next start; who opens it may start the system now. */
export async function setZoneMode(control: Changeable, mode: ZoneMode) {
  const { row, change } = control;
  const command = zone.command('setZoneMode', row, mode);
  if (zone.read(row).Mode !== 'Off') return change(command);
  change(command, { field: zone.at.resumeMode, value: mode, shown: { [zone.at.Mode]: 'Off' } });
  if (mode !== 'Closed' && (await wantsACUnitOn(row, 'No'))) turnACUnitOn(control);
}

const openMode = (row: Row): ZoneMode => (hasClimate(row) ? 'Climate' : 'Open');

export const toggleZone = (control: Changeable) =>
  setZoneMode(control, isZoneOpen(control.row) ? 'Closed' : openMode(control.row));

/** As `toggleZone`, for places that show an AC system that is off as such: there a zone can only be opened, and with it. */
export async function toggleAir(control: Changeable) {
  const { row, change } = control;
  const isOff = zone.read(row).Mode === 'Off';
  if (isOff && !(await wantsACUnitOn(row))) return;
  if (isOff) turnACUnitOn(control);
  change(zone.command('setZoneMode', row, getsAir(row) ? 'Closed' : openMode(row)));
}
