import { createStore } from 'zustand/vanilla';

interface CameraPicture {
  state: 'stopped' | 'loading' | 'playing';
  /** The camera's name, written into the picture. */
  name: string;
  /** Where the camera looks, each from -1 to 1: left to right and down to up. */
  pan: number;
  tilt: number;
}

/** What all camera surfaces show: there is one picture for the whole app. */
export const cameraPicture = createStore<CameraPicture>(() => ({ state: 'stopped', name: '', pan: 0, tilt: 0 }));
