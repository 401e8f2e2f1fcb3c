/** Recordings that a camera keeps on its memory card, looked through day by day. */
import { useState } from 'react';

import { componentKey, useTimeout, useToday, useWhileShown } from '../data';
import { camOf, securityCameras } from '../native/cameras';
import { camera, type Row, securityEvent } from '../protocol';
import { startOfDay } from '../values/dates';
import { isAnswered, type Recording, usePlayback } from './camera';
import { recordingsOf } from './events';
import { askInTurn, attendTo, type CameraFacts, know, useCameraReports, useReportsOf } from './reports';

const DAY = 86_400;
const ANSWER = 15_000;
const SETTLED = 1000;
const NO_CARD = 'None';

/** Around the cursor, in seconds: recordings that begin after it come first. */
const windows = [
  [-30, 70],
  [-70, 150],
  [-150, 300],
] as const;

/** The start of the recording that the cursor is meant for; all in seconds of the day. */
export const recordingAt = (starts: readonly number[], cursor: number): number | undefined =>
  windows
    .map(([from, to]) => starts.find((start) => start >= cursor + from && start < cursor + to))
    .find((start) => start !== undefined);

const seconds = (date: Date) => Math.floor(date.getTime() / 1000);

/** Asks a camera when its recordings of a day begin, in seconds of that day; undefined: it doesn't tell. */
const startsOn = (row: Row, day: Date, isWanted?: () => boolean) =>
  askInTurn(
    row,
    async () => {
      const [from, to] = [seconds(day), seconds(startOfDay(day, 1))];
      // What was asked before may be answered late.
      const isOfDay = ({ records }: CameraFacts) => !!records && Math.abs((records.dayStart ?? from) - from) < DAY / 2;
      const ask = () => securityCameras.getRecordStartTimes(...camOf(row), String(from), String(to));
      know({ records: undefined });
      if (!(await isAnswered(ask, isOfDay, ANSWER))) return undefined;
      return useCameraReports.getState().facts.records?.offsets.filter((start) => start !== undefined);
    },
    isWanted,
  );

/** When the recording began that shows a moment; the last one of a day goes on until its end. */
export const recordingDuring = (starts: readonly number[], moment: number): number | undefined =>
  [...starts].sort((one, other) => one - other).findLast((start) => start <= moment);

/** What the memory card has of a moment, in Unix seconds; undefined: nothing. Fails when the camera doesn't answer. */
async function findOnCard(row: Row, moment: number, isWanted?: () => boolean): Promise<number | undefined> {
  const day = startOfDay(new Date(moment * 1000));
  const starts = await startsOn(row, day, isWanted);
  if (!starts) throw new Error('The camera does not tell');
  const start = recordingDuring(starts, moment - seconds(day));
  return start === undefined ? undefined : seconds(day) + start;
}

/** What a camera has recorded of an event. Doorbells keep it under its code, all others on their memory card. */
export async function findRecording(row: Row, event: Row, isWanted?: () => boolean): Promise<Recording | undefined> {
  const { camKey, model } = camera.read(row);
  const { time = 0, duration = 0, eventCode } = securityEvent.read(event);
  const own = recordingsOf(event).findLast((recording) => recording.camKey === camKey);
  const found = { time, duration: String(duration), eventCode, ...own };
  if (model.startsWith('DBL')) return { start: found.time ?? 0, code: found.eventCode, duration: found.duration };
  const start = await findOnCard(row, found.time ?? 0, isWanted);
  return start === undefined ? undefined : { start, code: '0', duration: found.duration };
}

/** A day's recordings, a cursor that is moved along the day, and the recording that it has found. */
export function useRecordings(row: Row) {
  const today = useToday();
  const [day, setDay] = useState(today);
  const [moved, setMoved] = useState<number>();
  const [found, setFound] = useState<number>();
  const [read, setRead] = useState<{ question?: string; starts?: readonly number[] }>({});
  const [attempts, setAttempts] = useState(0);
  const { facts } = useReportsOf(row);
  const playback = usePlayback(row);
  const later = useTimeout();
  const dayStart = seconds(day);

  const question = `${componentKey(row)} ${dayStart} ${attempts}`;
  useWhileShown(() => {
    let isWanted = true;
    attendTo(row);
    void startsOn(row, day, () => isWanted).then((starts) => {
      if (isWanted) setRead((before) => (!starts && before.question === question ? before : { question, starts }));
    });
    return () => {
      isWanted = false;
    };
  }, question);
  const isRead = read.question === question;
  const starts = isRead ? read.starts : undefined;
  /** Until somebody moves it, it stands at the newest. */
  const newest = starts?.at(-1);
  const cursor = moved ?? newest ?? 0;
  const chosen = moved === undefined ? newest : found;

  function noteOf(): string {
    if (facts.sdCard === NO_CARD) return 'No SD Card to record video';
    if (starts) return starts.length > 0 ? '' : 'No Record Found';
    return isRead ? "The camera doesn't answer." : 'Loading';
  }

  const openDay = (next: Date) => {
    playback.stop();
    setDay(next > today ? today : next);
    setMoved(undefined);
  };
  return {
    today,
    day,
    isToday: day >= today,
    openDay,
    shiftDay: (days: number) => openDay(startOfDay(day, days)),
    /** Undefined while the camera is asked. */
    starts,
    hasFailed: isRead && !starts,
    /** Why there is nothing to look through. */
    note: noteOf(),
    tryAgain: () => setAttempts(attempts + 1),
    /** In seconds of the day. */
    cursor,
    /** The recording at the cursor. */
    chosen,
    moveTo(to: number) {
      setMoved(to);
      setFound(chosen);
      later('choose', SETTLED, () => {
        playback.stop();
        if (starts) setFound(recordingAt(starts, to));
      });
    },
    /** To the recording before the cursor's, or after it. */
    step(by: 1 | -1) {
      const from = chosen ?? cursor;
      const next = by > 0 ? starts?.find((start) => start > from) : starts?.findLast((start) => start < from);
      if (next === undefined) return;
      later.drop('choose');
      playback.stop();
      setMoved(next);
      setFound(next);
    },
    play() {
      if (chosen !== undefined) playback.play(async () => ({ start: dayStart + chosen, code: '0', duration: '0' }));
    },
    stop: playback.stop,
  };
}
