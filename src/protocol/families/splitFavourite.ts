import { flag, int, setpoint, text } from '../codecs';
import { family } from '../family';
import { scheduleArgs } from '../schedule';

/** Split favourite. */
export const splitFavourite = family({
  group: '29',
  types: ['SPLITFAV'],
  fields: {
    pinPlace: [5, text],
    enabled: [8, flag],
    times: [9, text], // as AC favourite; never set: "31|63|31|63"
    days: [10, int()], // day mask
    unitSettings: [11, setpoint], // one entry per unit joined by "|": index:on 1/0:mode code:fan code:setpoint hundredths:swing. Unit not in the favourite: "-1:0:0:0:0:0"
  },
  commands: {
    activateSplitFav: {},
    renameSplitFave: { args: [text], sets: 'name' },
    setSplitScheduleTimeSettings: { args: [...scheduleArgs] },
    setSplitScheduleUnitSettings: { args: [text] }, // one "1"/"0" per split unit joined by "|"
    toggleSplitSchedule: { args: [flag], sets: 'enabled' },
  },
});
