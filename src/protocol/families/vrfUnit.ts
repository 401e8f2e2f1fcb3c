import { degrees, flag, int, onOff, reading, setpoint, text } from '../codecs';
import { family } from '../family';

/** VRF fan-coil unit. */
export const vrfUnit = family({
  group: '43',
  types: ['VRFFCU'],
  fields: {
    On: [8, onOff],
    mode: [9, text], // as AC system 9
    fanSpeed: [10, text], // as AC system 10
    FCUSetpoint: [11, setpoint],
    temperature: [12, reading],
    swing: [13, int()], // 0..3
    swingModes: [14, int()], // swing modes offered 0..3
    sleepTimer: [15, text], // as AC system 11
    unitBrand: [16, text], // as AC system 19 (chooses modes and fan speeds)
    fanType: [17, text], // as AC system 20
    controlSensor: [18, text], // "0" return air, "1" wireless sensor
    sensorState: [19, text], // "1"; "0" = wireless sensor silent
    status: [20, text], // contains "OK" while healthy
    linkHost: [21, flag], // "1" link to the host module works, "0"
    linkModule: [22, flag], // "1" link to the unit module works, "0"
    linkIndoor: [23, flag], // "1" link to the indoor unit works, "0"
    hostId: [24, text], // digits, shown with 9
    unitModel: [25, text], // text; "Unknown" = fault
    setpointLimits: [28, text], // "" or highest|lowest in hundredths
  },
  commands: {
    confVrfUnitSwingMode: { args: [int(0, 3)], sets: 'swingModes' },
    renameVrfUnit: { args: [text], sets: 'name' },
    setRemoteSensor: { args: [text] }, // 0 return air, 1 wireless
    setVrfUnitSetpoint: { args: [degrees()], sets: 'FCUSetpoint' },
    setVrfUnitSwing: { args: [int(0, 3)], sets: 'swing' },
    toggleVrfUnitFanspeed: { args: [text], sets: 'fanSpeed' },
    toggleVrfUnitMode: { args: [text], sets: 'mode' },
    toggleVrfUnitPower: { args: [onOff], sets: 'On' },
    toggleVrfUnitSleepTimer: { args: [text], sets: 'sleepTimer' },
  },
});
