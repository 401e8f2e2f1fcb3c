import { useSettings } from '../../control/useSettings';
import { PanelFrame } from '../../frames/panels/PanelFrame';
import { PowerButton } from '../../frames/panels/PowerButton';
import { StateDisc } from '../../frames/panels/StateDisc';
import { IconPlug } from '../../icons/life';
import { device } from '../../protocol';
import { useLife } from '../../theme/LifeTheme';

/** For what is only switched on and off: plugs, relays, contacts. */
export function ControlPanelPlug() {
  const { constants } = useLife();
  const power = useSettings(device)('toggleLightPower');
  return (
    <PanelFrame actions={<PowerButton power={power} />}>
      <StateDisc
        icon={(style) => <IconPlug style={style} />}
        color={power.value ? constants.activeInkColor : undefined}
        title={power.value ? 'On' : 'Off'}
      />
    </PanelFrame>
  );
}
