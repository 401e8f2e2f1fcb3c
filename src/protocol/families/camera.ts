import { flag, secret, text } from '../codecs';
import { family } from '../family';

/** Camera. */
export const camera = family({
  group: '21',
  types: ['SECCAMS'],
  fields: {
    model: [7, text], // "CAMBX1Q" indoor, "CAMBOX1", "CAMBOEX", "CAMBOEP" (tilts), "DBLBOSP" doorbell; first three letters CAM or DBL
    name: [9, text], // shown name
    camKey: [10, text], // camera key; also caller id of a doorbell
    credential1: [11, secret], // secret
    firmware: [12, text], // version text
    modelCode: [14, text], // six digits or "" (then derived from 7)
    credential2: [16, secret], // secret
    WDR: [17, flag], // wide dynamic range "1", "0"; follows setSetting "wdr"
    linkedDevice: [20, text], // "" or key of the linked device in three parts, such as lumbrel_doors_4
    takesAccessories: [21, flag],
    snapshot: [22, text], // always the second last field: JPEG as Base64 text, or ""
    snapshotTag: [23, text], // always the last field: 9 characters; "0" = no snapshot yet (never "": the app would not ask for one)
  },
  commands: {
    setCamExtraDev: { args: [text] }, // device key (three parts) or ""
    updateVersion: { args: [text], sets: 'firmware' },
  },
});
