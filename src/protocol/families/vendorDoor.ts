import { coded, flag, oneOf, secret, text } from '../codecs';
import { family } from '../family';

/** A garage door of another maker, reached through the hub. */
export const vendorDoor = family({
  group: '31',
  types: ['SECGDS'],
  refresh: { own: 'SecurityGarageDoors' },
  slow: ['SECGDS'],
  inRooms: true,
  fields: {
    hasCamera: [8, flag],
    cameraReady: [9, flag],
    DoorID: [10, text], // the maker's
    Token: [11, secret],
    online: [15, flag],
    locked: [18, flag],
    lamp: [20, flag],
    runCode: [22, text], // "0" at rest, "1" opening, "2" stopped (the next press opens), "3" closing
    Reed: [23, oneOf('Open', 'Closed')],
  },
  commands: {
    setLamp: { args: [flag], sets: 'lamp' },
    setStatus: { args: [coded({ open: '1', close: '0', stop: '2' })] },
  },
});
