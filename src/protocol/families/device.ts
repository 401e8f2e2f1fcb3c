import { usually } from '../arguments';
import {
  bounded,
  coded,
  degrees,
  flag,
  int,
  offeredFlag,
  oneOf,
  packedColour,
  reading,
  setpoint,
  text,
} from '../codecs';
import { family } from '../family';
import { fieldTexts } from '../texts/favouriteSettings';
import { daysFromMonday } from '../texts/schedule';
import { deviceTypes } from '../words/deviceKinds';

const percent = int(0, 100);

/** The lowest brightness of a light: hubs keep 99 for 100. */
const lowest = { ...percent, write: (value: number) => percent.write(Math.min(value, 99)), samples: [0, 99] };

/** Whatever hangs off a hub's lighting system: see `deviceKind`. */
export const device = family({
  group: '4',
  types: deviceTypes,
  asleep: '3',
  refresh: { own: 'DeviceX', several: 'DevicesSummaries', system: 'DevicesSys' },
  slow: ['CACRB', 'CGDO', 'CACRGD', 'CVFCGD'],
  watched: ['CGDO', 'CACRGD', 'CVFCGD'],
  travels: { types: ['CACRB'], field: 'Pos' },
  inRooms: true,
  size: 50,
  fields: {
    On: [8, flag], // garage door and door strike: the relay, whatever the door does
    Brig: [9, bounded(percent)],
    colourMode: [10, flag], // colour; else white
    colourTemp: [11, bounded(percent)], // blind: the position it moves to
    red: [12, int(0, 255)],
    green: [13, int(0, 255)],
    blue: [14, int(0, 255)],
    link: [15, flag], // the device answers
    Fx: [16, int(0, 8)], // see `lightEffects`
    qelsor: [17, flag], // occupancy sensing
    Acce: [18, int(0, 3)], // effect speed: 0 wake, 1 slow, 2 medium, 3 fast
    Group: [19, int(0, 255)], // 255: none
    layoutPage: [20, int(0, 255)], // 255: none
    Reed: [23, oneOf('Open', 'Closed')], // garage door and door strike
    Pos: [24, bounded(percent)], // blind: 0 down (closed), 100 up (open)
    blindReverse: [26, flag],
    blindAllOn: [27, int(0, 2)], // on All On: 0 nothing, 1 up, 2 down
    blindAllOff: [28, int(0, 2)],
    alarmOn: [29, flag],
    alarmHour: [30, int(0, 23)],
    alarmMinute: [31, int(0, 59)],
    alarmDays: [32, int(0, 127)], // mask
    powerOn: [33, int(0, 3)], // after a power failure: 0 as the system, 1 no change, 2 on, 3 on white
    brigLimit: [34, lowest],
    pulse: [37, int(1, 20)], // of the relay, in half seconds
    TcSet: [38, setpoint], // temperature controller and fireplace
    temperature: [39, reading],
    occDelay1: [41, int()], // minutes without anybody until the light dims to occLevel1
    occLevel1: [42, percent],
    occDelay2: [43, int()],
    occLevel2: [44, percent],
    occAutoOn: [45, offeredFlag], // the light comes on by itself
    ledMode: [47, int(0, 1)], // 0 on-on, 1 on-off; undefined: not offered
    switchType: [48, int(0, 1)], // 0 latching, 1 momentary; undefined: not offered
  },
  commands: {
    calibrateRollerBlind: {},
    deleteDevice: {},
    infoLampDiag: {},
    renameLight: { args: [text], sets: 'name' },
    setCGPOGarage: { args: [coded({ CGDO: '3', CGPO: '2' })], sets: 'Type' }, // an outlet becomes a garage door, and back
    setDevicePulse: { args: [int(1, 20)], sets: 'pulse' },
    setDeviceType: { args: [text], sets: 'Type' },
    setDevSyncToExt: { args: [coded({ Apple: '1', Google: '2' }), flag] },
    setLightAcce: { args: [int(0, 3)], sets: 'Acce' },
    setLightAlarmEn: { args: [flag], sets: 'alarmOn' },
    setLightAlarmHMD: {
      args: [int(0, 23), int(0, 59), daysFromMonday, flag],
      sets: ['alarmHour', 'alarmMinute', 'alarmDays', 'alarmOn'],
    },
    setLightBrightness: { args: [percent], sets: 'Brig' },
    setLightBrightnessLimit: { args: [lowest], sets: 'brigLimit' },
    setLightColorRGB: { args: [packedColour], sets: ['red', 'green', 'blue'], also: { colourMode: '1' } },
    setLightColorTemp: { args: [percent], sets: 'colourTemp', also: { colourMode: '0' } },
    setLightFx: { args: [int(0, 8)], sets: 'Fx' },
    setLightGrNo: { args: [int(0, 255)], sets: 'Group' },
    setLightQelsor: { args: [flag], sets: 'qelsor' },
    setOccSensStrategy: {
      args: [int(), percent, int(), percent, usually(flag, true)],
      sets: ['occDelay1', 'occLevel1', 'occDelay2', 'occLevel2', 'occAutoOn'],
    },
    setRGBLightMode: { args: [flag], sets: 'colourMode' },
    setRollerBlindAllOff: { args: [int(0, 2)], sets: 'blindAllOff' },
    setRollerBlindAllOn: { args: [int(0, 2)], sets: 'blindAllOn' },
    setRollerBlindDrv: { args: [oneOf('up', 'down', 'stop')] },
    setRollerBlindPos: { args: [percent], sets: 'colourTemp' },
    setRollerBlindReverse: { args: [flag], sets: 'blindReverse' },
    setTempControlSetpoint: { args: [degrees(15, 30)], sets: 'TcSet' },
    setWallSwitchLedOn: { args: [int(0, 1)], sets: 'ledMode' },
    setWallSwitchPowerOn: { args: [int(0, 3)], sets: 'powerOn' },
    setWallSwitchType: { args: [int(0, 1)], sets: 'switchType' },
    toggleLightPower: { args: [flag], sets: 'On' },
    setDevFavSettings: { args: [text, int(0, 8), flag, fieldTexts], rests: 500 }, // type code, favourite's slot, member or not
  },
});
