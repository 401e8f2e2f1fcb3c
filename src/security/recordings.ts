/** Recordings that a camera keeps on its memory card, looked through day by day. */
import { useState } from 'react';

import { rowKey, useTimeout, useToday, useWhileShown } from '../data';
import { camOf, securityCameras } from '../native/cameras';
import { camera, type Row, securityEvent } from '../protocol';
import { startOfDay } from '../values/dates';
import { attempt, type Recording, usePlayback } from './camera';
import { recordingsOf } from './events';
import { attendTo, isReported, useCameraReports, useReportsOf } from './reports';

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

/** Asks a camera when its recordings of a day began: it tells by an event. Resolves to whether it has taken that. */
function askForDay(row: Row, day: Date): Promise<boolean> {
  attendTo(row);
  const from = String(seconds(day));
  const to = String(seconds(startOfDay(day, 1)));
  useCameraReports.setState(({ facts }) => ({ facts: { ...facts, records: undefined } }));
  return attempt(() => securityCameras.getRecordStartTimes(...camOf(row), from, to));
}

/** When the recording began that shows a moment; the last one of a day goes on until its end. */
export const recordingDuring = (starts: readonly number[], moment: number): number | undefined =>
  [...starts].sort((one, other) => one - other).findLast((start) => start <= moment);

/** What the memory card has of a moment, in Unix seconds; undefined: nothing. Fails when the camera doesn't answer. */
async function findOnCard(row: Row, moment: number): Promise<number | undefined> {
  const day = startOfDay(new Date(moment * 1000));
  const dayStart = seconds(day);
  const isAnswered = (await askForDay(row, day)) && (await isReported(({ records }) => !!records, ANSWER));
  if (!isAnswered) throw new Error('The camera does not tell');
  const offsets = useCameraReports.getState().facts.records?.offsets ?? [];
  const start = recordingDuring(
    offsets.filter((offset) => offset !== undefined),
    moment - dayStart,
  );
  return start === undefined ? undefined : dayStart + start;
}

/** What a camera has recorded of an event. Doorbells keep it under its code, all others on their memory card. */
export async function findRecording(row: Row, event: Row): Promise<Recording | undefined> {
  const { camKey, model } = camera.read(row);
  const { time = 0, duration = 0, eventCode } = securityEvent.read(event);
  const own = recordingsOf(event).findLast((recording) => recording.camKey === camKey);
  const found = { time, duration: String(duration), eventCode, ...own };
  if (model.startsWith('DBL')) return { start: found.time ?? 0, code: found.eventCode, duration: found.duration };
  const start = await findOnCard(row, found.time ?? 0);
  return start === undefined ? undefined : { start, code: '0', duration: found.duration };
}

/** A day's recordings, a cursor that is moved along the day, and the recording that it has found. */
export function useRecordings(row: Row) {
  const today = useToday();
  const [day, setDay] = useState(today);
  const [moved, setMoved] = useState<number>();
  const [found, setFound] = useState<number>();
  const [hasFailed, setFailed] = useState(false);
  const [attempts, setAttempts] = useState(0);
  const { facts } = useReportsOf(row);
  const playback = usePlayback(row);
  const later = useTimeout();
  const dayStart = seconds(day);

  useWhileShown(
    () => {
      const fail = () => setFailed(true);
      setFailed(false);
      void askForDay(row, day).then((isTaken) => isTaken || fail());
      const patience = setTimeout(fail, ANSWER);
      return () => clearTimeout(patience);
    },
    `${rowKey(row)} ${dayStart} ${attempts}`,
  );

  /** Answers about another day may come late, also after the one about this day. */
  const isOfDay = (records: typeof facts.records) =>
    !!records && Math.abs((records.dayStart ?? dayStart) - dayStart) < DAY / 2;
  const [held, hold] = useState(facts.records);
  if (held !== facts.records && isOfDay(facts.records)) hold(facts.records);
  const starts = isOfDay(held) ? held?.offsets.filter((start) => start !== undefined) : undefined;
  /** Until somebody moves it, it stands at the newest. */
  const newest = starts?.at(-1);
  const cursor = moved ?? newest ?? 0;
  const chosen = moved === undefined ? newest : found;

  function noteOf(): string {
    if (facts.sdCard === NO_CARD) return 'No SD Card to record video';
    if (starts) return starts.length > 0 ? '' : 'No Record Found';
    return hasFailed ? "The camera doesn't answer." : 'Loading';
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
    hasFailed: hasFailed && !starts,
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
