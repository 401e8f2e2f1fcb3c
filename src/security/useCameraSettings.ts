import { useState } from 'react';

import { reportFailure, rowKey, useTimeout, useWhileShown } from '../data';
import { camOf, securityCameras } from '../native/cameras';
import type { Row } from '../protocol';
import { events } from '../protocol/events';
import { inTime } from './camera';
import { attendTo, type CameraFacts, isReported, useCameraReports, useReportsOf } from './reports';

const ANSWER = 10_000;

/** What cameras can be told, by the names of their module. The event that then confirms it says how it's written. */
const orders = {
  volume: events.onCheckCamVolume,
  sensitivity: events.onCheckCamSensitivity,
  starlight: events.onCheckCamStarlight,
  rotation: events.onCheckCamRotation,
  wdr: events.onCheckCamWDR,
  tracking: events.onCheckAutoTrackingOn,
  recordMode: events.onCheckRecordMode,
  ledAuto: events.onCheckDoorbellLEDAuto,
  ledOn: events.onCheckDoorbellLEDOn,
  spotlightEn: events.onCheckSpotlightEn,
  spotlightOn: events.onCheckSpotlightOn,
  sensorSiren: events.onCheckDoorSensorSiren,
};
export type CameraSetting = keyof typeof orders;

/**
 * What a camera says of itself, and how that is changed. It isn't kept in its row: the camera is asked when the page
 * comes to the front, and tells each change that it has taken. An empty row is none yet.
 */
export function useCameraSettings(row: Row) {
  const { facts } = useReportsOf(row);
  const { records, ...told } = facts;
  const [asked, setAsked] = useState<CameraFacts>({});
  const [sent, setSent] = useState<readonly CameraSetting[]>([]);
  const [hasFailed, setFailed] = useState(false);
  const later = useTimeout();

  const ask = async () => {
    if (row.length === 0) return;
    attendTo(row);
    setFailed(false);
    const before = useCameraReports.getState().facts;
    const isTaken = await inTime(() => securityCameras.requestSettings(...camOf(row)));
    // Which of the reports come depends on the model.
    setFailed(!isTaken || !(await isReported((now) => now !== before, ANSWER)));
  };
  useWhileShown(
    () => {
      void ask();
    },
    row.length === 0 ? '' : rowKey(row),
  );

  const send = async <N extends CameraSetting>(name: N, value: NonNullable<CameraFacts[N]>) => {
    setSent((before) => [...before, name]);
    const text = (orders[name].write as (value: unknown) => string)(value);
    const isTaken =
      (await inTime(() => securityCameras.setSetting(...camOf(row), name, text))) &&
      (await isReported((now) => now[name] === value, ANSWER));
    if (!isTaken) reportFailure(row);
    setSent((before) => before.filter((one) => one !== name));
    // What has been asked for since then still waits.
    setAsked(({ [name]: last, ...others }) => (last === value ? others : { ...others, [name]: last }));
  };

  return {
    facts: { ...facts, ...asked },
    isKnown: Object.keys(told).length > 0,
    hasFailed,
    ask,
    waitsFor: (name: CameraSetting) => sent.includes(name),
    /** For steppers: of a run of taps only the last value is sent. */
    set<N extends CameraSetting>(name: N, value: NonNullable<CameraFacts[N]>, pause = 0) {
      setAsked((before) => ({ ...before, [name]: value }));
      later(name, pause, () => void send(name, value));
    },
  };
}

export type CameraSettings = ReturnType<typeof useCameraSettings>;
