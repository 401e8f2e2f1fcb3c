import { coded, int, oneOf, text, truth, unlessZero } from '../codecs';
import { family, parentIndex } from '../family';

/** A door lock of another maker. */
export const vendorLock = family({
  group: '36',
  types: ['SECLOK'],
  refresh: { own: (uid, idx) => [['SecurityLocks', uid, Number(idx) > 100 ? parentIndex(idx) : idx]] },
  slow: ['SECLOK'],
  watched: ['SECLOK'],
  inRooms: true,
  fields: {
    Name: [7, text],
    Status: [
      8,
      oneOf('UNLOCKED', 'LOCKED_PRIVACY', 'LOCKED_DEADLOCK', 'ERROR_FORCED', 'ERROR_JAMMED', 'STATE_UNKNOWN'),
    ],
    LastActionTime: [9, int()], // Unix seconds
    link: [11, unlessZero], // the lock is in contact
    hasExtra: [18, truth],
    extra: [19, text],
  },
  commands: {
    setStatus: { args: [coded({ UNLOCKED: '1', LOCKED_PRIVACY: '2', LOCKED_DEADLOCK: '3' })], sets: 'Status' },
  },
});
