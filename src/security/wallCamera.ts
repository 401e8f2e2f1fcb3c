/** The camera of the tablet on the wall: it can only be watched. */
import { readDefaultUser } from '../account/session';
import { tabletCamera } from '../native/cameras';
import { buildSettings } from '../platform/settings';
import { defaultUser, type Row, wallTabletCamera } from '../protocol';
import { btoa } from '../values/base64';
import { show } from './camera';

/** The start of an empty picture, which the module wants for a beginning. */
const NO_PICTURE = 'R0lGODlhAQABAAAAACw=';

async function stop() {
  await tabletCamera.stopLive();
  await tabletCamera.disconnectDevice();
}

/** The camera takes what proves who is signed in, and without it what its row holds. */
export function showWallCamera(row: Row) {
  const { deviceId, credential } = wallTabletCamera.read(row);
  return show(row, {
    prepare: readDefaultUser,
    start(record) {
      const { token } = defaultUser.read(record.split('|'));
      return tabletCamera.playLive(btoa(deviceId + buildSettings.pellarCamIdSuffix), token || credential, NO_PICTURE);
    },
    stop,
  });
}
