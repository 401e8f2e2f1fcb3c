import { createSender, life, loadCompRow, refreshCompGroup } from '../../data';
import { sendProbe } from '../../native';
import { IsWallController } from '../../platform/device';
import { deviceSystem } from '../../protocol';
import type { World } from './jobs';

/** The hubs themselves. */
export const hubWorld = (given: Pick<World, 'isAwaited' | 'report'>): World => ({
  ...given,
  isWallController: IsWallController,
  send: createSender(life.timeoutMsecLong),
  read(address) {
    // Nobody waits for a hub that is silent: the next look shows what it has told.
    void refreshCompGroup(address);
    return loadCompRow(address);
  },
  async ping(uid) {
    const since = performance.now();
    // A hub that is out of reach may also fail the call.
    const reply = await sendProbe(deviceSystem.command('infoPing', [uid, deviceSystem.group, '0', '5'])).catch(
      () => '',
    );
    return reply === '' ? undefined : performance.now() - since;
  },
});
