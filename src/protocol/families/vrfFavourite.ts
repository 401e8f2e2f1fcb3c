import { flag, int, list, text } from '../codecs';
import { family } from '../family';
import { keptVrfUnit } from '../texts/favouriteSettings';
import { daysFromSunday, times } from '../texts/schedule';

/** A favourite of VRF fan-coil units: no command fills it. Unused slots have a row too, named "Favourite n". */
export const vrfFavourite = family({
  group: '44',
  types: ['VRFFAVOR'],
  refresh: { own: 'VrfFavor' },
  fields: {
    pinPlace: [5, text], // site id, room id or ""
    enabled: [8, flag],
    times: [9, times],
    days: [10, int()], // mask
    unitSettings: [11, list('|', keptVrfUnit)],
  },
  commands: {
    activateVrfFavor: {},
    renameVrfFavor: { args: [text], sets: 'name', rests: 1000 },
    setVrfScheduleTimeSettings: { args: [times, daysFromSunday], sets: ['times', 'days'] },
    toggleVrfSchedule: { args: [flag], sets: 'enabled', rests: 500 },
  },
});
