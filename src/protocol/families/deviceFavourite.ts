import { flag, int, list, text } from '../codecs';
import { family } from '../family';
import { scheduleArgs } from '../schedule';

/** Device favourite. */
export const deviceFavourite = family({
  group: '6',
  types: ['FAV'],
  fields: {
    pinPlace: [5, text],
    enabled: [8, flag],
    times: [9, text], // as AC favourite; never set: "31|63|31|63"
    days: [10, int()], // day mask
    deviceSettings: [11, list('|')], // one entry per device index joined by "|", each ten values joined by ",": on, brightness, colour temperature, red, green, blue, effect, colour mode, effect speed, member "1"/"0". Blind: target position in the third value, position + 1 in the fourth
  },
  commands: {
    renameDevsFav: { args: [text], sets: 'name' },
    setDevsFavDevSettings: { args: [text] }, // 245 characters "1"/"0", character i = device i
    setDevsFavTimeSettings: { args: [...scheduleArgs] },
    toggleDevsSchedule: { args: [flag], sets: 'enabled' },
  },
});
