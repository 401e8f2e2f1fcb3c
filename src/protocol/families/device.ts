import { degrees, flag, int, oneOf, reading, setpoint, text } from '../codecs';
import { family } from '../family';

/** Device (light, outlet, relay, blind, garage door, door strike, temperature controller, fireplace). */
export const device = family({
  group: '4',
  types: [
    'CL5',
    'CACD',
    'CACDSW',
    'CGPO',
    'CACR',
    'CACRSW',
    'CVFC',
    'CACRB',
    'CGDO',
    'CACRGD',
    'CVFCGD',
    'CGPODS',
    'CACRDS',
    'CVFCDS',
    'CGPOTC H',
    'CACRTC H',
    'CVFCTC H',
    'CGPOTC C',
    'CACRTC C',
    'CVFCTC C',
    'CGFPR',
  ],
  fields: {
    On: [8, flag], // "1", "0". Garage door, door strike: the relay, see toggleLightPower
    Brig: [9, int()], // brightness percent 0..100
    colourMode: [10, flag], // "1" colour, "0" white
    colourTemp: [11, int()], // 0..100; blind: target position 0..100
    red: [12, int()], // 0..255
    green: [13, int()], // 0..255
    blue: [14, int()], // 0..255
    link: [15, flag], // "1" device answers; "0" unpowered or out of contact
    Fx: [16, int()], // effect: 0 none, 1 reading, 2 relaxing, 3 candle, 4 holiday, 5 rotate, 6 circadian, 7 music, 8 auto brightness
    qelsor: [17, flag], // occupancy sensing "1", "0"
    Acce: [18, text], // effect speed: 0 wake, 1 slow, 2 medium, 3 fast
    Group: [19, int()], // group number 0..254; "255" = none
    layoutPage: [20, int()], // layout page 0..9; "255" = none
    Reed: [23, int()], // garage door, door strike: "Open", "Closed"
    Pos: [24, text], // blind position: 0 down (closed) .. 100 up (open)
    blindReverse: [26, flag],
    blindAllOn: [27, text], // what the blind does on All On: 0 nothing, 1 up (open), 2 down (close)
    blindAllOff: [28, int()], // the same on All Off
    alarmOn: [29, flag],
    alarmHour: [30, int()], // 0..23
    alarmMinute: [31, int()], // 0..59
    alarmDays: [32, int()], // day mask
    powerOn: [33, int()], // after a power failure: 0 global setting, 1 no change, 2 on, 3 on white
    brigLimit: [34, int()], // lowest brightness 0..99
    pulse: [37, int()], // relay pulse in half seconds, 1..20
    TcSet: [38, setpoint], // temperature controller, fireplace: setpoint, hundredths 1500..3000
    temperature: [39, reading],
    occDelay1: [41, text], // occupancy stage 1: minutes 3, 5, 10, 15, 20, 30, 60
    occLevel1: [42, int()], // dim to percent 0..100
    occDelay2: [43, int()], // stage 2: minutes
    occLevel2: [44, int()], // dim to percent
    occAutoOn: [45, flag], // "1" light comes on by itself, "0"
    ledMode: [47, text], // "" = not offered, else "0" on-on, "1" on-off
    switchType: [48, text], // "" = not offered, else "0" latching, "1" momentary
  },
  commands: {
    calibrateRollerBlind: {},
    deleteDevice: {},
    infoLampDiag: {},
    renameLight: { args: [text], sets: 'name' },
    setCGPOGarage: { args: [text] }, // "3" outlet becomes garage door/"2" back
    setDevicePulse: { args: [int(1, 20)], sets: 'pulse' },
    setDeviceType: { args: [text], sets: 'Type' },
    setDevSyncToExt: { args: [text] }, // "1" Apple/"2" Google, "1"/"0"
    setLightAcce: { args: [int(0, 3)], sets: 'Acce' },
    setLightAlarmEn: { args: [flag], sets: 'alarmOn' },
    setLightAlarmHMD: { args: [text] }, // hour, minute, 7 day flags Monday first, enabled "1"/"0"
    setLightBrightness: { args: [int(0, 100)], sets: 'Brig' },
    setLightBrightnessLimit: { args: [int(0, 99)], sets: 'brigLimit' },
    setLightColorRGB: { args: [int(0, 0xffffff)], sets: ['red', 'green', 'blue'], also: { colourMode: '1' } },
    setLightColorTemp: { args: [int(0, 100)], sets: 'colourTemp', also: { colourMode: '0' } },
    setLightFx: { args: [int(0, 8)], sets: 'Fx' },
    setLightGrNo: { args: [int(0, 255)], sets: 'Group' },
    setLightQelsor: { args: [flag], sets: 'qelsor' },
    setOccSensStrategy: { args: [text] }, // delay 1, level 1, delay 2, level 2, auto-on "1"/"0"
    setRGBLightMode: { args: [flag], sets: 'colourMode' },
    setRollerBlindAllOff: { args: [int(0, 2)], sets: 'blindAllOff' },
    setRollerBlindAllOn: { args: [int(0, 2)], sets: 'blindAllOn' },
    setRollerBlindDrv: { args: [oneOf('up', 'down', 'stop')] },
    setRollerBlindPos: { args: [int(0, 100)], sets: 'colourTemp' },
    setRollerBlindReverse: { args: [flag], sets: 'blindReverse' },
    setTempControlSetpoint: { args: [degrees(15, 30)], sets: 'TcSet' },
    setWallSwitchPowerOn: { args: [int(0, 3)], sets: 'powerOn' },
    toggleLightPower: { args: [flag], sets: 'On' },
    setDevFavSettings: { args: [text] }, // type code, favourite slot, "1" member/"0" not, then device fields 8, 9, 10, 11, 12, 13, 14, 16, 17, 18, 24, 38 (twelve "0" for "0")
  },
});
