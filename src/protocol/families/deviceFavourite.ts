import { flag, int, joined, list, text } from '../codecs';
import { family } from '../family';
import { daysFromMonday, times } from '../schedule';

/** What a device does in the favourite. A blind: its position in `colourTemp`, the position + 1 in `red`. */
const deviceSettings = joined(',', {
  on: flag,
  brightness: int(0, 100),
  colourTemp: int(0, 100),
  red: int(0, 255),
  green: int(0, 255),
  blue: int(0, 255),
  effect: int(0, 8),
  colourMode: flag,
  effectSpeed: int(0, 3),
  member: flag,
});

/** A favourite of a hub's lights and devices. Unused slots have a row too, named "Favourite n". */
export const deviceFavourite = family({
  group: '6',
  types: ['FAV'],
  fields: {
    pinPlace: [5, text], // site id, room id or ""
    enabled: [8, flag],
    times: [9, times],
    days: [10, int()], // mask
    deviceSettings: [11, list('|', deviceSettings)], // by device index
  },
  commands: {
    renameDevsFav: { args: [text], sets: 'name' },
    setDevsFavDevSettings: { args: [text] }, // 245 signs, "1" where the device of that index is a member
    setDevsFavTimeSettings: { args: [times, daysFromMonday], sets: ['times', 'days'] },
    toggleDevsSchedule: { args: [flag], sets: 'enabled' },
  },
});
