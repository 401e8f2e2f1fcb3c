/** Everything that the app does when cameras and doorbells tell something, whatever page is open. */
import { tell } from '../control/infoMessage';
import { send } from '../data';
import { securityCameras } from '../native/cameras';
import { camera } from '../protocol';
import type { EventName, EventValue } from '../protocol/events';
import { callsNeedPermission } from './callPermission';
import { attempt } from './camera';
import { faceEvents } from './faces';
import { type CameraReports, reportedEvents, takeDown, useCameraReports } from './reports';

type Handlers = { readonly [N in EventName]?: (value: EventValue<N>, now: CameraReports) => unknown };

/** What they lead to, besides what they change. */
const effects: Handlers = {
  ...faceEvents,
  /** The phone lets the app use its sound only from now on. */
  onCallKitAudioSessionActivated() {
    void attempt(() => securityCameras.talk('start'));
    useCameraReports.setState({ isTalking: true });
  },
  reqPhoneAccountPermission: callsNeedPermission,
  onStartRecordingCam(state) {
    if (state === 'done') tell('info|Record saved successfully');
  },
  onSensorPresetResult: (result) =>
    tell(
      result === 'ok'
        ? 'info|Position has been saved successfully'
        : 'warning|Position setting encounts problem, please retry later',
    ),
  onCheckCamFirmwareVersion({ camKey }, { teller, facts }) {
    const known = camera.read(teller);
    const isNews = facts.firmware && facts.firmware !== known.firmware;
    if (camKey === known.camKey && isNews) void send(camera.command('updateVersion', teller, facts.firmware ?? ''));
  },
};

const names = new Set([...reportedEvents, ...(Object.keys(effects) as EventName[])]);

/** An entry an event, as the app's own are. */
export const cameraEvents: Readonly<Record<string, (value: never) => void>> = Object.fromEntries(
  Array.from(names, (name) => [
    name,
    (value: never) => {
      takeDown(name, value);
      void effects[name]?.(value, useCameraReports.getState());
    },
  ]),
);
