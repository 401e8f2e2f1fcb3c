import { parseJson } from '../values/parse';
import { type AnyCodec, type Argument, type ArgumentsOf, codecsOf, decode, encode } from './arguments';
import { text, type ValueOf } from './codecs';
import type { Refresh, RefreshName } from './queries';

export type Row = readonly string[];
/** A command, query or refresh request: its name, then texts. */
export type Call = readonly string[];
/** The first four fields of a component's row; commands carry them back. */
type Address = readonly [uid: string, sub: string, idx: string, proto: string];

type Fields = Readonly<Record<string, readonly [index: number, codec: AnyCodec]>>;
type Values<F extends Fields> = { readonly [K in keyof F]: ValueOf<F[K][1]> };

export interface CommandShape<Field extends string = string> {
  args?: readonly Argument[];
  /** The fields that take the arguments, in order. `Extra.Quiet` is a member of a JSON field, `Delays.1` a part of a list. */
  sets?: Field | `${Field}.${string}` | readonly (Field | `${Field}.${string}`)[];
  /** Fields that take a fixed text besides. */
  also?: { readonly [K in Field]?: string };
  /** AC controllers lose it while they sleep: it waits until the hub answers. All others go out at once. */
  wakes?: true;
  /** Milliseconds that its hub needs before it takes the next of several commands. */
  rests?: number;
  /** Where it goes when not to the component itself: group, index and sub-address; what is left out stays. */
  to?: readonly (string | undefined)[];
}
type Commands<Field extends string> = Readonly<Record<string, CommandShape<Field>>>;
type ArgsOf<S> = S extends { args: infer A } ? ArgumentsOf<A> : [];

/** How a row is compared with what was asked for; "taken": no field shows it, the hub's reply tells. */
export type Operator =
  | 'taken'
  | '='
  | '!='
  | '>='
  | '<='
  | '=±1'
  | '=f'
  | '=%'
  | '=k'
  | '=rgb'
  | '=hmd'
  | '=mode'
  | '=globsched.en'
  | '=globsched.hmd';

/** What a row must show once a command has worked. */
export interface Expectation {
  readonly field: number;
  readonly operator: Operator;
  readonly value: string | number;
  /** For "=k": the member of the JSON object in that field. */
  readonly member?: string;
  /** What tells it as well. */
  readonly or?: readonly Expectation[];
}

/** Fields that every component's row begins with. */
export const common = {
  uid: [0, text],
  sub: [1, text],
  idx: [2, text],
  proto: [3, text],
  linkCode: [4, text], // of lamps: "12" locally and through the cloud, "11" locally, "1" through the cloud, "0" not at all
  roomId: [5, text], // site id × 100 + room number; "0" or "" in no room
  Type: [6, text],
  name: [7, text],
} as const satisfies Fields;

export const keyOf = (row: Row): string => `${row[0] ?? ''}_${row[1] ?? ''}_${row[2] ?? ''}`;
/** In groups "31" and "36" an index above 100 names a part of the component with a hundredth of it. */
export const parentIndex = (idx: string): string => String(Math.floor(Number(idx) / 100));
export const addressOf = (row: Row): Address => [row[0] ?? '', row[1] ?? '', row[2] ?? '', row[3] ?? ''];

const NO_ROW: Row = [];

/** What reads the fields of such rows by name. */
function viewOf(fields: Fields) {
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
  return View;
}

/** A record of texts whose fields are read by name. Values are decoded when asked for, once a row. */
export function record<const F extends Fields>(fields: F, size = 0) {
  let View: ReturnType<typeof viewOf> | undefined; // made for the first row: most kinds of rows are seldom read
  const views = new WeakMap<Row, object>();
  const at = Object.fromEntries(Object.entries(fields).map(([name, [index]]) => [name, index]));
  const length = Math.max(size, ...Object.values(at).map((index) => index + 1));

  return {
    fields,
    /** The index of each field. */
    at: at as { readonly [K in keyof F]: number },

    /** Never throws, whatever the row holds; no row reads as an empty one. The same row gives the same object. */
    read(given: Row | undefined): Values<F> & { readonly row: Row } {
      const row = given ?? NO_ROW;
      View ??= viewOf(fields);
      const held = views.get(row) ?? new View(row);
      views.set(row, held);
      return held as Values<F> & { readonly row: Row };
    },

    /** A copy of the row with these values; without a row, a new one whose other fields are "". */
    write(values: Partial<Values<F>>, row: Row = []): string[] {
      const written = [...row, ...Array(Math.max(0, length - row.length)).fill('')];
      for (const [name, value] of Object.entries(values)) {
        const [index, codec] = fields[name] ?? [];
        if (index !== undefined && codec) written[index] = value == null ? '' : codec.write(value);
      }
      return written;
    },
  };
}

/** How the rows of a component are read anew. */
interface Refreshing {
  /** For the component alone: a request that takes its hub and index, or whole requests. */
  own?: RefreshName | ((uid: string, idx: string) => readonly Refresh[]);
  /** For several of a hub at once: it takes all their indexes. */
  several?: RefreshName;
  /** For all that belongs to its system, half a second after its own. */
  system?: RefreshName;
}

interface Shape<T extends string, S extends string, F extends Fields, C> {
  group: string;
  /** Further groups that its rows stand in. */
  groups?: readonly string[];
  types: readonly T[];
  /** Types of the sensors and devices that it shows as copies of its own row, under groups of their own. */
  copies?: readonly S[];
  /** What a hub is asked for when somebody looks at it; false: it changes only by events and lists. */
  refresh: Refreshing | false;
  /** The system that must answer before each of several commands: its hub may doze off between them, and lose them. */
  asleep?: string;
  /** Types that take their time to show a change: motors, and whatever hangs behind an AC controller. */
  slow?: readonly T[];
  /** Types that people stand beside and wait for: always polled fast. */
  watched?: readonly T[];
  /** Types that tell where they are while they move, and the field that does. */
  travels?: { readonly types: readonly T[]; readonly field: keyof F & string };
  /** It can stand in a room. */
  inRooms?: true;
  /** Number of fields, where the last ones are reserved. */
  size?: number;
  /** Index and sub-address of what there is only once in a hub: its commands take any row of the hub. */
  only?: readonly string[];
  /** The field that every row ends with, however many its hub has before it. */
  last?: keyof F & string;
  /** Fields that some rows leave empty: what was known of them stays. */
  lasting?: readonly (keyof F & string)[];
  fields: F;
  commands?: C;
}

/** A kind of component: the layout of its rows, and the commands it takes with the field each one changes. */
export function family<
  const T extends string,
  const F extends Fields,
  const S extends string = never,
  const C extends Commands<Extract<keyof F | keyof typeof common, string>> = Record<never, never>,
>({ size, only = [], last, lasting = [], fields, commands, ...facts }: Shape<T, S, F, C>) {
  const { group } = facts;
  const layout = record({ ...common, ...fields } as Omit<typeof common, keyof F> & F, size);
  const entries: Fields = layout.fields;

  const shapeOf = (name: string) => {
    const { args = [], sets = [], also = {}, to = [] } = (commands?.[name] ?? {}) as CommandShape;
    const codecs = codecsOf(args);
    const targets = [sets].flat().map((target) => {
      const [field = '', member] = target.split('.');
      const [index, codec] = entries[field] ?? [-1, text];
      return { index, codec, member };
    });
    return { args, codecs, targets, also, to };
  };

  return {
    ...layout,
    ...facts,
    commands: (commands ?? {}) as C,

    /** The row with its last field in its place, however many stand before it. */
    whole(row: Row): Row {
      const place = last === undefined ? undefined : entries[last]?.[0];
      const isRead = row.length > Object.keys(common).length;
      if (place === undefined || !isRead || row.length === place + 1) return row;
      const others = row.slice(0, -1);
      return [...Array.from({ length: place }, (_, index) => others[index] ?? ''), row.at(-1) ?? ''];
    },

    /** The row as it stands once what it leaves out is taken from the one before. */
    completed(row: Row, before: Row): Row {
      const isMissing = (index: number, codec: AnyCodec) =>
        !row[index] || (codec.isJson === true && parseJson(row[index]) === undefined);
      const missing = lasting.flatMap((name) => {
        const [index, codec] = entries[name] ?? [-1, text];
        return before[index] && isMissing(index, codec) ? index : [];
      });
      if (missing.length === 0) return row;
      const length = Math.max(row.length, ...missing.map((index) => index + 1));
      return Array.from({ length }, (_, index) => (missing.includes(index) ? before : row)[index] ?? '');
    },

    /** The texts of a command to the component of this row. */
    command<N extends keyof C & string>(name: N, row: Row, ...values: ArgsOf<C[N]>): string[] {
      const { args, to } = shapeOf(name);
      const own = [group, ...only];
      const [uid, ...address] = addressOf(row);
      return [name, uid, ...address.map((part, i) => to[i] ?? own[i] ?? part), ...encode(args, values)];
    },

    /** What the row must show once the command has worked, for each field that tells. */
    expects(name: string, texts: readonly string[]): readonly Expectation[] {
      const { args, codecs, targets } = shapeOf(name);
      const values = decode(args, texts, () => true)?.map((text, i) => codecs[i]?.read(text)) ?? [];
      return targets.flatMap(({ index: field, codec: held, member }, i) => {
        const codec = codecs[i];
        const [value, next] = values.slice(i);
        if (!codec || value == null) return [];
        // No operator compares one part of a list.
        if (member) return held.members ? { field, operator: '=k', value: codec.write(value), member } : [];
        const operator = codec.confirmedBy ?? held.confirmedBy ?? '=';
        if (operator === '=f') return { field, operator, value: Number(value).toFixed(1) };
        if (operator === '=hmd') return { field, operator, value: `${codec.write(value)},${next}` };
        if (operator === '=rgb') return { field, operator, value: codec.write(value) };
        return { field, operator, value: held.write(value) };
      });
    },

    /** The row after the command; undefined when the hub refuses its arguments. */
    apply(name: string, row: Row, texts: readonly string[]): string[] | undefined {
      const { args, codecs, targets, also } = shapeOf(name);
      const isHeld = (place: number, value: unknown) => {
        const { index = -1, codec, member } = targets[place] ?? {};
        const held = codec?.read(row[index]);
        return value === (member ? (held as Record<string, unknown>)[member] : held);
      };
      const sent = decode(args, texts, isHeld);
      if (!sent) return undefined;
      const changed = layout.write({}, row);
      const values = sent.flatMap((part, i) => {
        const value = codecs[i]?.read(part);
        return (value != null && codecs[i]?.unpack?.(value)) || [value];
      });
      for (const [i, { index, codec, member }] of targets.entries()) {
        const value = values[i];
        if (value == null) continue;
        const part = member && codec.replace?.(changed[index], member, sent[i] ?? '');
        changed[index] = part ?? codec.write(value);
      }
      for (const [field, fixed] of Object.entries(also)) {
        const [index] = entries[field] ?? [];
        if (index !== undefined) changed[index] = fixed ?? '';
      }
      return changed;
    },
  };
}

export type Family = ReturnType<typeof family<string, Fields, string, Commands<string>>>;
/** What `read` gives for a family: `ValuesOf<typeof zone>`. */
export type ValuesOf<T extends { read(row: Row): unknown }> = ReturnType<T['read']>;
