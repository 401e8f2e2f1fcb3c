import { IconFireplace, IconThermometer } from '../icons/life';
import { usePanel } from '../panels/panel';
import type { Tab } from '../panels/SelectTile';
import { StepRow } from '../panels/StepRow';
import { useSettings } from '../panels/useSettings';
import { useSteps } from '../panels/useSteps';
import { device } from '../protocol';
import { clamp } from '../protocol/numbers';
import { inDegrees } from '../widgets/dials/SetpointFace';
import { SetpointSlider } from '../widgets/dials/SetpointSlider';
import { LightPanel, useLightTabs } from './LightPanel';
import { FlamePage, LightPage } from './lightPages';
import { useLight } from './useLight';

const COOLEST = 15;
const WARMEST = 30;

function useHeaterTab(): Tab {
  const { row } = usePanel();
  const setpoint = useSettings(device)('TcSet', 'setTempControlSetpoint');
  const [shown, step, choose] = useSteps('setpoint', setpoint);
  return {
    name: 'Heater',
    value: shown ? `${inDegrees(shown)}°C` : '-',
    icon: (style) => <IconThermometer style={style} />,
    waits: setpoint.waits,
    page: (
      <LightPage>
        <StepRow
          name="setpoint"
          waits={setpoint.waits}
          onStep={(direction) => step(clamp((shown ?? COOLEST) + direction, COOLEST, WARMEST))}
        >
          <SetpointSlider
            value={shown ?? Number.NaN}
            minv={COOLEST}
            maxv={WARMEST}
            step={0.5}
            acmode="Heat"
            acttemp={device.read(row).temperature}
            loading={setpoint.waits}
            setValueFn={choose}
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
  const flame = { ...colour, page: <FlamePage light={light} /> };
  return <LightPanel light={light} tabs={[flame, useHeaterTab(), effects]} icon={IconFireplace} />;
}
