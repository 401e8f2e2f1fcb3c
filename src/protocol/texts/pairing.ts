/** What hubs answer when they are asked to pair something: {"LiPair":{"Type":1,"Index":4}}, or a text with "OK" in it. */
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

interface Joined {
  /** The hub's own word for its kind. */
  type: number;
  group?: string;
  idx: string;
  /** As people count those of its kind. */
  number: number;
}

/**
 * What has joined the hub. "nothing": none has answered so far. A kind that nobody knows has no group. Undefined: the hub
 * hasn't said anything that makes sense.
 */
export function componentPaired(reply: string): 'nothing' | Joined | undefined {
  const answer = parseJson(reply);
  const found = isObject(answer) && isObject(answer.LiPair) ? answer.LiPair : {};
  const [type, index = Number.NaN] = [found.Type, found.Index].map((value) => readNumber(String(value)));
  if (type === 0) return 'nothing';
  const group = groups[type as keyof typeof groups];
  if (type === undefined || (group && Number.isNaN(index))) return undefined;
  // A power device is known by its circuits.
  return { type, group, idx: String(group === powerChannel.group ? index * CIRCUITS : index), number: index + 1 };
}

/** Sensors and other accessories join no group of their own. */
export const isAccessoryPaired = (reply: string): boolean => reply.includes('OK');
