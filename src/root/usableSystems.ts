/** What happens when other hubs can be reached than before. */

import { relogin } from '../account/session';
import { loadCompRow, refresh, send } from '../data';
import { IsWallController } from '../platform/device';
import { readWifi } from '../platform/network';
import { acSystem, appCommand, type Row, zone } from '../protocol';
import { appState, isInstallerMode } from '../state/app';
import { enterNetwork } from '../state/events';
import { doNextJob } from './doorbell';

/** The Wi-Fi that the hubs were reached on last. */
let last = { address: '', isHubs: false };

/** An installer walks from a hub's own Wi-Fi to the next: only one with internet needs the account again. */
async function followInstaller(uids: readonly string[]): Promise<void> {
  const { type, details, isInternetReachable } = await readWifi();
  const address = details?.ipAddress;
  if (!address) return;
  const before = last;
  const isHubs = type === 'wifi' && address.includes('192.168.1.') && !isInternetReachable;
  last = { address, isHubs };
  if (before.address === '' || before.address === address || !isInstallerMode(appState())) return;

  if (isHubs) enterNetwork(address, false);
  else if (before.isHubs || appState().localOnly !== false) {
    void relogin();
    enterNetwork(address, true);
  }
  void send(appCommand('tidyInstaller90Site', uids));
}

const LAST_COMMON_FIELD = 7;
const isWhole = (row: Row | undefined) => (row?.length ?? 0) > LAST_COMMON_FIELD;

/** An AC system whose own row or last zone is missing was never read completely. */
async function isIncomplete(uid: string): Promise<boolean> {
  const row = await loadCompRow([uid, acSystem.group, '0']);
  const { NoOfZones = 0 } = acSystem.read(row);
  if (!isWhole(row)) return true;
  return NoOfZones > 0 && !isWhole(await loadCompRow([uid, zone.group, NoOfZones - 1]));
}

export async function onUsableDevices(uids: readonly string[]): Promise<void> {
  if (IsWallController) {
    const systems = await Promise.all(uids.filter((uid) => uid.length === 9).map(isIncomplete));
    if (systems.includes(true)) void refresh(['AllLocal']);
  } else if (uids.length > 0) await followInstaller(uids);
  await doNextJob();
}
