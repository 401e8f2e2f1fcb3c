import { flag, oneOf, secret, text } from '../codecs';
import { family } from '../family';

/** Vendor garage door through the hub. */
export const vendorDoor = family({
  group: '31',
  types: ['SECGDS'],
  fields: {
    hasCamera: [8, flag],
    cameraReady: [9, flag],
    DoorID: [10, text], // vendor's door id
    Token: [11, secret], // secret
    online: [15, flag],
    locked: [18, flag], // "1" opener locked, "0"
    lamp: [20, flag],
    runCode: [22, text], // "0" at rest, "1" opening, "2" stopped (a press opens), "3" closing
    Reed: [23, oneOf('Open', 'Closed')],
  },
  commands: {
    setLamp: { args: [flag], sets: 'lamp' },
    setStatus: { args: [text] }, // 1 open, 0 close, 2 stop
  },
});
