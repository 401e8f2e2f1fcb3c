/** The pages of an air conditioner's panel: one for each thing that can be set. */
import { Text, View } from 'react-native';
import type { ClimateUnit } from '../../climate/climateUnit';
import type { Setting } from '../../control/useSettings';
import { type Steps, useSteps } from '../../control/useSteps';
import { useLife } from '../../theme/LifeTheme';
import { clamp } from '../../values/numbers';
import { ACModeButtons } from '../../widgets/dials/ACModeButtons';
import { FanspeedBars } from '../../widgets/dials/FanspeedBars';
import { GeneralSlider } from '../../widgets/dials/GeneralSlider';
import { SetpointSlider } from '../../widgets/dials/SetpointSlider';
import { Touch } from '../../widgets/Touch';
import { StepRow } from '../panels/StepRow';

interface SetpointPageProps {
  unit: Pick<ClimateUnit, 'setpoint' | 'temperature'>;
  steps: Steps<number>;
  /** As people call it. */
  mode: string;
}

export function SetpointPage({ unit, steps: [shown, step, choose], mode }: SetpointPageProps) {
  const { min, max, step: dialStep, isFixed, isLocked, setBy, waits } = unit.setpoint;
  const canStep = !isFixed && !isLocked && !setBy;
  return (
    <StepRow
      name="setpoint"
      waits={waits}
      onStep={canStep ? (direction) => step(clamp((shown ?? 0) + direction, min, max)) : undefined}
    >
      <SetpointSlider
        value={shown ?? Number.NaN}
        minv={min}
        maxv={max}
        step={dialStep}
        acmode={mode}
        acttemp={unit.temperature}
        loading={waits}
        disabled={isFixed || isLocked}
        setValueFn={choose}
        ras={setBy && 'zones'}
      />
    </StepRow>
  );
}

interface FanspeedPageProps {
  unit: ClimateUnit;
  steps: Steps<string>;
}

export function FanspeedPage({ unit, steps: [shown = '', step, choose] }: FanspeedPageProps) {
  const { styles, constants } = useLife();
  const { choices, hasAuto, waits } = unit.fanSpeed;
  const isAuto = shown === 'Auto';
  /** "Auto" isn't on the scale: from there both ways lead to the lowest speed. */
  const next = (direction: number) => choices[clamp(choices.indexOf(shown) + direction, 0, choices.length - 1)];
  const stepTo = (direction: number) => {
    const speed = choices.includes(shown) ? next(direction) : choices[0];
    if (speed) step(speed);
  };
  return (
    <View style={{ alignItems: 'center', gap: constants.space.l }}>
      <FanspeedBars value={shown} speedsArr={choices} setValueFn={choose} />
      <StepRow name="fan speed" waits={waits} onStep={stepTo}>
        <View style={{ marginHorizontal: constants.space.l }}>
          {hasAuto && (
            <Touch
              label="Auto"
              aria-pressed={isAuto}
              disabled={waits}
              onPress={() => choose('Auto')}
              style={[styles.button, !isAuto && { backgroundColor: constants.btnBgColor }]}
            >
              <Text style={[styles.button_text, !isAuto && { color: constants.secondaryTextColor }]}>Auto</Text>
            </Touch>
          )}
        </View>
      </StepRow>
    </View>
  );
}

export function ModePage({ unit }: { unit: ClimateUnit }) {
  const { choices, text, unitBrand, waits, set } = unit.mode;
  return <ACModeButtons value={text} modeArr={choices} unitbrand={unitBrand} loading={waits} setValueFn={set} />;
}

/** For units that know no steps. */
export function PercentPage({ title, setting }: { title: string; setting: Setting<number | undefined> }) {
  const [shown = 0, step, choose] = useSteps(title, setting);
  return (
    <StepRow
      name={title.toLowerCase()}
      waits={setting.waits}
      onStep={(direction) => step(clamp(shown + 5 * direction, 1, 100))}
    >
      <GeneralSlider
        value={shown}
        minv={1}
        maxv={100}
        step={1}
        title={title}
        sign=""
        unit="%"
        setValueFn={(percent) => choose(Number(percent))}
      />
    </StepRow>
  );
}
