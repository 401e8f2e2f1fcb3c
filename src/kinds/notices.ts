/** What a home has to tell: its warnings, and what its security systems have noticed. */
import { useEffectEvent, useRef, useState } from 'react';

import {
  every,
  load,
  refresh,
  refreshTogether,
  requestsFor,
  send,
  useNativeEvent,
  useTimeout,
  useWhileShown,
} from '../data';
import { IsWallController } from '../platform/device';
import { appCommand, component, keyOf, manageTemp, type Row, securityEvent } from '../protocol';
import { toPrettyDate } from '../values/dates';
import { isWatched, type Notice, type Warning, warningsOf } from './warnings';

interface Day {
  title: string;
  notices: readonly Notice[];
}

/** The notices day by day, the newest first. */
export function byDay(notices: readonly Notice[], today?: Date): readonly Day[] {
  const days = new Map<string, Notice[]>();
  for (const notice of [...notices].sort((a, b) => b.time - a.time)) {
    const [title] = toPrettyDate(notice.time, today);
    days.set(title, [...(days.get(title) ?? []), notice]);
  }
  return [...days].map(([title, ofDay]) => ({ title, notices: ofDay }));
}

const hubsOf = (rows: readonly Row[]) => [...new Set(rows.map(([uid = '']) => uid))];

/** What the security system of a hub has noticed. With `asks` it is asked for what is new, which an event then tells. */
export async function eventsOf(uid: string, asks = false): Promise<readonly Notice[]> {
  const rows = (await load(['SecurityEvents', uid])) ?? [];
  const events = rows.filter((row) => row[1] === securityEvent.group);
  const times = events.map((row) => securityEvent.read(row).time ?? 0);
  if (asks) void refresh(['SecurityEvents', uid, String(Math.max(0, ...times))]);
  return events.map((row, i) => ({ key: keyOf(row), row, topic: 'Security', time: times[i] ?? 0 }));
}

const pendingLog: Warning = {
  name: 'InstLogs',
  type: 'Aircon',
  topic: 'Aircon',
  picture: 'warning',
  subject: 'Install Log',
  isNameless: true,
  isSo: () => true,
  finding: () => 'Upload is still pending',
  remedy: {
    title: 'Re-Upload Install Log',
    message:
      "Your system's install log haven't been uploaded. To allow installer provide better support, would you like to complete the upload?",
    otherwise: 'Later',
    command: () => manageTemp.uploadInstallerLogs(),
  },
};

async function pendingLogsOf(rows: readonly Row[], time: number): Promise<readonly Notice[]> {
  const reply = IsWallController ? await send(appCommand('fetchTemporaryLogs')) : '';
  return rows
    .filter((row) => component.read(row).Type === 'Aircon' && reply.includes(row[0] ?? '?'))
    .map((row) => ({ key: `${row[0]} ${pendingLog.name}`, row, topic: pendingLog.topic, time, warning: pendingLog }));
}

const componentsOf = (siteid: string) => ['CategoryDevices', siteid, 'globaldevices'] as const;

/** All that a location has to tell. Undefined when its components can't be read: then nobody knows. */
async function scanNotices(siteid: string, asks: boolean): Promise<readonly Notice[] | undefined> {
  const time = Math.round(Date.now() / 1000);
  const rows = await load(componentsOf(siteid));
  if (!rows) return undefined;
  const [logs, ...events] = await Promise.all([
    pendingLogsOf(rows, time),
    ...hubsOf(rows).map((uid) => eventsOf(uid, asks)),
  ]);
  return [...logs, ...warningsOf(rows, time), ...events.flat()];
}

const MINUTE = 60_000;

/** Rows stay as they are until their hubs are asked: once a minute, for what may need attention. `onTold` reads them. */
function useAskedHome(siteid: string, onTold: () => unknown) {
  const tell = useEffectEvent(onTold);
  useWhileShown(() => {
    let isShown = true;
    const end = every(MINUTE, async () => {
      const rows = (await load(componentsOf(siteid))) ?? [];
      await Promise.all(requestsFor(rows.filter(isWatched)).map(refreshTogether));
      if (isShown) await tell();
    });
    return () => {
      isShown = false;
      end();
    };
  }, siteid);
}

/** Milliseconds until the cloud tells an event that it has announced. */
const TOLD = 1500;

/** Runs once what a security system has noticed can be read. */
export function useWhenNoted(read: () => unknown) {
  const later = useTimeout();
  useNativeEvent('onSecurityEventUpdated', () => later('read', TOLD, () => void read()));
}

/** What the scans of a location have found. */
interface Held {
  siteid: string;
  notices?: readonly Notice[];
  /** In the last one nobody has told. */
  failed: boolean;
}

/** Read anew each time the page comes to the front, once a minute, and shortly after something was noticed. */
export function useNotices(siteid: string) {
  const [held, setHeld] = useState<Held>({ siteid, failed: false });
  const { notices, failed = false } = held.siteid === siteid ? held : ({} as Partial<Held>);
  const shown = useRef(siteid);
  const scans = useRef(0);

  const scan = async (asks = false) => {
    if (siteid !== shown.current) return; // people have gone on to another location
    const own = ++scans.current;
    const found = await scanNotices(siteid, asks);
    // An older scan may take longer: it knows less.
    if (own !== scans.current) return;
    setHeld((before) => ({
      siteid,
      notices: found ?? (before.siteid === siteid ? before.notices : undefined),
      failed: !found,
    }));
  };
  useWhileShown(() => {
    shown.current = siteid;
    void scan();
  }, siteid);
  useAskedHome(siteid, () => scan(true));
  useWhenNoted(scan);

  return { notices, failed, scan: () => scan() };
}
