/**
 * What hubs answer when they are asked to pair something: {"LiPair":{"Type":1,"Index":4}} for what becomes a component of its
 * own, {"RfPair":{"Type":8}} or a text with "OK" in it for what belongs to another one.
 */
import { isObject, parseJson, readNumber } from '../../values/parse';
import { device } from '../families/device';
import { irrigationSystem } from '../families/irrigationSystem';
import { powerChannel } from '../families/powerChannel';
import { splitUnit } from '../families/splitUnit';
import { wallSwitch } from '../families/wallSwitch';
import { CIRCUITS } from '../words/meters';

/** What can answer, with the group that it joins. */
const groups = {
  1: device.group,
  2: wallSwitch.group,
  6: irrigationSystem.group,
  8: powerChannel.group,
  9: splitUnit.group,
} as const;

/** Where the row stands of the nth that a hub has taken in, unless its place is its number. */
const indexes: Readonly<Record<string, (nth: number) => number>> = {
  // All controllers make up one system.
  [irrigationSystem.group]: () => 0,
  // A power device is known by its circuits.
  [powerChannel.group]: (nth) => nth * CIRCUITS,
};

interface Joined {
  /** The hub's own word for its kind. */
  type: number;
  group?: string;
  idx: string;
  /** Its place among those of its kind, as people count. */
  number: number;
}

function numbersOf(reply: string, key: 'LiPair' | 'RfPair') {
  const answer = parseJson(reply);
  const found = isObject(answer) && isObject(answer[key]) ? answer[key] : {};
  return [found.Type, found.Index].map((value) => readNumber(String(value)));
}

/**
 * What has joined the hub. "nothing": none has answered so far. A kind that nobody knows has no group. Undefined: the hub
 * hasn't said anything that makes sense.
 */
export function componentPaired(reply: string): 'nothing' | Joined | undefined {
  const [type, index = Number.NaN] = numbersOf(reply, 'LiPair');
  if (type === 0) return 'nothing';
  const group = groups[type as keyof typeof groups];
  if (type === undefined || (group && Number.isNaN(index))) return undefined;
  return { type, group, idx: String(indexes[group ?? '']?.(index) ?? index), number: index + 1 };
}

/** Sensors and other accessories join no group of their own. */
export const isAccessoryPaired = (reply: string): boolean => reply.includes('OK') || !!numbersOf(reply, 'RfPair')[0];
