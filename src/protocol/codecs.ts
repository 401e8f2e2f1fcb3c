/**
 * How the texts of rows and commands stand for values. Reading never throws and never yields NaN:
 * a text that makes no sense reads as undefined (numbers, words), "" (texts) or false (flags).
 */
export interface Codec<T> {
  read(text: string | undefined): T;
  write(value: NonNullable<T>): string;
  /** How a row confirms a value that was sent; the texts are equal unless said otherwise. */
  confirmedBy?: '=f';
  /** Values worth trying: the ends of the range, each word of a list. */
  samples: readonly NonNullable<T>[];
}

/** Decimal numbers only: no blanks, no "1e3", no "0x10", no lone sign. */
const DECIMAL = /^-?\d{1,15}(\.\d{1,6})?$/;

export function readNumber(text: unknown): number | undefined {
  return typeof text === 'string' && DECIMAL.test(text) ? Number(text) : undefined;
}

function number(
  read: (value: number) => number | undefined,
  write: (value: number) => string,
  samples: readonly number[],
): Codec<number | undefined> {
  return {
    read: (text) => {
      const value = readNumber(text);
      return value === undefined ? undefined : read(value);
    },
    write: (value) => (Number.isFinite(value) ? write(value) : ''),
    samples,
  };
}

const whole = (value: number) => String(Math.round(value));
const oneDecimal = (value: number) => (Math.round(value * 10) / 10).toFixed(1);

export const text: Codec<string> = {
  read: (value) => (typeof value === 'string' ? value : ''),
  write: String,
  samples: ['Kim'],
};

/** A password, token or code: never logged, never in an address, never in clear storage. */
export const secret: Codec<string> = { ...text, samples: ['1234'] };

/** "1" and "0". */
export const flag: Codec<boolean> = {
  read: (value) => value === '1',
  write: (value) => (value ? '1' : '0'),
  samples: [true, false],
};

/** "true" and "false". */
export const truth: Codec<boolean> = {
  read: (value) => value === 'true',
  write: String,
  samples: [true, false],
};

/** "On" and "Off". */
export const onOff: Codec<boolean> = {
  read: (value) => value === 'On',
  write: (value) => (value ? 'On' : 'Off'),
  samples: [true, false],
};

export const int = (low = 0, high = low + 1): Codec<number | undefined> => number((n) => n, whole, [low, high]);

/** Degrees with one decimal, as setpoint commands carry them. */
export const degrees = (low = 16, high = 30) => number((n) => n, oneDecimal, [low, high]);

/** A measured temperature in degrees; "0" means that there is none. */
export const reading = number((n) => n || undefined, oneDecimal, [21.5]);

/** A setpoint or limit: hundredths of a degree, from some hubs whole degrees. Zero and less is no limit. */
export const setpoint: Codec<number | undefined> = {
  ...number(
    (n) => (n > 100 ? n / 100 : n > 0 ? n : undefined),
    (value) => whole(value * 100),
    [16, 24.5],
  ),
  confirmedBy: '=f',
};

/** Always hundredths, also below 100. */
export const hundredths = (low = 1, high = 2) =>
  number(
    (n) => n / 100,
    (value) => whole(value * 100),
    [low, high],
  );

export const tenths = (low = -5, high = 5) =>
  number(
    (n) => n / 10,
    (value) => whole(value * 10),
    [low, high],
  );

/** One of these words; anything else reads as undefined. */
export function oneOf<const Words extends readonly string[]>(...words: Words): Codec<Words[number] | undefined> {
  return {
    read: (value) => words.find((word) => word === value),
    write: String,
    samples: words,
  };
}

/** Texts joined by a sign. The empty text holds none. */
export const list = (sign = ','): Codec<readonly string[]> => ({
  read: (value) => (typeof value === 'string' && value !== '' ? value.split(sign) : []),
  write: (value) => value.join(sign),
  samples: [['1', '2']],
});

export function parseJson(value: unknown): unknown {
  if (typeof value !== 'string') return undefined;
  try {
    return JSON.parse(value);
  } catch {
    return undefined;
  }
}

export type JsonObject = Readonly<Record<string, unknown>>;

export const isObject = (value: unknown): value is JsonObject =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** A JSON object; anything else reads as an empty one. */
export const json: Codec<JsonObject> = {
  read: (value) => {
    const parsed = parseJson(value);
    return isObject(parsed) ? parsed : {};
  },
  write: (value) => JSON.stringify(value),
  samples: [{ a: 1 }],
};
