/** Stands in for the smaller native modules: other cameras, faces, QR codes, doorbell calls. */
import { defaultUser } from '../../protocol';
import { keys } from '../../protocol/keys';
import { seedOf } from '../cloud/chance';
import { facePicture } from '../pictures';
import { home } from '../running';
import { playView, stopView, type Tell } from './cameraView';

const CAPTURE = 2000;

/** A camera that only shows a live view; the wall tablet's tells how it goes, the garage door's doesn't. */
const liveCamera = (name: string, tells: boolean) => {
  const tell: Tell = (state) => {
    if (tells) home().emit('onCamViewResult', state);
  };
  return {
    playLive: async (_account: string, _secret: string, _picture: string) => playView(tell, { name, isReached: true }),
    stopLive: async () => stopView(tell),
    disconnectDevice: async () => stopView(tell),
  };
};

export const tabletCamera = liveCamera('Wall controller', true);
export const garageDoorCamera = liveCamera('Garage door', false);

export const faceCamera = {
  /** Answered by `onSavingFace`, then `onFaceModelUpdated`. */
  async snapshot(_uid: string, name: string) {
    await home().clock.sleep(CAPTURE);
    home().emit('onSavingFace', `${name}||${facePicture(seedOf(name))}`);
    home().emit('onFaceModelUpdated', JSON.stringify({ MangFace: 'Add' }));
  },
};

export const frontCameraPicture = () => facePicture(seedOf(defaultUser.read(home().user).firstName));

/** Jobs as installers print them. */
export const sampleCodes: Readonly<Record<string, string>> = {
  'Flat with two zones': JSON.stringify({
    ...{ id: 12, n: 'Home', b: 3, cs: 0, noz: 2, ct: 0, uc: 14, fa: 1, o: 'A1B18C26' },
    z: [
      ['Living', 1, 30],
      ['Bedroom', 2, 16],
    ],
  }),
  'House with five zones': JSON.stringify({
    ...{ id: 31, n: 'Hill St', b: -1, cs: 2, noz: 5, ct: 1, uc: 18, fa: 1 },
    z: [
      ['Living', 1, 42],
      ['Kitchen', 1, 24],
      ['Main Bedroom', 1, 20],
      ['Study', 0, 12],
      ['Hallway', 3, 1],
    ],
  }),
};

let isArmed = false;

export const qrCapture = {
  /** Waits for the next code: `onQRCodeCaptured`. */
  async captureqrcode(_purpose: 'installwizard') {
    isArmed = true;
  },
};

/** Somebody held a code before the scanner. */
export function holdCode(code: string): void {
  if (!isArmed) return;
  isArmed = false;
  home().emit('onQRCodeCaptured', code);
}

export const doorbellCalls = {
  async openPhoneAccounts(answer: 'yes' | 'no') {
    home().keys.set(keys.phoneAccount, answer);
  },
  async denyPhoneAccounts() {
    home().keys.set(keys.phoneAccount, 'no');
  },
};
