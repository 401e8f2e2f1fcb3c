/*
 * Sets the temperature that a heater or cooler output aims for, and switches the output. The
 * slider and the step buttons write the same setpoint, within the same fixed limits.
 */
import { usePanel } from '../../control/panel';
import { useSettings } from '../../control/useSettings';
import { PowerButton } from '../../frames/panels/PowerButton';
import { StepRow } from '../../frames/panels/StepRow';
import { SwitchPanel } from '../../frames/panels/SwitchPanel';
import { IconLight } from '../../icons/life';
import { device } from '../../protocol';
import { deviceKind } from '../../protocol/words/deviceKinds';
import { clamp } from '../../values/numbers';
import { SetpointSlider } from '../../widgets/dials/SetpointSlider';

const LOWEST = 15;
const HIGHEST = 30;
const STEP = 0.5;

/** An output that runs a heater or a cooler against a setpoint. */
export function ControlPanelTempCtrl() {
  const { row } = usePanel();
  const setting = useSettings(device);
  const power = setting('toggleLightPower');
  // Steps move by half a degree and stop at the limits: 21 goes up to 21.5, while 30 stays at 30.
  // Without a value they count from 15, so the first step up asks for 15.5.
  const { value, waits, set, step } = setting('setTempControlSetpoint');

  // Only the kind "coolerControl" gets the cooling look; every other kind is drawn as heating.
  return (
    <SwitchPanel button={<PowerButton power={power} icon={<IconLight />} isAlone />}>
      <StepRow name="setpoint" onStep={(way) => step(clamp((value ?? LOWEST) + way * STEP, LOWEST, HIGHEST))}>
        <SetpointSlider
          value={value ?? Number.NaN}
          min={LOWEST}
          max={HIGHEST}
          step={STEP}
          acmode={deviceKind(device.read(row).Type) === 'coolerControl' ? 'Cool' : 'Heat'}
          loading={waits}
          setValue={set}
        />
      </StepRow>
    </SwitchPanel>
  );
}
