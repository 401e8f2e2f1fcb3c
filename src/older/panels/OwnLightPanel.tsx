import { usePanel } from '../../control/panel';
import type { Switch } from '../../control/settings';
import { useSettingsLine, useSettingsPage } from '../../control/useSettingsPage';
import type { BoundInputs } from '../../devices/boundInputs';
import { hasColour } from '../../devices/light';
import { alarmOf } from '../../devices/lightAlarm';
import { adaptiveBrightnessSwitch, lightSettings } from '../../devices/lightSettings';
import { qelsorSwitch } from '../../devices/occupancySettings';
import { ActionButton } from '../../frames/panels/ActionButton';
import type { LightPanelProps } from '../../frames/panels/ownPanels';
import { type Icon, IconBright, IconClock, IconEye, IconLight } from '../../icons/life';
import { openExtra } from '../../state/navigation';
import { EffectsPage, LightPanel } from '../sharedParts';

interface SensedProps {
  caption: string;
  icon: Icon;
  /** It also stands among the light's settings. */
  line: Switch<BoundInputs>;
}

function SensedButton({ line, ...look }: SensedProps) {
  const { value = false, waits, set } = useSettingsLine(line, useSettingsPage(lightSettings));
  return <ActionButton {...look} on={value} loading={waits} onPress={() => void set(!value)} />;
}

/** What works on a light besides people: the lists mark it, and lead here. */
function SensedButtons() {
  const { row } = usePanel();
  return (
    <>
      <SensedButton caption="Qelsor" icon={<IconEye />} line={qelsorSwitch} />
      <SensedButton caption="Auto Brightness" icon={<IconBright />} line={adaptiveBrightnessSwitch} />
      <ActionButton
        caption="Alarm"
        icon={<IconClock />}
        on={alarmOf(row).enabled}
        onPress={() => openExtra(row, 'LightAlarm')}
      />
    </>
  );
}

/** A light: the usual pages, in the order and by the names that they have here. */
export function OwnLightPanel({ light, tabs: { colour, whites, bright, effects } }: LightPanelProps) {
  const page = (
    <EffectsPage light={light}>
      <SensedButtons />
    </EffectsPage>
  );
  const ofAll = [
    { ...bright, name: 'Brights' },
    { ...effects, name: 'Fx', page },
  ];
  const ofColours = [{ ...colour, name: 'Colours' }, { ...whites, name: 'Whites' }, ...ofAll];
  return <LightPanel light={light} tabs={hasColour(light.row) ? ofColours : ofAll} icon={<IconLight />} />;
}
