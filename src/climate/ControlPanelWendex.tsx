import { IconPower, IconWendex } from '../icons/life';
import { ActionButton } from '../panels/ActionButton';
import { PanelFrame } from '../panels/PanelFrame';
import { usePanel } from '../panels/panel';
import { StateDisc } from '../panels/StateDisc';
import { acSystem } from '../protocol';
import { useLife } from '../theme/LifeTheme';
import { isWendexOn, toggleWendex } from './wendex';

export function ControlPanelWendex() {
  const { constants } = useLife();
  const panel = usePanel();
  const { wendex } = acSystem.read(panel.row);
  const isOn = isWendexOn(panel.row);
  const state = isOn ? 'On' : 'Off';
  return (
    <PanelFrame
      actions={
        <ActionButton
          label="Power"
          caption={state}
          icon={IconPower}
          on={isOn}
          loading={panel.loading}
          disabled={panel.loading}
          onPress={() => void toggleWendex(panel)}
        />
      }
    >
      <StateDisc
        icon={(style) => <IconWendex style={style} aircolor={isOn ? 'lightskyblue' : undefined} />}
        color={isOn ? constants.btnActiveBgColor : undefined}
        title={wendex === 'WendexDisabled' ? 'Disabled' : state}
      />
    </PanelFrame>
  );
}
