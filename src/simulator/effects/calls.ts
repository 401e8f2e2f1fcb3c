/** Doorbells that ring on the phone's own call screen, which is there whether the app runs or not. */
import { createStore } from 'zustand/vanilla';

import { camera } from '../../protocol';
import { keys } from '../../protocol/keys';
import type { Home } from '../home';
import { momentKey } from './moments';
import { noteEvent } from './securityEvents';

const RINGS = 30_000;
const TIMER = 'doorbell call';

interface Call {
  /** The doorbell that rings; "" when none does. */
  camKey: string;
  name: string;
  /** Nobody has the app open: answering starts it. */
  isAppClosed: boolean;
}

const silence: Call = { camKey: '', name: '', isAppClosed: false };

/** What the call screen shows. */
export const incomingCall = createStore<Call>(() => silence);

/** Without a key the first doorbell rings. */
export function ring(home: Home, camKey = '', isAppClosed = false): void {
  const cameras = home.rows.list(camera.group).map(camera.read);
  const doorbell = cameras.find((part) => (camKey ? part.camKey === camKey : part.model.startsWith('DBL')));
  if (!doorbell) return;
  const { uid, name } = doorbell;
  const visit = { source: name, sourceKey: doorbell.camKey, duration: 18, eventCode: '1101', info: 'A visitor' };
  noteEvent(home, uid, { kind: 'human', ...visit });

  home.keys.set(momentKey(doorbell.camKey), String(home.clock.now()));

  if (!home.keys.get(keys.phoneAccount)) home.emit('reqPhoneAccountPermission');
  incomingCall.setState({ camKey: doorbell.camKey, name, isAppClosed });
  if (!isAppClosed) home.emit('onReceivingNewIncomingCall', doorbell.camKey);
  home.clock.after(RINGS, hangUp, TIMER);
}

export const hangUp = (): void => incomingCall.setState(silence);

/** The app hears of it, or finds a job when it starts. */
export function answer(home: Home): void {
  const { camKey, isAppClosed } = incomingCall.getState();
  hangUp();
  if (!camKey) return;
  if (isAppClosed) {
    home.keys.set(keys.nextJob, `AnswerDoorbell_${camKey}_1`);
    return;
  }
  home.emit('onIncomingCallAnswered', camKey);
  if (home.keys.get(keys.deviceType) === 'ios') home.emit('onCallKitAudioSessionActivated');
}
