import { useRef, useState } from 'react';

import { componentKey, reportFailure, useTimeout, useWhileShown } from '../data';
import { camOf, securityCameras } from '../native/cameras';
import type { Row } from '../protocol';
import { events } from '../protocol/events';
import { inTime, isAnswered } from './camera';
import { askInTurn, attendTo, type CameraFacts, isReported, know, useCameraReports, useReportsOf } from './reports';

/** The events of one answer come together; in milliseconds. */
const TOGETHER = 500;
/** A camera that tells a change by itself does so by then. */
const TOLD = 1500;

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

const factsNow = () => useCameraReports.getState().facts;

/** Has a camera tell all that can be set of it. Which events come depends on the model. Resolves to whether any has. */
async function tellsSettings(row: Row): Promise<boolean> {
  let last = factsNow();
  const isNews = (now: CameraFacts) => now !== last;
  if (!(await isAnswered(() => securityCameras.requestSettings(...camOf(row)), isNews))) return false;
  do last = factsNow();
  while (await isReported(isNews, TOGETHER));
  return true;
}

/** Changes a setting. Resolves to whether the camera has it so. Not every change is told by an event: then it is asked. */
export async function changeSetting<N extends CameraSetting>(
  row: Row,
  name: N,
  value: NonNullable<CameraFacts[N]>,
): Promise<boolean> {
  const text = (orders[name].write as (value: unknown) => string)(value);
  if (!(await inTime(() => securityCameras.setSetting(...camOf(row), name, text)))) return false;
  const isSo = (now: CameraFacts) => now[name] === value;
  const isTaken = await askInTurn(row, async () => {
    if (await isReported(isSo, TOLD)) return true;
    know({ [name]: undefined });
    await tellsSettings(row);
    // What it never tells it has taken.
    if (factsNow()[name] === undefined) know({ [name]: value });
    return isReported(isSo, TOLD);
  });
  return !!isTaken;
}

/**
 * What a camera says of itself, and how that is changed. It isn't kept in its row: the camera is asked when the page
 * comes to the front. An empty row is none yet.
 */
export function useCameraSettings(row: Row) {
  const { facts } = useReportsOf(row);
  const { records, ...told } = facts;
  const [asked, setAsked] = useState<CameraFacts>({});
  const [sent, setSent] = useState<readonly CameraSetting[]>([]);
  const newest = useRef<CameraFacts>({});
  const [hasFailed, setFailed] = useState(false);
  const later = useTimeout();

  const ask = async (isWanted?: () => boolean) => {
    if (row.length === 0) return;
    attendTo(row);
    setFailed(false);
    const isTold = await askInTurn(row, () => tellsSettings(row), isWanted);
    if (isTold === false) setFailed(true);
  };
  useWhileShown(
    () => {
      let isShown = true;
      void ask(() => isShown);
      return () => {
        isShown = false;
      };
    },
    row.length === 0 ? '' : componentKey(row),
  );

  const send = async <N extends CameraSetting>(name: N, value: NonNullable<CameraFacts[N]>) => {
    setSent((before) => [...before, name]);
    const isTaken = await changeSetting(row, name, value);
    if (!isTaken && newest.current[name] === value) reportFailure(row);
    setSent((before) => before.filter((one) => one !== name));
    // What has been asked for since then still waits.
    setAsked((before) => {
      const { [name]: last, ...others } = before;
      return last === value ? others : before;
    });
  };

  return {
    facts: { ...facts, ...asked },
    isKnown: Object.keys(told).length > 0,
    hasFailed,
    ask: () => void ask(),
    waitsFor: (name: CameraSetting) => sent.includes(name),
    /** For steppers: of a run of taps only the last value is sent. */
    set<N extends CameraSetting>(name: N, value: NonNullable<CameraFacts[N]>, pause = 0) {
      newest.current = { ...newest.current, [name]: value };
      setAsked((before) => ({ ...before, [name]: value }));
      later(name, pause, () => void send(name, value));
    },
  };
}

export type CameraSettings = ReturnType<typeof useCameraSettings>;
