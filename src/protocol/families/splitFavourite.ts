import { flag, int, list, text } from '../codecs';
import { family } from '../family';
import { keptSplitUnit } from '../texts/favouriteSettings';
import { daysFromSunday, times } from '../texts/schedule';

/** A favourite of split units. Unused slots have a row too, named "Favourite n". */
export const splitFavourite = family({
  group: '29',
  types: ['SPLITFAV'],
  refresh: { own: 'SplitFave' },
  fields: {
    pinPlace: [5, text], // site id, room id or ""
    enabled: [8, flag],
    times: [9, times],
    days: [10, int()], // mask
    unitSettings: [11, list('|', keptSplitUnit)], // by unit index
  },
  commands: {
    activateSplitFav: {},
    renameSplitFave: { args: [text], sets: 'name', rests: 1000 },
    setSplitScheduleTimeSettings: { args: [times, daysFromSunday], sets: ['times', 'days'], rests: 3000 },
    setSplitScheduleUnitSettings: { args: [list('|', flag)], rests: 3000 }, // members by unit index
    toggleSplitSchedule: { args: [flag], sets: 'enabled', rests: 500 },
  },
});
