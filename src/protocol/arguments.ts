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

/** Hubs refuse what lies beyond a range, or do something of their own with it. */
const heldTo = ({ range }: AnyCodec, value: NonNullable<unknown>): NonNullable<unknown> =>
  range && typeof value === 'number' ? clamp(value, ...range) : value;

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

const fits = (codec: AnyCodec, text: string): boolean => {
  const value = codec.read(text);
  if (value === undefined) return false;
  const [low, high] = codec.range ?? [];
  return low === undefined || high === undefined || (Number(value) >= low && Number(value) <= high);
};

/** The text of each value that a command carries; undefined when they are too few or make no sense. */
export function decode(shape: readonly Argument[], texts: readonly string[]): string[] | undefined {
  const values: string[] = [];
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
    if (!fits(argument, value)) return undefined;
    values.push(value);
  }
  return values;
}
