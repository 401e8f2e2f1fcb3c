/**
 * Commands to the native library and the cloud account, which belong to no component.
 * Those that manage sites, rooms, scenes, recipes, hubs and shares have builders of their own: `manage…`.
 */
import { type Argument, type ArgumentsOf, encode, optional } from '../arguments';
import { type Codec, flag, int, list, object, oneOf, secret, text, texts } from '../codecs';
import { keys } from '../keys';

const yesNo = oneOf('yes', 'no');

/** The hub asks for a whole camera record, in which only the key counts. */
const goneCamera: Codec<string> = {
  ...text,
  read: (value) => object({ CamKey: text }).read(value).CamKey,
  write: (CamKey) => JSON.stringify({ Name: '', CamKey, CamSecret: '', Model: '', Version: '', SecurityCode: '' }),
};

export const shapes = {
  // Account
  autologin: ['1'],
  buzzUserPhoneToFindIt: ['000000000', '0', object({ Email: text }), 'halvio_pellar'],
  deleteUserAccount: [text], // e-mail
  fetchTemporaryLogs: ['0'],
  logoutApp: [''],
  modifyUserInfo: [text, text, text, text, text, text, text, secret, text], // e-mail, names, address, suburb, state, country, access token, field `further`
  queryHomeKitCode: [text, text], // e-mail, uid
  reqDeviceAccess: [text], // uid
  resendVerifyEmail: [secret], // access token
  resetDefautUsrLoginStatus: [''],
  restartGeofenceService: [text], // user id
  revokeTemperalInstallerCode: [],
  setUserAutoLogin: [text, flag], // e-mail
  setUserDevTyp: [text],
  submitTemperalInstallerCode: [secret],

  // App
  checkPreferTheme: [oneOf('modern', 'life')],
  delCompKV: [text, '0', '0'], // uid: forgets the AC system's row until the next refresh
  downloadFile: [text, int()], // address, size
  helloDravel: [],
  initExtSDK: ['Bosma'],
  initTabletDefaultUsr: [text], // name + "@HWC"
  localServices: [],
  pellarFirstHeartbeat: [],
  pellarPrepareConnWifi: [text, secret],
  recvIncomingCall: [text, text, text, text], // caller id, caller name, uuid, time
  setAppHomeName: [keys.homeName, text, ''],
  setAppInitialed: [],
  setAppNext: [text],
  setCompKV: [text, text, text, text, text], // uid, sub, idx, proto, record
  setDemoMode: [text],
  setFgService: [keys.foregroundService, yesNo, ''],
  setMainScreenLoaded: [],
  setMMKV: [text, text], // one of `keys`, value
  setPushToken: ['FCM', secret],
  setSubSystemVisible: [text, text, flag], // uid, group
  setSyncTimeSetting: [keys.syncTime, oneOf('Never', 'Always'), ''],
  setWhatsNew: [keys.whatsNew, text, ''],
  switchTheme: [oneOf('modern', 'life')],
  updateLoadingline: [text],

  // Recipes, scenes, power
  cleanPinned: ['', text, text, text], // uid, sub, idx
  exeAxNotif: [text],
  exportPwrLog: [text, 'Email', text], // uid, JSON

  // Security
  deleteCam: [text, '255', goneCamera, text], // uid, camera key, the same again
  removeFaceModel: [text, '0', text, ''], // uid, name
  saveFaceLog: [text, text, secret], // uid, "face_" + name, picture
  savePairedCamBosma: [
    text, // uid
    text, // the security system's `accessoryKey`
    object({ Name: text, CamKey: text, CamSecret: secret, Model: text, Version: text, SecurityCode: secret }),
  ],
  saveRegistedAccBosma: [
    text,
    text,
    object({ Name: text, AccKey: text, Model: text, SecurityCode: secret, AccPid: text, CamKey: text }),
  ],

  // Garage doors and locks of other makers
  renameCenturionGarageDoor: [text, '0', object({ DoorID: text, Name: text })],
  requestCenturionPairingToken: [text, '0', '{}'],
  unlinkCenturionGarageDoor: [text, '0', object({ Token: secret, DoorID: text })],
  unlinkGainsborough: [text, '2', ''],

  // Music and radio
  allSpeakersAction: [oneOf('play', 'pause', 'volUp', 'volDown')],
  getPellarFmStatus: [],
  playLocalMusic: [text, optional(oneOf('EffectStart', 'EffectPause'))],
  removeSonos: [text],
  setLastSpkAndPl: [keys.playedLast, texts, ''],
  setPlaylist: [texts], // the ids of its tracks, in their order
  setPellarFmRadio: [oneOf('play', 'seek', 'stop', 'fav'), int()], // tenths of MHz; 0 with "stop"

  // Places
  tidyDemo89Site: [],
  tidyInstaller90Site: [list('|')], // uids of the hubs in reach
} as const satisfies Record<string, readonly Argument[]>;

type Shapes = typeof shapes;
type AppCommand = keyof Shapes;

export const appCommand = <N extends AppCommand>(name: N, ...values: ArgumentsOf<Shapes[N]>): string[] => [
  name,
  'X',
  ...encode(shapes[name], values),
];
