/** What can be set of a camera. Nearly all of it only the camera itself knows. */
import { agrees } from '../control/questions';
import { type Held, type SettingsLine, STEPPER_PAUSE, settings } from '../control/settings';
import { reportFailure, useRows } from '../data';
import { camOf, securityCameras } from '../native/cameras';
import { appCommand, camera, type Row } from '../protocol';
import { usePlaceOf } from '../state/site';
import { inTime } from './camera';
import { cameraButton, cameraOrientation, cameraSensitivity, recordMode } from './choices';
import type { CameraFacts } from './reports';
import { type CameraSetting, type CameraSettings, useCameraSettings } from './useCameraSettings';

interface Facts extends CameraSettings {
  /** What a button on its picture can work, in the camera's hub. */
  devices: readonly Row[];
}
type Line = SettingsLine<Facts>;

function useFacts(row: Row): Facts {
  const place = usePlaceOf(row);
  const { rows: devices = [] } = useRows(['CategoryDevices', place, 'globaldevices']);
  return { ...useCameraSettings(row), devices: devices.filter(([uid]) => uid === row[0]) };
}

/** How a line gets at a setting of the camera. Not all models have all of them. */
const own = <N extends CameraSetting>(
  name: N,
  pause?: number,
): Pick<Held<NonNullable<CameraFacts[N]>, CameraSettings>, 'value' | 'waits' | 'set'> & Pick<Line, 'if'> => ({
  if: (_row, { facts }) => facts[name] !== undefined,
  value: (_row, { facts }) => facts[name] as NonNullable<CameraFacts[N]> | undefined,
  waits: (_row, { waitsFor }) => waitsFor(name),
  set: (_panel, value, { set }) => set(name, value, pause),
});

const percent = (value?: number) => (value === undefined ? '–' : `${value} %`);

/** Where a spotlight takes the place of the small light, its own orders do, too. */
const led = (title: string, name: 'ledAuto' | 'ledOn', spotlight: 'spotlightEn' | 'spotlightOn'): Line => ({
  kind: 'switch',
  title,
  if: (_row, { facts }) => !!facts.hasLed && facts[name] !== undefined,
  value: (_row, { facts }) => facts[spotlight] ?? facts[name],
  waits: (_row, { waitsFor }) => waitsFor(name) || waitsFor(spotlight),
  set: (_panel, value, { facts, set }) => set(facts[spotlight] === undefined ? name : spotlight, value),
});

const lines: readonly Line[] = [
  {
    kind: 'fact',
    title: 'Camera',
    if: (_row, { isKnown, hasFailed }) => !isKnown || hasFailed,
    says: (_row, { hasFailed }) => (hasFailed ? "Doesn't answer. Try again" : 'Loading'),
    open: (_panel, { ask }) => ask(),
  },
  {
    kind: 'picker',
    title: 'Sensitivity',
    ...own('sensitivity'),
    choice: cameraSensitivity,
  },
  { kind: 'stepper', title: 'Volume', ...own('volume', STEPPER_PAUSE), step: 10, unit: '%', range: () => [0, 100] },
  { kind: 'picker', title: 'Recording', ...own('recordMode'), choice: recordMode },
  { kind: 'switch', title: 'Auto Tracking', ...own('tracking') },
  { kind: 'switch', title: 'Starlight', ...own('starlight') },
  led('Auto LED', 'ledAuto', 'spotlightEn'),
  led('LED On', 'ledOn', 'spotlightOn'),
  { kind: 'switch', title: 'WDR', ...own('wdr'), if: (_row, { facts }) => !!facts.hasWdr && facts.wdr !== undefined },
  { kind: 'picker', title: 'Orientation', ...own('rotation'), choice: cameraOrientation },
];

const state: readonly Line[] = [
  {
    kind: 'fact',
    title: 'Firmware Update',
    if: (_row, { facts }) => !!facts.firmwareUpdate,
    says: (_row, { facts }) => facts.firmwareUpdate ?? '',
  },
  { kind: 'fact', title: 'SD Card', says: (_row, { facts }) => facts.sdCard ?? '–' },
  { kind: 'fact', title: 'Signal', says: (_row, { facts }) => percent(facts.signal) },
  { kind: 'fact', title: 'Battery', says: (_row, { facts }) => percent(facts.battery) },
  {
    kind: 'fact',
    title: 'Restart Camera',
    says: () => 'Restart',
    async open({ row, tell }) {
      if (!(await agrees('Restart Camera', 'Are you sure to restart this camera?'))) return;
      const isTaken = await inTime(() => securityCameras.restart(...camOf(row)));
      if (isTaken) tell('info|The camera restarts. It takes a moment until its picture is back.');
      else reportFailure(row);
    },
  },
];

export const cameraSettings = settings(camera, {
  about: { Category: 'Security', Firmware: (row) => camera.read(row).firmware || '–' },
  useFacts,
  sections: [
    {
      lines: [
        ...lines,
        {
          kind: 'picker',
          set: 'setCamExtraDev',
          title: 'Extra Control Button',
          choice: (_row: Row, { devices }: Facts) => cameraButton(devices),
        },
      ],
    },
    { title: 'State', if: (_row, { isKnown }) => isKnown, lines: state },
  ],
  remove: {
    command(row) {
      const { uid, camKey } = camera.read(row);
      return appCommand('deleteCam', uid, camKey, camKey);
    },
  },
});
