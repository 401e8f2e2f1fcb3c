import { coded, degrees, flag, int, list, onOff, reading, setpoint, text } from '../codecs';
import { family } from '../family';
import { acFanSpeed, acFanType, acMode, acSleepTimer } from '../words/acNames';

/** A VRF fan-coil unit. Unit 0 is the one that the AC system's row stands for. */
export const vrfUnit = family({
  group: '43',
  types: ['VRFFCU'],
  asleep: '43',
  refresh: { system: 'VrfSys' },
  slow: ['VRFFCU'],
  inRooms: true,
  copies: ['VRFFCUTemp'],
  size: 29,
  fields: {
    On: [8, onOff],
    mode: [9, acMode],
    fanSpeed: [10, acFanSpeed],
    FCUSetpoint: [11, setpoint],
    temperature: [12, reading],
    swing: [13, int(0, 3)], // 0 none, 1 horizontal, 2 vertical, 3 both
    swingModes: [14, int(0, 3)], // offered
    sleepTimer: [15, acSleepTimer],
    unitBrand: [16, text],
    fanType: [17, acFanType],
    controlSensor: [18, coded({ returnAir: '0', wireless: '1' })],
    sensorState: [19, flag], // false: the wireless sensor is silent
    status: [20, text], // contains "OK" while healthy
    linkHost: [21, flag], // links to the host module, the unit's module, the indoor unit
    linkModule: [22, flag],
    linkIndoor: [23, flag],
    hostId: [24, text],
    unitModel: [25, text], // "Unknown": fault
    setpointLimits: [28, list('|', setpoint)], // highest, lowest; or none
  },
  commands: {
    confVrfUnitSwingMode: { args: [int(0, 3)], sets: 'swingModes' },
    renameVrfUnit: { args: [text], sets: 'name' },
    setRemoteSensor: { args: [coded({ returnAir: '0', wireless: '1' })], sets: 'controlSensor' },
    setVrfUnitSetpoint: { args: [degrees(5, 50)], sets: 'FCUSetpoint' }, // see `setpointLimits`
    setVrfUnitSwing: { args: [int(0, 3)], sets: 'swing' },
    toggleVrfUnitFanspeed: { args: [acFanSpeed], sets: 'fanSpeed' },
    toggleVrfUnitMode: { args: [acMode], sets: 'mode' },
    toggleVrfUnitPower: { args: [onOff], sets: 'On' },
    toggleVrfUnitSleepTimer: { args: [acSleepTimer], sets: 'sleepTimer' },
  },
});
