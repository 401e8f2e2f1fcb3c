/*
 * Draws the panel of a light from one set of tabs. A panel of its own from useOwnPanel gets them
 * all; otherwise LightPanel gets them, without whites and colour if the light has no colour.
 */
import { hasColour } from '../../devices/light';
import { useLight } from '../../devices/useLight';
import { useOwnPanel } from '../../frames/panels/ownPanels';
import { IconLight } from '../../icons/life';
import { LightPanel, useLightTabs } from './LightPanel';

export function ControlPanelLight() {
  const light = useLight();
  const tabs = useLightTabs({ light });
  const OwnPanel = useOwnPanel('light');
  if (OwnPanel) return <OwnPanel light={light} tabs={tabs} />;
  const { bright, whites, colour, effects } = tabs;
  const offered = hasColour(light.row) ? [bright, whites, colour, effects] : [bright, effects];
  return <LightPanel light={light} tabs={offered} icon={<IconLight />} />;
}
