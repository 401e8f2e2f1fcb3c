import type { Row } from '../protocol';
import type { AnyCodec, Argument, ArgumentsOf } from '../protocol/arguments';
import type { CommandShape } from '../protocol/family';
import { usePanel } from './panel';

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

/** Between taps; in milliseconds. */
export const PAUSE = 1500;

interface Settable {
  readonly at: Readonly<Record<string, number>>;
  readonly commands: Readonly<Record<string, CommandShape>>;
  read(row: Row): object;
}
type First<S> = S extends readonly [infer F, ...unknown[]] ? F : S;
/** The field that a command changes. */
type FieldOf<C> = C extends { sets: infer S } ? First<S> : never;
type ValuesOf<C> = C extends { args: infer A } ? ArgumentsOf<A> : never;
type Further<V> = V extends readonly [unknown?, ...infer R] ? R : never;
/** Commands that change a field as a whole. */
type Setters<F extends Settable> = {
  [N in keyof F['commands'] & string]: F['commands'][N] extends { sets: unknown } ? N : never;
}[keyof F['commands'] & string];

/** `const setting = useSettings(splitUnit); setting('toggleSplitUnitMode').set('Cool')` */
export function useSettings<F extends Settable>(family: F) {
  const { row, waitsFor, change } = usePanel();
  const values = family.read(row) as ReturnType<F['read']>;
  const { command } = family as unknown as { command(name: string, row: Row, ...values: unknown[]): string[] };

  /** `further` are the values that the command carries behind the chosen one. */
  return <N extends Setters<F>>(name: N, ...further: Further<ValuesOf<F['commands'][N]>>) => {
    type Field = FieldOf<F['commands'][N]> & keyof ReturnType<F['read']>;
    type Choice = ValuesOf<F['commands'][N]>[0];
    const { sets = [], args = [] } = family.commands[name] ?? {};
    const [field = ''] = [sets].flat();
    const [codec] = args.filter((argument: Argument): argument is AnyCodec => typeof argument !== 'string');
    const index = family.at[field] ?? -1;
    const set = (value: Choice, pause?: number) => change(command(name, row, value, ...further), { pause });
    return {
      value: values[field as Field],
      text: row[index] ?? '',
      waits: waitsFor(index),
      range: codec?.range,
      set: (value: Choice) => set(value),
      step: (value: Choice) => set(value, PAUSE),
    } satisfies Setting<unknown, never>;
  };
}
