/** Locations and rooms, and what is pinned there. */
import {
  acSystem,
  byGroup,
  DEMO_SITE,
  INSTALLER_SITE,
  keyOf,
  type Row,
  room,
  roomIdOf,
  site,
  zone,
} from '../../protocol';
import { texts } from '../../protocol/codecs';
import { CLOUD, type Home, type Service } from '../home';
import { DEMO, demoHome } from '../households/demo';
import { storedSite } from '../storedSite';
import { addAll } from './pairing';
import { addScene } from './scenes';

const FIRST_SITE = '91';
/**
 * Per location; addRoom answers ERR once all these numbers are taken.
 */
const MOST_ROOMS = 30;

const siteAt = (home: Home, id = '') => home.rows.find(CLOUD, 'site', id);
const roomAt = (home: Home, id = '') => home.rows.find(CLOUD, 'room', id);
/**
 * Both an empty text and "{}" stand for an empty list; splitting an empty text would give one
 * empty key instead.
 */
const split = (keys = '') => (keys === '' || keys === '{}' ? [] : keys.split(','));

const find = (home: Home, key: string): Row | undefined => {
  // Keys join hub, group and index with underscores; parts after the third are ignored.
  const [uid = '', sub = '', idx] = key.split('_');
  return home.rows.find(uid, sub, idx);
};

/** Puts a text into a list field, or takes it out. */
function list(
  home: Home,
  row: Row | undefined,
  field: 'pinnedComps' | 'pinnedScenes' | 'pinnedRooms' | 'devices' | 'scenes',
  key: string,
  isIn: boolean,
) {
  if (!row) return;
  // The key is taken out first in either case, so adding it twice leaves it once, at the end:
  // adding a to "a,b" gives "b,a".
  const held = split(home.rows.get(row, field)).filter((other) => other !== key);
  home.rows.patch(row, { [field]: (isIn ? [...held, key] : held).join(',') });
}

/** Field 5 of a component names its room, that of a scene the place where it is pinned. */
const setPlace = (home: Home, key: string, place: string) => {
  const row = find(home, key);
  // The field is chosen by whether the component's group has a pinPlace at all. A key without a
  // row changes nothing.
  const field = row && 'pinPlace' in (byGroup(row[1] ?? '')?.at ?? {}) ? 'pinPlace' : 'roomId';
  if (row) home.rows.patch(row, { [field]: place });
};

/** What a list newly holds belongs to this place, what it held before to none. */
function moveAll(home: Home, before: readonly string[], now: readonly string[], place: string, nowhere: string) {
  // A component loses its place only if it still names this one; if it has moved elsewhere in the
  // meantime, it keeps its new place.
  for (const key of before) if (!now.includes(key) && find(home, key)?.[5] === place) setPlace(home, key, nowhere);
  for (const key of now) setPlace(home, key, place);
}

function saveSite(home: Home, id = '', name = '', systems = '', pinnedComps = '', pinnedScenes = '') {
  // Accepts 91 to 99 only; any other id is refused before something changes.
  if (!/^9[1-9]$/.test(id)) return 'ERR';
  // The id's two digits become the first two cells of the address: 91 gives 9, 1, 0, 0. The loop
  // below compares the same two cells to skip this site.
  const row = siteAt(home, id) ?? home.rows.add(storedSite.write({}, [...id, '0', '0']));
  // Compares the scenes pinned until now with the new ones, so those that drop out lose their
  // place. Pinned components get no place, as they may belong to a room.
  moveAll(home, split(home.rows.get(row, 'pinnedScenes')), split(pinnedScenes), id, '');
  home.rows.patch(row, { name, systems: systems || '{}', pinnedComps, pinnedScenes });
  for (const other of home.rows.list('site')) {
    if (other[0] === row[0] && other[1] === row[1]) continue;
    // A hub stands in one location at a time, so the systems named here are taken out of all other
    // sites.
    const kept = site.read(other).systems.filter((uid) => !split(systems).includes(uid));
    home.rows.patch(other, { systems: kept.join(',') || '{}' });
  }
  // The demo system needs no hub: it is there for whoever wants it.
  if (split(systems).includes(DEMO) && !home.rows.find(DEMO, acSystem.group)) addAll(home, demoHome());
  home.emit('onSiteConfigured', id);
}

type Change = (home: Home, ...args: string[]) => void;

/**
 * The pieces of the address are joined into the same key that `find` takes apart. Only scenes also
 * note in their own row where they are pinned.
 */
const pin =
  (field: 'pinnedComps' | 'pinnedScenes', isIn: boolean): Change =>
  (home, id = '', ...address) => {
    // Pins for the installer's site are ignored.
    if (id === INSTALLER_SITE) return;
    const key = address.join('_');
    list(home, siteAt(home, id), field, key, isIn);
    if (field === 'pinnedScenes') setPlace(home, key, isIn ? id : '');
  };

const pinRoom =
  (isIn: boolean): Change =>
  (home, id, roomId = '') =>
    list(home, siteAt(home, id), 'pinnedRooms', roomId, isIn);

/** Kept where the installer's own picture is. */
const photoKey = (place: string) => `SiteInf_${place}_photo`;

/**
 * Makes a first location for a new hub, with its AC system and zones pinned, and an "All Off"
 * scene that sets the system's power to 0.
 */
function setUpFirstSite(home: Home, id = FIRST_SITE, uid = '') {
  const zones = home.rows.list(zone.group, uid).map(keyOf);
  const system = home.rows.find(uid, acSystem.group);
  saveSite(home, id, 'Home', uid, [...(system ? [keyOf(system)] : []), ...zones].join(','), '');
  const members = { [`${uid}_halvio2_systemsettings_0_power_%0`]: ['%0', ['0']] };
  const scene = addScene(home, JSON.stringify(['All Off', { [uid]: members }]));
  // Needs the site that saveSite has just stored, since pinning to a site without a row does
  // nothing. The scene's first three cells are its address.
  if (scene) pin('pinnedScenes', true)(home, id, ...scene.slice(0, 3));
}

const siteChanges: Readonly<Record<string, Service>> = {
  Site: saveSite,
  AddPinDev: pin('pinnedComps', true),
  RemovePinDev: pin('pinnedComps', false),
  AddPinScene: pin('pinnedScenes', true),
  RemovePinScene: pin('pinnedScenes', false),
  AddPinRoom: pinRoom(true),
  RemovePinRoom: pinRoom(false),
  // The rooms text is kept under a stored key, apart from the site's row.
  Rooms: (home, id, rooms = '') => void home.keys.set(`rooms_${id}`, rooms),
  Photo(home, id = '', picture = '') {
    // Without an id the picture belongs to the installer's site.
    home.keys.set(photoKey(id || INSTALLER_SITE), picture);
    home.emit('onSiteConfigured', id);
  },
  InitPinZonesAndAllOffScene: setUpFirstSite,
};

/** The store is still filling when the account has taken it. */
const DEMO_COMES = 3000;
/**
 * The clock key means that asking again before the delay is over starts it anew, with the latest
 * pieces.
 */
const makeDemo: Service = (home, ...pieces) =>
  void home.clock.after(DEMO_COMES, () => addDemo(home, ...pieces), 'demo');

/** The site's own record, as the demo's preset brings it. */
function addDemo(
  home: Home,
  name = '',
  systems = '',
  pinnedRooms = '',
  pinnedComps = '',
  pinnedScenes = '',
  rooms = '',
) {
  const demo = storedSite.write({ name }, [...DEMO_SITE, '0', '0']);
  home.rows.patch(home.rows.add(demo), { systems, pinnedRooms, pinnedComps, pinnedScenes });
  // The text is nested: each entry of the outer list is itself a whole row in the same coding.
  for (const row of texts.read(rooms)) home.rows.add(texts.read(row));
}

function unlink(home: Home, uid = '') {
  // The underscore belongs to the test: without it, unlinking hub 12 would also take the keys of
  // hub 123.
  const isOthers = (key: string) => !key.startsWith(`${uid}_`);
  for (const row of home.rows.list('site')) {
    const { systems, pinnedComps, pinnedScenes } = storedSite.read(row);
    // Site and room rows only lose their mentions of the hub; this removes neither the sites and
    // rooms nor the rows of the hub itself.
    home.rows.patch(row, {
      systems: systems.filter((system) => system !== uid).join(',') || '{}',
      pinnedComps: pinnedComps.filter(isOthers).join(','),
      pinnedScenes: pinnedScenes.filter(isOthers).join(','),
    });
  }
  for (const row of home.rows.list('room')) {
    const { devices, scenes } = room.read(row);
    home.rows.patch(row, { devices: devices.filter(isOthers).join(','), scenes: scenes.filter(isOthers).join(',') });
  }
  home.emit('onSiteConfigured');
}

/** Hubs that stand nowhere get a location. */
function migrate(home: Home) {
  const placed = home.rows.list('site').flatMap((row) => site.read(row).systems);
  const others = home.rows.list('access').flatMap(([uid = '']) => (placed.includes(uid) ? [] : uid));
  // Happens only while there is no first site, so a location that is already set up isn't
  // overwritten and a second call changes nothing.
  if (others.length > 0 && !siteAt(home, FIRST_SITE)) saveSite(home, FIRST_SITE, 'Home', others.join(','));
}

function addRoom(home: Home, siteId = '', name = '', _one = '1', isPinned = '0') {
  const numbers = Array.from({ length: MOST_ROOMS }, (_, i) => i + 1);
  // Takes the lowest free number, so with rooms 1 and 3 present the new one is 2.
  const free = numbers.find((number) => !roomAt(home, roomIdOf(siteId, number)));
  if (free === undefined) return 'ERR';
  home.rows.add(room.write({ name }, [siteId, String(free), '0', '0']));
  const roomId = roomIdOf(siteId, free);
  if (isPinned === '1') pinRoom(true)(home, siteId, roomId);
  home.emit('onRoomConfigured', roomId);
}

function furnish(home: Home, roomId = '', devices = '', scenes = '') {
  const row = roomAt(home, roomId);
  if (!row) return 'ERR';
  const before = room.read(row);
  // Devices that leave a room get 0 as their room, scenes an empty place; both are worked out
  // against the lists from before the patch.
  moveAll(home, before.devices, split(devices), roomId, '0');
  moveAll(home, before.scenes, split(scenes), roomId, '');
  home.rows.patch(row, { devices, scenes });
  home.emit('onRoomConfigured', roomId);
}

/**
 * Adds or removes a single component, where `furnish` replaces both lists at once. The room's list
 * and the component's own place are changed together to keep them in agreement.
 */
const move =
  (field: 'devices' | 'scenes', isIn: boolean): Service =>
  (home, roomId = '', ...address) => {
    const key = address.join('_');
    const nowhere = field === 'devices' ? '0' : '';
    list(home, roomAt(home, roomId), field, key, isIn);
    setPlace(home, key, isIn ? roomId : nowhere);
    // Only a change of devices is told to the page; pinning a scene to a room emits nothing.
    if (field === 'devices') home.emit('onRoomConfigured', roomId);
  };

const changeRoom =
  (field: 'name' | 'photo'): Service =>
  (home, roomId = '', text = '') => {
    const row = roomAt(home, roomId);
    if (!row) return 'ERR';
    if (field === 'photo') home.keys.set(photoKey(roomId), text);
    // The row holds just a mark that there is a photo; the picture itself is in the stored keys.
    home.rows.patch(row, { [field]: field === 'photo' ? '1' : text });
    home.emit('onRoomConfigured', roomId);
  };

const roomChanges: Readonly<Record<string, Service>> = {
  Name: changeRoom('name'),
  Photo: changeRoom('photo'),
  AddToRoom: move('devices', true),
  RemoveFromRoom: move('devices', false),
  AddPinScene: move('scenes', true),
  RemovePinScene: move('scenes', false),
  DevsAndScenes: furnish,
};

/**
 * Uses up its first argument as the name and hands on the rest, so operations can be nested:
 * manageSite with Modify, AddPinDev and an id ends in `pin` with that id first. Unknown names give
 * ERR at whichever level they occur.
 */
const operation =
  (operations: Readonly<Record<string, Service>>): Service =>
  (home, name = '', ...args) =>
    operations[name] ? operations[name](home, ...args) : 'ERR';

export const placeServices: Readonly<Record<string, Service>> = {
  manageSite: operation({
    Modify: operation(siteChanges),
    UnlinkHub: unlink,
    MigrateV2AutoAdd: migrate,
    InstallerDemo: makeDemo,
  }),
  manageRoom: operation({ Add: addRoom, Modify: operation(roomChanges) }),

  // Takes a component out of every list in which it may be held, in sites and rooms alike, and
  // then clears its own place.
  cleanPinned(home, _, ...address) {
    const key = address.join('_');
    for (const row of home.rows.list('site')) {
      list(home, row, 'pinnedComps', key, false);
      // The step before has patched the row, so its present state is fetched for the second list.
      list(home, home.rows.now(row), 'pinnedScenes', key, false);
    }
    for (const row of home.rows.list('room')) {
      list(home, row, 'devices', key, false);
      list(home, home.rows.now(row), 'scenes', key, false);
    }
    setPlace(home, key, '');
  },
  tidyDemo89Site(home) {
    const demo = siteAt(home, DEMO_SITE);
    if (demo) home.rows.remove(demo);
  },
  /** Hubs without a location show there by themselves, as long as the site has no row of its own. */
  tidyInstaller90Site(home, uids = '') {
    const row = siteAt(home, INSTALLER_SITE);
    // A site with the name Unverified is left as it is. The hubs come with bars between them and
    // are stored with commas: "a|b" becomes "a,b".
    if (row && site.read(row).name !== 'Unverified')
      home.rows.patch(row, { systems: uids.replaceAll('|', ',') || '{}' });
  },
};
