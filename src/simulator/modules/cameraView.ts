/** The one picture that all camera modules share, and the events that tell how it comes and goes. */
import { home } from '../running';
import { cameraPicture } from './cameraPicture';

const CONNECTING = 1000;

export type Tell = (state: 'loading' | 'playing' | 'stopped' | 'camconnerror') => void;

let forgetNext = () => {};

const show = (state: 'loading' | 'playing' | 'stopped') => {
  forgetNext();
  cameraPicture.setState({ state });
};

export function stopView(tell: Tell): void {
  show('stopped');
  tell('stopped');
}

interface View {
  name: string;
  isReached: boolean;
  /** Of a recording. */
  seconds?: number;
}

export function playView(tell: Tell, { name, isReached, seconds }: View): void {
  const { clock } = home();
  show('loading');
  cameraPicture.setState({ name, pan: 0, tilt: 0 });
  tell('loading');
  forgetNext = clock.after(CONNECTING, () => {
    show(isReached ? 'playing' : 'stopped');
    tell(isReached ? 'playing' : 'camconnerror');
    if (isReached && seconds) forgetNext = clock.after(seconds * 1000, () => stopView(tell));
  });
}
