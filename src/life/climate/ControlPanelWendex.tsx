import { isWendexOn, toggleWendex, wendexKind } from '../../climate/wendex';
import { unlessRefused } from '../../control/kind';
import { usePanel } from '../../control/panel';
import { IconWendex } from '../../icons/life';
import { acSystem } from '../../protocol';
import { useLife } from '../../theme/LifeTheme';
import { PanelFrame } from '../panels/PanelFrame';
import { PowerButton } from '../panels/PowerButton';
import { StateDisc } from '../panels/StateDisc';

export function ControlPanelWendex() {
  const { constants } = useLife();
  const panel = usePanel();
  const isOn = isWendexOn(panel.row);
  const toggle = () => unlessRefused(wendexKind, panel.row, () => toggleWendex(panel));
  const isDisabled = acSystem.read(panel.row).wendex === 'WendexDisabled';
  return (
    <PanelFrame actions={<PowerButton power={{ value: isOn, waits: panel.loading, set: toggle }} rests />}>
      <StateDisc
        icon={(style) => <IconWendex style={style} aircolor={isOn ? 'lightskyblue' : undefined} />}
        color={isOn ? constants.btnActiveBgColor : undefined}
        title={isDisabled ? 'Disabled' : isOn ? 'On' : 'Off'}
      />
    </PanelFrame>
  );
}
