import { flag, int, text } from '../codecs';
import { family } from '../family';
import { memberSlots } from '../texts/memberSlots';
import { daysFromSunday, times } from '../texts/schedule';

/** A scene that a hub holds: what it runs has to be run one by one. Unused slots have a row too, named "Scene n". */
export const localScene = family({
  group: '13',
  types: ['SCENELOCAL'],
  refresh: { own: 'SceneLocal' },
  fields: {
    pinPlace: [5, text], // site id, room id or ""
    enabled: [8, flag],
    times: [9, times],
    days: [10, int()], // mask
    members: [11, memberSlots],
  },
  commands: {
    renameSceneLocal: { args: [text], sets: 'name', rests: 1000 },
    setSceneLocalSchedule: { args: [times, daysFromSunday], sets: ['times', 'days'] },
    setSceneLocalSettings: { args: [memberSlots], sets: 'members', rests: 3000 },
    toggleSceneLocalSchedule: { args: [flag], sets: 'enabled', rests: 500 },
  },
});
