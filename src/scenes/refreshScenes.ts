/** Has hubs read their favourites, programs and scenes anew: later readings show what has changed there. */
import { load, loadCompField, ownRequests, refresh, sleep } from '../data';
import { deviceFavourite, deviceSystem, headerSystem, type Row, splitFavourite } from '../protocol';
import { sceneFamilies } from './families';

const slots = Array.from({ length: 9 }, (_, slot) => String(slot));

/** The highest index of a hub's devices, of which a favourite keeps the settings. */
const lastDeviceOf = (uid: string) => loadCompField([uid, deviceSystem.group, '0', deviceSystem.at.LiLast]);

async function refreshSlots(uid: string, modules: readonly string[]) {
  const carried = ['', ...(modules.length > 0 ? modules : ['Halvio'])];
  const last = (await lastDeviceOf(uid)) || '0';
  for (const [group, { module }] of Object.entries(sceneFamilies)) {
    if (module === undefined || !carried.includes(module)) continue;
    const asked = group === splitFavourite.group ? [] : slots;
    for (const [request] of ownRequests([uid, group, '0'])) {
      void refresh([request, uid, ...asked, ...(group === deviceFavourite.group ? [last] : [])]);
    }
  }
}

/** All slots of the hubs that can be reached: each is asked once, however many systems it has. */
export async function refreshHubs(siteid: string): Promise<void> {
  const systems = ((await load(['HeaderSystems', siteid])) ?? []).map(headerSystem.read);
  const reached = systems.filter(({ statusJson: { local = 0, online = 0 } }) => local + online > 0);
  for (const uid of new Set(reached.map((system) => system.uid))) {
    const own = reached.filter((system) => system.uid === uid);
    void refreshSlots(
      uid,
      own.flatMap(({ statusJson }) => statusJson.modules),
    );
  }
}

/** A silent hub keeps nobody from what is known. */
const PATIENCE = 2500;

/** Has hubs read these scenes anew, and no others. */
export async function refreshScenes(scenes: readonly Row[]): Promise<void> {
  const renew = async (scene: Row) => {
    const [uid = '', group, slot = ''] = scene;
    if (group === deviceFavourite.group) await refresh(['DevicesFavs', uid, slot, (await lastDeviceOf(uid)) || '120']);
    else await Promise.all(ownRequests(scene).map((each) => refresh(each)));
  };
  await Promise.race([Promise.all(scenes.map(renew)), sleep(PATIENCE)]);
}
