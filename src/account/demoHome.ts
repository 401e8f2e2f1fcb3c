/** The home that installers show to clients, and learn on. It has no hub: the native side plays it. */
import { brand } from '../brand/brand';
import { fetchWithTimeout, getSiteListFn, load, loadCompRow, refresh, send, setSelectedSiteIDFn } from '../data';
import { acFavourite, acSystem, appCommand, DEMO_SITE, manageSite, type Row, site, siteIdOf, zone } from '../protocol';
import { isObject, parseJson } from '../values/parse';
import { validatorUID } from '../values/validators';

const DEMO = '000000001';

interface Component {
  /** Uid, group, index, protocol. */
  address: Row;
  record: string;
}

/** The record of a component, if it is one, and that of the address under which it stands. */
function readComponent([key, record]: [string, unknown]): Component | undefined {
  const address = key.split('_');
  const row = parseJson(record);
  const isAddress = address.length === 4 && validatorUID(address[0] ?? '') && address.every((part) => part !== '');
  const isItsOwn = Array.isArray(row) && address.every((part, index) => String(row[index]) === part);
  return isAddress && isItsOwn && typeof record === 'string' ? { address, record } : undefined;
}

const SYSTEMS = 1;

/** Undefined when the preset can't be had. Nothing in it may touch a system that the account holds. */
async function loadPreset() {
  const own = await load(['AccessibleDevices']);
  // An address without a host is the maker's own cloud.
  if (!own || /^http:/i.test(brand.brandDemoTemplateURL)) return undefined;
  const isFree = (uid: string) => !own.some((row) => row[0] === uid);
  try {
    const preset: unknown = await (await fetchWithTimeout(brand.brandDemoTemplateURL)).json();
    if (!isObject(preset)) return undefined;
    const pieces = typeof preset.cfgs === 'string' ? preset.cfgs.split('##') : [];
    const components = isObject(preset.comps) ? Object.entries(preset.comps).map(readComponent) : [];
    return {
      pieces: (pieces[SYSTEMS] ?? '').split(',').every(isFree) ? pieces : [],
      components: components.filter((each): each is Component => !!each && isFree(each.address[0] ?? '')),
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
  if (preset.pieces.length >= PIECES) await send(manageSite.makeDemo(preset.pieces));
  await getSiteListFn(true);
  setSelectedSiteIDFn(DEMO_SITE);
  return true;
}

const FAVOURITES = 9;
const FIRST = 91;
const LAST = 99;

/** Location 91 is the demo's, unless somebody lives there. Undefined: all are taken. */
export function trainingSite(sites: readonly Row[]): string | undefined {
  const ids = Array.from({ length: LAST - FIRST + 1 }, (_, index) => String(FIRST + index));
  const rowOf = (id: string) => sites.find((row) => siteIdOf(row) === id);
  const isDemo = (row: Row | undefined) => site.read(row).systems.join() === DEMO;
  return ids.find((id) => isDemo(rowOf(id))) ?? ids.find((id) => !rowOf(id));
}

/** Gives the parts of the demo system the names that they have on a new one. False: something was refused. */
async function renameParts(): Promise<boolean> {
  const { NoOfZones = 0 } = acSystem.read(await loadCompRow([DEMO, acSystem.group, '0']));
  const parts = [
    ...Array.from({ length: NoOfZones }, (_, index) => ({
      address: [DEMO, zone.group, String(index), '2'],
      name: `Zone ${index + 1}`,
      rename: zone.command('renameAirconZone', [DEMO, zone.group, String(index), '2'], `Zone ${index + 1}`),
      request: ['AirconZone', DEMO, String(index)] as const,
    })),
    ...Array.from({ length: FAVOURITES }, (_, index) => ({
      address: [DEMO, acFavourite.group, String(index), '2'],
      name: `Favourite ${index + 1}`,
      rename: acFavourite.command(
        'renameAirconSchedule',
        [DEMO, acFavourite.group, String(index), '2'],
        `Favourite ${index + 1}`,
      ),
      request: ['AirconSchedules', DEMO, String(index)] as const,
    })),
  ];
  for (const { address, name, rename, request } of parts) {
    const row = await loadCompRow(address.slice(0, 3));
    if (!row || row[zone.at.name] === name) continue;
    if ((await send(rename)) === 'ERR') return false;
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
  const save = manageSite.save({ id, name: 'Demo', systems: [DEMO], pinnedComps: [], pinnedScenes: [] });
  if (!(await renameParts()) || (await send(save)) === 'ERR') return 'refused';
  await getSiteListFn(true);
  return 'done';
}
