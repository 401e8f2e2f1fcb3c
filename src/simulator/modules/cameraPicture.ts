import { createStore } from 'zustand/vanilla';

import { home } from '../running';

interface CameraPicture {
  state: 'stopped' | 'loading' | 'playing';
  camKey: string;
  /** The camera's name, written into the picture. */
  name: string;
  /** Where the camera looks, each from -1 to 1: left to right and down to up. */
  pan: number;
  tilt: number;
  /** As the camera is set to turn it: 0 not, 1 upside down, 2 mirrored, 3 both. */
  rotation: number;
  /** Milliseconds since it was filmed; 0 for a live picture. */
  age: number;
  /** Somebody speaks through the camera. */
  isTalking: boolean;
}

export const stillPicture: CameraPicture = {
  ...{ state: 'stopped', camKey: '', name: '', pan: 0, tilt: 0, rotation: 0, age: 0 },
  isTalking: false,
};

/** What all camera surfaces show: there is one picture for the whole app. */
export const cameraPicture = createStore<CameraPicture>(() => stillPicture);

/** The time in the picture. */
export const pictureTime = (): Date => new Date(home().clock.now() - cameraPicture.getState().age);
