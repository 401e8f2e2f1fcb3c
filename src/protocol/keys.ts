/** What the native side keeps for the app: read with the queries `GetMMKV` and `AppConfigs`, written with `setMMKV` or a command of their own. */
export const keys = {
  demoNetwork: 'AppState_net_demo',
  networkType: 'AppState_net_type', // "wifi", "cellular", "none", "unknown"
  welcomeType: 'AppState_welcome_type', // "UpdtToV3"
  defaultHeaderPhoto: 'AppConf_defaultHeader_photo', // JPEG as Base64 text
  installerPhoto: 'SiteInf_90_photo', // JPEG as Base64 text
  timeZone: 'Pellar__tz',
  theme: 'AppConf_theme', // "life", "modern"
  nextJob: 'app_next', // "", or "AnswerDoorbell_" + camera key + "_" + flag
  homeName: 'homename', // an AC-only edition shows all kinds of system when it is "Smart Home"
  syncTime: 'synctime', // "Never", "Always"
  deviceType: 'devtyp',
  phoneAccount: 'phoneaccount', // "", "yes", "no": may doorbells ring like calls
  foregroundService: 'fgservice', // "", "yes", "no"
  whatsNew: 'whatsnew', // app version whose news were seen
  playedLast: 'lastspkpl',
  autoLogin: 'autologin', // "1", "0"
  alarmsOf: 'AppState_alarms_of', // who was the last to sign in, and the hubs they had: the alarms on this device are theirs
} as const;

/** Face data is secret. */
export const faceKey = (name: string) => `face_${name}`;
