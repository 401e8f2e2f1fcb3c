/** What an AC system holds in the fields that depend on its make, as long as nobody has set them otherwise. */
import type { acSystem, ValuesOf } from '../../protocol';
import { isCooler, isVentilation } from '../../protocol/words/acNames';

/**
 * Derived from the acSystem layout, so a misspelt field in the tables below fails to compile.
 */
type Values = ValuesOf<typeof acSystem>;

/** What is missing is not supported. */
export const extra = (members: Partial<Values['Extra']>) => members as Values['Extra'];

/**
 * Looked up by the exact unitBrand. A gasHeatType in here is a value handed back; it plays no part
 * in the choice, which usualFor makes from the gasHeatType it was given.
 */
const makes: Readonly<Record<string, Partial<Values>>> = {
  Temperzone: {
    Extra: extra({
      HeatSetpoint: 35,
      CoolSetpoint: 10,
      FanType: 0,
      ModeType: 1,
      Quiet: false,
      CapStep: 60,
      FanOnInHeat: true,
      FanOnInCool: true,
      FanOnInDeadband: false,
      FanOnInDeIce: false,
    }),
  },
  'Gas Heat': {
    gasHeatType: 2,
    Extra: extra({
      MinRunTime: 3,
      AnticycleTime: 5,
      StageOffset: 1,
      StageDelay: 10,
      CycleFanCool: true,
      CycleFanHeat: false,
    }),
  },
  Brivis: {
    gasHeatType: 0,
    Extra: extra({
      ConfigMode: 0,
      SwitchOverTemp: 7,
      SwitchOverOffsetTemp: 3,
      HpRunTimeInterval: 30,
      OverTempTimeInterval: 15,
      IceProtectionTemp: 3,
    }),
  },
  'Mitsubishi Electric': { Extra: extra({ Fan4Speeds: false }) },
  'Fennow/Midea': { staticPressure: 2 },
};

/**
 * Replaces the entry of the make as a whole: a unit that gets these fields has no MinRunTime or
 * StageDelay from 'Gas Heat'.
 */
const ventilation: Partial<Values> = {
  Extra: extra({
    UseRhControl: false,
    RhSetpoint: 60,
    UseVcosControl: false,
    VocsSetpoint: 400,
    UseEco2Control: true,
    Eco2Setpoint: 800,
    FanStageDelay: 10,
    CycleFanOff: false,
  }),
};

/**
 * Counted from 0, 13 zones end at index 12, so the two of the cooler itself are 11 and 12, the idx
 * values that the packing shed in farm.ts uses.
 */
const evaporative: Partial<Values> = {
  fanType: 'var-speed',
  NoOfZones: 13, // its own two are the last ones
  NoOfConstants: 0,
  supplyAirTemp: 0,
  Extra: extra({
    FanSpeed: 60,
    ExhSpeed: 40,
    State: 'Standby',
    RhSet: 55,
    RhRead: 48,
    FanRunH: 1210,
    PumpRunH: 844,
    PrewEn: true,
    PrewTime: 5,
    DrAfPrewEn: true,
    DrCycEn: true,
    DrCycPer: 240,
    PostwEn: false,
    PostwT: 10,
    DrBfPostwEn: false,
    FanMax: 100,
    FanMaxAuto: 80,
    AutoFanMaxTime: 30,
    ExhEn: true,
    ExhMax: 90,
    CtrlSens: 'screen',
    CtrlParam: 'temperature',
    CalibTemp: 0,
    DeadTemp: 1.5,
    RhCtrlEnable: true,
    RhCalibration: 0,
    RhDeadband: 10,
    DisplayRhReading: true,
    DisplayTempReading: true,
    Inverter: true,
    ResumeLast: true,
  }),
};

/**
 * Hands back one of the shared tables, not a copy, so a caller has to spread it into an object of
 * its own and must not write to it.
 */
export function usualFor({ unitBrand = '', cpuType = '', gasHeatType }: Partial<Values>): Partial<Values> {
  // Has to come before the lookup by make: a brand can have an entry in makes and still be a
  // ventilation unit by its gasHeatType.
  if (isVentilation({ unitBrand, gasHeatType })) return ventilation;
  // A listed brand wins over cpuType. An unlisted or empty one, such as 'Braemer', goes on to
  // isCooler, and if that fails too the result is an empty object.
  return makes[unitBrand] ?? (isCooler({ cpuType }) ? evaporative : {});
}
