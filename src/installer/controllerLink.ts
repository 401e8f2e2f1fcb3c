/** Links a hub to the controller that is wired to the AC unit, by the controller's own id and radio channel. */
import type { Message } from '../control/infoMessage';
import { loadCompRow, pollUntil, refresh, succeeds } from '../data';
import { deviceSystem, type Row } from '../protocol';
import { validatorUID } from '../values/validators';

const CHANNELS = 8;
const PATIENCE = 20_000;
const LOOK_AGAIN = 2000;

/** Why what was typed can't be sent. */
export function linkProblem(id: string, channel: string): Message | undefined {
  if (!validatorUID(id)) return 'warning|Invalid CPU ID';
  const isChannel = /^\d$/.test(channel) && Number(channel) >= 1 && Number(channel) <= CHANNELS;
  return isChannel ? undefined : 'warning|Invalid CPU RF Channel';
}

/** Resolves to whether the hub tells that it is linked. */
export async function linkController([uid = '']: Row, id: string, channel: string): Promise<boolean> {
  const hub = [uid, deviceSystem.group, '0', '5'];
  if (!(await succeeds(deviceSystem.command('pairQMVT2CPU', hub, id, Number(channel), true)))) return false;
  const isLinked = await pollUntil({
    every: LOOK_AGAIN,
    timeout: PATIENCE,
    async probe() {
      await refresh(['DevicesSys', uid, '0']);
      const { cpuId, RfCh } = deviceSystem.read(await loadCompRow([uid, deviceSystem.group, '0']));
      return (cpuId === id && RfCh === Number(channel)) || undefined;
    },
  });
  return !!isLinked;
}
