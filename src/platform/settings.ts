/** Nobody is there: the simulated cloud answers for it. */
export const SAMPLE_WEB_HOST = 'https://home.example.org';

/**
 * What differs between builds and installations: hosts, store ids, vendor services.
 * Each is read from an `EXPO_PUBLIC_…` variable when the app is built; the defaults work offline.
 * Written out one by one, because the bundler puts a variable in only where its full name stands.
 */
export const buildSettings = {
  /** Host of the maker's API, such as "https://api.example.org". Empty: the simulated cloud answers. */
  apiHost: process.env.EXPO_PUBLIC_API_HOST ?? '',
  /** Host of the maker's web site: help pages and terms. */
  webHost: process.env.EXPO_PUBLIC_WEB_HOST ?? SAMPLE_WEB_HOST,
  /** Host of the files that hubs are updated with. */
  firmwareHost: process.env.EXPO_PUBLIC_FIRMWARE_HOST ?? SAMPLE_WEB_HOST,
  androidApplicationId: process.env.EXPO_PUBLIC_ANDROID_ID ?? 'app.halvio.home',
  iosAppStoreId: process.env.EXPO_PUBLIC_IOS_STORE_ID ?? '000000000',
  /** "1" in the build for the controller on the wall. A browser says it in its address. */
  isWallController: process.env.EXPO_PUBLIC_WALL_CONTROLLER === '1',
  /** May be on another host. Paths like these belong to `apiHost`. */
  powerLogAPIURL: process.env.EXPO_PUBLIC_POWER_LOG_URL ?? '/api/powermonitor/query',
  /** The power log of the demo home, which this device plays itself. */
  demoPowerLogQueryURL: process.env.EXPO_PUBLIC_DEMO_POWER_LOG_URL ?? 'http://127.0.0.1:8001/api/powermonitor/query',
  /** Cloud of the garage-door vendor. */
  centurionAPIURL: process.env.EXPO_PUBLIC_VENDOR_DOOR_URL ?? '/vendordoor',
  /** Secret. */
  centurionUserID: process.env.EXPO_PUBLIC_VENDOR_DOOR_USER ?? '',
  /** Opens the garage-door vendor's own app, such as "doors://". Empty: nobody knows whether it's there. */
  doorVendorApp: process.env.EXPO_PUBLIC_VENDOR_DOOR_APP ?? '',
  /** Three characters behind the device id of a wall tablet's camera. */
  pellarCamIdSuffix: process.env.EXPO_PUBLIC_TABLET_CAMERA_SUFFIX ?? '',
  musicReleaseSearchURL:
    process.env.EXPO_PUBLIC_MUSIC_SEARCH_URL ?? '/music/releases?artist=SSARTIST&release=SSRELEASE',
  musicCoverArtURL: process.env.EXPO_PUBLIC_MUSIC_COVER_URL ?? '/music/covers/',
  /** Where people link their account with the speakers' maker, whose favourites then follow by themselves. Empty: they can't. */
  speakerAccountURL: process.env.EXPO_PUBLIC_SPEAKER_ACCOUNT_URL ?? '',
  /** Stands over the home of a wall controller in a shop until somebody touches it. Empty: there is none. */
  demoPictureURL: process.env.EXPO_PUBLIC_DEMO_PICTURE_URL ?? '',
  /** "1": panels of air conditioners and zones tell when the setpoint will be reached. */
  estimatesTime: process.env.EXPO_PUBLIC_ESTIMATE_TIME === '1',
  /** Secret. */
  installerLogCode: process.env.EXPO_PUBLIC_INSTALLER_LOG_CODE ?? '',
} as const;
