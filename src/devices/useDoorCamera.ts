import { useState } from 'react';

import { useWhileShown } from '../data';
import { garageDoorCamera } from '../native/cameras';
import { type Row, vendorDoor } from '../protocol';

/** The start of an empty picture, which the module wants for a beginning. */
const NO_PICTURE = 'R0lGODlhAQABAAAAACw=';

const start = async (id: string, token: string) => garageDoorCamera.playLive(id, token, NO_PICTURE);
const stop = async () => {
  await garageDoorCamera.stopLive();
  await garageDoorCamera.disconnectDevice();
};
const ignore = () => {};

/** `[isPlaying, play]` for the live picture of a garage door. It ends with the screen; undefined without a camera. */
export function useDoorCamera(row: Row): readonly [isPlaying: boolean, play: (starts: boolean) => void] | undefined {
  const [isWanted, play] = useState(false);
  const { hasCamera, cameraReady, online, DoorID, Token } = vendorDoor.read(row);
  const canPlay = hasCamera && cameraReady && online && DoorID !== '' && Token !== '';
  const isPlaying = isWanted && canPlay;
  useWhileShown(() => {
    if (!isPlaying) return ignore;
    start(DoorID, Token).catch(ignore);
    return () => void stop().catch(ignore);
  }, String(isPlaying));
  return canPlay ? [isPlaying, play] : undefined;
}
