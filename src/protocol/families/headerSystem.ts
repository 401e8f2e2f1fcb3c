import { json } from '../codecs';
import { record } from '../family';

/** Header system. */
export const headerSystem = record({
  statusJson: [4, json], // {"local": n, "online": n, "user": text, "installercode": text, "brandnew": 0/1, "name": text, "modules": ["Halvio", "Lumbrel", "Sprell", "Voltrin", "Split", "HotWater", "VRF"]}; reachable when local + online is above 0
  environmentJson: [5, json], // {"wx": {…}}, members of weather
});
