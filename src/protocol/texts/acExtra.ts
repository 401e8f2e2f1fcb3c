import { coded, hundredths, int, object, offeredFlag, setpoint, tenths, text } from '../codecs';

const percent = int(0, 100);

/**
 * Settings that only some AC systems have: each brand or type has its own part of these.
 * A member that is undefined is not supported. The odd spellings are the hubs'.
 */
export const acExtra = object({
  // Temperzone
  HeatSetpoint: setpoint,
  CoolSetpoint: setpoint,
  FanType: int(0, 1), // 0 variable speed, 1 fixed speed
  ModeType: int(0, 3), // 0 no expansion valve, 1 single, 2 series, 3 dry mode
  Quiet: offeredFlag,
  CapStep: int(5, 240), // seconds
  FanOnInHeat: offeredFlag,
  FanOnInCool: offeredFlag,
  FanOnInDeadband: offeredFlag,
  FanOnInDeIce: offeredFlag,

  // Universal controller
  MinRunTime: int(),
  AnticycleTime: int(),
  StageOffset: int(),
  StageDelay: int(5, 15), // minutes
  CycleFanCool: offeredFlag,
  CycleFanHeat: offeredFlag,

  // Ventilation
  UseRhControl: offeredFlag,
  RhSetpoint: int(5, 95),
  UseVcosControl: offeredFlag,
  VocsSetpoint: int(50, 2500), // ppb
  UseEco2Control: offeredFlag,
  Eco2Setpoint: int(500, 1500), // ppm
  FanStageDelay: int(3, 240), // minutes
  CycleFanOff: offeredFlag,

  // Brivis
  ConfigMode: int(0, 2), // 0 add-on cooler, 1 gas heater only, 2 add-on cooler with smart sense
  SwitchOverTemp: int(0, 40),
  SwitchOverOffsetTemp: int(0, 40),
  HpRunTimeInterval: int(1, 60), // minutes
  OverTempTimeInterval: int(1, 60), // minutes
  IceProtectionTemp: int(0, 10),

  // Mitsubishi Electric
  Fan4Speeds: offeredFlag,

  // Evaporative cooler
  FanSpeed: percent,
  ExhSpeed: percent,
  State: text,
  RhSet: percent,
  RhRead: percent,
  FanRunH: int(),
  PumpRunH: int(),
  PrewEn: offeredFlag,
  PrewTime: int(1, 60), // minutes
  DrAfPrewEn: offeredFlag,
  DrCycEn: offeredFlag,
  DrCycPer: int(1, 3000), // minutes
  PostwEn: offeredFlag,
  PostwT: int(5, 30), // minutes
  DrBfPostwEn: offeredFlag,
  FanMax: percent,
  FanMaxAuto: percent,
  AutoFanMaxTime: int(0, 60),
  ExhEn: offeredFlag, // an exhaust fan is fitted
  ExhMax: int(1, 100),
  CtrlSens: coded({ screen: '0', remote: '1' }),
  CtrlParam: coded({ temperature: '0', humidity: '1' }),
  CalibTemp: tenths(-5, 5),
  DeadTemp: hundredths(1, 5),
  RhCtrlEnable: offeredFlag,
  RhCalibration: int(-20, 20),
  RhDeadband: int(5, 25),
  DisplayRhReading: offeredFlag,
  DisplayTempReading: offeredFlag,
  Inverter: offeredFlag,
  ResumeLast: offeredFlag,
});
