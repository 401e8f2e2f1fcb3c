/*
 * Lets the user turn a camera live and store where it looks as the position for the sensor whose
 * panel is open. The panel's row is the sensor, and the camera is looked up from it as the host.
 * Two empty pages stand in until a host is found and where it has no turns. After that the inner
 * component streams the host, passes turns on to it and saves under the sensor's key.
 */
import { useState } from 'react';
import { Text } from 'react-native';

import { usePanel } from '../../control/panel';
import { componentKey, useWhileShown } from '../../data';
import { ActionButton } from '../../frames/panels/ActionButton';
import { PanelFrame } from '../../frames/panels/PanelFrame';
import { IconCamera, IconPin } from '../../icons/life';
import { accessory, type Row } from '../../protocol';
import { useHost } from '../../security/accessorySettings';
import { showLive, turnsOf, useCamera } from '../../security/camera';
import { useLife } from '../../theme/LifeTheme';
import { EmptyPage } from '../../widgets/EmptyPage';
import { CameraPicture } from './CameraPicture';

/** Where a camera looks when one of its sensors reports something. */
export function CameraPosition() {
  const host = useHost(usePanel().reported);
  if (!host) return <EmptyPage icon={<IconCamera />} text="Looking for its camera…" />;
  if (turnsOf(host).length === 0) return <EmptyPage icon={<IconCamera />} text="Its camera can't be turned." />;
  return <PositionOf host={host} />;
}

function PositionOf({ host }: { host: Row }) {
  const { styles } = useLife();
  const [attempt, setAttempt] = useState(0);
  // The name and key are the sensor's, while the picture and the turning below belong to the host
  // camera.
  const { name, accKey } = accessory.read(usePanel().reported);
  const { view, surface, isPlaying, waitsFor, turn, savePosition } = useCamera(host);
  // Start only raises the attempt count, which changes this key and so asks for the live picture
  // anew.
  useWhileShown(() => showLive(host), `${componentKey(host)} ${surface} ${attempt}`);
  return (
    <PanelFrame
      hasPin={false}
      actions={
        <ActionButton
          caption="Save Position"
          icon={<IconPin />}
          loading={waitsFor('position')}
          disabled={!isPlaying}
          onPress={() => savePosition(accKey)}
        />
      }
    >
      <CameraPicture
        view={view}
        surface={surface}
        start="Start"
        onStart={() => setAttempt(attempt + 1)}
        turns={turnsOf(host)}
        onTurn={turn}
      />
      <Text style={[styles.value, { textAlign: 'center' }]}>
        Turn the camera to where it should look when {name} reports something.
      </Text>
    </PanelFrame>
  );
}
