import { degrees, flag, hundredths, int, json, oneOf, onOff, reading, setpoint, tenths, text, truth } from '../codecs';
import { family } from '../family';

/** AC system. */
export const acSystem = family({
  group: '0',
  types: ['Aircon'],
  fields: {
    power: [8, onOff],
    mode: [9, oneOf('NotSet', 'Cool', 'Heat', 'Vent', 'Dry', 'Auto', 'Exhaust', 'Pump')], // "Pump" (brand "Brivis" shows the last two as "Gas Heat", "Elec Heat")
    fanSpeed: [10, oneOf('NotSet', 'Low', 'Medium', 'High', 'Auto', 'Boost', 'Quiet', 'Turbo', 'NonGasHeat')],
    sleepTimer: [11, oneOf('Sleep', '0.5 h', '1 h', '2 h', '4 h', '6 h', '8 h', '12 h')], // "Sleep" (none)
    wendex: [12, oneOf('WendexOn', 'WendexOff', 'WendexDisabled')], // "WendexDisabled" (feature not available)
    NoOfZones: [13, int()], // 0..14
    returnAirTemp: [14, reading],
    setpoint: [15, setpoint], // hundredths, 1500..3000
    supplyAirTemp: [16, reading],
    controlSensor: [17, text], // "RAS" return air, "master", "zones", "rfsensor" wireless
    masterZone: [18, int()], // zone index; "15" = none
    unitBrand: [
      19,
      oneOf(
        'Fujitsu',
        'Braemer',
        'Mitsubishi Heavy Industries',
        'Mitsubishi Electric',
        'Gree',
        'Gree3',
        'Haier2',
        'Gas Heat',
        'Brivis',
        'Temperzone',
        'Fennow/Midea',
      ),
    ], // "Fujitsu", "Braemer", "Mitsubishi Heavy Industries", "Mitsubishi Electric", "Gree", "Gree3", "Haier2", "Gas Heat" (universal controller), "Brivis", "Temperzone", "Fennow/Midea", … (table of brand keys); "Unknown" = not detected
    fanType: [20, oneOf('2-speed', '3-speed', 'var-speed', '4-speed', 'disabled')], // "disabled" (no automatic fan)
    locked: [21, truth], // "true", "false" (never empty)
    controllerState: [22, int()], // number; "210" while restarting, above 300 in normal running
    voc: [24, int()], // ppb
    eco2: [25, int()], // ppm; above 399 = air-quality sensor fitted
    humidity: [26, int()], // percent
    showActTemps: [27, flag], // "1", "0": older lists show temperatures in place of airflow
    lockZoneNames: [28, flag],
    ecoLock: [29, flag], // "1": setpoint held between EcoMin and EcoMax; "0"
    EcoMax: [30, setpoint],
    EcoMin: [31, setpoint],
    hideActTemp: [32, flag],
    hideInductTemp: [33, flag],
    favKeepsModeFan: [34, text], // not empty: the AC favourites of this hub store mode and fan
    brandSet: [36, int()], // "0" detect, else key 1..29 of the brand picker
    cpuType: [37, int()], // "0", "1" ducted, "2" evaporative cooler, "873" virtual VRF system
    gasHeatType: [38, int()], // "Gas Heat": universal controller type 0..13 (11 = ventilation); "Brivis": mode option 0..2; "Mitsubishi Electric": four-speed fan "1", "0"; else ""
    airPurifier: [39, flag],
    NoOfConstants: [40, int()], // 0..NoOfZones
    cnstCtrlAreaEn: [41, flag], // "1", "0": constant control by area
    CnstCtrlArea: [42, int()], // m², 1..250. With cpuType "873": swing code 0..3 of fan-coil unit 0
    UnitCapacity: [43, int()], // kW, 3..50
    FanCapacity: [44, int()], // l/s, 50..5000
    AutoDeadBand: [45, hundredths()], // hundredths, 75..500
    DamperTiming: [46, int()], // 0..255
    useInductEnergy: [47, flag], // "1", "0"; "" = not supported (hides the CPU reset)
    scrooge: [48, flag],
    filterWarnMonths: [49, int()], // "0", "3", "6", "12"
    staticPressure: [50, text], // brand "Fennow/Midea": "1" low .. "4" top; else ""
    modelNo: [51, text], // text up to 15 characters
    serialNo: [52, text], // text up to 15 characters
    status: [53, text], // contains "OK" while healthy (" OK"), else the fault code, e.g. "F3"
    filterReminder: [54, text], // "filter" when the filter service is due, else ""
    cpuLinkHub: [55, flag], // "1", "0"; different from cpuLinkCtrl = fault. "0" also makes the home header drop the stored row
    cpuLinkCtrl: [56, flag],
    controllerId: [57, text], // up to 9 digits
    Extra: [58, json], // JSON object, table below
    linkState: [59, text], // "0" fine, "1" local hiccup, "2" hub and controller interrupted
    permOnOff: [60, text], // "10" own controller only, "11" both, "01" other controller only
    permMode: [61, text], // as permOnOff
    permFan: [62, text], // as permOnOff
    permSetpoint: [63, text], // as permOnOff
    radioSource: [64, text], // "0" the hub's radio, "1" the controller's own
    fanAutoEn: [65, flag], // "1", "0", "disabled"
    CpuComm: [67, text], // "1"; "0" = hub has no contact with the AC controller (shown "No Comms")
    hasVrf: [69, flag], // "1": the system carries VRF units
    oemCode: [71, text], // "8" = show "Fennow/Midea" as "Fennow"
    overheatProtect: [73, flag], // "1", "0"; "" = not supported
  },
  commands: {
    csrf2pair: { args: [text] }, // slot: zone index; "14" the AC system's own sensor
    dismissFilterAlert: { args: [text] }, // (further arguments are ignored)
    enableWendex: { args: [flag], sets: 'wendex' },
    hideActTemp: { args: [flag], sets: 'hideActTemp' },
    hideInductTemp: { args: [flag], sets: 'hideInductTemp' },
    infoHwlist: { to: ['0', '0', '2'] },
    pair: {},
    renameAirconSys: { args: [text], sets: 'name' },
    setACSysLock: { args: [text] }, // flag "1" lock/"0" unlock, code 1..6 digits (secret), days until it takes effect "0","2","3","7","21","28"
    setACUnitBrandSet: { args: [int(0, 29)], sets: 'brandSet' },
    setACUnitModelNo: { args: [text], sets: 'modelNo' },
    setACUnitSerialNo: { args: [text], sets: 'serialNo' },
    setAirconMasterZone: { args: [truth, int(0, 13)], sets: 'masterZone' },
    setAirconSetpoint: { args: [degrees(15, 30)], sets: 'setpoint' },
    setAirflowLock: { args: [flag] },
    setAirflowMinLock: { args: [flag] },
    setAutoModeDeadBand: { args: [hundredths(0.75, 5)], sets: 'AutoDeadBand' },
    setBrivisConfigMode: { args: [int(0, 2)], sets: 'gasHeatType' },
    setBrivisHpRunTimeInterval: { args: [int(1, 60)], sets: 'Extra.HpRunTimeInterval' },
    setBrivisIceProtectionTemp: { args: [int(0, 10)], sets: 'Extra.IceProtectionTemp' },
    setBrivisOverTempTimeInterval: { args: [int(1, 60)], sets: 'Extra.OverTempTimeInterval' },
    setBrivisSwitchOverOffsetTemp: { args: [int(0, 40)], sets: 'Extra.SwitchOverOffsetTemp' },
    setBrivisSwitchOverTemp: { args: [int(0, 40)], sets: 'Extra.SwitchOverTemp' },
    setCnstCtrlArea: { args: [int(1, 250)], sets: 'CnstCtrlArea' },
    setCnstCtrlAreaEn: { args: [flag], sets: 'cnstCtrlAreaEn' },
    setDamperTiming: { args: [int(0, 255)], sets: 'DamperTiming' },
    setEcoLock: { args: [flag], sets: 'ecoLock' },
    setEcoMax: { args: [setpoint], sets: 'EcoMax' },
    setEcoMin: { args: [setpoint], sets: 'EcoMin' },
    setExtCtrlFan: { args: [flag] },
    setExtCtrlMode: { args: [flag] },
    setExtCtrlOnOff: { args: [flag] },
    setExtCtrlSetpoint: { args: [flag] },
    setFanAutoEn: { args: [flag], sets: 'fanAutoEn' },
    setFanAutoType: { args: [text] }, // 0 2-speed, 1 3-speed, 2 var-speed, 3 4-speed
    setFanCapacity: { args: [int(50, 5000)], sets: 'FanCapacity' },
    setFanUnitCapacity: { args: [int(3, 50)], sets: 'UnitCapacity' },
    setFilterWarn: { args: [int(0, 12)], sets: 'filterWarnMonths' },
    setHalvioCtrlFan: { args: [flag] },
    setHalvioCtrlMode: { args: [flag] },
    setHalvioCtrlOnOff: { args: [flag] },
    setHalvioCtrlSetpoint: { args: [flag] },
    setHomeKitUnpaired: { to: ['0', '0', '2'] },
    setLockZoneNames: { args: [flag], sets: 'lockZoneNames' },
    setMe4Fanspeed: { args: [flag], sets: 'gasHeatType' },
    setNoOfConstants: { args: [int(0, 14)], sets: 'NoOfConstants' },
    setNoOfZones: { args: [int(0, 14)], sets: 'NoOfZones' },
    setOpenDamperWhenOff: { args: [flag] },
    setOverheatProtect: { args: [flag], sets: 'overheatProtect' },
    setRASType: { args: [text] }, // 1 RAS, 2 master, 3 zones, 4 rfsensor
    setReverseDamper: { args: [flag] },
    setScrooge: { args: [flag], sets: 'scrooge' },
    setShowActTemps: { args: [flag], sets: 'showActTemps' },
    setStaticPressure: { args: [int(1, 4)], sets: 'staticPressure' },
    setTpzCapStep: { args: [int(5, 240)], sets: 'Extra.CapStep' },
    setTpzFanOnCool: { args: [flag], sets: 'Extra.FanOnInCool' },
    setTpzFanOnDeadband: { args: [flag], sets: 'Extra.FanOnInDeadband' },
    setTpzFanOnDeIce: { args: [flag], sets: 'Extra.FanOnInDeIce' },
    setTpzFanOnHeat: { args: [flag], sets: 'Extra.FanOnInHeat' },
    setTpzQuiet: { args: [flag], sets: 'Extra.Quiet' },
    setTpzSetpoint: { args: [text] }, // heat hundredths 3000..4000, cool hundredths 500..1500
    setTpzUnitOptions: { args: [text] }, // fan type 0..1, mode type 0..3
    setUnitAutoOff: { args: [flag] },
    setUniversalCtrlType: { args: [text] }, // type 0..13, MinRunTime, AnticycleTime, StageOffset, StageDelay, CycleFanCool, CycleFanHeat
    setUseInductEnergy: { args: [flag], sets: 'useInductEnergy' },
    setVentiCO2Setpoint: { args: [int(500, 1500)], sets: 'Extra.Eco2Setpoint' },
    setVentiFanStageDelay: { args: [int(3, 240)], sets: 'Extra.FanStageDelay' },
    setVentiRhSetpoint: { args: [int(5, 95)], sets: 'Extra.RhSetpoint' },
    setVentiVocsSetpoint: { args: [int(50, 2500)], sets: 'Extra.VocsSetpoint' },
    setWiredLED: { args: [flag] },
    setYlmrAutoMaxFanTime: { args: [int(0, 60)], sets: 'Extra.AutoFanMaxTime', to: ['0', '0', '2'] },
    setYlmrCalibRh: { args: [int(-20, 20)], sets: 'Extra.RhCalibration', to: ['0', '0', '2'] },
    setYlmrCalibTemp: { args: [tenths()], sets: 'Extra.CalibTemp', to: ['0', '0', '2'] },
    setYlmrCtrlParam: { args: [text] }, // 0 temperature, 1 humidity
    setYlmrCtrlSensor: { args: [text] }, // 0 screen, 1 remote
    setYlmrDeadRh: { args: [int(5, 25)], sets: 'Extra.RhDeadband', to: ['0', '0', '2'] },
    setYlmrDeadTemp: { args: [hundredths(1, 5)], sets: 'Extra.DeadTemp', to: ['0', '0', '2'] },
    setYlmrDrainAfterPrewash: { args: [flag], sets: 'Extra.DrAfPrewEn' },
    setYlmrDrainBeforePostwash: { args: [flag], sets: 'Extra.DrBfPostwEn' },
    setYlmrDrainCycleEn: { args: [flag], sets: 'Extra.DrCycEn' },
    setYlmrDrainCycleTime: { args: [int(1, 3000)], sets: 'Extra.DrCycPer', to: ['0', '0', '2'] },
    setYlmrExhuastMaxFan: { args: [int(1, 100)], sets: 'Extra.ExhMax', to: ['0', '0', '2'] },
    setYlmrExhuastSpeed: { args: [int(0, 100)], sets: 'Extra.ExhSpeed' },
    setYlmrFanspeed: { args: [int(0, 100)], sets: 'Extra.FanSpeed' },
    setYlmrPostwashEn: { args: [flag], sets: 'Extra.PostwEn' },
    setYlmrPostWashTime: { args: [int(5, 30)], sets: 'Extra.PostwT', to: ['0', '0', '2'] },
    setYlmrPrewashEn: { args: [flag], sets: 'Extra.PrewEn' },
    setYlmrPrewashTime: { args: [int(1, 60)], sets: 'Extra.PrewTime' },
    setYlmrRh: { args: [int(0, 100)], sets: 'Extra.RhSet' },
    toggleAirconFanspeed: { args: [text], sets: 'fanSpeed' },
    toggleAirconMode: { args: [text], sets: 'mode' },
    toggleAirconPower: { args: [onOff], sets: 'power' },
    toggleAirconSleepTimer: { args: [text], sets: 'sleepTimer' },
    toggleAirconWendexOnOff: { args: [oneOf('WendexOn', 'WendexOff')], sets: 'wendex' },
    toggleAirPureOn: { args: [flag], sets: 'airPurifier' },
    toggleVentiCycleFanOff: { args: [flag], sets: 'Extra.CycleFanOff' },
    toggleVentiUseCO2Ctrl: { args: [flag], sets: 'Extra.UseEco2Control' },
    toggleVentiUseRhCtrl: { args: [flag], sets: 'Extra.UseRhControl' },
    toggleVentiUseVocsCtrl: { args: [flag], sets: 'Extra.UseVcosControl' },
  },
});
