import { flag, int, list, text } from '../codecs';
import { family } from '../family';

/** Irrigation program. */
export const program = family({
  group: '9',
  types: ['PROG'],
  fields: {
    pinPlace: [5, text],
    enabled: [8, flag],
    times: [9, text], // start hour|start minute|stop hour|stop minute; a program has no stop, its parts stay as last sent (never set: "255|255|31|63")
    days: [10, int()], // day mask
    runtimes: [11, list('|')], // minutes per station joined by "|"
    running: [16, flag],
  },
  commands: {
    renameReticProg: { args: [text], sets: 'name' },
    setReticProgStnRuntimes: { args: [int(0, 240)] },
    setReticProgTimeSettings: { args: [text] }, // hour, minute, 7 day flags Monday first
    toggleReticSchedule: { args: [flag], sets: 'enabled' },
  },
});
