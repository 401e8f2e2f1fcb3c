import { flag, hundredths, int, offeredFlag, secret, setpoint, text } from '../codecs';
import { record } from '../family';
import { settingsHead } from '../texts/settingsHead';

/** The AC system as the older interface's settings read it. */
export const settingsAc = record({
  ...settingsHead,
  modelNo: [10, text],
  serialNo: [11, text],
  ecoLock: [12, flag],
  ecoMax: [13, setpoint],
  ecoMin: [14, setpoint],
  fanAuto: [15, offeredFlag],
  wendexEnabled: [16, flag],
  brand: [19, text], // name; "8" Temperzone, "10" universal controller
  zones: [21, int(0, 14)],
  constants: [22, int(0, 14)],
  locked: [23, flag],
  airflowLock: [24, flag],
  airflowMinLock: [25, flag],
  scrooge: [27, flag],
  hideActTemp: [28, flag],
  hideInductTemp: [29, flag],
  wiredLed: [31, flag],
  damperTiming: [32, int(0, 255)],
  reverseDamper: [33, flag],
  openWhenOff: [34, flag],
  cnstCtrlAreaEn: [35, flag],
  unitAutoOff: [36, flag],
  useInductEnergy: [37, flag],
  autoDeadBand: [38, hundredths(0.75, 5)],
  unitCapacity: [39, int(3, 50)], // kW
  unitAirflow: [40, int(50, 5000)], // l/s
  cnstCtrlArea: [42, int(1, 250)], // m²
  ownOnOff: [43, flag], // what the system's own controller may do
  ownMode: [44, flag],
  ownFan: [45, flag],
  ownSetpoint: [46, flag],
  extOnOff: [47, flag], // what the other controller may do
  extMode: [48, flag],
  extFan: [49, flag],
  extSetpoint: [50, flag],
  showActTemps: [51, flag],
  lockZoneNames: [52, flag],
  brandSet: [53, int(0, 29)],
  lockCode: [54, secret],
  cpuType: [55, text], // "2" evaporative cooler
  universalType: [56, int(0, 13)],
});
