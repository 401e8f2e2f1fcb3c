import { int, oneOf, text } from '../codecs';
import { family } from '../family';
import { deviceLink } from '../texts/deviceLink';

/** Something that cameras, contacts or locks noticed. */
export const securityEvent = family({
  group: '24',
  types: ['SECEVENTS'],
  refresh: false,
  fields: {
    time: [7, int()], // Unix seconds, also the event's index
    kind: [8, oneOf('human', 'message', 'windoor', 'reed', 'lock')], // message: left at the doorbell, reed: garage door, lock: door strike
    source: [9, text], // name of the camera or door
    info: [10, text], // who: "A visitor", "Someone with mask", a name; of doors "Opened", "Closed"
    sourceKey: [11, deviceLink], // camera key; of doors "lumbrel_doors_3", "lumbrel_locks_7"
    image: [12, text], // address of the picture; of doors the recordings, joined by "||", each camera key|duration|time|event code
    duration: [13, int()], // seconds
    eventCode: [14, text], // the playback asks for it
  },
});
