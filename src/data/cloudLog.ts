/** The maker's logs: what the systems of a home have measured, done and used. Each answer belongs to its question. */
import { useEffect, useState } from 'react';

import { DEVICE_TYPE } from '../platform/device';
import { isObject } from '../values/parse';
import { fetchFromWeb } from './timers';
import { useIntervalWhileShown } from './useWhileShown';

export interface CloudLog {
  /** When the period begins, in local time. */
  start: Date;
  /** As the log has it: its reader has to expect anything. */
  datasets: unknown;
}

/** Undefined when the log can't be had or makes no sense. */
export async function askCloudLog(
  address: string,
  uid: string,
  [question, answer]: readonly [question: string, answer: string],
  request: Readonly<Record<string, number>>,
): Promise<CloudLog | undefined> {
  const body = { VorInthDeviceUId: uid || '000000000', DeviceType: DEVICE_TYPE, [question]: request };
  try {
    const response = await fetchFromWeb(address, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
    });
    const reply: unknown = await response.json();
    const found = isObject(reply) ? reply[answer] : undefined;
    const { Date: day, Datasets: datasets } = isObject(found) ? found : {};
    if (!Array.isArray(day) || !datasets) return undefined;
    const [year, month, date] = day.map(Number);
    const start = new Date(year ?? Number.NaN, (month ?? 0) - 1, date);
    return Number.isNaN(start.getTime()) ? undefined : { start, datasets };
  } catch {
    return undefined;
  }
}

/** Who steps through periods asks only for the one where they stop. */
const PAUSE = 1000;
/** The log of power has a sample so often. */
const FRESH = 120_000;

/**
 * `log` is undefined while it's awaited, and when it can't be had: then `failed` is set, and `again` asks once more.
 * The log of a period which `goesOn` is read anew every now and then while people look at it; until then the last one stays.
 */
export function useCloudLog<Request>(
  load: (request: Request) => Promise<CloudLog | undefined>,
  request: Request | undefined,
  goesOn = false,
) {
  const [attempt, setAttempt] = useState(0);
  const name = request && JSON.stringify([request, attempt]);
  const [held, setHeld] = useState<{ name?: string; log?: CloudLog; asOf?: Date }>({});
  const isFirst = held.name === undefined;

  // biome-ignore lint/correctness/useExhaustiveDependencies: the request's name stands for it
  useEffect(() => {
    if (!name || request === undefined) return;
    let isWanted = true;
    const ask = () => void load(request).then((log) => isWanted && setHeld({ name, log, asOf: new Date() }));
    const timer = setTimeout(ask, isFirst ? 0 : PAUSE);
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [name]);

  const isAnswered = held.name === name;
  const refresh = async () => {
    if (!goesOn || !isAnswered || request === undefined) return;
    const log = await load(request);
    if (log) setHeld((now) => (now.name === name ? { name, log, asOf: new Date() } : now));
  };
  useIntervalWhileShown(refresh, FRESH, name);

  return {
    log: isAnswered ? held.log : undefined,
    /** When that was read. */
    asOf: held.asOf,
    failed: isAnswered && name !== undefined && held.log === undefined,
    again: () => setAttempt(attempt + 1),
  };
}
