/**
 * How the texts of rows and commands stand for values. Reading never throws and never yields NaN:
 * a text that makes no sense reads as undefined (numbers, words), "" (texts) or false (flags).
 */

import { clamp } from '../values/numbers';
import { isObject, type JsonObject, parseJson, readNumber } from '../values/parse';

export interface Codec<T> {
  read(text: string | undefined): T;
  write(value: NonNullable<T>): string;
  /** How a row confirms a value that was sent; the texts are equal unless said otherwise. */
  confirmedBy?: '=f' | '=hmd' | '=rgb' | '=%';
  /** Limits of an argument, in values. Rows may go beyond them. */
  range?: readonly [low: number, high: number];
  /** An argument that commands carry as several texts. */
  spread?: { size: number; split(text: string): readonly string[]; join(texts: readonly string[]): string };
  /** An argument whose parts go to fields of their own. */
  unpack?(value: NonNullable<T>): readonly unknown[];
  /** The field's text after one member or one part of it changed. */
  replace?(text: string | undefined, member: string, part: string): string;
  /** Never logged, never in an address, never in clear storage. */
  isSecret?: true;
  /** The members of a JSON object. */
  members?: Readonly<Record<string, Codec<unknown>>>;
  /** Its text is JSON, which stands in other JSON without quotes. */
  isJson?: true;
  /** Values worth trying: the ends of the range, each word of a list. */
  samples: readonly NonNullable<T>[];
}

export type ValueOf<C> = C extends Codec<infer T> ? T : never;

/** A number that rows and commands carry multiplied by `scale`. */
function number(low: number | undefined, high: number | undefined, scale = 1, digits = 0): Codec<number | undefined> {
  return {
    read: (text) => {
      const value = readNumber(text);
      return value === undefined ? undefined : value / scale;
    },
    write: (value) => {
      const steps = Math.round(value * scale * 10 ** digits);
      return Number.isFinite(steps) ? (steps / 10 ** digits).toFixed(digits) : '';
    },
    ...(low !== undefined && high !== undefined && { range: [low, high] }),
    samples: [low ?? 0, high ?? 1],
  };
}

/** A field that some hubs let run beyond its range: there it's at the end. */
export const bounded = (codec: Codec<number | undefined>): Codec<number | undefined> => ({
  ...codec,
  read(text) {
    const value = codec.read(text);
    return value === undefined || !codec.range ? value : clamp(value, ...codec.range);
  },
});

export const int = (low?: number, high?: number) => number(low, high);

/** Degrees with one decimal, as setpoint commands carry them. */
export const degrees = (low?: number, high?: number) => number(low, high, 1, 1);

/** Always hundredths, also below 100. */
export const hundredths = (low?: number, high?: number) => number(low, high, 100);

export const tenths = (low?: number, high?: number) => number(low, high, 10);

/** Some hubs write temperatures in degrees, others in hundredths: nothing in a house has more than a hundred degrees. */
const inDegrees = (value: number) => (Math.abs(value) > 100 ? value / 100 : value);

/** A measured temperature; "0" means that there is none. */
export const reading: Codec<number | undefined> = {
  read: (text) => inDegrees(readNumber(text) ?? 0) || undefined,
  write: (value) => (value ? degrees().write(value) : '0'),
  samples: [21.5],
};

/** A setpoint or limit. Zero and less is no limit. */
export const setpoint: Codec<number | undefined> = {
  ...hundredths(),
  read: (text) => {
    const value = readNumber(text) ?? 0;
    return value > 0 ? inDegrees(value) : undefined;
  },
  confirmedBy: '=f',
  samples: [16, 24.5],
};

/** red × 65536 + green × 256 + blue. Rows have a field for each of the three. */
export const packedColour: Codec<number | undefined> = {
  ...int(0, 0xffffff),
  confirmedBy: '=rgb',
  unpack: (colour) => [(colour >> 16) & 255, (colour >> 8) & 255, colour & 255],
  samples: [0xff8000],
};

export const text: Codec<string> = {
  read: (value) => (typeof value === 'string' ? value : ''),
  write: String,
  samples: ['Kim'],
};

/** A password, token or code: never logged, never in an address, never in clear storage. */
export const secret: Codec<string> = { ...text, isSecret: true, samples: ['1234'] };

function either(yes: string, no: string): Codec<boolean> {
  return { read: (value) => value === yes, write: (value) => (value ? yes : no), samples: [true, false] };
}

/** Some write a flag as a number, some as a word. */
const saysYes = (text: string | undefined) => text === '1' || text === 'true';
const saysNo = (text: string | undefined) => text === '0' || text === 'false';

export const flag: Codec<boolean> = { ...either('1', '0'), read: saysYes };
export const truth: Codec<boolean> = { ...either('true', 'false'), read: saysYes };
export const onOff = either('On', 'Off');

/** What other makers have one word for, and several for the opposite. */
const unless = (no: string, yes: string): Codec<boolean> => ({ ...either(yes, no), read: (value) => !saysNo(value) });
export const unlessZero = unless('0', '1');
export const unlessFalse = unless('false', 'true');

/** A flag that is "" where the hub or unit doesn't offer it. */
export const offeredFlag: Codec<boolean | undefined> = {
  ...flag,
  read: (value) => saysYes(value) || (saysNo(value) ? false : undefined),
};

/** One of these words; anything else reads as undefined. */
export function oneOf<const Words extends readonly string[]>(...words: Words): Codec<Words[number] | undefined> {
  return { read: (value) => words.find((word) => word === value), write: String, samples: words };
}

/** Names that travel as codes. */
export function coded<const Codes extends Readonly<Record<string, string>>>(
  codes: Codes,
): Codec<(keyof Codes & string) | undefined> {
  const names = Object.keys(codes);
  return {
    read: (value) => names.find((name) => codes[name] === value),
    write: (name) => codes[name] ?? '',
    samples: names,
  };
}

/** Values joined by a sign. The empty text holds none. */
export function list<T = string>(sign = ',', item = text as Codec<T>): Codec<readonly T[]> {
  const split = (value: string | undefined) => (typeof value === 'string' && value !== '' ? value.split(sign) : []);
  return {
    read: (value) => split(value).map(item.read),
    write: (values) => values.map((value) => (value == null ? '' : item.write(value))).join(sign),
    replace: (value, place, part) => {
      const parts = split(value);
      parts[Number(place)] = part;
      return Array.from(parts, (held) => held ?? '').join(sign);
    },
    samples: [item.samples as readonly T[]],
  };
}

type Parts = Readonly<Record<string, Codec<unknown>>>;
type PartValues<P extends Parts> = { readonly [K in keyof P]: ValueOf<P[K]> };

/** Values of different kinds in one text, joined by a sign in this order. */
export function joined<const P extends Parts>(sign: string, parts: P): Codec<PartValues<P>> {
  const entries = Object.entries(parts);
  return {
    read: (value) => {
      const texts = typeof value === 'string' ? value.split(sign) : [];
      return Object.fromEntries(entries.map(([name, codec], i) => [name, codec.read(texts[i])])) as PartValues<P>;
    },
    write: (value) =>
      entries.map(([name, codec]) => (value[name] == null ? '' : codec.write(value[name] as object))).join(sign),
    samples: [Object.fromEntries(entries.map(([name, codec]) => [name, codec.samples[0]])) as PartValues<P>],
  };
}

const readObject = (value: string | undefined): JsonObject => {
  const parsed = parseJson(value);
  return isObject(parsed) ? parsed : {};
};

const textOf = (value: unknown) => {
  if (value == null) return undefined;
  if (typeof value === 'boolean') return value ? '1' : '0';
  return typeof value === 'object' ? JSON.stringify(value) : String(value);
};

/** A JSON object whose members are read like fields, whether hubs write them as numbers or as texts. */
export function object<const M extends Parts>(members: M): Codec<PartValues<M>> {
  const entries = Object.entries(members);
  return {
    read: (value) => {
      const held = readObject(value);
      return Object.fromEntries(
        entries.map(([name, codec]) => [name, codec.read(textOf(held[name]))]),
      ) as PartValues<M>;
    },
    write: (value) =>
      JSON.stringify(
        Object.fromEntries(
          entries.flatMap(([name, codec]) => {
            const member: unknown = value[name];
            if (member == null) return [];
            const written = codec.write(member);
            return [[name, codec.isJson ? JSON.parse(written) : written]];
          }),
        ),
      ),
    replace: (value, member, part) => JSON.stringify({ ...readObject(value), [member]: part }),
    members,
    isJson: true,
    samples: [Object.fromEntries(entries.map(([name, codec]) => [name, codec.samples[0]])) as PartValues<M>],
  };
}

/** A JSON array of texts. */
export const texts: Codec<readonly string[]> = {
  read: (value) => {
    const parsed = parseJson(value);
    return Array.isArray(parsed) ? parsed.map((entry) => textOf(entry) ?? '') : [];
  },
  write: (values) => JSON.stringify(values),
  isJson: true,
  samples: [['Kim', 'Lou']],
};
