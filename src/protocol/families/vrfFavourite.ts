import { flag, int, text } from '../codecs';
import { family } from '../family';
import { scheduleArgs } from '../schedule';

/** VRF favourite. */
export const vrfFavourite = family({
  group: '44',
  types: ['VRFFAVOR'],
  fields: {
    pinPlace: [5, text],
    enabled: [8, flag],
    times: [9, text], // as AC favourite; never set: "31|63|31|63"
    days: [10, int()], // day mask
    unitSettings: [11, text], // index:member 1:on 1/0:mode code:fan code:setpoint hundredths:swing, joined by "|"
  },
  commands: {
    activateVrfFavor: {},
    renameVrfFavor: { args: [text], sets: 'name' },
    setVrfScheduleTimeSettings: { args: [...scheduleArgs] },
    setVrfScheduleUnitSettings: { args: [text] }, // entries as in the row, "" = none
    toggleVrfSchedule: { args: [flag], sets: 'enabled' },
  },
});
