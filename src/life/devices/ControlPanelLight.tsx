import { hasColour } from '../../devices/light';
import { useLight } from '../../devices/useLight';
import { IconLight } from '../../icons/life';
import { LightPanel, useLightTabs } from './LightPanel';

export function ControlPanelLight() {
  const light = useLight();
  const { bright, whites, colour, effects } = useLightTabs({ light });
  const tabs = hasColour(light.row) ? [bright, whites, colour, effects] : [bright, effects];
  return <LightPanel light={light} tabs={tabs} icon={IconLight} />;
}
