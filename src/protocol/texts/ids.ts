import { isObject, parseJson } from '../../values/parse';
import { type Codec, list } from '../codecs';

/**
 * The ids or keys of several things, joined by commas. Some libraries put a comma before the first and behind the last, or
 * write JSON: a list, or an object with each id as a member.
 */
export const ids: Codec<readonly string[]> = {
  ...list(),
  read(value) {
    const held = parseJson(value);
    const all = isObject(held) ? Object.keys(held) : Array.isArray(held) ? held.map(String) : list().read(value);
    return all.filter((id) => id !== '');
  },
};
