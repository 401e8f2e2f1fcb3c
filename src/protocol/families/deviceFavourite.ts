import { flag, int, list, text } from '../codecs';
import { family } from '../family';
import { keptDevice } from '../texts/favouriteSettings';
import { daysFromMonday, times } from '../texts/schedule';

/** A favourite of a hub's lights and devices. Unused slots have a row too, named "Favourite n". */
export const deviceFavourite = family({
  group: '6',
  types: ['FAV'],
  asleep: '3',
  refresh: { own: (uid, idx) => [['DevicesFavs', uid, idx, '0']], system: 'DevicesSys' },
  fields: {
    pinPlace: [5, text], // site id, room id or ""
    enabled: [8, flag],
    times: [9, times],
    days: [10, int()], // mask
    deviceSettings: [11, list('|', keptDevice)], // by device index
  },
  commands: {
    renameDevsFav: { args: [text], sets: 'name', rests: 1000 },
    setDevsFavDevSettings: { args: [text], rests: 3000 }, // 245 signs, "1" where the device of that index is a member
    setDevsFavTimeSettings: { args: [times, daysFromMonday], sets: ['times', 'days'], rests: 3000 },
    toggleDevsSchedule: { args: [flag], sets: 'enabled', rests: 500 },
  },
});
