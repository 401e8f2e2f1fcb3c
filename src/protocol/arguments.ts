/** The arguments of a command: typed values for callers, texts for the hub. */
import { clamp } from '../values/numbers';
import type { Codec, ValueOf } from './codecs';

export type AnyCodec = Codec<unknown>;
/** A codec takes a value from the caller; a text always goes out as it stands. */
export type Argument = AnyCodec | string;

export type ArgumentsOf<A> = A extends readonly [infer First, ...infer Rest]
  ? First extends string
    ? ArgumentsOf<Rest>
    : First extends { optional: true }
      ? [value?: NonNullable<ValueOf<First>>, ...rest: ArgumentsOf<Rest>]
      : [value: NonNullable<ValueOf<First>>, ...rest: ArgumentsOf<Rest>]
  : [];

/** An argument that may be left out; only others like it may follow. */
export const optional = <T>(codec: Codec<T>): Codec<T> & { optional: true } => ({ ...codec, optional: true });

/** An argument that goes out with this value where the component doesn't tell its own. */
export const usually = <T>(codec: Codec<T>, usual: NonNullable<T>): Codec<T> & { usual: NonNullable<T> } => ({
  ...codec,
  usual,
});

/** A value that nobody sets: it goes along with another one, as the component has it. */
export class Kept {
  constructor(readonly value: NonNullable<unknown>) {}
}

/** Hubs refuse what lies beyond a range, or do something of their own with it. What they have already is theirs. */
function heldTo({ range }: AnyCodec, value: NonNullable<unknown>): NonNullable<unknown> {
  if (value instanceof Kept) return value.value;
  return range && typeof value === 'number' ? clamp(value, ...range) : value;
}

export function encode(shape: readonly Argument[], values: readonly unknown[]): string[] {
  const rest = [...values];
  return shape.flatMap((argument) => {
    if (typeof argument === 'string') return argument;
    const value = rest.shift();
    if (value == null) return [];
    const text = argument.write(heldTo(argument, value));
    return argument.spread ? argument.spread.split(text) : text;
  });
}

const fits = (codec: AnyCodec, text: string, isAlone: boolean): boolean => {
  const value = codec.read(text);
  if (value === undefined) return false;
  if (!isAlone) return true; // it may only go along with another one
  const [low, high] = codec.range ?? [];
  return low === undefined || high === undefined || (Number(value) >= low && Number(value) <= high);
};

/** The text of each value that a command carries; undefined when they are too few or make no sense. */
export function decode(shape: readonly Argument[], texts: readonly string[]): string[] | undefined {
  const values: string[] = [];
  const isAlone = shape.filter((argument) => typeof argument !== 'string').length === 1;
  let next = 0;
  for (const argument of shape) {
    const { size = 1, join = (parts: readonly string[]) => parts[0] } =
      (typeof argument !== 'string' && argument.spread) || {};
    const parts = texts.slice(next, next + size);
    next += size;
    if (typeof argument === 'string') continue;
    const value = parts.length === size ? join(parts) : undefined;
    if (value === undefined) {
      if ('optional' in argument) break;
      return undefined;
    }
    if (!fits(argument, value, isAlone)) return undefined;
    values.push(value);
  }
  return values;
}
