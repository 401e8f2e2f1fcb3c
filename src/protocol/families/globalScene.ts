import { text } from '../codecs';
import { family } from '../family';
import { sceneSchedule } from '../texts/sceneSchedule';

/** A scene that the cloud account holds; it may span several hubs. */
export const globalScene = family({
  group: '33',
  types: ['SCENEGLOBAUX'],
  refresh: { own: () => [['GlobauxScenes']] },
  fields: {
    pinPlace: [5, text], // site id, room id or ""
    owner: [8, text], // "" own; "First Last": shared by somebody, may only be looked at
    schedule: [9, sceneSchedule],
    member1: [10, text], // from here on a member a field: member key|||value as JSON
  },
});
