import { useState } from 'react';

/**
 * What a control shows: the owner's value, or what the user has chosen since. It falls back to the owner's value
 * whenever that or `reset` changes.
 */
export function useShownValue<Value>(value: Value, reset?: unknown) {
  const [given, setGiven] = useState({ value, reset });
  const [shown, setShown] = useState(value);
  if (Object.is(given.value, value) && Object.is(given.reset, reset)) return [shown, setShown] as const;
  setGiven({ value, reset });
  setShown(value);
  return [value, setShown] as const;
}

/** The last value that there was: a layer keeps its content while it fades out. */
export function useLastOf<Value>(value: Value | undefined): Value | undefined {
  const [last, setLast] = useState(value);
  if (value !== undefined && !Object.is(value, last)) setLast(value);
  return value ?? last;
}
