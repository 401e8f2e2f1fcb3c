import { usePanel } from '../../control/panel';
import { releaseStrike, strikeMotion } from '../../devices/doorStrike';
import { ActionButton } from '../../frames/panels/ActionButton';
import { PanelFrame } from '../../frames/panels/PanelFrame';
import { StateDisc } from '../../frames/panels/StateDisc';
import { IconLock } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';

export function ControlPanelDoorStrike() {
  const { constants } = useLife();
  const panel = usePanel();
  const { state, heading, openness } = strikeMotion(panel);
  const isOpen = openness === 1;

  return (
    <PanelFrame
      actions={
        <ActionButton
          label={heading || state === 'Unlocked' ? state : 'Unlock'}
          caption={state}
          icon={({ style }) => <IconLock style={style} unlocked={isOpen} />}
          loading={!!heading}
          onPress={() => releaseStrike(panel)}
        />
      }
    >
      <StateDisc
        icon={(style) => <IconLock style={style} unlocked={isOpen} />}
        color={isOpen ? constants.activeInkColor : undefined}
        title={state}
      />
    </PanelFrame>
  );
}
