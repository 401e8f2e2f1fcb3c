import { flag, list, secret, text } from '../codecs';
import { record } from '../family';

/** The account on this device. Travels as one text, fields joined by "|". */
export const defaultUser = record({
  email: [0, text], // a wall controller's contains "@HWC"
  token: [1, secret], // "" not signed in
  further: [2, text], // goes back unchanged when the profile is changed
  installerCode: [3, secret], // an installer's is above 100000; "4" after a temporary one ended
  stored: [4, flag], // signs in again at the next start
  firstName: [5, text], // the fields after this one count only when it is not empty
  lastName: [6, text],
  address: [7, text],
  suburb: [8, text],
  state: [9, text],
  country: [10, text],
  links: [11, list(':', flag)], // HomeKit, Google Home, Alexa, IFTTT, SmartThings
});
