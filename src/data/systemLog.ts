/** The maker's log: what the systems of a home measured and did, and what their neighbourhood does. */
import { useEffect, useState } from 'react';

import { DEVICE_TYPE } from '../platform/device';
import { isObject } from '../values/parse';
import { fetchWithTimeout } from './timers';

const logTypes = { weather: 0, readings: 1, events: 2, advice: 3, run: 4, stations: 27, usage: 43 } as const;

interface LogRequest {
  uid: string;
  type: keyof typeof logTypes;
  /** How many days, weeks or months back: the type tells which. */
  back?: number;
}

/** Key of an AC system's own entry in the datasets; its zones have theirs beside it. */
export const AC_SYSTEM = 'halvio_systemsettings_0';

export interface SystemLog {
  /** When the period begins, in local time. */
  start: Date;
  /** As the log has it: its reader has to expect anything. */
  datasets: unknown;
}

/** Undefined when the log can't be had or makes no sense. */
export async function loadSystemLog({ uid, type, back = 0 }: LogRequest): Promise<SystemLog | undefined> {
  const body = {
    VorInthDeviceUId: uid || '000000000',
    DeviceType: DEVICE_TYPE,
    VennicRequest: { Type: logTypes[type], No: back, No1: 0 },
  };
  try {
    const response = await fetchWithTimeout('/api/vennic/query', {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
    });
    const reply: unknown = await response.json();
    const { Date: day, Datasets: datasets } = (isObject(reply) && isObject(reply.VennicData) && reply.VennicData) || {};
    if (!Array.isArray(day) || !datasets) return undefined;
    const [year, month, date] = day.map(Number);
    const start = new Date(year ?? Number.NaN, (month ?? 0) - 1, date);
    return Number.isNaN(start.getTime()) ? undefined : { start, datasets };
  } catch {
    return undefined;
  }
}

/** Reads the log when first shown and whenever the request or `occasion` changes; without a request there is none. */
export function useSystemLog(request: LogRequest | undefined, occasion = ''): SystemLog | undefined {
  const name = request && JSON.stringify({ ...request, occasion });
  const [held, setHeld] = useState<{ name?: string; log?: SystemLog }>({});

  useEffect(() => {
    if (!name) return;
    let isWanted = true;
    void loadSystemLog(JSON.parse(name) as LogRequest).then((log) => isWanted && setHeld({ name, log }));
    return () => {
      isWanted = false;
    };
  }, [name]);
  return held.name === name ? held.log : undefined;
}

const MISSING = 65535;

/** The samples of a day, one every five minutes: each but the first comes as the change from the one before. */
export function readSeries(series: unknown): (number | undefined)[] {
  let last = 0;
  return (Array.isArray(series) ? series : []).map((change) => {
    if (typeof change !== 'number' || change === MISSING) return undefined;
    last += change;
    return last;
  });
}
