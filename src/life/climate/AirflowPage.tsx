/*
 * Lets the user choose how far a zone's damper opens at most and at least, in percent. What either
 * control sends is first clamped to the min and max that the zone gives for that value. The slider
 * page and its step buttons start from the same displayed figure, so a step goes on from what is
 * seen.
 */
import { View } from 'react-native';
import type { Zone } from '../../climate/useZone';
import { NotePill } from '../../frames/panels/NotePill';
import { StepRow } from '../../frames/panels/StepRow';
import { IconACMode } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import { clamp } from '../../values/numbers';
import { AdjustBtns } from '../../widgets/AdjustBtns';
import { GeneralSlider } from '../../widgets/dials/GeneralSlider';

const STEP = 5; // percent

/** A scene that leaves the airflow alone keeps the zone's own below zero. */
const shownAirflow = ({ maxAirflow: { value, max } }: Zone) => clamp(Math.abs(value ?? max), 0, max);

/**
 * From 40 a step leads to 45 or 35, and from 98 to 100 where that is the max. A zone without a
 * value counts from its max.
 */
export const airflowSteps = (unit: Zone) => (direction: 1 | -1) => {
  const { min, max, step } = unit.maxAirflow;
  step(clamp(shownAirflow(unit) + STEP * direction, min, max));
};

/** How far the damper of a zone opens. */
export function AirflowPage({ unit }: { unit: Zone }) {
  const { value, min, max, waits, set } = unit.maxAirflow;
  const percent = shownAirflow(unit);
  // The scale runs from 0 to 100 whatever the zone's limits are, so the chosen figure is clamped
  // before it is set. Without a value the slider gets NaN, not the max that the steps count from.
  return (
    <StepRow name="airflow" waits={waits} onStep={airflowSteps(unit)}>
      <GeneralSlider
        value={value === undefined ? Number.NaN : percent}
        min={0}
        max={100}
        step={1}
        title="Airflow"
        sign=""
        unit="%"
        loading={waits}
        setValue={(chosen) => set(clamp(Number(chosen), min, max))}
      />
    </StepRow>
  );
}

/** How far it always stays open. */
export function MinimumAirflow({ unit }: { unit: Zone }) {
  const { styles } = useLife();
  const { value = 0, min, max, waits, step } = unit.minAirflow;
  // The change is added as it comes, with size and sign, whereas airflowSteps gets a bare
  // direction and multiplies it.
  const adjust = (change: number) => step(clamp(value + change, min, max));
  return (
    <View style={styles.row}>
      <NotePill text={`Minimum ${value}%`} icon={<IconACMode mode="Vent" />} />
      <AdjustBtns label="minimum airflow" step={STEP} loading={waits} onStep={adjust} />
    </View>
  );
}
