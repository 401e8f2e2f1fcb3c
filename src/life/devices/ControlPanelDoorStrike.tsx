import { usePanel } from '../../control/panel';
import { useDoorStrike } from '../../devices/useDoorStrike';
import { IconLock } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import { ActionButton } from '../panels/ActionButton';
import { PanelFrame } from '../panels/PanelFrame';
import { StateDisc } from '../panels/StateDisc';

/** The relay's own state says nothing about the door: what shows is whether it was released from here. */
export function ControlPanelDoorStrike() {
  const { constants } = useLife();
  const panel = usePanel();
  const [releasedAt, release] = useDoorStrike(panel);
  const isReleased = releasedAt !== 0;
  const state = isReleased ? 'Unlocked' : panel.loading ? 'Unlocking' : 'Locked';

  return (
    <PanelFrame
      actions={
        <ActionButton
          label={state === 'Locked' ? 'Unlock' : state}
          caption={state}
          icon={({ style }) => <IconLock style={style} unlocked={releasedAt} />}
          onPress={() => state === 'Locked' && release()}
        />
      }
    >
      <StateDisc
        icon={(style) => <IconLock style={style} unlocked={releasedAt} />}
        color={isReleased ? constants.btnActiveBgColor : undefined}
        title={state}
      />
    </PanelFrame>
  );
}
