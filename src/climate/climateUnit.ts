/** What every kind of air conditioner has in common, for the one panel that shows them all. */
import type { Setting } from '../control/useSettings';
import { clamp, stepWithin } from '../values/numbers';

interface Choice<Value> extends Setting<Value | undefined> {
  /** None: it can't be set. */
  choices: readonly Value[];
  /** What one tap leads to. */
  next: Value | undefined;
}

export interface ClimateUnit {
  /** Cools with water, and has modes of its own. */
  isEvaporative?: boolean;
  /** Measured in the room, in degrees. */
  temperature?: number;
  power: Setting<boolean>;
  setpoint: Setting<number | undefined> & {
    min: number;
    max: number;
    /** The dial's steps; taps go by whole degrees. */
    precision: number;
    /** It can't be set at present. */
    isFixed?: boolean;
    /** Shown, but nobody may change it. */
    isLocked?: boolean;
    /** Another component decides it. */
    setBy?: { name: string; open: () => void };
  };
  mode: Choice<string> & {
    /** Some brands call their modes by other names. */
    unitBrand?: string;
  };
  fanSpeed: Choice<string> & {
    /** The unit can choose by itself. */
    hasAuto: boolean;
    isFixed?: boolean;
  };
  sleepTimer: Setting<string | undefined> & {
    /** Shown as running. */
    isActive: boolean;
    next: string;
  };
  swing: Choice<number>;
  /** Runs with less noise. Few units can. */
  quiet?: Setting<boolean>;
}

/** One tap leads on to the next choice. */
export function stepOn<Value>({ next, step }: Pick<Choice<Value>, 'next' | 'step'>): void {
  if (next !== undefined) step(next as NonNullable<Value>);
}

/** Steps a setting that is told in percent. */
export const percentSteps =
  ({ value = 0, step }: Setting<number | undefined>) =>
  (direction: 1 | -1) =>
    step(clamp(value + 5 * direction, 1, 100));

/** Steps the setpoint, each time by so many degrees. Undefined where nobody can. */
export function setpointSteps({ setpoint }: Pick<ClimateUnit, 'setpoint'>, degrees: number) {
  const { value, min, max, isFixed, isLocked, setBy, step } = setpoint;
  if (isFixed || isLocked || setBy) return undefined;
  return (direction: 1 | -1) => {
    const next = value === undefined ? min : stepWithin(value, direction * degrees, min, max);
    if (next !== value) step(next);
  };
}
