/** Android lets doorbells ring as phone calls do only once its owner has agreed to that. */
import { ask } from '../control/questions';
import { load, pollUntil } from '../data';
import { doorbellCalls } from '../native/modules';
import { IS_IOS_DEVICE } from '../platform/device';
import { camera, siteIdOf } from '../protocol';
import { keys } from '../protocol/keys';
import { appState } from '../state/app';

async function askForCalls(): Promise<void> {
  const message = 'To receive a video call from doorbell, we need your grant permission';
  const answer = await ask('Allow Doorbell', ['No', 'Allow'], { message, dismissable: true });
  if (answer === 'Allow') void doorbellCalls.openPhoneAccounts('yes');
  else if (answer === 'No') void doorbellCalls.denyPhoneAccounts();
}

async function isUnanswered(): Promise<boolean> {
  const [setting] = (await load(['AppConfigs', keys.phoneAccount])) ?? [];
  return setting?.[1] === '';
}

/** The doorbells of an account are known some time after somebody has signed in to it. */
const findDoorbell = () =>
  pollUntil({
    every: 5000,
    times: 6,
    async probe() {
      const sites = appState().sitelist.map(siteIdOf);
      const devices = await Promise.all(sites.map((siteid) => load(['CategoryDevices', siteid, 'globaldevices'])));
      return devices
        .flatMap((rows) => rows ?? [])
        .find((row) => row[1] === camera.group && camera.read(row).model.startsWith('DBL'));
    },
  });

/** Whoever has a doorbell is asked before a visitor stands there. */
export async function prepareCalls(): Promise<void> {
  if (IS_IOS_DEVICE || !(await isUnanswered()) || !(await findDoorbell())) return;
  if (appState().signedIn && !appState().callerId) await askForCalls();
}

/** The question must not cover the call that it is about: it comes with the next sign-in then. */
const RINGS_WITHIN = 1000;

export function callsNeedPermission(): void {
  if (IS_IOS_DEVICE) return;
  setTimeout(() => {
    if (!appState().callerId) void askForCalls();
  }, RINGS_WITHIN);
}
