import { flag, int, joined, list, setpoint, text } from '../codecs';
import { family } from '../family';
import { daysFromSunday, times } from '../schedule';

const unitSettings = list(
  '|',
  joined(':', {
    index: int(0, 15),
    member: flag,
    on: flag,
    mode: int(0, 7), // see `acunitModeMap`
    fan: int(0, 99), // see `acunitFanMap`
    setpoint,
    swing: int(0, 3),
  }),
);

/** A favourite of VRF fan-coil units. Unused slots have a row too, named "Favourite n". */
export const vrfFavourite = family({
  group: '44',
  types: ['VRFFAVOR'],
  fields: {
    pinPlace: [5, text], // site id, room id or ""
    enabled: [8, flag],
    times: [9, times],
    days: [10, int()], // mask
    unitSettings: [11, unitSettings],
  },
  commands: {
    activateVrfFavor: {},
    renameVrfFavor: { args: [text], sets: 'name' },
    setVrfScheduleTimeSettings: { args: [times, daysFromSunday], sets: ['times', 'days'] },
    setVrfScheduleUnitSettings: { args: [unitSettings], sets: 'unitSettings' },
    toggleVrfSchedule: { args: [flag], sets: 'enabled' },
  },
});
