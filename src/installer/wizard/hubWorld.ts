import { loadCompRow, refreshCompGroup, sendInTurn } from '../../data';
import { sendProbe } from '../../native';
import { IsWallController } from '../../platform/device';
import { deviceSystem } from '../../protocol';
import type { World } from './jobs';

/** The hubs themselves. */
export const hubWorld = (given: Pick<World, 'isAwaited' | 'report'>): World => ({
  ...given,
  isWallController: IsWallController,
  send: (command) => sendInTurn([command]),
  async read(address) {
    await refreshCompGroup(address);
    return loadCompRow(address);
  },
  async ping(uid) {
    const since = performance.now();
    const reply = await sendProbe(deviceSystem.command('infoPing', [uid, deviceSystem.group, '0', '5']));
    return reply === '' || reply === 'ERR' ? undefined : performance.now() - since;
  },
});
