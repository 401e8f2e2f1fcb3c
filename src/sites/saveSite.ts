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
import { withChanges } from '../values/withChanges';

export interface SiteDraft {
  name: string;
  /** In their order. */
  systems: readonly string[];
  /** A new picture, as a data address. */
  photo?: string;
}

export const readSite = (row: Row): SiteDraft => ({ name: site.read(row).name, systems: site.read(row).systems });

/** The location as it's stored now. */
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

interface Present {
  /** The location as it is stored; undefined for a new one. */
  stored?: SiteDraft;
  /** What differs between `before` and the draft, in what is stored. */
  wanted: SiteDraft;
}

/** Undefined when nobody tells. */
async function present(id: string, before: SiteDraft, draft: SiteDraft): Promise<Present | undefined> {
  const sites = await load(['Sites']);
  const row = sites?.find((each) => siteIdOf(each) === id);
  const stored = row && readSite(row);
  return sites && { stored, wanted: stored ? withChanges(stored, before, draft) : draft };
}

/** Systems by the location that they leave. */
export type Leaving = ReadonlyMap<string, readonly string[]>;

/** The hubs that will change their location. They are taken out of its rooms. Undefined when nobody tells. */
export async function leaving(id: string, before: SiteDraft, draft: SiteDraft): Promise<Leaving | undefined> {
  const [site, usable] = await Promise.all([present(id, before, draft), load(['SiteUsableSys', ''])]);
  if (!site || !usable) return undefined;
  const found = new Map<string, string[]>();
  for (const { uid, siteId } of usable.map(usableSystem.read)) {
    const isHere = siteId === id;
    if (isHere === site.wanted.systems.includes(uid) || siteId === INSTALLER_SITE) continue;
    found.set(siteId, [...(found.get(siteId) ?? []), uid]);
  }
  return found;
}

/** Resolves to whether it's stored. */
export async function saveSite(
  id: string,
  before: SiteDraft,
  draft: SiteDraft,
  left: Leaving = new Map(),
): Promise<boolean> {
  /** What must be sent still. Undefined when nobody tells. */
  const missing = async (photo?: string): Promise<Call[] | undefined> => {
    const site = await present(id, before, draft);
    const pins = site?.stored ? await loadPins(id) : noPins;
    const emptied = await Promise.all([...left].map(([siteId, uids]) => leftBehind(siteId, uids, siteId === id)));
    if (!site || !pins || emptied.includes(undefined)) return undefined;
    const { stored, wanted } = site;
    const isStored = stored?.name === wanted.name && stored.systems.join() === wanted.systems.join();
    return [
      ...(isStored ? [] : [manageSite.save(recordOf(id, wanted, pins))]),
      ...emptied.flatMap((calls = []) => calls),
      ...(photo ? [manageSite.setPhoto(id, photo)] : []),
    ];
  };
  const first = await missing(draft.photo);
  const open = first && (await saveAll(first, () => missing()));
  await getSiteList();
  reloadLists();
  return open?.length === 0;
}
