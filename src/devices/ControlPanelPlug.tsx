import { IconPlug, IconPower } from '../icons/life';
import { ActionButton } from '../panels/ActionButton';
import { PanelFrame } from '../panels/PanelFrame';
import { usePanel } from '../panels/panel';
import { StateDisc } from '../panels/StateDisc';
import { device } from '../protocol';
import { useLife } from '../theme/LifeTheme';
import { isPowered, togglePower } from './switched';

/** For what is only switched on and off: plugs, relays, contacts. */
export function ControlPanelPlug() {
  const { constants } = useLife();
  const panel = usePanel();
  const isOn = isPowered(panel.row);
  const state = isOn ? 'On' : 'Off';

  return (
    <PanelFrame
      actions={
        <ActionButton
          label="Power"
          caption={state}
          icon={IconPower}
          on={isOn}
          loading={panel.waitsFor(device.at.On)}
          onPress={() => togglePower(panel)}
        />
      }
    >
      <StateDisc
        icon={(style) => <IconPlug style={style} />}
        color={isOn ? constants.btnActiveBgColor : undefined}
        title={state}
      />
    </PanelFrame>
  );
}
