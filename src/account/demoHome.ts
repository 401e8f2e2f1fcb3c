/** The home that installers show to clients, and learn on. It has no hub: the native side plays it. */

import { brand } from '../brand/brand';
import { fetchWithTimeout, getSiteList, life, load, loadCompRow, refresh, send, succeeds, untilMade } from '../data';
import {
  acFavourite,
  acSystem,
  appCommand,
  DEMO_HUB,
  DEMO_SITE,
  manageSite,
  type Row,
  site,
  siteIdOf,
  zone,
} from '../protocol';
import { readDemoPreset } from '../protocol/texts/demoPreset';
import { appState } from '../state/app';
import { setSelectedSiteId } from '../state/events';

/** Undefined when the preset can't be had. Nothing in it may touch a system that the account holds. */
async function loadPreset() {
  const own = await load(['AccessibleDevices']);
  // An address without a host is the maker's own cloud.
  if (!own || /^http:/i.test(brand.brandDemoTemplateURL)) return undefined;
  const isFree = (text: string) => !own.some(([uid]) => uid && uid !== DEMO_HUB && text.includes(uid));
  try {
    const answer = await fetchWithTimeout(brand.brandDemoTemplateURL, {}, life.timeoutMsecShort);
    const preset = readDemoPreset(await answer.json());
    if (!preset) return undefined;
    return {
      location: preset.location.every(isFree) ? preset.location : [],
      components: preset.components.filter(({ address: [uid = ''] }) => isFree(uid)),
    };
  } catch {
    return undefined;
  }
}

const PIECES = 6;

/** Brings the demo home up to date and shows it. False: it can't be had. */
export async function goToDemoMode(): Promise<boolean> {
  const preset = await loadPreset();
  if (!preset) return false;
  for (const { address, record } of preset.components) {
    const [uid = '', sub = '', idx = '', proto = ''] = address;
    await send(appCommand('setCompKV', uid, sub, idx, proto, record));
  }
  if (preset.location.length >= PIECES) await send(manageSite.makeDemo(preset.location));
  const isThere = await untilMade(async () => {
    await getSiteList();
    return appState().sitelist.some((row) => siteIdOf(row) === DEMO_SITE) || undefined;
  });
  if (isThere) setSelectedSiteId(DEMO_SITE);
  return isThere === true;
}

const FAVOURITES = 9;
const FIRST = 91;
const LAST = 99;

/** Location 91 is the demo's, unless somebody lives there. Undefined: all are taken. */
export function trainingSite(sites: readonly Row[]): string | undefined {
  const ids = Array.from({ length: LAST - FIRST + 1 }, (_, index) => String(FIRST + index));
  const rowOf = (id: string) => sites.find((row) => siteIdOf(row) === id);
  const isDemo = (row: Row | undefined) => site.read(row).systems.join() === DEMO_HUB;
  return ids.find((id) => isDemo(rowOf(id))) ?? ids.find((id) => !rowOf(id));
}

/** Gives the parts of the demo system the names that they have on a new one. False: something was refused. */
async function renameParts(): Promise<boolean> {
  const { NoOfZones = 0 } = acSystem.read(await loadCompRow([DEMO_HUB, acSystem.group, '0']));
  const parts = [
    ...Array.from({ length: NoOfZones }, (_, index) => ({
      address: [DEMO_HUB, zone.group, String(index), '2'],
      name: `Zone ${index + 1}`,
      rename: zone.command('renameAirconZone', [DEMO_HUB, zone.group, String(index), '2'], `Zone ${index + 1}`),
      request: ['AirconZone', DEMO_HUB, String(index)] as const,
    })),
    ...Array.from({ length: FAVOURITES }, (_, index) => ({
      address: [DEMO_HUB, acFavourite.group, String(index), '2'],
      name: `Favourite ${index + 1}`,
      rename: acFavourite.command(
        'renameAirconSchedule',
        [DEMO_HUB, acFavourite.group, String(index), '2'],
        `Favourite ${index + 1}`,
      ),
      request: ['AirconSchedules', DEMO_HUB, String(index)] as const,
    })),
  ];
  for (const { address, name, rename, request } of parts) {
    const row = await loadCompRow(address.slice(0, 3));
    if (!row || row[zone.at.name] === name) continue;
    if (!(await succeeds(rename))) return false;
    await refresh(request);
  }
  return true;
}

/** Makes the demo system as it is when it comes new, in a location of its own. */
export async function resetTraining(): Promise<'done' | 'noRoom' | 'refused'> {
  const sites = await load(['Sites']);
  const id = sites && trainingSite(sites);
  if (!sites) return 'refused';
  if (!id) return 'noRoom';
  const save = manageSite.save({ id, name: 'Demo', systems: [DEMO_HUB], pinnedComps: [], pinnedScenes: [] });
  if (!(await renameParts()) || !(await succeeds(save))) return 'refused';
  await getSiteList();
  return 'done';
}
