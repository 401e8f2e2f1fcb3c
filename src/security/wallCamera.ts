/** The camera of the tablet on the wall: it can only be watched. */
import { readDefaultUser } from '../account/session';
import { tabletCamera } from '../native/cameras';
import { settings } from '../platform/settings';
import { defaultUser, type Row, wallTabletCamera } from '../protocol';
import { btoa } from '../values/base64';
import { show } from './camera';

/** The start of an empty picture, which the module wants for a beginning. */
const NO_PICTURE = 'R0lGODlhAQABAAAAACw=';

/** The camera takes what proves who is signed in, and without it what its row holds. */
async function start(row: Row) {
  const { deviceId, credential } = wallTabletCamera.read(row);
  const { token } = defaultUser.read((await readDefaultUser()).split('|'));
  return tabletCamera.playLive(btoa(deviceId + settings.pellarCamIdSuffix), token || credential, NO_PICTURE);
}

async function stop() {
  await tabletCamera.stopLive();
  await tabletCamera.disconnectDevice();
}

export const showWallCamera = (row: Row) => show(row, { start: () => start(row), stop });
