/*
 * Builds a light panel with three tabs: flame, heater and effects. The first and last come from
 * useLightTabs, while the heater tab is made here from the setTempControlSetpoint setting.
 */
import { usePanel } from '../../control/panel';
import { useSettings } from '../../control/useSettings';
import { useLight } from '../../devices/useLight';
import type { Tab } from '../../frames/panels/SelectTile';
import { StepRow } from '../../frames/panels/StepRow';
import { IconFireplace, IconThermometer } from '../../icons/life';
import { device } from '../../protocol';
import { clamp } from '../../values/numbers';
import { inDegrees } from '../../widgets/dials/SetpointFace';
import { SetpointSlider } from '../../widgets/dials/SetpointSlider';
import { LightPanel, useLightTabs } from './LightPanel';
import { FlamePage, LightPage } from './lightPages';

/**
 * Lower bound in °C for slider and steps alike, and the start when no setpoint is known: a first
 * step up then gives 16, a step down stays at 15.
 */
const COOLEST = 15;
const WARMEST = 30;

function useHeaterTab(): Tab {
  const { row } = usePanel();
  // Without a value the tile shows a dash and the slider gets NaN. Steps are whole degrees though
  // the slider moves by halves, so a step up from 29.5 is held at 30.
  const { value, waits, set, step } = useSettings(device)('setTempControlSetpoint');
  return {
    name: 'Heater',
    value: value ? `${inDegrees(value)}°C` : '-',
    icon: <IconThermometer />,
    waits,
    page: (
      <LightPage>
        <StepRow name="setpoint" onStep={(direction) => step(clamp((value ?? COOLEST) + direction, COOLEST, WARMEST))}>
          <SetpointSlider
            value={value ?? Number.NaN}
            min={COOLEST}
            max={WARMEST}
            step={0.5}
            acmode="Heat"
            acttemp={device.read(row).temperature}
            loading={waits}
            setValue={set}
          />
        </StepRow>
      </LightPage>
    ),
  };
}

/** The gas fire: its flame is set like a lamp, and it heats. */
export function ControlPanelFireplaceFennow() {
  const light = useLight();
  const { colour, effects } = useLightTabs({ light });
  // A copy of the colour tab in which only the page is another.
  const flame = { ...colour, page: <FlamePage light={light} /> };
  // useHeaterTab is a hook even where it stands inside the list, so it has to run on each render
  // and can't be put behind a condition.
  return <LightPanel light={light} tabs={[flame, useHeaterTab(), effects]} icon={<IconFireplace />} />;
}
