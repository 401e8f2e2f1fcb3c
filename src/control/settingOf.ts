import type { ChangeOptions } from '../data';
import type { Call, Row } from '../protocol';
import { type ArgumentsOf, codecsOf, Kept } from '../protocol/arguments';
import type { CommandShape } from '../protocol/family';

/** A family, as far as settings go. */
export interface Settable {
  readonly at: Readonly<Record<string, number>>;
  readonly commands: Readonly<Record<string, CommandShape>>;
  readonly inRooms?: boolean;
  read(row: Row): object;
  command(name: string, row: Row, ...values: readonly unknown[]): Call;
}
/** Commands that change what the row shows. */
export type Setters<F extends Settable> = {
  [N in keyof F['commands'] & string]: F['commands'][N] extends { sets: unknown } ? N : never;
}[keyof F['commands'] & string];
export type ArgsOf<C> = C extends { args: infer A } ? ArgumentsOf<A> : never;
export type FieldsOf<C> = C extends { sets: infer S } ? (S extends readonly unknown[] ? S[number] : S) : never;

/**
 * A command as a setting: what it changes, and how it goes out. Of one that carries several values, `field` names the one
 * that is set; the others go along as the row has them.
 */
export function settingOf(family: Settable, name: string, field?: string) {
  const { sets = [], args = [] } = family.commands[name] ?? {};
  const fields = [sets].flat();
  const place = field ? fields.indexOf(field) : 0;
  const codecs = codecsOf(args);

  const valueAt = (row: Row, path = '') =>
    path.split('.').reduce<unknown>((held, part) => (held as Record<string, unknown>)[part], family.read(row));
  const codec = codecs[place];
  const [own = '', member] = (fields[place] ?? '').split('.');
  const index = family.at[own] ?? -1;
  return {
    /** Where the field stands that it changes. */
    index,
    /** It is one value of several in that field. */
    isMember: !!member,
    /** What the hub takes of numbers. */
    range: codec?.range,
    /** What the row must show then. For commands that set one value the vocabulary knows it. */
    expects: (value: unknown): ChangeOptions =>
      place === 0
        ? {}
        : { field: index, value: codec?.write(value as object), ...(member && { member, operator: '=k' }) },
    read: (row: Row) => valueAt(row, fields[place]),
    /** Undefined while the row lacks one of the values that go along. */
    command(row: Row, value: unknown): Call | undefined {
      const values = codecs.map((each, i) => {
        if (i === place) return value;
        const held = valueAt(row, fields[i]) ?? ('usual' in each ? each.usual : undefined);
        return held == null ? undefined : new Kept(held);
      });
      const isWhole = values.every((each, i) => each !== undefined || 'optional' in (codecs[i] ?? {}));
      return isWhole ? family.command(name, row, ...values) : undefined;
    },
  };
}
