/*
 * Shows whether Wendex is on, with a single power button to toggle it. A press goes through
 * unlessRefused before toggleWendex gets the panel.
 */
import { isWendexOn, toggleWendex, wendexKind } from '../../climate/wendex';
import { usePanel } from '../../control/panel';
import { unlessRefused } from '../../control/unlessRefused';
import { PowerButton } from '../../frames/panels/PowerButton';
import { StateDisc } from '../../frames/panels/StateDisc';
import { SwitchPanel } from '../../frames/panels/SwitchPanel';
import { IconWendex } from '../../icons/life';
import { acSystem } from '../../protocol';
import { useLife } from '../../theme/LifeTheme';

export function ControlPanelWendex() {
  const { constants } = useLife();
  const panel = usePanel();
  const isOn = isWendexOn(panel.row);
  // The button's set takes no notice of the value it is given: the toggle works from the panel
  // itself.
  const toggle = () => unlessRefused(wendexKind, panel.row, () => toggleWendex(panel));
  // Disabled goes before on and off in the title, while the icon and its colour follow isOn alone.
  const isDisabled = acSystem.read(panel.row).wendex === 'WendexDisabled';
  return (
    <SwitchPanel button={<PowerButton power={{ value: isOn, waits: panel.loading, set: toggle }} rests isAlone />}>
      <StateDisc
        icon={<IconWendex aircolor={isOn ? 'lightskyblue' : undefined} />}
        color={isOn ? constants.activeInkColor : undefined}
        title={isDisabled ? 'Disabled' : isOn ? 'On' : 'Off'}
      />
    </SwitchPanel>
  );
}
