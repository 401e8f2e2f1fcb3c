import { parseJson } from '../../values/parse';
import type { Row } from '../family';
import { ACCOUNT } from '../places';
import type { Times } from '../texts/schedule';

const scene = (slot: string, operation: string, record: string) => [
  'manageScene',
  'X',
  ACCOUNT,
  slot,
  operation,
  record,
];

/** [name, { hub: { member key: value } }] */
function record(name: string, members: Row): string {
  const hubs: Record<string, Record<string, unknown>> = {};
  for (const member of members) {
    const [key = '', value] = member.split('|||');
    const [uid = ''] = key.split('_');
    hubs[uid] = { ...hubs[uid], [key]: parseJson(value) };
  }
  return JSON.stringify([name, hubs]);
}

const hourAndMinute = (time: { hour: number; minute: number } | undefined) =>
  String(time ? time.hour * 100 + time.minute : 3163);

/**
 * Commands for the scenes that the cloud account holds. A scene's slot is field 2 of its row; its members are texts as
 * the row has them, see `texts/sceneRecord.ts`.
 */
export const manageScene = {
  add: (name: string, members: Row) => scene('-1', 'Add', record(name, members)),
  update: (slot: string, name: string, members: Row) => scene(slot, 'Updt', record(name, members)),
  /** The scene's name alone (no JSON, whatever the brackets say), or with the members that an update has just sent. */
  rename: (slot: string, name: string, members?: Row) =>
    scene(slot, 'Rename', members ? record(name, members) : `[${name}]`),
  remove: (slot: string) => scene(slot, 'Del', '[]'),
  run: (slot: string) => scene(slot, 'Run', '[]'),

  enableSchedule: ([uid = '', , slot = '']: Row, enabled: boolean) => [
    'toggleGlobalSceneSchedule',
    'X',
    uid,
    slot,
    'ToggleGlobalSceneSchedule',
    JSON.stringify([enabled ? '1' : '0']),
  ],
  schedule: ([uid = '', , slot = '']: Row, { start, stop }: Times, days: number) => [
    'setGlobalSceneScheduleTimeSettings',
    'X',
    uid,
    slot,
    'SetGlobalSceneScheduleTimeSettings',
    JSON.stringify([hourAndMinute(start), hourAndMinute(stop), String(days)]),
  ],
};
