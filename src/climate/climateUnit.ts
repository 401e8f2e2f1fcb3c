/** What every kind of air conditioner has in common, for the one panel that shows them all. */
import type { Setting } from '../control/useSettings';

interface Choice<Value> extends Omit<Setting<Value | undefined>, 'step'> {
  /** None: it can't be set. */
  choices: readonly Value[];
}

export interface ClimateUnit {
  /** Measured in the room, in degrees. */
  temperature?: number;
  power: Setting<boolean>;
  setpoint: Setting<number | undefined> & {
    min: number;
    max: number;
    /** Of the dial; taps go by whole degrees. */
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
  fanSpeed: Choice<string> &
    Pick<Setting<string | undefined>, 'step'> & {
      /** The unit can choose by itself. */
      hasAuto: boolean;
      isFixed?: boolean;
    };
  sleepTimer: Setting<string | undefined> & {
    /** Shown as running. */
    isActive: boolean;
  };
  swing: Choice<number>;
  /** Runs with less noise. Few units can. */
  quiet?: Setting<boolean>;
}
