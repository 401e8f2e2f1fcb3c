import { IconPlug, IconPower } from '../icons/life';
import { ActionButton } from '../panels/ActionButton';
import { PanelFrame } from '../panels/PanelFrame';
import { usePanel } from '../panels/panel';
import { device } from '../protocol';
import { useLife } from '../theme/LifeTheme';

/** For what is only switched on and off: plugs, relays, contacts. */
export function ControlPanelPlug() {
  const { styles, constants } = useLife();
  const { row, change, waitsFor } = usePanel();
  const { On } = device.read(row);
  const loading = waitsFor(device.at.On);
  const toggle = () => change(device.command('toggleLightPower', row, !On));

  return (
    <PanelFrame
      actions={
        <ActionButton
          label="Power"
          caption={On ? 'On' : 'Off'}
          icon={IconPower}
          on={On}
          loading={loading}
          onPress={toggle}
        />
      }
    >
      <IconPlug style={[styles.main_controlpanel_wheel, On && { color: constants.btnActiveBgColor }]} />
    </PanelFrame>
  );
}
