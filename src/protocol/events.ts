/** Events of the native side, each with what its one text stands for. */

import { isObject, parseJson, readNumber } from '../values/parse';
import {
  type Codec,
  flag,
  int,
  joined,
  list,
  object,
  oneOf,
  secret,
  text,
  texts,
  truth,
  unlessFalse,
  unlessZero,
  type ValueOf,
} from './codecs';
import { shareEntry } from './texts/shareEntry';

/** A share entry, or a hub found, stands as a text in a list, which stands as JSON text in an object. */
const nested = <T>(entry: Codec<T>): Codec<readonly T[]> => ({
  read: (value) => texts.read(value).map((one) => entry.read(one)),
  write: (entries) => JSON.stringify(entries.map((one) => entry.write(one as NonNullable<T>))),
  samples: [],
});

/** How far a download or an upload is: 0 to 100, 101 done, -1 failed. */
const progress = joined('|', { ignored: text, percent: int(-1, 101), report: text });

const accessoryRecord = joined('|', {
  uid: text,
  accessoryKey: text,
  Name: text,
  AccKey: text,
  free: text,
  Model: text,
  SecurityCode: secret,
  AccPid: text,
  CamKey: text,
});
/** A camera that only knows the accessory leaves the hub's part and the name to the app. */
const pairedAccessory: typeof accessoryRecord = {
  ...accessoryRecord,
  read: (value) => accessoryRecord.read(value?.replace(/^\|AccessoryNameX\|/, '|||')),
};

const recordTimes = joined(',', { dayStart: int(), offsets: list('|', int()) });
/** Cameras have signs of their own between the day's start and the recordings: all numbers behind the first are theirs. */
const anyRecordTimes: typeof recordTimes = {
  ...recordTimes,
  read(value = '') {
    const [dayStart, ...offsets] = (value.match(/\d+/g) ?? []).map(Number);
    return { dayStart, offsets };
  },
};

const radioReport = object({ Status: int() });
/** Some tablets tell it as texts joined by "@$@", of which the first is the status. An empty status means off. */
const radioStatus: typeof radioReport = {
  ...radioReport,
  read(value = '') {
    const report = parseJson(value);
    if (isObject(report) && report.Status === '') return { Status: 0 };
    return report === undefined ? { Status: readNumber(value.split('@$@')[0]) ?? 0 } : radioReport.read(value);
  },
};

export const events = {
  // Start, network, hubs
  onSwitchingTheme: text, // "modern", else life
  onLocalBridgeUpdated: text, // "", "NoLocalNetwork", "NeedLocalNetwork", or uids joined by "|"
  onRemoteBridgeUpdated: text, // "NotLoggedIn", or uids joined by "|"
  onNoneBridgeOnline: text,
  onUsableDevicesReady: list('|'), // uids
  onConnViaHotspot: text,
  onAppNetworkChanged: joined(':', { address: text, internet: flag }),
  onLoadinglineUpdated: text, // "" hides the line
  needRefreshComp: list('_'), // the refresh request to send
  needRelogin: text,
  needShowWelcomeScreen: text,
  onSiteConfigured: text, // site id
  onRoomConfigured: text, // room id
  onSwitchToSite: text, // site id, or ""
  onGeofencingCheck: text,
  onRecvAboutDravel: object({ Name: text, Timezone: text, DemoMode: text }),
  onRecvDravelWifi: object({ SSID: text, VER: text }),
  onRecvDravel2gWifilist: object({ SSIDS: list('||') }),
  onDurorSelected: text, // "latitude,longitude"; 9 characters or fewer: nothing picked

  // Account
  onLoginSuccessfully: secret, // the login profile
  onInvalidLoginAccount: oneOf('InvalidLoginAccount', 'IncorrectPassword', 'AccountLocked'),
  onIncorrectPassword: text,
  onLogout: text,
  onTempInstallercodeRemoved: text,
  onUserProfileModified: text,
  onSendResetPwdEmailSuccessfully: text,
  onSentVerificationEmail: text,
  onRecvSharedDevicesSuccessfully: object({ DevShareAcct: nested(shareEntry) }),
  onRecvVerifiedScanDevices: object({
    VeriScanDev: nested(joined('||', { uid: text, status: text, name: text })), // "OK", "Me", "NotExist", "404", or the owner's e-mail
  }),
  onLinkDevicesSuccessfully: text,
  onUnlinkDeviceSuccessfully: text, // uid
  onBridgeNeverConnectedServer: text,
  onTakeBridgeOwnership: text,
  onWaitOwnerApproval: text,
  onRecvInstallerLogSuccessfully: nested(object({ Time: text, Text: text })),
  onRecvMsgNotification: text,

  // Firmware
  onDownloadFile: progress,
  onOTAUpload: progress, // when done the report is {"WRITE": "OK", "C_VER": firmware list, "ERROR"}

  // Doorbell, cameras, faces
  onReceivingNewIncomingCall: joined('||', { camKey: text }),
  onIncomingCallAnswered: text, // camera key
  onCallKitAudioSessionActivated: text,
  reqPhoneAccountPermission: text,
  onPairedCamera: joined('|', {
    uid: text,
    accessoryKey: text,
    Name: text,
    CamKey: text,
    CamSecret: secret,
    Model: text,
    Version: text,
    SecurityCode: secret,
  }),
  onRegistedAccessory: pairedAccessory,
  onCamViewResult: text, // "loading", "playing", "stopped", or a text with "error"
  onStartRecordingCam: oneOf('true', 'done'), // recording started, saved
  onRecvRecordTimes: anyRecordTimes, // seconds
  onSecurityEventUpdated: text, // uid
  refreshCamView: text,
  onCheckCamFirmwareVersion: joined('||', { camKey: text, version: text }),
  onCheckCamSDCard: text, // "None": no card
  onCheckCamVolume: int(0, 100),
  onCheckCamSensitivity: int(), // from 8 high, from 3 normal, else low
  onCheckCamStarlight: unlessZero,
  onCheckCamRotation: int(0, 3), // original, flipped vertically, horizontally, rotated
  onCheckCamHasWDR: truth,
  onCheckCamWDR: unlessFalse,
  onCheckCamSignal: int(0, 100),
  onCheckCamBatt: int(0, 100),
  onCheckAutoTrackingOn: unlessZero,
  onCheckRecordMode: int(0, 2),
  onCheckDoorbellLEDExist: unlessZero,
  onCheckDoorbellLEDAuto: unlessZero,
  onCheckDoorbellLEDOn: unlessZero,
  onCheckSpotlightEn: unlessFalse,
  onCheckSpotlightOn: unlessZero,
  onCheckDoorSensorStatus: text, // "0" closed
  onCheckDoorSensorBatt: int(0, 100), // below 2: replace
  onCheckDoorSensorSiren: unlessZero,
  onSensorPresetResult: text, // "ok"
  onUpdateBosmaCamFirmware: text, // how a camera's update stands
  onRecvCamQRCodeSID: text,
  onCheckCamPanningResult: text,
  onFaceModelUpdated: object({ MangFace: text }), // "Add", "Failed"
  onFaceCameraNotReady: text,
  onSavingFace: joined('||', { name: text, picture: secret }),
  onQRCodeCaptured: text,

  // Music, radio
  onMusicPosAndDB: joined('|', { position: int(), level: int() }), // position -1: level only
  onPellarFMUpdated: radioStatus, // tenths of MHz, 0 off
} satisfies Record<string, Codec<unknown>>;

export type EventName = keyof typeof events;
export type EventValue<N extends EventName> = ValueOf<(typeof events)[N]>;

/** The hubs on the local network, and whose they are. */
export type FoundHubs = EventValue<'onRecvVerifiedScanDevices'>['VeriScanDev'];

/** What the text of an event stands for. Never throws. */
export const readEvent = <N extends EventName>(name: N, payload: string): EventValue<N> =>
  events[name].read(payload) as EventValue<N>;
