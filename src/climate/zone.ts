import { tell } from '../control/infoMessage';
import { agrees, ask } from '../control/questions';
import { TAP_PAUSE } from '../control/useSettings';
import type { Changeable } from '../data';
import { acSystem, type Row, zone } from '../protocol';
import { CRITICAL } from '../protocol/words/batteries';
import { zoneSensor } from '../protocol/words/zoneSensors';
import { nextOf } from '../values/lists';
import { turnACUnitOn, wantsACUnitOn } from './acUnit';
import { isNewController } from './oldControllers';

export type ZoneMode = 'Open' | 'Closed' | 'Climate';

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

/** The mode that it has, or will have as soon as the AC system runs. */
export function chosenZoneMode(row: Row): ZoneMode | undefined {
  const { Mode, resumeMode } = zone.read(row);
  return Mode === 'Off' ? resumeMode : Mode;
}

/** Open, or open again as soon as the AC system runs. */
export const isZoneOpen = (row: Row): boolean => isOpenMode(chosenZoneMode(row));

/** Percent: how far it may open at most. The bypass tells how far it is open. */
export function zoneAirflow(row: Row): number | undefined {
  const { maxAir, damperPosition } = zone.read(row);
  return isBypass(row) ? damperPosition : maxAir;
}

/** The system's zones can't be renamed: its controller is too old for that, or somebody has locked their names. */
export const hasFixedZoneNames = (system: Row): boolean =>
  !isNewController(system) || acSystem.read(system).lockZoneNames;

/** The area in square metres. */
export const areaText = (area = 0): string => (area > 0 ? `${area} m²` : 'Not Set');

function hidesTemperature(row: Row): boolean {
  const { hideTemp, hideTemp2, hideTempTile, hideTemp2Tile } = zone.read(row);
  return hideTemp || hideTemp2 || hideTempTile || hideTemp2Tile;
}

/** Undefined when there is no reading, or when it isn't to be shown. */
export function zoneTemperature(row: Row): number | undefined {
  const { temperature = 0 } = zone.read(row);
  return temperature > 0 && !hidesTemperature(row) ? temperature : undefined;
}

/** Percent; 0: there is no sensor for it. */
export const zoneHumidity = (row: Row): number => zone.read(row).humidity ?? 0;

/** The zone's limits can only narrow the range. They count in whole degrees. */
export function zoneSetpointRange(row: Row) {
  const { limitsOn, minSetpoint = 15, maxSetpoint = 30 } = zone.read(row);
  if (!limitsOn) return { min: 15, max: 30 };
  return { min: Math.max(15, Math.floor(minSetpoint)), max: Math.min(30, Math.floor(maxSetpoint)) };
}

/** The AC system's own touch screen measures the temperature of this zone. */
export function hasTouchScreen(row: Row): boolean {
  const { ZoneType, SensType } = zone.read(row);
  return ZoneType === 'auto' && SensType === zoneSensor.touchScreen;
}

/** Whether its wireless sensor needs new batteries. */
export function isSensorBatteryWeak(row: Row): boolean {
  const { ZoneType, SensType, battery = 0 } = zone.read(row);
  return ZoneType === 'auto' && SensType === zoneSensor.wireless && battery >= CRITICAL;
}

/** Whether a zone's sensor has stopped answering. Those that are part of a controller can't. */
export function isZoneSensorSilent(row: Row): boolean {
  const { sensorFault, ZoneType, SensType } = zone.read(row);
  return (
    sensorFault && !(ZoneType === 'auto' && (SensType === zoneSensor.touchScreen || SensType === zoneSensor.qelsor))
  );
}

/** What people can choose of it, in the order of buttons and taps. */
export const zoneModes = (row: Row): readonly ZoneMode[] =>
  hasClimate(row) ? ['Open', 'Closed', 'Climate'] : ['Open', 'Closed'];

/** Whether a zone can keep a temperature, which it must know. One that is only hidden from people will do. */
export const canKeepTemperature = (row: Row): boolean => !!zone.read(row).temperature || hidesTemperature(row);

/** True once a person has been told that the zone has no temperature to keep. */
export async function lacksReading(row: Row): Promise<boolean> {
  if (canKeepTemperature(row)) return false;
  await ask('No Temperature Sensor', ['OK'], { message: 'Climate Mode needs the temperature of this zone.' });
  return true;
}

/** Asked when somebody wants to set the temperature of a zone that keeps none at present. */
export const wantsClimate = async (row: Row): Promise<boolean> =>
  !(await lacksReading(row)) && agrees('Climate Mode Required', 'Would you like to switch to Climate Mode?');

/** While the AC system is off the zone takes the mode for its next start. */
function orderZoneMode({ row, change }: Changeable, mode: ZoneMode, pause?: number) {
  const command = zone.command('setZoneMode', row, mode);
  if (zone.read(row).Mode !== 'Off')
    return change(command, { field: zone.at.Mode, operator: '=mode', value: mode, pause });
  change(command, { field: zone.at.resumeMode, value: mode, shown: { [zone.at.Mode]: 'Off' }, pause });
}

/** Who opens a zone while the AC system is off may start that now. */
export async function setZoneMode(control: Changeable, mode: ZoneMode) {
  orderZoneMode(control, mode);
  const isOff = zone.read(control.row).Mode === 'Off';
  if (isOff && mode !== 'Closed' && (await wantsACUnitOn(control.row, 'No'))) turnACUnitOn(control);
}

const unlessBypass =
  (toggle: (control: Changeable) => unknown) =>
  (control: Changeable): unknown =>
    isBypass(control.row) ? tell('info|The AC system itself opens and closes the bypass.') : toggle(control);

/** One tap leads to the next mode. Of a whole run of taps only the last one is sent: no question comes in between. */
export const stepZoneMode = unlessBypass((control) => {
  const { row } = control;
  const modes = zoneModes(row).filter((mode) => mode !== 'Climate' || canKeepTemperature(row));
  orderZoneMode(control, nextOf(modes, chosenZoneMode(row)) ?? 'Open', TAP_PAUSE);
});

/** What opening a zone comes to, wherever people do it. */
export const openMode = (row: Row): ZoneMode => (hasClimate(row) && canKeepTemperature(row) ? 'Climate' : 'Open');

export const toggleZone = unlessBypass((control) =>
  setZoneMode(control, isZoneOpen(control.row) ? 'Closed' : openMode(control.row)),
);

/** As `toggleZone`, for places that show an AC system that is off as such: there a zone can only be opened, and with it. */
export const toggleAir = unlessBypass(async (control) => {
  const { row, change } = control;
  if (zone.read(row).Mode !== 'Off') return orderZoneMode(control, getsAir(row) ? 'Closed' : openMode(row));
  if (!(await wantsACUnitOn(row))) return;
  turnACUnitOn(control);
  change(zone.command('setZoneMode', row, openMode(row)));
});
