import { flag, int, oneOf, text } from '../codecs';
import { family } from '../family';

/** Vendor door lock. */
export const vendorLock = family({
  group: '36',
  types: ['SECLOK'],
  fields: {
    Name: [7, text],
    Status: [
      8,
      oneOf('UNLOCKED', 'LOCKED_PRIVACY', 'LOCKED_DEADLOCK', 'ERROR_FORCED', 'ERROR_JAMMED', 'STATE_UNKNOWN'),
    ],
    LastActionTime: [9, int()], // Unix seconds
    battery: [10, int()], // percent
    link: [11, flag], // "1" lock in contact, "0"
    hasExtra: [18, text], // "true" when 19 counts, else "false"
    extra: [19, text],
  },
  commands: {
    setStatus: { args: [text] }, // 1 unlock, 2 privacy lock, 3 deadlock
  },
});
