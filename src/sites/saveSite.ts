import { getSiteList, load, loadPins, saveAll } from '../data';
import {
  type Call,
  globalScene,
  INSTALLER_SITE,
  manageRoom,
  manageSite,
  type Row,
  room,
  roomIdOf,
  type SiteRecord,
  site,
  siteIdOf,
  usableSystem,
} from '../protocol';
import { addressIn } from '../scenes/house';
import { reloadLists } from '../state/events';

export interface SiteDraft {
  name: string;
  /** In their order. */
  systems: readonly string[];
  /** A new picture, as a data address. */
  photo?: string;
}

export const readSite = (row: Row): SiteDraft => ({ name: site.read(row).name, systems: site.read(row).systems });

/** As it's stored now. */
export const loadSite = async (id: string): Promise<Row | undefined> =>
  (await load(['Sites']))?.find((row) => siteIdOf(row) === id);

const ids = Array.from({ length: 9 }, (_, index) => `9${index + 1}`);
/** The id that a new location gets; an account has nine. */
export const freeSiteId = (sites: readonly Row[]): string | undefined =>
  ids.find((id) => !sites.some((row) => siteIdOf(row) === id));

type Pins = Pick<SiteRecord, 'pinnedComps' | 'pinnedScenes'>;
const noPins: Pins = { pinnedComps: [], pinnedScenes: [] };

/** The pins of systems that leave go with them; scenes of the account belong to no system. */
function recordOf(id: string, { name, systems }: SiteDraft, { pinnedComps, pinnedScenes }: Pins): SiteRecord {
  const stays = (key: string) => systems.includes(addressIn(key)[0]) || addressIn(key)[1] === globalScene.group;
  return { id, name, systems, pinnedComps: pinnedComps.filter(stays), pinnedScenes: pinnedScenes.filter(stays) };
}

/** The addresses of what belongs to these systems. */
const ownedBy = (systems: readonly string[], keys: readonly string[]) =>
  keys.map(addressIn).filter(([uid]) => systems.includes(uid));

/** Takes everything of these systems out of the rooms. */
const emptyRooms = (rooms: readonly Row[], systems: readonly string[]): Call[] =>
  rooms.flatMap((row) => {
    const { siteId, roomNo, devices, scenes } = room.read(row);
    if (Number(roomNo) === 0) return [];
    const id = roomIdOf(siteId, roomNo);
    return [
      ...ownedBy(systems, devices).map((address) => manageRoom.takeOut(id, address)),
      ...ownedBy(systems, scenes).map((address) => manageRoom.unpinScene(id, address)),
    ];
  });

/** Takes their buttons off the home of a location. */
const unpinAll = (id: string, { pinnedComps, pinnedScenes }: Pins, systems: readonly string[]): Call[] => [
  ...ownedBy(systems, pinnedComps).map((address) => manageSite.unpinDevice(id, address)),
  ...ownedBy(systems, pinnedScenes).map((address) => manageSite.unpinScene(id, address)),
];

/** What these systems still have in a location that they leave. Undefined: nobody tells. */
async function leftBehind(siteId: string, uids: readonly string[], isRewritten: boolean): Promise<Call[] | undefined> {
  const rooms = await load(['PinnedRooms', siteId]);
  // The record that is written goes without them as it is.
  const pins = isRewritten ? noPins : await loadPins(siteId);
  return rooms && pins && [...emptyRooms(rooms, uids), ...unpinAll(siteId, pins, uids)];
}

/** Systems that change their location, by the one that they leave. They are taken out of its rooms. */
export function leaving(id: string, { systems }: SiteDraft, usable: readonly Row[]): Map<string, string[]> {
  const found = new Map<string, string[]>();
  for (const row of usable) {
    const { uid, siteId } = usableSystem.read(row);
    const isHere = siteId === id;
    if (isHere === systems.includes(uid) || siteId === INSTALLER_SITE) continue;
    found.set(siteId, [...(found.get(siteId) ?? []), uid]);
  }
  return found;
}

/** Resolves to whether it's stored. `row` is the stored one. */
export async function saveSite(
  id: string,
  row: Row | undefined,
  draft: SiteDraft,
  usable: readonly Row[],
): Promise<boolean> {
  const left = [...leaving(id, draft, usable)];
  const emptied = async () => {
    const orders = await Promise.all(left.map(([siteId, uids]) => leftBehind(siteId, uids, siteId === id)));
    return orders.every((each) => each !== undefined) ? orders.flat() : undefined;
  };
  const pins = row ? await loadPins(id) : noPins;
  const open = await emptied();
  if (!pins || !open) return false;
  const save = manageSite.save(recordOf(id, draft, pins));
  const photo = draft.photo ? [manageSite.setPhoto(id, draft.photo)] : [];
  const missing = await saveAll([save, ...open, ...photo], async () => {
    const { name, systems } = readSite((await loadSite(id)) ?? []);
    const isStored = name === draft.name && systems.join() === draft.systems.join();
    const others = await emptied();
    return others && [...(isStored ? [] : [save]), ...others];
  });
  await getSiteList();
  reloadLists();
  return missing.length === 0;
}
