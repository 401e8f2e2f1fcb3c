/** Changes of an AC system that take more than one command, or that its hub must never get half. */

import { ask } from '../control/questions';
import { load, refresh, send, sendInTurn, untilShown } from '../data';
import { acSystem, type Row, zone } from '../protocol';
import { isObject, parseJson } from '../values/parse';
import { refreshZones } from './refreshZones';
import { hasClimate } from './zone';

/** The system's zones in the order of their indexes; undefined as soon as one can't be read. */
export function loadZones(row: Row): Promise<readonly Row[] | undefined> {
  const { uid, NoOfZones = 0 } = acSystem.read(row);
  return load(['AirconZones', uid, String(NoOfZones)]);
}

/** Gives every zone that keeps a temperature this one. False: not all of them have it. */
export async function setClimateZonesSetpoint(row: Row, setpoint: number): Promise<boolean> {
  const commandsFor = (zones?: readonly Row[]) =>
    zones?.filter(hasClimate).map((each) => zone.command('setAirconZoneSetpoint', each, setpoint));
  const commands = commandsFor(await loadZones(row));
  if (!commands || (await sendInTurn(commands, { goesOn: true })).length > 0) return false;
  const missing = await untilShown(commands, async () => {
    await refreshZones(row);
    return commandsFor((await loadZones(row))?.filter((each) => zone.read(each).setpoint !== setpoint));
  });
  return missing.length === 0;
}

const PAIRING_ATTEMPTS = 3;
const REFUSED = 'The hub has not taken the order to pair. Please try again.';
const SAYS_NOTHING = "Pairing finished. Please check your wireless device's LED signal to confirm pairing result.";

/** Each attempt lasts as long as the hub listens for a new sensor. */
export async function pairACRfDevice(row: Row): Promise<void> {
  let message = '';
  for (let attempt = 0; attempt < PAIRING_ATTEMPTS; attempt++) {
    const answer = await send(acSystem.command('pair', row));
    const reply = parseJson(answer);
    const found = isObject(reply) && isObject(reply.RfPair) ? reply.RfPair.Type : undefined;
    if (typeof found === 'number' && found !== 0) {
      void ask('New device paired');
      void refresh(['AirconSys', row[0] ?? '', row[2] ?? '']);
      return;
    }
    if (found === 0) message = 'No device paired';
    else message = answer === 'ERR' ? REFUSED : SAYS_NOTHING;
  }
  void ask(message);
}
