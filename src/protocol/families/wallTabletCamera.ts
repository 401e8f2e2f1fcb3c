import { flag, secret, text } from '../codecs';
import { family } from '../family';

/** The camera of a wall tablet. */
export const wallTabletCamera = family({
  group: '21',
  types: ['PELLARCAMS'],
  refresh: { own: (uid) => [['Cameras', uid, '245']], system: 'SecuritySys' },
  inRooms: true,
  fields: {
    Name: [9, text],
    deviceId: [10, text], // the live view's account is made of it
    credential: [11, secret],
    NotifEn: [15, flag],
    ExtraDev: [20, text],
    snapshotTag: [21, text],
  },
});
