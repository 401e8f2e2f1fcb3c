import { flag, hundredths, int, secret, setpoint, text } from '../codecs';
import { record } from '../family';

/** AC system, settings layout. */
export const settingsAc = record({
  versionLink: [4, text], // version|link code: "10", "11", "12" local, "01" remote, "02" open connection
  visible: [5, flag], // "1" shown in the app, "0"
  name: [7, text],
  passwords: [9, secret], // secret: configuration passwords as "|pw|pw|"; "||" = none, an empty entry opens (never "": nothing would)
  modelNo: [10, text],
  serialNo: [11, text],
  ecoLock: [12, flag],
  ecoMax: [13, setpoint],
  ecoMin: [14, setpoint],
  fanAuto: [15, flag], // "1", "0", "disabled"
  wendexEnabled: [16, flag],
  brand: [19, text], // name, or "8" Temperzone, "10" universal controller
  zones: [21, text], // as NoOfZones
  constants: [22, text], // as NoOfConstants
  locked: [23, flag],
  airflowLock: [24, flag],
  airflowMinLock: [25, flag],
  scrooge: [27, flag],
  hideActTemp: [28, flag],
  hideInductTemp: [29, flag],
  wiredLed: [31, flag],
  damperTiming: [32, int()], // 0..255
  reverseDamper: [33, flag],
  openWhenOff: [34, flag],
  cnstCtrlAreaEn: [35, flag],
  unitAutoOff: [36, flag],
  useInductEnergy: [37, flag],
  autoDeadBand: [38, hundredths()], // hundredths 75..500
  unitCapacity: [39, int()], // kW
  unitAirflow: [40, int()], // l/s
  cnstCtrlArea: [42, int()], // m²
  ownOnOff: [43, flag], // "1" own controller may switch, "0"
  ownMode: [44, text], // may set the mode
  ownFan: [45, text], // may set the fan
  ownSetpoint: [46, text], // may set the setpoint
  extOnOff: [47, text], // external controller may switch
  extMode: [48, text], // may set the mode
  extFan: [49, text], // may set the fan
  extSetpoint: [50, text], // may set the setpoint
  showActTemps: [51, flag],
  lockZoneNames: [52, flag],
  brandSet: [53, text], // as ac-system 36
  lockCode: [54, secret], // secret, 1..6 digits
  cpuType: [55, text], // "2" evaporative cooler
  universalType: [56, text], // universal controller type, 11 ventilation
});
