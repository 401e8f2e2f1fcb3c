/*
 * Shows whether a door strike is open, with a single button that releases it; no order to lock is
 * sent from here. Disc and button draw on the same strikeMotion, so they agree.
 */
import { usePanel } from '../../control/panel';
import { releaseStrike, strikeMotion } from '../../devices/doorStrike';
import { ActionButton } from '../../frames/panels/ActionButton';
import { StateDisc } from '../../frames/panels/StateDisc';
import { SwitchPanel } from '../../frames/panels/SwitchPanel';
import { IconLock } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';

export function ControlPanelDoorStrike() {
  const { constants } = useLife();
  const panel = usePanel();
  // The button's label names the act, 'Unlock', while the strike rests in any state but
  // 'Unlocked'; otherwise it gives the state, as the caption does.
  const { state, heading, openness } = strikeMotion(panel);
  // Only exactly 1 counts as open: a partial or missing openness shows the closed lock.
  const isOpen = openness === 1;

  return (
    <SwitchPanel
      button={
        <ActionButton
          label={heading || state === 'Unlocked' ? state : 'Unlock'}
          caption={state}
          icon={<IconLock unlocked={isOpen} />}
          loading={!!heading}
          isAlone
          onPress={() => releaseStrike(panel)}
        />
      }
    >
      <StateDisc
        icon={<IconLock unlocked={isOpen} />}
        color={isOpen ? constants.activeInkColor : undefined}
        title={state}
      />
    </SwitchPanel>
  );
}
