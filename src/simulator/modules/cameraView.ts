/** The one picture that all camera modules share, and the events that tell how it comes and goes. */
import { home } from '../running';
import { cameraPicture, stillPicture } from './cameraPicture';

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

interface View extends Partial<ReturnType<typeof cameraPicture.getState>> {
  name: string;
  isReached: boolean;
  /** How long a recording lasts. */
  seconds?: number;
}

export function playView(tell: Tell, { isReached, seconds, ...picture }: View): void {
  const { clock } = home();
  show('loading');
  cameraPicture.setState({ ...stillPicture, ...picture, state: 'loading' });
  tell('loading');
  forgetNext = clock.after(CONNECTING, () => {
    show(isReached ? 'playing' : 'stopped');
    tell(isReached ? 'playing' : 'camconnerror');
    if (isReached && seconds) forgetNext = clock.after(seconds * 1000, () => stopView(tell));
  });
}
