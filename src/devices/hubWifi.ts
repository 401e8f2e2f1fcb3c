import { send, succeeds } from '../data';
import { appCommand, deviceSystem, type Row } from '../protocol';

interface Network {
  name: string;
  password: string;
}

/** Puts the hub on a Wi-Fi network. False: it hasn't taken the order. */
export async function joinWifi(row: Row, { name, password }: Network, viaHotspot: boolean): Promise<boolean> {
  if (!(await succeeds(deviceSystem.command('joinWifi', row, name, password)))) return false;
  // This device was in the hub's own network, which ends now.
  if (viaHotspot) await send(appCommand('pellarPrepareConnWifi', name, password));
  return true;
}

export const leaveWifi = (row: Row): Promise<boolean> => succeeds(deviceSystem.command('resetWifi', row));
