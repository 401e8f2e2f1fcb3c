import { isObject } from './parse';

type Members = Readonly<Record<string, unknown>>;
type Change = (now: unknown, before: unknown, after: unknown) => unknown;

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/** Members that are the same before and after stay as they are now. */
function eachChanged(now: Members, before: Members, after: Members, change: Change): Members {
  const names = new Set([...Object.keys(now), ...Object.keys(after)]);
  const members = [...names].map((name) => {
    const [held, from, to] = [now[name], before[name], after[name]];
    return [name, isSame(from, to) ? held : change(held, from, to)] as const;
  });
  return Object.fromEntries(members.filter(([, value]) => value !== undefined));
}

/** The entries in the order that was chosen; what others have added comes last. */
const listed = (now: readonly unknown[], before: readonly unknown[], after: readonly unknown[]) => [
  ...after.filter((each) => now.includes(each) || !before.includes(each)),
  ...now.filter((each) => !before.includes(each) && !after.includes(each)),
];

function changed(now: unknown, before: unknown, after: unknown): unknown {
  if (Array.isArray(now) && Array.isArray(before) && Array.isArray(after)) return listed(now, before, after);
  if (!isObject(now) || !isObject(before) || !isObject(after)) return after;
  return eachChanged(now, before, after, (_now, _before, value) => value);
}

/**
 * What is stored now, with what somebody has changed of it between `before` and `after`: nobody takes back what others have
 * changed meanwhile. Lists and records are changed entry by entry.
 */
export const withChanges = <Draft extends object>(now: Draft, before: Draft, after: Draft): Draft =>
  eachChanged(now as Members, before as Members, after as Members, changed) as Draft;
