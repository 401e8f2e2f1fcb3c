import { validatorUID } from '../../values/validators';

/** A system on the local network. */
interface LocalDevice {
  uid: string;
  name: string;
}

const UID_LENGTH = 9;

/** "a1b2c3d4eHome|b7c9d0e1fGranny Flat": each uid with its name right behind it. */
export const readLocalDevices = (found: string): LocalDevice[] =>
  found
    .split('|')
    .map((entry) => ({ uid: entry.slice(0, UID_LENGTH), name: entry.slice(UID_LENGTH) }))
    .filter(({ uid }) => validatorUID(uid));
