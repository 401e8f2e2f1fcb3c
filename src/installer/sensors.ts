/** Wireless temperature sensors of zones, fan-coil units and AC units. */
import { NO_SLOT } from '../climate/zoneKinds';
import { loadCompRowNow, refreshCompGroup, succeeds } from '../data';
import { acSystem, type Call, deviceSystem, type Row, vrfSystem, vrfUnit, zone } from '../protocol';
import { isAccessoryPaired } from '../protocol/texts/pairing';
import { zoneSensor } from '../protocol/words/zoneSensors';
import { fits, isSwitchPaired, type Run } from './pairing';

/** Undefined: the place goes by its sensor already, or is a constant zone and stays one. */
function followCommand(row: Row): Call | undefined {
  if (row[1] === vrfUnit.group) {
    return vrfUnit.read(row).controlSensor === 'wireless'
      ? undefined
      : vrfUnit.command('setRemoteSensor', row, 'wireless');
  }
  if (row[1] === acSystem.group) {
    return acSystem.read(row).controlSensor === 'rfsensor'
      ? undefined
      : acSystem.command('setRASType', row, 'rfsensor');
  }
  const { ZoneType, SensType } = zone.read(row);
  const isReady = ZoneType === 'const' || (ZoneType === 'auto' && SensType === zoneSensor.wireless);
  return isReady ? undefined : zone.command('setZoneType', row, zoneSensor.wireless, 'auto', NO_SLOT);
}

const NOT_FOLLOWED = 'The sensor has been paired, but nothing goes by it yet. Please set the type in the settings.';

/** From now on the place goes by its new sensor; tells why it doesn't. */
async function followSensor(place: Row): Promise<string | undefined> {
  const [uid = '', group = '', idx = ''] = place;
  const address = [uid, group, group === acSystem.group ? '0' : idx] as const;
  const row = await loadCompRowNow(address);
  const command = row && followCommand(row);
  if (command && !(await succeeds(command))) return NOT_FOLLOWED;
  if (command) await refreshCompGroup(address);
  return row ? undefined : NOT_FOLLOWED;
}

const slotOf = (place: Row) => Number(place[2]);

/** Fan-coil units take all sensors alike. One that is also a wall switch joins the hub's switches. */
const sensor = (command: (place: Row) => Call): Run =>
  fits({
    command: (place) =>
      place[1] === vrfUnit.group ? vrfSystem.command('rfpair', place, slotOf(place)) : command(place),
    isPaired: (reply, [uid = '']) => isAccessoryPaired(reply) || isSwitchPaired(uid, reply),
    followUp: followSensor,
  });

export const fitsSensor = sensor((place) => acSystem.command('csrf2pair', place, slotOf(place)));
export const fitsZoneSwitch = sensor((place) => acSystem.command('pair', place, slotOf(place)));
export const fitsWallSwitch = sensor((place) => deviceSystem.command('pair', place, slotOf(place)));
