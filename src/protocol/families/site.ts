import { flag, list, text } from '../codecs';
import { record } from '../family';

/** Site (location). */
export const site = record({
  digit1: [0, text], // first digit of the site id
  digit2: [1, text], // second digit; "0" in placeholder rows and for site "90"
  name: [4, text], // location name, up to 30 characters, or a state word: "Unverified" (account not verified), "NoneDeviceLinked"; made by the app itself: "NotLogin", "Welcome", "NoNetwork", "Loading", "Installer"
  welcomeType: [5, text], // "Welcome" rows: e.g. "UpdtToV3"; else ""
  systems: [6, list()], // system uids in their order joined by ","; "{}" = none
  pinnedRooms: [8, list()], // room ids joined by ","
  pinnedComps: [9, list()], // component keys joined by ","
  pinnedScenes: [10, list()], // scene keys joined by ","
  hideScenes: [11, flag], // "1" home hides its scenes
  onlySelected: [12, flag], // "1" home shows only the selected system's pinned devices
});
