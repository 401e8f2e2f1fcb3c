import { flag, int, text } from '../codecs';
import { family } from '../family';
import { scheduleArgs } from '../schedule';

/** Local scene. */
export const localScene = family({
  group: '13',
  types: ['SCENELOCAL'],
  fields: {
    pinPlace: [5, text],
    enabled: [8, flag],
    times: [9, text], // as AC favourite; never set: "31|63|31|63"
    days: [10, int()], // day mask
    members: [11, text], // 8 slots joined by "|": slot 0 AC favourite, 5 device favourite, 6 program, 7 split favourite; "15" or "9" = empty. Never an empty text
  },
  commands: {
    activateSceneLocal: {},
    renameSceneLocal: { args: [text], sets: 'name' },
    setSceneLocalSchedule: { args: [...scheduleArgs] },
    setSceneLocalSettings: { args: [text] }, // 8 or 10 slots, one argument each
    toggleSceneLocalSchedule: { args: [flag], sets: 'enabled' },
  },
});
