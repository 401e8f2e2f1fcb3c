import { send } from '../data';
import { appCommand, deviceSystem, type Row } from '../protocol';

interface Network {
  name: string;
  password: string;
}

/** Puts the hub on a Wi-Fi network. False: it hasn't taken the order. */
export async function joinWifi(row: Row, { name, password }: Network, viaHotspot: boolean): Promise<boolean> {
  if ((await send(deviceSystem.command('joinWifi', row, name, password))) === 'ERR') return false;
  // This device was in the hub's own network, which ends now.
  if (viaHotspot) await send(appCommand('pellarPrepareConnWifi', name, password));
  return true;
}

export const leaveWifi = async (row: Row): Promise<boolean> =>
  (await send(deviceSystem.command('resetWifi', row))) !== 'ERR';
