/** Changes of an AC system that take more than one command, or that its hub must never get half. */

import { ask } from '../control/questions';
import { type Changeable, load, refresh, send, succeeds, untilReady } from '../data';
import { acSystem, type Call, type Row, zone } from '../protocol';
import { isObject, parseJson } from '../values/parse';
import { airflowOfCapacity } from './unitCapacity';
import { hasClimate } from './zone';

/** The system's zones in the order of their indexes; undefined as soon as one can't be read. */
export async function loadZones(row: Row): Promise<Row[] | undefined> {
  const zones: Row[] = [];
  const { uid, NoOfZones = 0 } = acSystem.read(row);
  for (let idx = 0; idx < NoOfZones; idx++) {
    const rows = await load(['GetCompKV', uid, zone.group, String(idx)]);
    if (!rows) return undefined;
    zones.push(...rows.slice(0, 1));
  }
  return zones;
}

/** Gives every zone that keeps a temperature this one. False: not all of them took it. */
export async function setClimateZonesSetpoint(row: Row, setpoint: number): Promise<boolean> {
  const zones = await loadZones(row);
  let isDone = !!zones;
  for (const each of zones?.filter(hasClimate) ?? []) {
    await untilReady(each);
    isDone = (await succeeds(zone.command('setAirconZoneSetpoint', each, setpoint))) && isDone;
  }
  return isDone;
}

/**
 * The zones' rows with what the system now says of its constant zones. Undefined when a zone can't be read: it might be a
 * constant one, and must not be counted as none.
 */
export async function loadZoneRowsWithConstants(row: Row): Promise<Row[] | undefined> {
  const { NoOfConstants, cnstCtrlAreaEn, CnstCtrlArea } = acSystem.read(row);
  const constants = { systemConstants: NoOfConstants, systemCnstAreaEn: cnstCtrlAreaEn, CnstArea: CnstCtrlArea };
  return (await loadZones(row))?.map((each) => zone.write(constants, each));
}

const PAIRING_ATTEMPTS = 3;

/** Each attempt lasts as long as the hub listens for a new sensor. */
export async function pairACRfDevice(row: Row): Promise<void> {
  let message = '';
  for (let attempt = 0; attempt < PAIRING_ATTEMPTS; attempt++) {
    const reply = parseJson(await send(acSystem.command('pair', row)));
    const found = isObject(reply) && isObject(reply.RfPair) ? reply.RfPair.Type : undefined;
    if (typeof found === 'number' && found !== 0) {
      void ask('New device paired');
      return refresh(['AirconSys', row[0] ?? '', row[2] ?? '']);
    }
    message =
      found === 0
        ? 'No device paired'
        : "Pairing finished. Please check your wireless device's LED signal to confirm paring result.";
  }
  void ask(message);
}

/** The new capacity, and the airflow that goes with it. */
export function settingUnitCapacity({ row, change }: Changeable, kilowatts: number): void {
  if (!(kilowatts >= 3 && kilowatts <= 50)) return;
  change(acSystem.command('setFanUnitCapacity', row, kilowatts));
  const airflow = airflowOfCapacity(kilowatts);
  if (airflow) change(acSystem.command('setFanCapacity', row, Number(airflow)));
}

type UniversalSettings = Partial<Record<'StageDelay', number> & Record<'CycleFanCool' | 'CycleFanHeat', boolean>>;

/**
 * A universal controller takes its settings all at once. Undefined while one of them isn't known: an incomplete command
 * would set it to something else.
 */
export function universalCtrlCommand(row: Row, changed: UniversalSettings): Call | undefined {
  const { gasHeatType = 0, Extra } = acSystem.read(row);
  const { MinRunTime, AnticycleTime, StageOffset, StageDelay, CycleFanCool, CycleFanHeat } = { ...Extra, ...changed };
  const numbers = [MinRunTime, AnticycleTime, StageOffset, StageDelay] as const;
  if (numbers.some((value) => value === undefined) || CycleFanCool === undefined || CycleFanHeat === undefined) {
    return undefined;
  }
  const [run = 0, rest = 0, offset = 0, delay = 0] = numbers;
  return acSystem.command(
    'setUniversalCtrlType',
    row,
    gasHeatType,
    run,
    rest,
    offset,
    delay,
    CycleFanCool,
    CycleFanHeat,
  );
}
