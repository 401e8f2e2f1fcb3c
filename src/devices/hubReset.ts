import { createSender, life, loadCompRow, loadPins, refresh, requestsFor, succeeds, untilShown } from '../data';
import { acSystem, type Call, manageSite, type Row, site, siteIdOf, zone } from '../protocol';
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

const nameOf = ([, , idx]: Row) => `Zone ${Number(idx) + 1}`;
const setType = (each: Row) => zone.command('setZoneType', each, 255, 'opcl', 255);
const rename = (each: Row) => zone.command('renameAirconZone', each, nameOf(each));

/** What a zone still lacks; undefined: nobody tells. */
async function missingOf(each: Row): Promise<readonly Call[] | undefined> {
  const row = await loadCompRow(each);
  const { ZoneType, name } = zone.read(row);
  return row && [...(ZoneType === 'opcl' ? [] : [setType(each)]), ...(name === nameOf(each) ? [] : [rename(each)])];
}

/**
 * Gives the zones of a hub the types and names that they had when it was new, and takes what belongs to it off the home.
 * False: the hub has refused or forgotten something, and nothing more was done. It may refuse zones that aren't in use.
 */
export async function resetHub([uid = '']: Row): Promise<boolean> {
  const system = [uid, acSystem.group, '0', '2'];
  const { NoOfZones = 0 } = acSystem.read(await loadCompRow(system));
  const zones = Array.from({ length: ZONES }, (_, idx) => [uid, zone.group, String(idx), '2']);
  const used = zones.slice(0, NoOfZones);
  const orders = [
    ...zones.map((each) => [setType(each), used.includes(each)] as const),
    [acSystem.command('setLockZoneNames', system, false), used.length > 0] as const,
    ...zones.map((each) => [rename(each), used.includes(each)] as const),
  ];
  const send = createSender(life.timeoutMsecLong);
  for (const [order, isNeeded] of orders) {
    const isTaken = await send(order);
    if (!isTaken && isNeeded) return false;
  }
  const sent = orders.flatMap(([order, isNeeded]) => (isNeeded ? [order] : []));
  const forgotten = await untilShown(sent, async () => {
    await Promise.all(requestsFor(used).map((each) => refresh(each)));
    const missing = await Promise.all(used.map(missingOf));
    return missing.includes(undefined) ? undefined : missing.flatMap((calls = []) => calls);
  });
  if (forgotten.length > 0) return false;
  return unpinAll(uid);
}
