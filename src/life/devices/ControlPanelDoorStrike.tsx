import { usePanel } from '../../control/panel';
import { releaseStrike, strikeMotion } from '../../devices/doorStrike';
import { IconLock } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import { ActionButton } from '../panels/ActionButton';
import { PanelFrame } from '../panels/PanelFrame';
import { StateDisc } from '../panels/StateDisc';

export function ControlPanelDoorStrike() {
  const { constants } = useLife();
  const panel = usePanel();
  const { state, heading, openness } = strikeMotion(panel);
  const isOpen = openness === 1;

  return (
    <PanelFrame
      actions={
        <ActionButton
          label={state === 'Locked' ? 'Unlock' : state}
          caption={state}
          icon={({ style }) => <IconLock style={style} unlocked={isOpen} />}
          loading={!!heading}
          onPress={() => releaseStrike(panel)}
        />
      }
    >
      <StateDisc
        icon={(style) => <IconLock style={style} unlocked={isOpen} />}
        color={isOpen ? constants.btnActiveBgColor : undefined}
        title={state}
      />
    </PanelFrame>
  );
}
