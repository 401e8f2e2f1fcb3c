import { flag, secret, text } from '../codecs';
import { family } from '../family';
import { deviceLink } from '../texts/deviceLink';

/** A security camera or video doorbell. */
export const camera = family({
  group: '21',
  types: ['SECCAMS'],
  refresh: { own: (uid) => [['Cameras', uid, '245']], system: 'SecuritySys' },
  inRooms: true,
  fields: {
    model: [7, text], // begins with "CAM" or "DBL" (doorbell)
    call: [8, text], // "VideoCall" in a row that opens a doorbell call
    name: [9, text],
    camKey: [10, text], // also the caller id of a doorbell
    credential1: [11, secret],
    firmware: [12, text],
    modelCode: [14, text], // six digits, or "": follows from the model
    credential2: [16, secret],
    WDR: [17, flag], // wide dynamic range
    linkedDevice: [20, deviceLink], // "", or what opens from the live view
    takesAccessories: [21, flag],
    snapshot: [22, text], // JPEG as Base64 text
    snapshotTag: [23, text], // changes with the snapshot; "0" while there is none
  },
  commands: {
    setCamExtraDev: { args: [text], sets: 'linkedDevice' },
    updateVersion: { args: [text], sets: 'firmware', to: [undefined, undefined, '0'] },
  },
});
