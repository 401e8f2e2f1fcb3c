/**
 * The door for the maker's native library: all that its package must have for the app to reach real devices, by the names
 * under which React Native finds it. `NativeModules` has the modules, `requireNativeComponent` the views. Where a module is
 * missing, the simulated home's own answers in its place; it stands behind these same interfaces.
 *
 * All methods are asynchronous. One that fails rejects; what a method leads to later comes as an event.
 *
 * What these do is known, what they are called isn't: the names are this app's own. Try them first with the first real hub. A
 * hub that answers "ERR" to one stops nothing else.
 * - Air conditioners: `setACUnitModelNo`, `setACUnitSerialNo`, `setConfigPassword` (irrigation and lighting systems take it,
 *   too), `setFilterWarn`, `setStaticPressure`; of Brivis `setBrivisConfigMode`, `setBrivisHpRunTimeInterval`,
 *   `setBrivisIceProtectionTemp`, `setBrivisOverTempTimeInterval`, `setBrivisSwitchOverOffsetTemp`, `setBrivisSwitchOverTemp`;
 *   of Temperzone `setTpzCapStep`, `setTpzFanOnCool`, `setTpzFanOnDeadband`, `setTpzFanOnDeIce`, `setTpzFanOnHeat`; of
 *   evaporative coolers `setYlmrCtrlParam`, `setYlmrCtrlSensor`, `setYlmrDrainAfterPrewash`, `setYlmrDrainBeforePostwash`,
 *   `setYlmrDrainCycleEn`, `setYlmrPostwashEn`, `setYlmrPrewashEn`, `setYlmrPrewashTime`.
 * - Fan-coil units: `activateVrfFavor`, `setVrfUnitSwing`, `toggleVrfUnitFanspeed`, `toggleVrfUnitMode`,
 *   `toggleVrfUnitSleepTimer`.
 * - Devices: `infoLampDiag`, `setWallSwitchLedOn`, `setWallSwitchType`. Hubs: `downloadFile`, `otaUpload`.
 * - Cameras and their accessories: `deleteSecurityAcc`, `renameSecurityAcc`, `setCamExtraDev`, `setSecurityAccNotif`; what
 *   `SecurityCameras` has besides `getRecordStartTimes`, `initCamSDK`, `playback` and `talk`.
 * - Music: `pause`, `setPlaylist`, `setVolume`. The account: `manageRoom` "Name", `manageScene` "Run".
 * - Queries: `DevicesSettings`, `Faces`, `MusicLibrary`, `Settings`. Events: `onMusicPosAndDB`, `onQRCodeCaptured`. The view
 *   `RNQRCapture`.
 *
 * Known is also what rows tell, and not always where. These fields of `src/protocol/families` have places of this app's own:
 * if one shows nothing, or something odd, a row of the real hub tells where it stands.
 * - Air conditioners: `filterWarnMonths`, `modelNo`, `radioSource`, `serialNo`, `staticPressure`. Zones: `controlSensor`,
 *   `damperPosition`, `hideInductTemp`, `hideTempTile`, `hideTemp2Tile`, `humidity`, `scrooge`, `sensorFault`. Fan-coil units:
 *   `fanType`, `unitBrand`.
 * - Devices: `ledMode`, `occAutoOn`, `switchType`. Hot water: `Att`. Cameras: `WDR`. Other makers' locks: `link`, and
 *   their doors: the codes 1 and 3 of `runCode`. Speakers: what `SpeakerPlayState` has behind the title.
 *
 * So are these words: the letters of a job's code (`src/installer/wizard/jobCode.ts`), and the first screen of a wall
 * controller (`manageSite.setUpFirst`). Which favourite a speaker shall play is told by `setLastSpkAndPl`, before `play`.
 */
import type { ImageStyle, NativeModule, StyleProp, ViewStyle } from 'react-native';

import type { Call, Row } from '../protocol';

export interface MakersModules {
  LibHalvio: LibHalvio;
  RNSecurityCameraManager: SecurityCameras;
  RNCenturionCameraManager: LiveCamera;
  RNPellarCameraManager: LiveCamera;
  RNFaceCameraManager: FaceCameras;
  RNQRCaptureManager: CodeScanner;
  DoorbellCallManager: DoorbellCalls;
}

export interface MakersViews {
  /** Shows what `RNSecurityCameraManager` plays. */
  RNSecurityCamera: Surface;
  /** Shows that in the older interface. */
  RNSecurityCamera1: Surface;
  /** Shows what `RNCenturionCameraManager` plays. */
  RNCenturionCamera: Surface;
  /** Shows what `RNPellarCameraManager` plays. */
  RNPellarCamera: Surface;
  /** Shows what the phone's front camera sees. */
  RNFaceCamera: Surface;
  /** Shows that in the older interface. */
  RNFaceCamera1: Surface;
  /** Shows what the scanner sees. */
  RNQRCapture: Surface;
  /** A map, on which a place is picked: `onDurorSelected` tells it. */
  RNMapView: PlaceMap;
  /** Shows the picture that `LibHalvio` keeps of a location, a room or an installer. */
  RNHeaderImage: StoredPicture;
}

/**
 * Hubs, devices, the account and the cloud.
 *
 * It also sends the events of all other modules: the app listens here alone, and iOS drops what a module sends to which
 * nobody listens. `src/protocol/events.ts` has each event with its one text; others may be sent, and are not heard.
 */
export interface LibHalvio extends NativeModule {
  /**
   * Sends a command to a hub, the cloud or the library itself: its name, then texts. Answers "OK", "ERR", or what the
   * command asks for. `src/protocol/families` has those to components, `src/protocol/commands` all others.
   */
  sendCommand(command: Call): Promise<string>;
  /** Answers rows from what the library holds, without asking a hub: `src/protocol/queries.ts`. */
  loadDevices(query: Call): Promise<Row[]>;
  /** Has what the library holds read anew from hubs or the cloud: `src/protocol/queries.ts`. The next rows show it. */
  refreshDevices(request: Call): Promise<void>;

  /** Answers the account kept on this device, its fields joined by "|": `src/protocol/families/defaultUser.ts`. */
  getDefaultUser(): Promise<string>;
  /**
   * Signs in. The answer isn't read: `onLoginSuccessfully`, `onInvalidLoginAccount` or `onIncorrectPassword` tells how it went.
   */
  loginUserWithEmailpass(email: string, password: string): Promise<string>;
  /** Takes down what kind of device this is, for later calls of the cloud. The answer isn't read. */
  setApi2devtyp(deviceType: string): Promise<string>;
  /**
   * Has the cloud send an e-mail with which a password is set anew. Unless it rejects, the e-mail counts as asked for;
   * `onSendResetPwdEmailSuccessfully` follows.
   */
  getResetPasswordEmail(email: string): Promise<string>;
  /** Answers the hubs found on the local network, joined by "|": the nine characters of each id, its name right behind. */
  getCurrentLocalDevices(): Promise<string>;
  /** Looks for hubs on the local network. The answer isn't read: `onLocalBridgeUpdated` tells what was found, also when nothing was. */
  scanDevices(): Promise<string>;
}

/** What every method about one camera begins with, as its row has it. Secret. */
export type Cam = readonly [
  camKey: string,
  credential1: string,
  credential2: string,
  modelCode: string,
  firmware: string,
];

/** What can be set of a camera. The values are those of the `onCheck…` event that reports it. */
export type CameraSetting =
  | 'volume'
  | 'sensitivity'
  | 'starlight'
  | 'rotation'
  | 'wdr'
  | 'tracking'
  | 'recordMode'
  | 'ledAuto'
  | 'ledOn'
  | 'spotlightEn'
  | 'spotlightOn'
  | 'sensorSiren';

/**
 * Security cameras and doorbells. One plays at a time, and `onCamViewResult` tells how that goes. An order that a camera
 * doesn't take rejects.
 */
export interface SecurityCameras {
  /** Makes the module ready, however often it is called. It comes before the first picture, pairing or call. */
  initCamSDK(): Promise<void>;

  /** Plays what the camera sees now. */
  liveView(...cam: Cam): Promise<void>;
  /** As `liveView`, and both sides hear each other from the start: a call was answered. */
  callMode(...cam: Cam): Promise<void>;
  /** Plays a recording from `start`, in Unix seconds. The code is "0" for one on the memory card, else that of its event. */
  playback(...args: readonly [...Cam, start: string, code: string, duration: string]): Promise<void>;
  /** Ends whatever plays. */
  stopView(): Promise<void>;
  /** Answered by `onRecvRecordTimes`: when the recordings of a day begin, which is given in Unix seconds. */
  getRecordStartTimes(...args: readonly [...Cam, dayStart: string, dayEnd: string]): Promise<void>;

  /** People talk through the camera that plays, or no longer. */
  talk(state: 'start' | 'stop'): Promise<void>;
  /** Sounds the camera's siren, or ends it. */
  siren(...args: readonly [...Cam, on: '1' | '0']): Promise<void>;
  /** Turns the camera a step. */
  turn(...args: readonly [...Cam, direction: 'left' | 'right' | 'up' | 'down']): Promise<void>;
  /** Takes a picture, which becomes the last one of the camera's row. */
  snapshot(...cam: Cam): Promise<void>;
  /** Records what plays, or ends that. `onStartRecordingCam` tells of both. */
  record(...args: readonly [...Cam, state: 'start' | 'stop']): Promise<void>;
  /** Keeps where the camera looks: there it turns when the accessory reports something. Answered by `onSensorPresetResult`. */
  savePreset(...args: readonly [...Cam, accessoryKey: string]): Promise<void>;

  /** Answered by each `onCheck…` event of what the model has. */
  requestSettings(...cam: Cam): Promise<void>;
  /** Changes one setting. Not every camera reports each change: `requestSettings` tells it. */
  setSetting(...args: readonly [...Cam, name: CameraSetting, value: string]): Promise<void>;
  /** Starts the camera anew. `refreshCamView` tells that it can be seen again. */
  restart(...cam: Cam): Promise<void>;

  /** Looks for a new camera, for the security system with this key. Answered by `onPairedCamera`. */
  pair(uid: string, accessoryKey: string): Promise<void>;
  /** The camera looks for a new sensor or button, for the security system with this key. Answered by `onRegistedAccessory`. */
  pairAccessory(...args: readonly [...Cam, uid: string, accessoryKey: string]): Promise<void>;
}

/** The camera of a garage door, or that of a controller on the wall, which also tells how it goes by `onCamViewResult`. */
export interface LiveCamera {
  /** Plays what it sees. `picture` is shown until then, in Base64. */
  playLive(account: string, secret: string, picture: string): Promise<void>;
  /** Ends the picture. */
  stopLive(): Promise<void>;
  /** Lets go of the camera. */
  disconnectDevice(): Promise<void>;
}

/** Pictures of faces that security cameras shall know. */
export interface FaceCameras {
  /** Takes one of somebody. Answered by `onSavingFace` and `onFaceModelUpdated`, or by `onFaceCameraNotReady`. */
  snapshot(uid: string, name: string): Promise<void>;
}

/** The scanner for the codes on jobs of installers. */
export interface CodeScanner {
  /** Waits for the next code, which comes as `onQRCodeCaptured`. */
  captureqrcode(purpose: 'installwizard'): Promise<void>;
}

/** Whether doorbells may ring as phone calls do. `reqPhoneAccountPermission` has the app ask. */
export interface DoorbellCalls {
  /** "yes" leads to where Android lets people allow it, "no" gives it up. */
  openPhoneAccounts(answer: 'yes' | 'no'): Promise<void>;
  /** People were asked, and don't want it. */
  denyPhoneAccounts(): Promise<void>;
}

interface PlaceMap extends Surface {
  /** What to show: "-31.95224,115.86140", or "-300,-300" while nothing is chosen. */
  latlon: string;
}

/** A view that fills its place. */
export interface Surface {
  style?: StyleProp<ViewStyle>;
}

export interface StoredPicture {
  style?: StyleProp<ImageStyle>;
  /** The id of a location or a room; "090" is the installer's own location. */
  groupid: string;
  /** "true": the picture has just changed. */
  needrefresh: string;
  /** "true": the whole picture, whatever its shape. */
  fit?: string;
}
