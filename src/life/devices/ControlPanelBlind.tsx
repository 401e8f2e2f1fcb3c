import { View } from 'react-native';
import { usePanel } from '../../control/panel';
import { PAUSE } from '../../control/useSettings';
import {
  blindPosition,
  blindState,
  blindTarget,
  blindWay,
  driveBlind,
  moveBlind,
  stopBlind,
} from '../../devices/blind';
import { clamp } from '../../values/numbers';
import { useDialSize } from '../../widgets/dials/useDialSize';
import { PanelFrame } from '../panels/PanelFrame';
import { StateDisc } from '../panels/StateDisc';
import { StepRow } from '../panels/StepRow';
import { BlindFace } from './shutterFaces';
import { TravelButtons } from './TravelButtons';
import { useBlindGesture } from './useBlindGesture';

const STEP = 10;

/** A swipe over the window drives the blind, too. */
export function ControlPanelBlind() {
  const panel = usePanel();
  const { row, reported, inScene } = panel;
  const { height } = useDialSize();
  const gesture = useBlindGesture(panel, height);
  const target = blindTarget(row);

  const way = inScene ? 0 : blindWay(panel);
  const position = inScene ? target : blindPosition(reported);
  const state = blindState(position, way);
  const aim = way === 0 ? '' : `to ${target}%`;
  const drive = (direction: 'up' | 'down') => () =>
    inScene ? moveBlind(panel, direction === 'up' ? 100 : 0) : driveBlind({ ...panel, row: reported }, direction);

  return (
    <PanelFrame
      actions={
        <TravelButtons
          heading={way > 0 ? 'open' : way < 0 ? 'closed' : undefined}
          canOpen={position < 100}
          canClose={position > 0}
          open={drive('up')}
          close={drive('down')}
          stop={inScene ? undefined : () => stopBlind(panel)}
        />
      }
    >
      <StepRow name="position" onStep={(sign) => moveBlind(panel, clamp(target + STEP * sign, 0, 100), PAUSE)}>
        <View role={inScene ? 'img' : 'button'} aria-label={`Blind ${state} ${aim}`.trim()} {...(!inScene && gesture)}>
          <StateDisc
            isPicture
            icon={(style) => <BlindFace style={style} openness={position / 100} />}
            title={state}
            note={aim}
          />
        </View>
      </StepRow>
    </PanelFrame>
  );
}
