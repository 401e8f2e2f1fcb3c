import { flag, int, secret, text } from '../codecs';
import { record } from '../family';

/** Account record. */
export const defaultUser = record({
  email: [0, text], // the account; a wall controller's contains "@HWC"
  token: [1, secret], // secret: access token, "" = not signed in; also the live-view credential of wall-tablet cameras
  further: [2, text], // sent back unchanged by modifyUserInfo
  installerCode: [3, int()], // 6 digits above 100000 = installer; "4" after the end of a temporary code
  stored: [4, flag], // "1" = sign-in stored, "0"
  firstName: [5, int()], // the fields 6..11 are read only when this one is not empty
  lastName: [6, text],
  address: [7, text], // street
  suburb: [8, text],
  state: [9, text],
  country: [10, text],
  links: [11, text], // HomeKit:Google Home:Alexa:IFTTT:SmartThings, "1" = linked
});
