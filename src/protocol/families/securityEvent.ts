import { int, oneOf, text } from '../codecs';
import { family } from '../family';

/** Security event. */
export const securityEvent = family({
  group: '24',
  types: ['SECEVENTS'],
  fields: {
    idx: [2, text], // event id = time in Unix seconds, 10 digits
    time: [7, int()], // Unix seconds
    kind: [8, oneOf('human', 'message', 'windoor', 'reed', 'lock')], // "message" (doorbell video message), "reed" (garage door moved), "lock" (door strike used)
    source: [9, text], // name of the camera; of the door for "reed", "lock"
    info: [10, oneOf('A visitor', 'Visitors', 'Someone', 'Someone with mask')],
    sourceKey: [11, text], // camera key; "reed", "lock": lumbrel_doors_idx, lumbrel_locks_idx
    image: [12, text], // snapshot address; "reed", "lock": recordings joined by "||", each camera key|duration|time|event code
    duration: [13, text], // clip seconds; "" for "reed", "lock"
    eventCode: [14, text], // passed to the playback
  },
});
