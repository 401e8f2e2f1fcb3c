/** Everything that the app does when cameras and doorbells tell something, whatever page is open. */
import { tell } from '../control/infoMessage';
import { ask } from '../control/questions';
import { send } from '../data';
import { securityCameras } from '../native/cameras';
import { doorbellCalls } from '../native/modules';
import { IS_IOS_DEVICE } from '../platform/device';
import { camera } from '../protocol';
import type { EventName, EventValue } from '../protocol/events';
import { attempt } from './camera';
import { faceEvents } from './faces';
import { type CameraReports, reportedEvents, takeDown, useCameraReports } from './reports';

type Handlers = { readonly [N in EventName]?: (value: EventValue<N>, now: CameraReports) => unknown };

async function askForCalls(): Promise<void> {
  if (IS_IOS_DEVICE) return;
  const message = 'To receive a video call from doorbell, we need your grant permission';
  const answer = await ask('Allow Doorbell', ['No', 'Allow'], { message, dismissable: true });
  if (answer === 'Allow') void doorbellCalls.openPhoneAccounts('yes');
  else if (answer === 'No') void doorbellCalls.denyPhoneAccounts();
}

/** What they lead to, besides what they change. */
const effects: Handlers = {
  ...faceEvents,
  /** The phone lets the app use its sound only from now on. */
  onCallKitAudioSessionActivated() {
    void attempt(() => securityCameras.talk('start'));
    useCameraReports.setState({ isTalking: true });
  },
  reqPhoneAccountPermission: askForCalls,
  onStartRecordingCam(state) {
    if (state === 'done') tell('info|Record saved successfully');
  },
  onSensorPresetResult: (result) =>
    tell(
      result === 'ok'
        ? 'info|Position has been saved successfully'
        : 'warning|Position setting encounts problem, please retry later',
    ),
  onCheckCamFirmwareVersion({ camKey }, { row, facts }) {
    const known = camera.read(row);
    const isNews = facts.firmware && facts.firmware !== known.firmware;
    if (camKey === known.camKey && isNews) void send(camera.command('updateVersion', row, facts.firmware ?? ''));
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
