import { type CloudLog, useCloudLog } from '../data';
import { component, powerChannel, type Row } from '../protocol';
import { channelSamples, loadPowerLog } from './powerLog';

const awaited = new Map<string, Promise<CloudLog | undefined>>();

/** Today's log. All circuits of a list ask for it at the same time. */
function loadToday(uid: string): Promise<CloudLog | undefined> {
  const loading = awaited.get(uid) ?? loadPowerLog({ uid, period: 'minutes', day: undefined });
  awaited.set(uid, loading);
  return loading.finally(() => awaited.delete(uid));
}

/** The watts of a circuit; where its monitor doesn't tell them, those that the log has last. Undefined: nobody knows yet. */
export function useLoad(row: Row): number | undefined {
  const { uid, idx } = component.read(row);
  const { Pwr } = powerChannel.read(row);
  const { log } = useCloudLog(loadToday, Pwr === undefined ? uid : undefined, true);
  return Pwr ?? channelSamples(log?.datasets, Number(idx), 'minutes').findLast((sample) => sample !== undefined);
}
