/** What a page holds while it shows a camera: its picture, what the camera tells, and what it can be asked to do. */
import { useRef, useState } from 'react';
import { create } from 'zustand';

import { tell } from '../control/infoMessage';
import { ask } from '../control/questions';
import { forgetFailure, reportFailure, sleep, useWhileShown } from '../data';
import { camOf, initCamSDK, securityCameras } from '../native/cameras';
import { camera, type Row } from '../protocol';
import { attendTo, type CameraFacts, type CameraReports, isReported, useCameraReports, useReportsOf } from './reports';

/** A camera that hasn't begun to play by then doesn't answer. */
const PATIENCE = 20_000;
const ANSWER = 10_000;

const NO_ANSWER = 'error: no answer';

/** Counts what was shown: there is one picture for the whole app, and only who shows it may end it. */
let turn = 0;
const whoseTurn = () => turn;

interface Show<Ready> {
  /** Whoever leaves meanwhile starts nothing, and doesn't want to know any more. */
  prepare(isWanted: () => boolean): Promise<Ready>;
  start(ready: Ready): unknown;
  /** Gets what was going on until now. */
  stop(was: CameraReports): unknown;
}

/** Has the camera's picture shown until the result is called, or until something else is shown. */
export function show<Ready>(row: Row, { prepare, start, stop }: Show<Ready>): () => void {
  const mine = ++turn;
  const fail = () => {
    const { view } = useCameraReports.getState();
    if (turn === mine && view === 'loading') useCameraReports.setState({ view: NO_ANSWER });
  };
  attendTo(row);
  useCameraReports.setState({ view: 'loading', isRecording: false, isTalking: false });
  const patience = setTimeout(fail, PATIENCE);
  const begin = async () => {
    const ready = await prepare(() => turn === mine);
    if (turn !== mine) return;
    await start(ready);
    // Whoever left meanwhile has stopped what had not begun yet.
    const was = useCameraReports.getState();
    if (turn !== mine && was.view === 'stopped') await stop(was);
  };
  void attempt(begin).then((isTaken) => isTaken || fail());
  return () => {
    clearTimeout(patience);
    if (turn !== mine) return;
    turn++;
    const was = useCameraReports.getState();
    useCameraReports.setState({ view: 'stopped', isRecording: false, isTalking: false });
    void attempt(() => stop(was));
  };
}

/** Whether the module has taken it. Some of its methods answer at once, others promise to. */
export async function attempt(order: () => unknown): Promise<boolean> {
  try {
    await order();
    return true;
  } catch {
    return false;
  }
}

/** Whether it was taken before people give up. */
export const inTime = (order: () => unknown) => Promise.race([attempt(order), sleep(ANSWER).then(() => false)]);

/** Whether the camera takes a question, and an event then answers it, before the time is up; in milliseconds. */
export function isAnswered(question: () => unknown, isAnswer: (facts: CameraFacts) => boolean, ms: number = ANSWER) {
  const answer = isReported(isAnswer, ms);
  return Promise.race([answer, attempt(question).then((isTaken) => isTaken && answer)]);
}

/** Whoever leaves isn't listened to any longer, and what was recorded is kept. */
function stop({ row, isRecording }: CameraReports) {
  void attempt(() => securityCameras.talk('stop'));
  if (isRecording) void attempt(() => securityCameras.record(...camOf(row), 'stop'));
  return securityCameras.stopView();
}

const showFrom = (row: Row, start: (...cam: ReturnType<typeof camOf>) => unknown) =>
  show(row, { prepare: initCamSDK, start: () => start(...camOf(row)), stop });

export const showLive = (row: Row) => showFrom(row, securityCameras.liveView);

/** A call that was answered: both sides hear each other from the start. */
export function showCall(row: Row) {
  const end = showFrom(row, securityCameras.callMode);
  useCameraReports.setState({ isTalking: true });
  return end;
}

export interface Recording {
  /** Unix seconds. */
  start: number;
  /** "0" for one on the memory card, else that of an event. */
  code: string;
  /** In seconds, "0" when it isn't known. */
  duration: string;
}

const NO_RECORDING =
  'Record not found. Please make sure a SD card is properly inserted and enough space is available for store the records. ';

/** May ask the camera first, if it's still wanted when its turn comes. */
type Find = (isWanted: () => boolean) => Promise<Recording | undefined>;

/** Plays what `find` comes back with. */
function showRecording(row: Row, find: Find) {
  const end = show(row, {
    async prepare(isWanted) {
      await initCamSDK();
      return find(isWanted);
    },
    start(found) {
      if (found && String(found.start).length === 10) {
        return securityCameras.playback(...camOf(row), String(found.start), found.code, found.duration);
      }
      end();
      void ask(NO_RECORDING.trim());
    },
    stop,
  });
  return end;
}

/** Plays one recording after the other, none longer than the page is shown. */
export function usePlayback(row: Row) {
  const end = useRef<() => void>(undefined);
  const stop = () => {
    end.current?.();
    end.current = undefined;
  };
  useWhileShown(() => stop);
  return {
    stop,
    play(find: Find) {
      stop();
      end.current = showRecording(row, find);
    },
  };
}

export type Turn = 'left' | 'right' | 'up' | 'down';

/** The ways in which a model can be turned. */
export function turnsOf(row: Row): readonly Turn[] {
  const { model } = camera.read(row);
  if (model.includes('CAMBE') || model === 'CAMBOEP') return ['left', 'right', 'up', 'down'];
  return model.includes('CAMBX1') ? ['left', 'right'] : [];
}

const SWIPE = 30;

/** Where a finger that was drawn over the picture turns the camera: the picture follows it. */
export function turnBySwipe(x: number, y: number): Turn | undefined {
  if (Math.abs(y) < Math.abs(x)) return x < -SWIPE ? 'right' : x > SWIPE ? 'left' : undefined;
  if (Math.abs(y) > Math.abs(x)) return y > SWIPE ? 'down' : y < -SWIPE ? 'up' : undefined;
}

/** A day's recordings can be looked through: they stay on the camera's memory card. */
export const keepsRecordings = (row: Row): boolean => camera.read(row).model.includes('CAMBX1');

type Order = 'record' | 'snapshot' | 'siren' | 'talk' | 'position';

/** Orders that end with the picture, whether the camera has taken them or not. */
const passing: readonly Order[] = ['record', 'talk'];

/** Sirens that somebody has set off here: they go on when the page is left. */
const useSirens = create<readonly string[]>(() => []);

export function useCamera(row: Row) {
  const reports = useReportsOf(row);
  const [waiting, setWaiting] = useState<readonly Order[]>([]);
  const cam = camOf(row);
  const [key] = cam;
  const isPlaying = reports.view === 'playing';
  const hasSiren = useSirens((sounding) => sounding.includes(key));

  const order = async (
    name: Order,
    action: () => unknown,
    done = (): Partial<CameraReports> | undefined => undefined,
  ) => {
    if (waiting.includes(name)) return;
    const mine = whoseTurn();
    setWaiting((others) => [...others, name]);
    forgetFailure(row);
    const isTaken = await inTime(action);
    setWaiting((all) => all.filter((other) => other !== name));
    const isLeft = whoseTurn() !== mine;
    if (!isTaken && !(isLeft && passing.includes(name))) reportFailure(row);
    if (isTaken && !isLeft) useCameraReports.setState(done() ?? {});
  };

  return {
    ...reports,
    isPlaying,
    hasFailed: reports.view.includes('error'),
    hasSiren,
    /** Whether the camera has yet to answer it. */
    waitsFor: (name: Order) => waiting.includes(name),
    turn(to: Turn) {
      if (isPlaying && turnsOf(row).includes(to)) void attempt(() => securityCameras.turn(...cam, to));
    },
    snapshot: () =>
      order(
        'snapshot',
        () => securityCameras.snapshot(...cam),
        () => void tell('info|The picture has been saved.'),
      ),
    /** The camera tells by events when it has begun and ended. */
    record: () => order('record', () => securityCameras.record(...cam, reports.isRecording ? 'stop' : 'start')),
    /** The camera tells by an event how that went. */
    savePosition: (accessoryKey: string) => order('position', () => securityCameras.savePreset(...cam, accessoryKey)),
    siren: () =>
      order('siren', async () => {
        await securityCameras.siren(...cam, hasSiren ? '0' : '1');
        const others = useSirens.getState().filter((one) => one !== key);
        useSirens.setState(hasSiren ? others : [...others, key], true);
      }),
    talk() {
      const isTalking = !reports.isTalking;
      return order(
        'talk',
        () => securityCameras.talk(isTalking ? 'start' : 'stop'),
        () => ({ isTalking }),
      );
    },
  };
}
