/*
 * Shows the picture of the tablet's own camera, drawn by a native view in place of a stream. The
 * reports of the panel's row say which view and surface the picture has.
 */
import { useState } from 'react';

import { usePanel } from '../../control/panel';
import { componentKey, useWhileShown } from '../../data';
import { PanelFrame } from '../../frames/panels/PanelFrame';
import { TabletCamera } from '../../native/views';
import { useReportsOf } from '../../security/reports';
import { showWallCamera } from '../../security/wallCamera';
import { CameraPicture } from './CameraPicture';
import { ViewTag } from './ViewTag';

/** What the tablet on the wall sees. */
export function ControlPanelWallCamera() {
  const { reported } = usePanel();
  const { view, surface } = useReportsOf(reported);
  const [attempt, setAttempt] = useState(0);
  // Start raises the attempt, which changes the key and asks for the camera again.
  useWhileShown(() => showWallCamera(reported), `${componentKey(reported)} ${attempt}`);
  return (
    <PanelFrame head={<ViewTag view={view} />}>
      <CameraPicture
        view={view}
        surface={surface}
        picture={(style) => <TabletCamera style={style} />}
        start="Start"
        onStart={() => setAttempt(attempt + 1)}
      />
    </PanelFrame>
  );
}
