import { flag, int, object, secret, text, texts } from '../codecs';
import { record } from '../family';
import { weather } from './weather';

type CodecsOf<F> = { readonly [K in keyof F]: F[K] extends readonly [number, infer C] ? C : never };

const weatherMembers = Object.fromEntries(
  Object.entries(weather.fields).map(([name, [, codec]]) => [name, codec]),
) as CodecsOf<typeof weather.fields>;

const members = object(weatherMembers);
const weatherNow: typeof members = {
  ...members,
  read(text) {
    const now = members.read(text);
    return { ...now, ...weather.corrected(now) };
  },
};

/** A hub in the home header: the row of its AC system, else of its device system, with these fields replaced. */
export const headerSystem = record({
  uid: [0, text],
  sub: [1, text],
  idx: [2, text],
  proto: [3, text],
  statusJson: [
    4,
    object({
      local: int(), // the hub is reachable when local + online is above 0
      online: int(),
      user: text,
      installercode: secret,
      brandnew: flag,
      name: text,
      modules: texts, // "Halvio", "Lumbrel", "Sprell", "Voltrin", "Split", "HotWater", "VRF"
    }),
  ],
  environmentJson: [5, object({ wx: weatherNow })],
  Type: [6, text],
  name: [7, text],
});
