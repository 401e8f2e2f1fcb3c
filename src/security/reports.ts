/**
 * What cameras tell by events, and what each of them changes. Only the app listens to them (`cameraEvents`); pages read
 * `useCameraReports`. Few events say which camera they are of: whoever shows another one begins anew, and one question is
 * asked at a time.
 */
import { create } from 'zustand';

import { camera, type Row } from '../protocol';
import type { EventName, EventValue } from '../protocol/events';
import type { Choice } from '../state/selection';
import { cameraOrientation, recordMode, sensitivityOf } from './choices';

/** Each is undefined until the camera has told it; not all have everything. */
export interface CameraFacts {
  firmware?: string;
  /** How its update stands, in the camera's own words. */
  firmwareUpdate?: string;
  /** "None" without a card. */
  sdCard?: string;
  /** In percent. */
  signal?: number;
  battery?: number;
  volume?: number;
  sensitivity?: number;
  starlight?: boolean;
  rotation?: number;
  hasWdr?: boolean;
  wdr?: boolean;
  tracking?: boolean;
  recordMode?: number;
  hasLed?: boolean;
  ledAuto?: boolean;
  ledOn?: boolean;
  spotlightEn?: boolean;
  spotlightOn?: boolean;
  sensorOpen?: boolean;
  sensorBattery?: number;
  sensorSiren?: boolean;
  /** When the recordings of a day begin. */
  records?: EventValue<'onRecvRecordTimes'>;
}

export interface CameraReports {
  /** The camera that is shown. */
  row: Row;
  /** "" at first, "loading", "playing", "stopped", or a text with "error". */
  view: string;
  /** Whenever it changes, the view that shows the picture must be made anew. */
  surface: number;
  isRecording: boolean;
  /** Somebody speaks through the camera. */
  isTalking: boolean;
  /** The camera that tells the facts: the one that was asked last, be it shown or not. */
  teller: Row;
  facts: CameraFacts;
}

const nothing: CameraReports = {
  ...{ row: [], view: '', surface: 0, isRecording: false, isTalking: false },
  ...{ teller: [], facts: {} },
};

export const useCameraReports = create<CameraReports>(() => nothing);

const isSame = (one: Row, other: Row) => one[0] === other[0] && one[2] === other[2];

/** What is known of this camera. Of one that nobody attends to that is nothing. */
export function useReportsOf(row: Row): CameraReports {
  const reports = useCameraReports();
  const { teller, facts } = isSame(reports.teller, row) ? reports : nothing;
  return { ...(isSame(reports.row, row) ? reports : nothing), teller, facts };
}

function listenTo(teller: Row): void {
  const { teller: before, facts } = useCameraReports.getState();
  useCameraReports.setState({ teller, facts: isSame(before, teller) ? facts : {} });
}

let isAsking = false;
/** Ends with the last question that somebody has asked. */
let questions: Promise<unknown> = Promise.resolve();

/** From now on the reports are about this camera, once what another one was asked is answered. */
export function attendTo(row: Row): void {
  const { row: before, surface, teller, facts } = useCameraReports.getState();
  useCameraReports.setState(isSame(before, row) ? { row } : { ...nothing, surface, row, teller, facts });
  if (!isAsking) listenTo(row);
}

/**
 * Asks a camera something that it answers by events, and ends with the answer or when its time is up: the next question
 * waits until then. Undefined: nobody wanted to know it any more when its turn came.
 */
export function askInTurn<Answer>(row: Row, question: () => Promise<Answer>, isWanted = () => true) {
  const answer = questions.then(async () => {
    if (!isWanted()) return undefined;
    isAsking = true;
    listenTo(row);
    try {
      return await question();
    } finally {
      isAsking = false;
      listenTo(useCameraReports.getState().row);
    }
  });
  questions = answer.catch(() => {});
  return answer;
}

/** Takes down what a camera has told, or surely would. */
export const know = (news: CameraFacts): void =>
  useCameraReports.setState(({ facts }) => ({ facts: { ...facts, ...news } }));

/** Whether the camera tells this before the time is up; in milliseconds. */
export function isReported(isSo: (facts: CameraFacts) => boolean, ms: number): Promise<boolean> {
  if (isSo(useCameraReports.getState().facts)) return Promise.resolve(true);
  return new Promise((resolve) => {
    const finish = (isIt: boolean) => {
      clearTimeout(timer);
      end();
      resolve(isIt);
    };
    const timer = setTimeout(() => finish(false), ms);
    const end = useCameraReports.subscribe(({ facts }) => isSo(facts) && finish(true));
  });
}

type Change<N extends EventName> = (value: EventValue<N>, now: CameraReports) => Partial<CameraReports>;

/** For events that tell a fact, which is kept with the others. */
const fact =
  <N extends EventName>(read: (value: EventValue<N>, known: CameraFacts) => CameraFacts): Change<N> =>
  (value, { facts }) => ({ facts: { ...facts, ...read(value, facts) } });

/** What a newer camera may tell besides counts as the first. */
const among = (value: number, { options }: Choice<number>) => (value < options.length ? value : 0);

/** "ABC_V2.1.7" is version 2.1.7. */
const versionIn = (text: string) => text.slice(text.includes('_V') ? text.indexOf('_V') + 2 : 0);

/** What had begun before its page was left may still arrive, and so may its end when the next one is on its way. */
const isLate = (view: string, now: CameraReports) =>
  now.view === 'stopped' || (now.view === 'loading' && view === 'stopped');

const changes = {
  onCamViewResult: (view, now) => (view && !isLate(view, now) ? { view } : {}),
  refreshCamView: (_, { surface }) => ({ surface: surface + 1 }),
  onStartRecordingCam: (state) => ({ isRecording: state === 'true' }),
  onRecvRecordTimes: fact((records) => ({ records })),
  onCheckCamFirmwareVersion: ({ camKey, version }, { teller, facts }) =>
    camKey === camera.read(teller).camKey ? { facts: { ...facts, firmware: versionIn(version) } } : {},

  onUpdateBosmaCamFirmware: fact((firmwareUpdate) => ({ firmwareUpdate })),
  onCheckCamSDCard: fact((sdCard) => ({ sdCard })),
  onCheckCamSignal: fact((signal) => ({ signal })),
  onCheckCamBatt: fact((battery) => ({ battery })),
  onCheckCamVolume: fact((volume) => ({ volume })),
  onCheckCamSensitivity: fact((level = 0) => ({ sensitivity: sensitivityOf(level) })),
  onCheckCamStarlight: fact((starlight) => ({ starlight })),
  onCheckCamRotation: fact((rotation = 0) => ({ rotation: among(rotation, cameraOrientation) })),
  onCheckCamHasWDR: fact((hasWdr) => ({ hasWdr })),
  onCheckCamWDR: fact((wdr) => ({ wdr })),
  onCheckAutoTrackingOn: fact((tracking) => ({ tracking })),
  onCheckRecordMode: fact((mode = 0) => ({ recordMode: among(mode, recordMode) })),

  // The light of a doorbell; a spotlight takes its place where there is one.
  onCheckDoorbellLEDExist: fact((hasLed) => ({ hasLed })),
  onCheckDoorbellLEDAuto: fact((ledAuto, { spotlightEn }) => (spotlightEn === undefined ? { ledAuto } : {})),
  onCheckDoorbellLEDOn: fact((ledOn, { spotlightOn }) => (spotlightOn === undefined ? { ledOn } : {})),
  onCheckSpotlightEn: fact((spotlightEn) => ({ spotlightEn, hasLed: true, ledAuto: spotlightEn })),
  onCheckSpotlightOn: fact((spotlightOn) => ({ spotlightOn, ledOn: spotlightOn })),

  onCheckDoorSensorStatus: fact((status) => ({ sensorOpen: status !== '0' })),
  onCheckDoorSensorBatt: fact((sensorBattery) => ({ sensorBattery })),
  onCheckDoorSensorSiren: fact((sensorSiren) => ({ sensorSiren })),
} satisfies { readonly [N in EventName]?: Change<N> };

/** Takes down what an event changes, if it does. */
export function takeDown(name: EventName, value: unknown): void {
  const change = (changes as Readonly<Partial<Record<EventName, Change<never>>>>)[name];
  if (change) useCameraReports.setState((now) => change(value as never, now));
}

export const reportedEvents = Object.keys(changes) as EventName[];
