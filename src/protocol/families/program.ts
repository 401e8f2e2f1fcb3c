import { flag, int, list, text } from '../codecs';
import { family } from '../family';
import { daysFromMonday, startTime, times } from '../texts/schedule';

/** An irrigation program. Unused slots have a row too, named "Program n". */
export const program = family({
  group: '9',
  types: ['PROG'],
  refresh: { own: 'ReticPrograms', system: 'ReticSys' },
  fields: {
    pinPlace: [5, text], // site id, room id or ""
    enabled: [8, flag],
    times: [9, times], // a program has no stop
    days: [10, int()], // mask
    runtimes: [11, list('|', int(0, 240))], // minutes, an entry for each station
    running: [16, flag],
  },
  commands: {
    renameReticProg: { args: [text], sets: 'name', rests: 1000 },
    setReticProgStnRuntimes: { args: [int(0, 23), int(0, 240)] }, // station, minutes
    setReticProgTimeSettings: { args: [startTime, daysFromMonday], sets: ['times', 'days'] },
    toggleReticSchedule: { args: [flag], sets: 'enabled', rests: 500 },
  },
});
