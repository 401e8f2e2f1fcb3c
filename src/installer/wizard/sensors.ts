/** The wireless sensors of a system, to be paired one after the other. */
import { life, send, sleep, untilReady } from '../../data';
import { acSystem, type Call, deviceSystem, type Row, vrfSystem, vrfUnit, zone } from '../../protocol';
import { isAccessoryPaired } from '../../protocol/texts/pairing';
import { isSwitchPaired } from '../pairing';
import { CONSTANT_WITH_SENSOR, isVrf, type Plan, planned, SENSOR, type System, unitsOf, zonePlaces } from './plan';

export interface SensorPlace {
  /** "1 3": the group and the index that the hub pairs it for. */
  key: string;
  group: string;
  idx: number;
  name: string;
  hint: string;
}

/** The AC unit's own place among the zones. */
const OWN = 14;
const MASTER_SENSOR = 3;

/** All places that go by a wireless sensor. */
export function sensorPlaces(plan: Plan, system: System): readonly SensorPlace[] {
  const count = planned('zones', plan, system) ?? 0;
  const place = (group: string, idx: number, name: string, hint: string) => ({
    key: `${group} ${idx}`,
    ...{ group, idx, name, hint },
  });
  const own = place(
    zone.group,
    OWN,
    planned('name', plan, system) ?? '',
    count === 0 && isVrf(plan, system) ? 'FCU 1' : 'AC Unit',
  );
  return [
    ...(planned('sensor', plan, system) === MASTER_SENSOR ? [own] : []),
    ...zonePlaces(plan, system).flatMap(({ name, type }, idx) =>
      (type === SENSOR && idx < count) || type === CONSTANT_WITH_SENSOR
        ? place(zone.group, idx, name, `Zone ${idx + 1}`)
        : [],
    ),
    ...unitsOf(plan, system).flatMap(({ name, sensor, idx }) =>
      Number(idx) > 0 && sensor === 1 ? place(vrfUnit.group, Number(idx), name, `FCU ${Number(idx) + 1}`) : [],
    ),
  ];
}

const TRIES = 2;
const PAUSE = 500;
/** A hub that looks for a sensor has answered by then, in milliseconds. One that is silent won't answer the next command either. */
const SILENT = 110_000;

type Way = readonly [command: Call, isPaired: (reply: string) => boolean];

/** Sensors of each make want a command of their own: all are tried. */
function waysFor({ group, idx }: SensorPlace, row: Row): readonly Way[] {
  if (group === vrfUnit.group) return [[vrfSystem.command('rfpair', row, idx), isAccessoryPaired]];
  return [
    [acSystem.command('csrf2pair', row, idx), isAccessoryPaired],
    [deviceSystem.command('pair', row, idx), (reply) => isSwitchPaired(row[0] ?? '', reply)],
    [acSystem.command('pair', row, idx), isAccessoryPaired],
  ];
}

/** Resolves to whether the sensor has answered. */
export async function pairSensor(place: SensorPlace, row: Row, isAwaited: () => boolean): Promise<boolean> {
  await untilReady(row, life.timeoutMsecLong);
  for (const [count, [command, isPaired]] of waysFor(place, row).entries()) {
    if (count > 0) await sleep(PAUSE);
    for (let attempt = 0; attempt < TRIES && isAwaited(); attempt++) {
      const since = performance.now();
      if (isPaired(await send(command))) return true;
      if (performance.now() - since > SILENT) return false;
    }
  }
  return false;
}
