/*
 * Shows how far a blind is open and moves it by buttons, steps or a swipe. In a scene only the
 * target in the row counts, without motion, stop button or swipe; elsewhere goal and motion come
 * from the panel's blind functions.
 */
import { View } from 'react-native';
import type { Motion } from '../../control/kind';
import { usePanel } from '../../control/panel';
import { TAP_PAUSE } from '../../control/useSettings';
import {
  blindGoal,
  blindMotion,
  blindState,
  blindTarget,
  driveBlind,
  isBlindAimed,
  moveBlind,
  stopBlind,
} from '../../devices/blind';
import { PanelFrame } from '../../frames/panels/PanelFrame';
import { StateDisc } from '../../frames/panels/StateDisc';
import { StepRow } from '../../frames/panels/StepRow';
import { useBlindGesture } from '../../looks/useBlindGesture';
import { clamp } from '../../values/numbers';
import { useDialSize } from '../../widgets/dials/useDialSize';
import { BlindFace } from './shutterFaces';
import { TravelButtons } from './TravelButtons';

/**
 * In percent of opening. The result is clamped, so a step up from 95 gives 100.
 */
const STEP = 10;

/** A swipe over the window drives the blind, too. */
export function ControlPanelBlind() {
  const panel = usePanel();
  const { row, inScene } = panel;
  const { height } = useDialSize();
  const gesture = useBlindGesture(panel, height);
  const target = inScene ? blindTarget(row) : blindGoal(panel);

  // In a scene the picture stands at the target itself: 40 gives an openness of 0.4, and there is
  // no heading.
  const motion: Motion = inScene ? { state: blindState(target), openness: target / 100 } : blindMotion(panel);
  const { state, heading, openness = 0 } = motion;
  const isAimed = heading || (!inScene && isBlindAimed(panel));
  // The target is in percent and the openness a fraction, so 0.5 is compared as 50. The note is
  // left out once the blind is where it should be.
  const aim = isAimed && target !== 100 * openness ? `to ${target}%` : '';
  // Returns a handler, so calling it while rendering moves nothing. In a scene the directions
  // become the targets 100 and 0.
  const drive = (direction: 'up' | 'down') => () =>
    inScene ? moveBlind(panel, direction === 'up' ? 100 : 0) : driveBlind(panel, direction);

  return (
    <PanelFrame
      actions={
        <TravelButtons
          motion={motion}
          open={drive('up')}
          close={drive('down')}
          stop={inScene ? undefined : () => stopBlind(panel)}
        />
      }
    >
      <StepRow name="position" onStep={(sign) => moveBlind(panel, clamp(target + STEP * sign, 0, 100), TAP_PAUSE)}>
        <View role={inScene ? 'img' : 'button'} aria-label={`Blind ${state} ${aim}`.trim()} {...(!inScene && gesture)}>
          <StateDisc isPicture icon={<BlindFace openness={openness} />} title={state} note={aim} />
        </View>
      </StepRow>
    </PanelFrame>
  );
}
