/** The maker's log: what the systems of a home measured and did, and what their neighbourhood does. */
import { numberIn } from '../values/parse';
import { askCloudLog, type CloudLog, useCloudLog } from './cloudLog';

const logTypes = { weather: 0, readings: 1, events: 2, advice: 3, run: 4, stations: 27, usage: 43 } as const;

export interface LogRequest {
  uid: string;
  type: keyof typeof logTypes;
  /** How many days, weeks or months back: the type tells which. */
  back?: number;
}

/** Key of an AC system's own entry in the datasets; its zones have theirs beside it. */
export const AC_SYSTEM = 'halvio_systemsettings_0';

export type SystemLog = CloudLog;

/** Undefined when the log can't be had or makes no sense. */
export const loadSystemLog = ({ uid, type, back = 0 }: LogRequest): Promise<SystemLog | undefined> =>
  askCloudLog('/api/vennic/query', uid, ['VennicRequest', 'VennicData'], { Type: logTypes[type], No: back, No1: 0 });

/** Reads the log when first shown and whenever the request or `occasion` changes; without a request there is none. */
export const useSystemLog = (request: LogRequest | undefined, occasion = ''): SystemLog | undefined =>
  useCloudLog(loadSystemLog, request && { ...request, occasion }).log;

const MISSING = 65535;

/** The samples of a day, one every five minutes: each but the first comes as the change from the one before. */
export function readSeries(series: unknown): (number | undefined)[] {
  let last = 0;
  return (Array.isArray(series) ? series : []).map((text) => {
    const change = numberIn(text);
    if (change === undefined || change === MISSING) return undefined;
    last += change;
    return last;
  });
}
