import { createSender, life, loadCompRow, refresh, succeeds } from '../data';
import { acSystem, manageSite, type Row, site, siteIdOf, zone } from '../protocol';
import { appState } from '../state/app';

const ZONES = 14;

/** The location of the hub, without what is pinned of it. */
function unpinned(uid: string) {
  const row = appState().sitelist.find((each) => site.read(each).systems.includes(uid));
  if (!row) return undefined;
  const { name, systems, pinnedComps, pinnedScenes } = site.read(row);
  const others = pinnedComps.filter((key) => !key.startsWith(`${uid}_`));
  return manageSite.save({ id: siteIdOf(row), name, systems, pinnedComps: others, pinnedScenes });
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
  const save = unpinned(uid);
  return !save || (await succeeds(save));
}
