import { isWendexOn, toggleWendex, wendexKind } from '../../climate/wendex';
import { usePanel } from '../../control/panel';
import { unlessRefused } from '../../control/unlessRefused';
import { PanelFrame } from '../../frames/panels/PanelFrame';
import { PowerButton } from '../../frames/panels/PowerButton';
import { StateDisc } from '../../frames/panels/StateDisc';
import { IconWendex } from '../../icons/life';
import { acSystem } from '../../protocol';
import { useLife } from '../../theme/LifeTheme';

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
        color={isOn ? constants.activeInkColor : undefined}
        title={isDisabled ? 'Disabled' : isOn ? 'On' : 'Off'}
      />
    </PanelFrame>
  );
}
