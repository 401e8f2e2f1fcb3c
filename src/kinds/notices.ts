/** What a home has to tell: its warnings, and what its security systems have noticed. */
import { useRef, useState } from 'react';

import { life, load, refresh, send, sleep, useNativeEvent, usePolledRows, useTimeout, useWhileShown } from '../data';
import { IsWallController } from '../platform/device';
import { appCommand, component, manageTemp, type Row, securityEvent } from '../protocol';
import { toPrettyDate } from '../values/dates';
import { type Notice, type Warning, warningsOf } from './warnings';

interface Day {
  title: string;
  notices: readonly Notice[];
}

/** By day, the newest first. */
export function byDay(notices: readonly Notice[], today?: Date): readonly Day[] {
  const days = new Map<string, Notice[]>();
  for (const notice of [...notices].sort((a, b) => b.time - a.time)) {
    const [title] = toPrettyDate(notice.time, today);
    days.set(title, [...(days.get(title) ?? []), notice]);
  }
  return [...days].map(([title, ofDay]) => ({ title, notices: ofDay }));
}

const hubsOf = (rows: readonly Row[]) => [...new Set(rows.map(([uid = '']) => uid))];

/** What the security system of a hub has noticed. */
export async function eventsOf(uid: string): Promise<readonly Notice[]> {
  const rows = (await load(['SecurityEvents', uid])) ?? [];
  const events = rows.filter((row) => row[1] === securityEvent.group);
  const times = events.map((row) => securityEvent.read(row).time ?? 0);
  void refresh(['SecurityEvents', uid, String(Math.max(0, ...times))]);
  return events.map((row, i) => ({ key: row.slice(0, 3).join('_'), row, topic: 'Security', time: times[i] ?? 0 }));
}

const pendingLog: Warning = {
  name: 'InstLogs',
  type: 'Aircon',
  topic: 'Aircon',
  picture: 'warning',
  subject: 'Install Log',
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

/** All that a location has to tell. Undefined when its components can't be read: then nobody knows. */
async function scanNotices(siteid: string): Promise<readonly Notice[] | undefined> {
  const time = Math.round(Date.now() / 1000);
  const rows = await load(['CategoryDevices', siteid, 'globaldevices']);
  if (!rows) return undefined;
  const [logs, ...events] = await Promise.all([pendingLogsOf(rows, time), ...hubsOf(rows).map(eventsOf)]);
  return [...logs, ...warningsOf(rows, time), ...events.flat()];
}

/** By then a hub has noted what it was told, and the cloud an event. */
const NOTED = 1500;

/** Read anew each time the page comes to the front, and shortly after something was noticed. */
export function useNotices(siteid: string) {
  const [notices, setNotices] = useState<readonly Notice[]>();
  const [failed, setFailed] = useState(false);
  const later = useTimeout();
  const scans = useRef(0);

  const scan = async () => {
    const own = ++scans.current;
    const found = await scanNotices(siteid);
    // An older scan may take longer: it knows less.
    if (own !== scans.current) return;
    setFailed(!found);
    if (found) setNotices(found);
  };
  useWhileShown(() => void scan(), siteid);
  useNativeEvent('onSecurityEventUpdated', () => later('scan', NOTED, () => void scan()));

  return {
    notices,
    failed,
    scan,
    scanWhenNoted: async () => {
      await sleep(NOTED);
      await scan();
    },
  };
}

/** Whether anything needs attention, followed for as long as it is asked. */
export function useHasWarnings(siteid: string): boolean {
  const { rows = [] } = usePolledRows(['CategoryDevices', siteid, 'globaldevices'], 4 * life.updtMilliSecs);
  return warningsOf(rows, 0).length > 0;
}
