/** The pages of an air conditioner's panel: one for each thing that can be set. */
import { Text, View } from 'react-native';
import { type ClimateUnit, percentSteps, setpointSteps } from '../../climate/climateUnit';
import type { Setting } from '../../control/useSettings';
import { StepRow } from '../../frames/panels/StepRow';
import { useLife } from '../../theme/LifeTheme';
import { clamp } from '../../values/numbers';
import { ACModeButtons } from '../../widgets/dials/ACModeButtons';
import { FanspeedBars } from '../../widgets/dials/FanspeedBars';
import { GeneralSlider } from '../../widgets/dials/GeneralSlider';
import { SetpointSlider } from '../../widgets/dials/SetpointSlider';
import { Touch } from '../../widgets/Touch';

interface SetpointPageProps {
  unit: Pick<ClimateUnit, 'setpoint' | 'temperature'>;
  /** As people call it. */
  mode: string;
}

/**
 * The step buttons and the slider change the same setpoint by two ways: setpointSteps works out
 * the steps from the unit, and the slider calls set with its value.
 */
export function SetpointPage({ unit, mode }: SetpointPageProps) {
  const { value, min, max, precision, isFixed, isLocked, setBy, waits, set } = unit.setpoint;
  // NaN stands for an unknown setpoint, because the slider wants a number and 0 would pass for a
  // real temperature. A fixed or locked setpoint disables the slider.
  return (
    <StepRow name="setpoint" waits={waits} onStep={setpointSteps(unit, 1)}>
      <SetpointSlider
        value={value ?? Number.NaN}
        min={min}
        max={max}
        step={precision}
        acmode={mode}
        acttemp={unit.temperature}
        loading={waits}
        disabled={isFixed || isLocked}
        setValue={set}
        isSetByZone={!!setBy}
      />
    </StepRow>
  );
}

export function FanspeedPage({ unit }: { unit: ClimateUnit }) {
  const { styles, constants } = useLife();
  // The empty text for an unknown speed is there for the lookups below, which need a string.
  const { value = '', choices, hasAuto, waits, set, step } = unit.fanSpeed;
  const isAuto = value === 'Auto';
  /** "Auto" isn't on the scale: from there both ways lead to the lowest speed. */
  const next = (direction: number) => choices[clamp(choices.indexOf(value) + direction, 0, choices.length - 1)];
  // With the choices Low, Medium and High, a step up from Low gives Medium, and one up from High
  // stays at High because the index is clamped. A value outside the list leads to the first
  // choice, and an empty list sends nothing. Steps go through step, direct picks through set.
  const stepTo = (direction: number) => {
    const speed = choices.includes(value) ? next(direction) : choices[0];
    if (speed) step(speed);
  };
  // The view between the step buttons stays even without an Auto button, so that the space between
  // them remains.
  return (
    <View style={{ alignItems: 'center', gap: constants.space.l }}>
      <FanspeedBars value={value} speedsArr={choices} setValue={set} />
      <StepRow name="fan speed" waits={waits} onStep={stepTo}>
        <View style={{ marginHorizontal: constants.space.l }}>
          {hasAuto && (
            <Touch
              label="Auto"
              aria-pressed={isAuto}
              disabled={waits}
              onPress={() => set('Auto')}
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

/**
 * The buttons compare with the mode's text, not its value, and get the brand along with it.
 */
export function ModePage({ unit }: { unit: ClimateUnit }) {
  const { choices, text, unitBrand, waits, set } = unit.mode;
  return <ACModeButtons value={text} modeArr={choices} unitbrand={unitBrand} loading={waits} setValue={set} />;
}

/** For units that know no steps. */
export function PercentPage({ title, setting }: { title: string; setting: Setting<number | undefined> }) {
  // The 0 for an unknown value is only for the slider, and lies below its minimum of 1. The step
  // buttons get the setting itself, so they can still tell that nothing is known. Number turns
  // what the slider passes on into what the setting takes.
  const { value = 0, waits, set } = setting;
  return (
    <StepRow name={title.toLowerCase()} waits={waits} onStep={percentSteps(setting)}>
      <GeneralSlider
        value={value}
        min={1}
        max={100}
        step={1}
        title={title}
        sign=""
        unit="%"
        loading={waits}
        setValue={(percent) => set(Number(percent))}
      />
    </StepRow>
  );
}
