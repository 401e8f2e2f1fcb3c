import { globalScene } from '../families/globalScene';
import type { Expectation, Row } from '../family';
import { type Times, times } from '../texts/schedule';

/** What a scene does on each hub: by hub, then by member key, the values to set. */
export type SceneMembers = Readonly<Record<string, Readonly<Record<string, readonly ['%0', readonly unknown[]]>>>>;

const scene = (slot: string, operation: string, record: string) => [
  'manageScene',
  'X',
  '999999999',
  slot,
  operation,
  record,
];
const record = (name: string, members: SceneMembers) => JSON.stringify([name, members]);

const hourAndMinute = (time: { hour: number; minute: number } | undefined) =>
  String(time ? time.hour * 100 + time.minute : 3163);

/** Commands for the scenes that the cloud account holds. A scene's slot is field 2 of its row. */
export const manageScene = {
  add: (name: string, members: SceneMembers) => scene('-1', 'Add', record(name, members)),
  update: (slot: string, name: string, members: SceneMembers) => scene(slot, 'Updt', record(name, members)),
  /** The scene's name alone (no JSON, whatever the brackets say), or with the members that an update has just sent. */
  rename: (slot: string, name: string, members?: SceneMembers) =>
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

/** What the scene's row must show once its schedule has changed. */
export const sceneExpects = {
  enableSchedule: (enabled: boolean): Expectation => ({
    field: globalScene.at.schedule,
    operator: '=globsched.en',
    value: enabled ? '1' : '0',
  }),
  schedule: (span: Times, days: number): Expectation => ({
    field: globalScene.at.schedule,
    operator: '=globsched.hmd',
    value: `${times.write(span)},${days}`,
  }),
};
