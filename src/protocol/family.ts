import { type Codec, int, text } from './codecs';

export type Row = readonly string[];
/** The first four fields of a component's row; commands carry them back. */
export type Address = readonly [uid: string, sub: string, idx: string, proto: string];

type AnyCodec = Codec<never> | Codec<unknown>;
type Fields = Readonly<Record<string, readonly [index: number, codec: AnyCodec]>>;
type ValueOf<C> = C extends Codec<infer T> ? T : never;
type Values<F extends Fields> = { readonly [K in keyof F]: ValueOf<F[K][1]> };

export interface CommandShape {
  args?: readonly AnyCodec[];
  /** The field that takes the argument, or the fields that take the arguments in order. `Extra.…` is a member of a JSON field. */
  sets?: string | readonly string[];
  /** Fields that take a fixed text besides. */
  also?: Readonly<Record<string, string>>;
  /** Where it goes when not to the row itself: group, index and sub-address in the same hub. */
  to?: readonly [sub: string, idx: string, proto: string];
}
type Commands = Readonly<Record<string, CommandShape>>;
type ArgsOf<S> = S extends { args: infer A extends readonly AnyCodec[] }
  ? { -readonly [I in keyof A]: NonNullable<ValueOf<A[I]>> }
  : [];

/** What a row must show once a command has worked. */
export interface Expectation {
  field: number;
  operator: string;
  value: string;
  /** Member of the JSON object in that field. */
  member?: string;
}

/** Fields that every component's row begins with. */
export const common = {
  uid: [0, text],
  sub: [1, text],
  idx: [2, text],
  proto: [3, text],
  linkCode: [4, text],
  roomId: [5, text],
  Type: [6, text],
  name: [7, text],
} as const satisfies Fields;

export const keyOf = (row: Row): string => `${row[0] ?? ''}_${row[1] ?? ''}_${row[2] ?? ''}`;
export const addressOf = (row: Row): Address => [row[0] ?? '', row[1] ?? '', row[2] ?? '', row[3] ?? ''];

/** A record of texts whose fields are read by name. Values are decoded when asked for, once a row. */
export function record<const F extends Fields>(fields: F) {
  class View {
    constructor(readonly row: Row) {}
  }
  for (const [name, [index, codec]] of Object.entries(fields)) {
    Object.defineProperty(View.prototype, name, {
      enumerable: true,
      get(this: View) {
        const value = codec.read(this.row[index]);
        Object.defineProperty(this, name, { value, enumerable: true });
        return value;
      },
    });
  }
  const views = new WeakMap<Row, View>();
  const at = Object.fromEntries(Object.entries(fields).map(([name, [index]]) => [name, index]));

  return {
    fields,
    /** The index of each field. */
    at: at as { readonly [K in keyof F]: number },
    /** Never throws, whatever the row holds. The same row gives the same object. */
    read(row: Row): Values<F> & { readonly row: Row } {
      const held = views.get(row) ?? new View(row);
      views.set(row, held);
      return held as unknown as Values<F> & { readonly row: Row };
    },
  };
}

interface Shape<F extends Fields, C extends Commands> {
  group: string;
  types: readonly string[];
  fields: F;
  commands?: C;
}

/** A kind of component: the layout of its rows, and the commands it takes with the field each one changes. */
export function family<const F extends Fields, const C extends Commands>({
  group,
  types,
  fields,
  commands,
}: Shape<F, C>) {
  const layout = record({ ...common, ...fields } as Omit<typeof common, keyof F> & F);
  const shapeOf = (name: PropertyKey): CommandShape => commands?.[name as string] ?? {};

  return {
    ...layout,
    group,
    types,
    commands: (commands ?? {}) as C,

    /** The texts of a command to the component of this row. */
    command<N extends keyof C & string>(name: N, row: Row, ...args: ArgsOf<C[N]>): string[] {
      const { to, args: codecs = [] } = shapeOf(name);
      const target = to ? [row[0] ?? '', ...to] : addressOf(row);
      return [name, ...target, ...args.map((value, i) => (codecs[i] as Codec<unknown>).write(value as never))];
    },

    /** What the row must show to confirm the command; undefined when no field tells. */
    expects<N extends keyof C & string>(name: N, ...args: ArgsOf<C[N]>): Expectation | undefined {
      const { sets, args: codecs = [] } = shapeOf(name);
      const [first] = typeof sets === 'string' ? [sets] : (sets ?? []);
      if (first === undefined || args.length === 0) return undefined;
      const [field = '', member] = first.split('.');
      const entry = (layout.fields as Fields)[field];
      if (!entry) return undefined;
      const [index, codec] = entry as [number, Codec<unknown>];
      if (member)
        return { field: index, operator: '=k', value: (codecs[0] as Codec<unknown>).write(args[0] as never), member };
      if (codec.confirmedBy === '=f') return { field: index, operator: '=f', value: Number(args[0]).toFixed(1) };
      return { field: index, operator: '=', value: codec.write(args[0] as never) };
    },
  };
}

export type Family = ReturnType<typeof family<Fields, Commands>>;
/** What `read` gives for a family: `ValuesOf<typeof zone>`. */
export type ValuesOf<T extends { read(row: Row): unknown }> = ReturnType<T['read']>;

export const index = int;
