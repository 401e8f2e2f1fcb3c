import { flag, int, joined, list, setpoint, text } from '../codecs';
import { family } from '../family';
import { daysFromSunday, times } from '../schedule';

const unitSettings = joined(':', {
  index: int(), // -1: not a member
  on: flag,
  mode: int(0, 7), // see `acunitModeMap`
  fan: int(0, 7), // see `splitFanSpeeds`
  setpoint,
  swing: int(0, 3),
});

/** A favourite of split units. Unused slots have a row too, named "Favourite n". */
export const splitFavourite = family({
  group: '29',
  types: ['SPLITFAV'],
  fields: {
    pinPlace: [5, text], // site id, room id or ""
    enabled: [8, flag],
    times: [9, times],
    days: [10, int()], // mask
    unitSettings: [11, list('|', unitSettings)], // by unit index
  },
  commands: {
    activateSplitFav: {},
    renameSplitFave: { args: [text], sets: 'name' },
    setSplitScheduleTimeSettings: { args: [times, daysFromSunday], sets: ['times', 'days'] },
    setSplitScheduleUnitSettings: { args: [list('|', flag)] }, // members by unit index
    toggleSplitSchedule: { args: [flag], sets: 'enabled' },
  },
});
