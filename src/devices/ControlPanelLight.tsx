import { IconLight } from '../icons/life';
import { usePanel } from '../panels/panel';
import { LightPanel, useLightTabs } from './LightPanel';
import { hasColour } from './light';
import { useLight } from './useLight';

export function ControlPanelLight() {
  const { row } = usePanel();
  const light = useLight();
  const { bright, whites, colour, effects } = useLightTabs({ light });
  const tabs = hasColour(row) ? [bright, whites, colour, effects] : [bright, effects];
  return <LightPanel light={light} tabs={tabs} icon={IconLight} />;
}
