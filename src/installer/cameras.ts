/** Cameras pair by themselves, and tell the app what they have found: only what is stored then belongs to the hub. */
import { loadCompRow, refresh, refreshCompGroup, send } from '../data';
import { onNativeEvent } from '../native';
import { camOf, initCamSDK, securityCameras } from '../native/cameras';
import { accessory, appCommand, camera, component, type Row, securitySystem } from '../protocol';
import type { EventName, EventValue } from '../protocol/events';
import { inTime } from '../security/camera';
import { appears, membersOf } from './pairing';

const NO_SYSTEM = 'The security system of this hub does not answer.';

/** Stores the first report only: a camera may tell twice. */
function storing<N extends EventName>(name: N, store: (found: EventValue<N>) => Promise<unknown>): () => void {
  const end = onNativeEvent(name, (found) => {
    end();
    void store(found);
  });
  return end;
}

/** Sets a search off that somebody listens to. Gives back what ends it, or why it could not begin. */
async function search(listen: () => () => void, order: () => Promise<void>, otherwise: string) {
  const end = listen();
  const begin = async () => {
    await initCamSDK();
    await order();
  };
  if (await inTime(begin)) return end;
  end();
  return otherwise;
}

async function readSystem(uid: string) {
  const system = securitySystem.read(await loadCompRow([uid, securitySystem.group, '0']));
  return system.accessoryKey ? system : undefined;
}

export const findsCamera = appears({
  list: membersOf(camera.group),
  async begin([uid = '']) {
    const system = await readSystem(uid);
    if (!system) return NO_SYSTEM;
    const listen = () =>
      storing('onPairedCamera', async ({ uid, accessoryKey, ...found }) => {
        await send(appCommand('savePairedCamBosma', uid, accessoryKey, found));
        await refreshCompGroup([uid, camera.group, '0']);
      });
    return search(listen, () => securityCameras.pair(uid, system.accessoryKey), NO_SYSTEM);
  },
});

const names: Readonly<Record<string, string>> = { '010401': 'Door/Window Sensor', '010402': 'Doorbell Button' };

type Found = EventValue<'onRegistedAccessory'>;

/** What is to be stored of an accessory: its camera may have told only what it knows itself. */
function accessoryRecord({ free: _, ...found }: Found, system: { uid: string; accessoryKey: string }, host: Row) {
  return {
    ...found,
    uid: system.uid,
    accessoryKey: system.accessoryKey,
    Name: found.Name || (names[found.Model] ?? 'Accessory'),
    CamKey: camera.read(host).camKey,
  };
}

export const findsAccessory = appears({
  list: membersOf(accessory.group),
  async begin(host) {
    const system = await readSystem(component.read(host).uid);
    if (!system) return NO_SYSTEM;
    const listen = () =>
      storing('onRegistedAccessory', async (told) => {
        const { uid, accessoryKey, ...found } = accessoryRecord(told, system, host);
        await send(appCommand('saveRegistedAccBosma', uid, accessoryKey, found));
        await refresh(['SecuritySensors', uid]);
      });
    return search(
      listen,
      () => securityCameras.pairAccessory(...camOf(host), system.uid, system.accessoryKey),
      `The camera “${camera.read(host).name}” does not answer. See that it has power, and try again.`,
    );
  },
});
