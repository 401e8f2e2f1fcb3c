/*
 * Shows a single switch as a disc with one power button, both fed by the same toggleLightPower
 * setting. As long as the setting has no value, the disc reads "Off" and keeps its default colour.
 */
import { useSettings } from '../../control/useSettings';
import { PowerButton } from '../../frames/panels/PowerButton';
import { StateDisc } from '../../frames/panels/StateDisc';
import { SwitchPanel } from '../../frames/panels/SwitchPanel';
import { IconPlug } from '../../icons/life';
import { device } from '../../protocol';
import { useLife } from '../../theme/LifeTheme';

/** For what is only switched on and off: plugs, relays, contacts. */
export function ControlPanelPlug() {
  const { constants } = useLife();
  const power = useSettings(device)('toggleLightPower');
  return (
    <SwitchPanel button={<PowerButton power={power} isAlone />}>
      <StateDisc
        icon={<IconPlug />}
        color={power.value ? constants.activeInkColor : undefined}
        title={power.value ? 'On' : 'Off'}
      />
    </SwitchPanel>
  );
}
