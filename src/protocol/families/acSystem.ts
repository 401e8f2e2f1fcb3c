import { optional, usually } from '../arguments';
import {
  bounded,
  coded,
  degrees,
  flag,
  hundredths,
  int,
  list,
  offeredFlag,
  oneOf,
  onOff,
  reading,
  secret,
  setpoint,
  tenths,
  text,
  truth,
} from '../codecs';
import { family } from '../family';
import { acExtra } from '../texts/acExtra';
import { acFanSpeed, acFanType, acMode, acSleepTimer } from '../words/acNames';

/** Evaporative coolers take their settings at this address, whatever their row says. */
const cooler = ['0', '0', '2'] as const;

/** A ducted AC system. Evaporative coolers and virtual VRF systems have the same row. */
export const acSystem = family({
  group: '0',
  types: ['Aircon'],
  asleep: '0',
  refresh: { system: 'AirconSys' },
  slow: ['Aircon'],
  inRooms: true,
  groups: ['32'], // its economy device
  copies: ['RetAirTemp', 'SupplyTemp', 'AQTS', 'RHTS', 'Wendex'],
  only: ['0'],
  lasting: ['gasHeatType', 'Extra'],
  fields: {
    power: [8, onOff],
    mode: [9, acMode],
    fanSpeed: [10, acFanSpeed],
    sleepTimer: [11, acSleepTimer],
    wendex: [12, oneOf('WendexOn', 'WendexOff', 'WendexDisabled')],
    NoOfZones: [13, bounded(int(0, 14))],
    returnAirTemp: [14, reading],
    setpoint: [15, setpoint],
    supplyAirTemp: [16, reading],
    controlSensor: [17, oneOf('RAS', 'master', 'zones', 'rfsensor')], // RAS: return air
    masterZone: [18, int()], // 15: none
    unitBrand: [19, text], // one of `acBrands`
    fanType: [20, acFanType], // "disabled": the unit doesn't choose the speed by itself
    locked: [21, truth],
    controllerState: [22, int()], // 210 while restarting, above 300 in normal running
    voc: [24, int()], // ppb
    eco2: [25, int()], // ppm; above 399 an air-quality sensor is fitted
    humidity: [26, int()],
    ecoLock: [29, flag], // holds the setpoint between EcoMin and EcoMax
    EcoMax: [30, setpoint],
    EcoMin: [31, setpoint],
    hideInductTemp: [33, flag],
    favKeepsModeFan: [34, text], // not empty: favourites of this hub store mode and fan
    brandSet: [36, int(0, 29)], // key of `acBrands`
    cpuType: [37, text], // "2" evaporative cooler, "873" virtual VRF system
    gasHeatType: [38, int()], // see `configurationOf`
    airPurifier: [39, flag],
    NoOfConstants: [40, bounded(int(0, 14))],
    cnstCtrlAreaEn: [41, flag],
    CnstCtrlArea: [42, int()], // m²
    UnitCapacity: [43, int(3, 50)], // kW
    useInductEnergy: [47, offeredFlag],
    filterWarnMonths: [49, int(0, 12)],
    staticPressure: [50, int(1, 4)],
    modelNo: [51, text],
    serialNo: [52, text],
    status: [53, text], // contains "OK" while healthy, else the fault code
    filterReminder: [54, text], // "filter" when the service is due
    cpuLinkHub: [55, flag], // different from cpuLinkCtrl: link fault
    cpuLinkCtrl: [56, flag],
    controllerId: [57, text],
    Extra: [58, acExtra],
    linkState: [59, text], // "0" fine, "1" local hiccup, "2" interrupted
    radioSource: [64, text], // "0" the hub's, "1" the controller's own
    CpuComm: [67, text], // "0": the hub has no contact with the controller
    hasVrf: [69, flag],
    oemCode: [71, text], // "8": sold as "Fennow"
    overheatProtect: [73, offeredFlag],

    // Hubs tell these among their settings: `withSettings` puts them behind the system's own fields.
    showActTemps: [75, flag], // lists show temperatures in place of airflow
    lockZoneNames: [76, flag],
    hideActTemp: [77, flag],
    FanCapacity: [78, int(50, 5000)], // l/s
    AutoDeadBand: [79, hundredths(0.75, 5)],
    DamperTiming: [80, int(0, 255)],
    scrooge: [81, flag],
    permOnOff: [82, list('', flag)], // may the system's own controller switch, may the other one
    permMode: [83, list('', flag)],
    permFan: [84, list('', flag)],
    permSetpoint: [85, list('', flag)],
    airflowLock: [86, offeredFlag],
    airflowMinLock: [87, offeredFlag],
    openWhenOff: [88, offeredFlag],
    reverseDamper: [89, offeredFlag],
    unitAutoOff: [90, offeredFlag],
    wiredLed: [91, offeredFlag],
  },
  commands: {
    csrf2pair: { args: [int(0, 14)] }, // zone index; 14 for the system's own sensor
    dismissFilterAlert: { also: { filterReminder: '' } },
    enableWendex: { args: [flag] },
    hideActTemp: { args: [flag], sets: 'hideActTemp' },
    hideInductTemp: { args: [flag], sets: 'hideInductTemp' },
    infoHwlist: { to: cooler },
    pair: { args: [optional(int(0, 14))] },
    renameAirconSys: { args: [text], sets: 'name' },
    setACSysLock: { args: [flag, secret, int(0, 28)] }, // days until it takes effect
    setACUnitBrandSet: { args: [int(0, 29)], sets: 'brandSet' },
    setACUnitModelNo: { args: [text], sets: 'modelNo' },
    setACUnitSerialNo: { args: [text], sets: 'serialNo' },
    setAirconMasterZone: { args: [truth, int(0, 13)] },
    setAirconSetpoint: { args: [degrees(15, 30)], sets: 'setpoint', wakes: true },
    setAirflowLock: { args: [flag], sets: 'airflowLock' },
    setAirflowMinLock: { args: [flag], sets: 'airflowMinLock' },
    setAutoModeDeadBand: { args: [hundredths(0.75, 5)], sets: 'AutoDeadBand', wakes: true },
    setBrivisConfigMode: { args: [int(0, 2)], sets: 'Extra.ConfigMode' },
    setBrivisHpRunTimeInterval: { args: [int(1, 60)], sets: 'Extra.HpRunTimeInterval' },
    setBrivisIceProtectionTemp: { args: [int(0, 10)], sets: 'Extra.IceProtectionTemp' },
    setBrivisOverTempTimeInterval: { args: [int(1, 60)], sets: 'Extra.OverTempTimeInterval' },
    setBrivisSwitchOverOffsetTemp: { args: [int(0, 40)], sets: 'Extra.SwitchOverOffsetTemp' },
    setBrivisSwitchOverTemp: { args: [int(0, 40)], sets: 'Extra.SwitchOverTemp' },
    setCnstCtrlArea: { args: [int()], sets: 'CnstCtrlArea' },
    setCnstCtrlAreaEn: { args: [flag], sets: 'cnstCtrlAreaEn' },
    setConfigPassword: { args: [secret] },
    setDamperTiming: { args: [int(0, 255)], sets: 'DamperTiming', wakes: true },
    setEcoLock: { args: [flag], sets: 'ecoLock' },
    setEcoMax: { args: [hundredths(15, 30)], sets: 'EcoMax' },
    setEcoMin: { args: [hundredths(15, 30)], sets: 'EcoMin' },
    setExtCtrlFan: { args: [flag], sets: 'permFan.1' },
    setExtCtrlMode: { args: [flag], sets: 'permMode.1' },
    setExtCtrlOnOff: { args: [flag], sets: 'permOnOff.1' },
    setExtCtrlSetpoint: { args: [flag], sets: 'permSetpoint.1' },
    setFanAutoEn: { args: [flag] },
    setFanAutoType: {
      args: [coded({ '2-speed': '0', '3-speed': '1', 'var-speed': '2', '4-speed': '3' })],
      sets: 'fanType',
    },
    setFanCapacity: { args: [int(50, 5000)], sets: 'FanCapacity', wakes: true },
    setFanUnitCapacity: { args: [int(3, 50)], sets: 'UnitCapacity', wakes: true },
    setFilterWarn: { args: [int(0, 12)], sets: 'filterWarnMonths' },
    setHalvioCtrlFan: { args: [flag], sets: 'permFan.0' },
    setHalvioCtrlMode: { args: [flag], sets: 'permMode.0' },
    setHalvioCtrlOnOff: { args: [flag], sets: 'permOnOff.0' },
    setHalvioCtrlSetpoint: { args: [flag], sets: 'permSetpoint.0' },
    setHomeKitUnpaired: { to: cooler },
    setLockZoneNames: { args: [flag], sets: 'lockZoneNames', rests: 333 },
    setMe4Fanspeed: { args: [flag], sets: 'Extra.Fan4Speeds' },
    setNoOfConstants: { args: [int(0, 14)], sets: 'NoOfConstants' },
    setNoOfZones: { args: [int(0, 14)], sets: 'NoOfZones' },
    setOpenDamperWhenOff: { args: [flag], sets: 'openWhenOff' },
    setOverheatProtect: { args: [flag], sets: 'overheatProtect' },
    setRASType: { args: [coded({ RAS: '1', master: '2', zones: '3', rfsensor: '4' })], sets: 'controlSensor' },
    setReverseDamper: { args: [flag], sets: 'reverseDamper' },
    setScrooge: { args: [flag], sets: 'scrooge' },
    setShowActTemps: { args: [flag], sets: 'showActTemps' },
    setStaticPressure: { args: [int(1, 4)], sets: 'staticPressure' },
    setTpzCapStep: { args: [int(5, 240)], sets: 'Extra.CapStep' },
    setTpzFanOnCool: { args: [flag], sets: 'Extra.FanOnInCool' },
    setTpzFanOnDeadband: { args: [flag], sets: 'Extra.FanOnInDeadband' },
    setTpzFanOnDeIce: { args: [flag], sets: 'Extra.FanOnInDeIce' },
    setTpzFanOnHeat: { args: [flag], sets: 'Extra.FanOnInHeat' },
    setTpzQuiet: { args: [flag], sets: 'Extra.Quiet' },
    setTpzSetpoint: {
      args: [hundredths(30, 40), hundredths(5, 15)],
      sets: ['Extra.HeatSetpoint', 'Extra.CoolSetpoint'],
    },
    setTpzUnitOptions: { args: [int(0, 1), int(0, 3)], sets: ['Extra.FanType', 'Extra.ModeType'] },
    setUnitAutoOff: { args: [flag], sets: 'unitAutoOff' },
    setUniversalCtrlType: {
      args: [
        int(0, 13),
        // Ventilation has no stages.
        usually(int(), 68),
        usually(int(), 67),
        usually(int(), 65),
        usually(int(), 64),
        usually(flag, true),
        usually(flag, true),
      ],
      sets: [
        'gasHeatType',
        'Extra.MinRunTime',
        'Extra.AnticycleTime',
        'Extra.StageOffset',
        'Extra.StageDelay',
        'Extra.CycleFanCool',
        'Extra.CycleFanHeat',
      ],
      wakes: true,
    },
    setUseInductEnergy: { args: [flag], sets: 'useInductEnergy' },
    setVentiCO2Setpoint: { args: [int(500, 1500)], sets: 'Extra.Eco2Setpoint' },
    setVentiFanStageDelay: { args: [int(3, 240)], sets: 'Extra.FanStageDelay' },
    setVentiRhSetpoint: { args: [int(5, 95)], sets: 'Extra.RhSetpoint' },
    setVentiVocsSetpoint: { args: [int(50, 2500)], sets: 'Extra.VocsSetpoint' },
    setWiredLED: { args: [flag], sets: 'wiredLed' },
    setYlmrAutoMaxFanTime: { args: [int(0, 60)], sets: 'Extra.AutoFanMaxTime', to: cooler },
    setYlmrCalibRh: { args: [int(-20, 20)], sets: 'Extra.RhCalibration', to: cooler },
    setYlmrCalibTemp: { args: [tenths(-5, 5)], sets: 'Extra.CalibTemp', to: cooler },
    setYlmrCtrlParam: { args: [coded({ temperature: '0', humidity: '1' })], sets: 'Extra.CtrlParam' },
    setYlmrCtrlSensor: { args: [coded({ screen: '0', remote: '1' })], sets: 'Extra.CtrlSens' },
    setYlmrDeadRh: { args: [int(5, 25)], sets: 'Extra.RhDeadband', to: cooler },
    setYlmrDeadTemp: { args: [hundredths(1, 5)], sets: 'Extra.DeadTemp', to: cooler },
    setYlmrDrainAfterPrewash: { args: [flag], sets: 'Extra.DrAfPrewEn' },
    setYlmrDrainBeforePostwash: { args: [flag], sets: 'Extra.DrBfPostwEn' },
    setYlmrDrainCycleEn: { args: [flag], sets: 'Extra.DrCycEn' },
    setYlmrDrainCycleTime: { args: [int(1, 3000)], sets: 'Extra.DrCycPer', to: cooler },
    setYlmrExhuastMaxFan: { args: [int(1, 100)], sets: 'Extra.ExhMax', to: cooler },
    setYlmrExhuastSpeed: { args: [int(0, 100)], sets: 'Extra.ExhSpeed' },
    setYlmrFanspeed: { args: [int(0, 100)], sets: 'Extra.FanSpeed' },
    setYlmrPostwashEn: { args: [flag], sets: 'Extra.PostwEn' },
    setYlmrPostWashTime: { args: [int(5, 30)], sets: 'Extra.PostwT', to: cooler },
    setYlmrPrewashEn: { args: [flag], sets: 'Extra.PrewEn' },
    setYlmrPrewashTime: { args: [int(1, 60)], sets: 'Extra.PrewTime' },
    setYlmrRh: { args: [int(0, 100)], sets: 'Extra.RhSet' },
    toggleAirconFanspeed: { args: [acFanSpeed], sets: 'fanSpeed', wakes: true },
    toggleAirconMode: { args: [acMode], sets: 'mode' },
    toggleAirconPower: { args: [onOff], sets: 'power' },
    toggleAirconSleepTimer: { args: [acSleepTimer], sets: 'sleepTimer' },
    toggleAirconWendexOnOff: { args: [oneOf('WendexOn', 'WendexOff')], sets: 'wendex', wakes: true },
    toggleAirPureOn: { args: [flag], sets: 'airPurifier' },
    toggleVentiCycleFanOff: { args: [flag], sets: 'Extra.CycleFanOff' },
    toggleVentiUseCO2Ctrl: { args: [flag], sets: 'Extra.UseEco2Control' },
    toggleVentiUseRhCtrl: { args: [flag], sets: 'Extra.UseRhControl' },
    toggleVentiUseVocsCtrl: { args: [flag], sets: 'Extra.UseVcosControl' },
  },
});
