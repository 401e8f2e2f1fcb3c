import { type LogRequest, loadSystemLog, useCloudLog } from '../data';
import { backTo, type ShownDay } from './periods';

interface Request extends Pick<LogRequest, 'uid' | 'type'> {
  day: ShownDay;
}

/** What systems have measured or done on a day; without one today. */
export const loadDay = ({ uid, type, day }: Request) => loadSystemLog({ uid, type, back: backTo('day', day) });

/** The log of the same day as another one: the weather and the events come by requests of their own. */
export function useDayLog(uid: string, type: LogRequest['type'], start: Date | undefined, isToday: boolean): unknown {
  const { log } = useCloudLog(loadDay, start && { uid, type, day: start }, isToday);
  return log && start && log.start.getTime() === start.getTime() ? log.datasets : undefined;
}
