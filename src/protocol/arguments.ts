/** The arguments of a command: typed values for callers, texts for the hub. */
import { clamp } from '../values/numbers';
import type { Codec, ValueOf } from './codecs';

export type AnyCodec = Codec<unknown>;
/** A codec takes a value from the caller; a text always goes out as it stands. */
export type Argument = AnyCodec | string;

/** What stands for the values that callers give. */
export const codecsOf = (shape: readonly Argument[]): readonly AnyCodec[] =>
  shape.filter((argument): argument is AnyCodec => typeof argument !== 'string');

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

const isWithin = ({ range }: AnyCodec, value: unknown): boolean =>
  !range || (Number(value) >= range[0] && Number(value) <= range[1]);

/**
 * The text of each value that a command carries; undefined when they are too few or make no sense. `isHeld` tells of a value
 * beyond its range whether the component has it already: then it only goes along.
 */
export function decode(
  shape: readonly Argument[],
  texts: readonly string[],
  isHeld: (place: number, value: unknown) => boolean,
): string[] | undefined {
  const values: string[] = [];
  let next = 0;
  for (const argument of shape) {
    const { size = 1, join = (parts: readonly string[]) => parts[0] } =
      (typeof argument !== 'string' && argument.spread) || {};
    const parts = texts.slice(next, next + size);
    next += size;
    if (typeof argument === 'string') continue;
    const text = parts.length === size ? join(parts) : undefined;
    if (text === undefined) {
      if ('optional' in argument) break;
      return undefined;
    }
    const value = argument.read(text);
    if (value === undefined || !(isWithin(argument, value) || isHeld(values.length, value))) return undefined;
    values.push(text);
  }
  return values;
}
