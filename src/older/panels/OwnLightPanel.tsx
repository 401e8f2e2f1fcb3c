import type { ComponentType } from 'react';

import { usePanel } from '../../control/panel';
import type { SettingsLine, SettingsPage, Switch } from '../../control/settings';
import { useSettingsLine, useSettingsPage } from '../../control/useSettingsPage';
import { hasColour } from '../../devices/light';
import { alarmOf } from '../../devices/lightAlarm';
import { lightSettings } from '../../devices/lightSettings';
import { ActionButton } from '../../frames/panels/ActionButton';
import type { LightPanelProps } from '../../frames/panels/ownPanels';
import { IconBright, IconClock, IconEye, IconLight, type LifeIconProps } from '../../icons/life';
import { openExtra } from '../../state/navigation';
import { EffectsPage, LightPanel } from '../sharedParts';

const isSwitch = (line: SettingsLine): line is Switch<unknown> => line.kind === 'switch';
const settings: SettingsPage = lightSettings;
const switches = (settings.sections ?? []).flatMap(({ lines }) => lines.filter(isSwitch));

/** Switches that also stand among the light's settings. */
const sensed: Readonly<Record<string, readonly [caption: string, icon: ComponentType<LifeIconProps>]>> = {
  Qelsor: ['Qelsor', IconEye],
  'Adaptive Brightness': ['Auto Brightness', IconBright],
};

function SensedButton({ line }: { line: Switch<unknown> }) {
  const { value = false, waits, set } = useSettingsLine(line, useSettingsPage(settings));
  const [caption = '', icon = IconBright] = sensed[line.title] ?? [];
  return <ActionButton caption={caption} icon={icon} on={value} loading={waits} onPress={() => void set(!value)} />;
}

/** What works on a light besides people: the lists mark it, and lead here. */
function SensedButtons() {
  const { row } = usePanel();
  return (
    <>
      {switches.map((line) => line.title in sensed && <SensedButton key={line.title} line={line} />)}
      <ActionButton
        caption="Alarm"
        icon={IconClock}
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
  return <LightPanel light={light} tabs={hasColour(light.row) ? ofColours : ofAll} icon={IconLight} />;
}
