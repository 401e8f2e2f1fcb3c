import type { Row } from '../family';

const modify = (operation: string, ...args: readonly string[]) => ['manageRoom', 'X', 'Modify', operation, ...args];
const target = ([uid = '', sub = '', idx = '']: Row) => [uid, sub, idx];

/** Commands that make and change rooms. */
export const manageRoom = {
  add: (siteId: string, name: string, pinned: boolean) => [
    'manageRoom',
    'X',
    'Add',
    siteId,
    name,
    '1',
    pinned ? '1' : '0',
  ],
  rename: (roomId: string, name: string) => modify('Name', roomId, name),
  putIn: (roomId: string, component: Row) => modify('AddToRoom', roomId, ...target(component)),
  takeOut: (roomId: string, component: Row) => modify('RemoveFromRoom', roomId, ...target(component)),
  pinScene: (roomId: string, scene: Row) => modify('AddPinScene', roomId, ...target(scene)),
  unpinScene: (roomId: string, scene: Row) => modify('RemovePinScene', roomId, ...target(scene)),
  setPhoto: (roomId: string, dataUrl: string) => modify('Photo', roomId, dataUrl),
  setMembers: (roomId: string, componentKeys: readonly string[], sceneKeys: readonly string[]) =>
    modify('DevsAndScenes', roomId, componentKeys.join(','), sceneKeys.join(',')),
};
