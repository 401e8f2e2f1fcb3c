import { createSender, life, loadCompRow, loadPins, refresh, succeeds } from '../data';
import { acSystem, manageSite, type Row, site, siteIdOf, zone } from '../protocol';
import { appState } from '../state/app';

const ZONES = 14;

/** Takes what is pinned of the hub off the home of its location. */
async function unpinAll(uid: string): Promise<boolean> {
  const row = appState().sitelist.find((each) => site.read(each).systems.includes(uid));
  if (!row) return true;
  const id = siteIdOf(row);
  const pins = await loadPins(id);
  if (!pins) return false;
  const { name, systems } = site.read(row);
  const others = pins.pinnedComps.filter((key) => !key.startsWith(`${uid}_`));
  return succeeds(manageSite.save({ id, name, systems, ...pins, pinnedComps: others }));
}

/**
 * Gives the zones of a hub the types and names that they had when it was new, and takes what belongs to it off the home.
 * False: the hub has refused something, and nothing more was done. It may refuse zones that aren't in use.
 */
export async function resetHub([uid = '']: Row): Promise<boolean> {
  const system = [uid, acSystem.group, '0', '2'];
  const { NoOfZones: used = 0 } = acSystem.read(await loadCompRow(system));
  const zones = Array.from({ length: ZONES }, (_, idx) => [uid, zone.group, String(idx), '2']);
  const orders = [
    ...zones.map((each, idx) => [zone.command('setZoneType', each, 255, 'opcl', 255), idx < used] as const),
    [acSystem.command('setLockZoneNames', system, false), used > 0] as const,
    ...zones.map((each, idx) => [zone.command('renameAirconZone', each, `Zone ${idx + 1}`), idx < used] as const),
  ];
  const send = createSender(life.timeoutMsecLong);
  for (const [order, isNeeded] of orders) {
    const isTaken = await send(order);
    if (!isTaken && isNeeded) return false;
  }
  for (const [, , idx = ''] of zones) await refresh(['AirconZone', uid, idx]);
  return unpinAll(uid);
}
