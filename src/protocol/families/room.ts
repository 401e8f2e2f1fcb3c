import { list, text } from '../codecs';
import { record } from '../family';

/** Room. */
export const room = record({
  siteId: [0, text], // two digits
  roomNo: [1, text], // "0".."30"; room id = siteId × 100 + roomNo
  name: [4, text], // up to 30 characters
  photo: [5, text], // "" = none, "1" = stored
  devices: [6, list()], // component keys joined by ","
  scenes: [7, list()], // scene keys pinned to the room joined by ","
});
