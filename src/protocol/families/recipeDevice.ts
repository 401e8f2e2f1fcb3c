import { secret, text } from '../codecs';
import { record } from '../family';

/** Something that recipes may react to or act on: a component, or a service such as weather or clock. */
export const recipeDevice = record({
  uid: [0, text],
  group: [1, text], // services: "12" weather, "16" air quality, "19" speaker, "26" clock, "27" messages, "31" air purifier, "32" places
  idx: [2, text],
  proto: [3, text],
  placeKey: [4, text], // of weather
  category: [5, text], // "Aircon", "Lighting", "Weather" …
  name: [6, text],
  key: [7, secret], // messages: the account's posting key; clock: part of the member key
});
