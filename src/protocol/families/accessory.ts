import { flag, secret, text } from '../codecs';
import { family } from '../family';

/** A sensor or button that works with a camera. */
export const accessory = family({
  group: '22',
  types: ['SECSENSORS'],
  refresh: { own: (uid) => [['SecuritySensors', uid]] },
  inRooms: true,
  copies: ['ReedBosma'],
  fields: {
    model: [7, text], // begins with "SENWD" window or door, "SENPI" motion, "BTNDB" doorbell button
    accKey: [8, text],
    name: [9, text],
    camKey: [10, text], // the camera it works with
    pid: [11, text],
    securityCode: [12, secret],
    notify: [13, flag],
  },
  commands: {
    deleteSecurityAcc: {},
    renameSecurityAcc: { args: [text], sets: 'name' },
    setSecurityAccNotif: { args: [flag], sets: 'notify' },
  },
});
