import { securityEvent, securitySystem, type ValuesOf } from '../../protocol';
import type { Home } from '../home';

/** Notes what cameras and doors saw just now, where there is a security system to ask for it. */
export function noteEvent(home: Home, uid: string, event: Partial<ValuesOf<typeof securityEvent>>): void {
  if (!home.rows.find(uid, securitySystem.group)) return;
  let time = Math.floor(home.clock.now() / 1000);
  while (home.rows.find(uid, securityEvent.group, String(time))) time++;
  const address = [uid, securityEvent.group, String(time), '0', '12', '0'];
  home.rows.add(securityEvent.write({ Type: 'SECEVENTS', time, ...event }, address));
  home.emit('onSecurityEventUpdated', uid);
}
