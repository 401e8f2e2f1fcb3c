import type { Row } from '../protocol';
import type { CommandShape } from '../protocol/family';
import { usePanel } from './panel';

/** One thing that the panel's component lets a person set. */
export interface Setting<Value> {
  value: Value;
  /** As the row has it: scenes also keep "Not Set". */
  text: string;
  /** A change waits for its confirmation. */
  waits: boolean;
  set(value: NonNullable<Value>): void;
}

interface Settable {
  readonly at: Readonly<Record<string, number>>;
  readonly commands: Readonly<Record<string, CommandShape>>;
  read(row: Row): object;
}
type Values<F extends Settable> = ReturnType<F['read']>;

/** `const setting = useSettings(splitUnit); setting('Mode', 'toggleSplitUnitMode').set('Cool')` */
export function useSettings<F extends Settable>(family: F) {
  const { row, waitsFor, change } = usePanel();
  const values = family.read(row) as Values<F>;
  // Field and command belong together; what they say of each other is checked where the family is written.
  const { command } = family as unknown as { command(name: string, row: Row, ...values: unknown[]): string[] };

  /** `further` are the values that the command carries behind the chosen one. */
  return <Field extends keyof Values<F> & string>(
    field: Field,
    name: keyof F['commands'] & string,
    ...further: unknown[]
  ): Setting<Values<F>[Field]> => {
    const index = family.at[field] ?? -1;
    return {
      value: values[field],
      text: row[index] ?? '',
      waits: waitsFor(index),
      set: (value) => change(command(name, row, value, ...further)),
    };
  };
}
