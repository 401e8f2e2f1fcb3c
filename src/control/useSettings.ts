import type { Control } from '../data';
import { usePanel } from './panel';
import { type ArgsOf, type Settable, type Setters, settingOf } from './settingOf';

/** One thing that the panel's component lets a person set. */
export interface Setting<Value, Choice = NonNullable<Value>> {
  value: Value;
  /** As the row has it: scenes also keep "Not Set". */
  text: string;
  /** A change waits for its confirmation. */
  waits: boolean;
  /** What the hub takes, where the vocabulary says it. */
  range?: readonly [low: number, high: number];
  set(value: Choice): void;
  /** For taps: of a whole run only the last value is sent, once they have paused. */
  step(value: Choice): void;
}

/** The pause between taps on panels, lines and tiles; in milliseconds. */
export const TAP_PAUSE = 1500;

type First<S> = S extends readonly [infer F, ...unknown[]] ? F : S;
/** The field that a command changes. */
type FieldOf<C> = C extends { sets: infer S } ? First<S> : never;

/** What can be set of a component, wherever it is shown. */
export function settingsIn<F extends Settable>(
  family: F,
  { row, waitsFor, change }: Pick<Control, 'row' | 'waitsFor' | 'change'>,
) {
  return <N extends Setters<F>>(name: N) => {
    type Field = FieldOf<F['commands'][N]> & keyof ReturnType<F['read']>;
    const { index, range, read, command } = settingOf(family, name);
    const set = (value: ArgsOf<F['commands'][N]>[0], pause?: number) => {
      const order = command(row, value);
      if (order) change(order, { pause });
    };
    return {
      value: read(row) as ReturnType<F['read']>[Field],
      text: row[index] ?? '',
      waits: waitsFor(index),
      range,
      set: (value: ArgsOf<F['commands'][N]>[0]) => set(value),
      step: (value: ArgsOf<F['commands'][N]>[0]) => set(value, TAP_PAUSE),
    } satisfies Setting<unknown, never>;
  };
}

/** `const setting = useSettings(splitUnit); setting('toggleSplitUnitMode').set('Cool')` */
export const useSettings = <F extends Settable>(family: F) => settingsIn(family, usePanel());
