import { flag, secret, text } from '../codecs';
import { family } from '../family';

/** Camera accessory. */
export const accessory = family({
  group: '22',
  types: ['SECSENSORS'],
  fields: {
    model: [7, text], // "SENWD" window or door, "SENPI" motion, "BTNDB" doorbell button; nothing after it, one reader compares the whole text (no name here)
    accKey: [8, text], // accessory key
    name: [9, text], // shown name
    camKey: [10, text], // camera that hosts it
    pid: [11, text], // product id
    securityCode: [12, secret], // secret
    notify: [13, flag],
  },
  commands: {
    deleteSecurityAcc: {},
    renameSecurityAcc: { args: [text], sets: 'name' },
    setSecurityAccNotif: { args: [flag], sets: 'notify' },
  },
});
