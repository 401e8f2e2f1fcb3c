/*
 * Streams a camera live, or holds a call with it when the route says that a doorbell was answered.
 * One camera state feeds the picture, the tools and the buttons, so they agree on what is playing,
 * loading or failed. An attempt count restarts the stream, raised by Start or by a timer after a
 * failure. The same tools and actions are handed to the frame and to the picture, and the layout
 * depends on the screen's orientation.
 */
import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';

import { usePanel } from '../../control/panel';
import { holdSheets } from '../../control/sheetMessages';
import { componentKey, useWhileShown } from '../../data';
import { ActionButton } from '../../frames/panels/ActionButton';
import { PageRow } from '../../frames/panels/PageRow';
import { PanelFrame } from '../../frames/panels/PanelFrame';
import { IconCalendar, IconClose, IconMicrophone, IconSiren } from '../../icons/life';
import { holdPlayer } from '../../music/player';
import { camera } from '../../protocol';
import { keepsRecordings, showCall, showLive, turnsOf, useCamera } from '../../security/camera';
import { about, type LifeRoutes, useLifeNavigation } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { CameraPicture } from './CameraPicture';
import { LinkedDeviceButton } from './LinkedDeviceButton';
import { PictureTools } from './PictureTools';
import { ViewTag } from './ViewTag';

/** A camera that can't be reached is tried again by itself. */
const AGAIN_AFTER = 20_000;

/** What a camera sees now. An answered doorbell call begins with both sides hearing each other. */
export function ControlPanelSecurityCamera() {
  const { styles, constants } = useLife();
  const { reported } = usePanel();
  const { push, goBack } = useLifeNavigation();
  const { call } = (useRoute().params ?? {}) as LifeRoutes['LifeComponent'];
  // The route only gives the first value. Nothing here sets it back to true, so a call that has
  // ended stays ended on this page.
  const [inCall, setInCall] = useState(call === 1);
  const [attempt, setAttempt] = useState(0);
  const held = useCamera(reported);
  const { view, surface, hasFailed, isTalking, hasSiren, waitsFor } = held;
  const { snapshot } = camera.read(reported);

  // The call flag is not part of the key: when it turns false, that alone doesn't change the key.
  // A new surface or attempt does.
  useWhileShown(
    () => (inCall ? showCall(reported) : showLive(reported)),
    `${componentKey(reported)} ${surface} ${attempt}`,
    {
      goesOn: inCall,
    },
  );
  // Nobody has to try by hand until the camera is back.
  useWhileShown(() => {
    // No timer is set while the camera works. The attempt is in this effect's key as well, so a
    // failure that lasts gets a new wait for each try: attempt 0 fails, 20 seconds later it
    // becomes 1, and the next wait counts from there.
    if (!hasFailed) return;
    const timer = setTimeout(() => setAttempt(attempt + 1), AGAIN_AFTER);
    // Without this, a timer from an earlier attempt could still fire and restart a picture that
    // has come back.
    return () => clearTimeout(timer);
  }, `${hasFailed} ${attempt}`);
  // Music is held for the length of the call. The flag is the key, so the end of the call changes
  // it and the hold is given up.
  useWhileShown(() => (inCall ? holdPlayer() : undefined), String(inCall), { goesOn: true });
  // Sheets are held in the same way, under a key of their own.
  useWhileShown(() => (inCall ? holdSheets() : undefined), String(inCall), { goesOn: true });
  // Whoever comes back to the page only watches.
  useWhileShown(() => () => setInCall(false), '', { goesOn: true });

  const { isLandscape, space } = constants;
  const hasRecords = keepsRecordings(reported);
  // The records page is told which camera it is for by the row's own route parameters.
  const openRecords = () => push('LifeComponentExtra', { ...about(reported), extra: 'CameraExtraRecord' });
  const tools = <PictureTools held={held} />;
  const actions = (
    <>
      <LinkedDeviceButton />
      <ActionButton
        caption="Siren"
        icon={<IconSiren siren={hasSiren} />}
        on={hasSiren}
        onColor={constants.btnErrColor}
        loading={waitsFor('siren')}
        onPress={held.siren}
      />
      {inCall ? (
        <ActionButton caption="Hang Up" icon={<IconClose />} on onColor={constants.btnErrColor} onPress={goBack} />
      ) : (
        <ActionButton
          caption="Talk"
          icon={<IconMicrophone />}
          on={isTalking}
          loading={waitsFor('talk')}
          onPress={held.talk}
        />
      )}
    </>
  );
  return (
    <PanelFrame
      head={<ViewTag view={view} />}
      actions={
        <>
          {isLandscape && tools}
          {isLandscape && hasRecords && (
            <ActionButton caption="Records" icon={<IconCalendar />} onPress={openRecords} />
          )}
          {actions}
        </>
      }
    >
      <CameraPicture
        view={view}
        surface={surface}
        still={snapshot && `data:image/jpeg;base64,${snapshot}`}
        start="Start"
        onStart={() => setAttempt(attempt + 1)}
        turns={turnsOf(reported)}
        onTurn={held.turn}
        isUrgent={inCall}
        tools={
          <>
            {tools}
            {actions}
          </>
        }
      />
      {!isLandscape && <View style={[styles.row, { gap: space.s }]}>{tools}</View>}
      {!isLandscape && hasRecords && <PageRow title="Records" icon={<IconCalendar />} onPress={openRecords} />}
    </PanelFrame>
  );
}
