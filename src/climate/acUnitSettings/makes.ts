/** Makes and types of units have settings of their own. */
import { acSystem, type Row, zone } from '../../protocol';
import { configurationOf } from '../brandRules';
import * as choices from '../choices';
import type { Line } from './line';

const { read } = acSystem;

const minutes = ['min', 'mins'] as const;
const extra = (row: Row) => read(row).Extra;

/** Units that only bring in fresh air. */
export const ventilation: readonly Line[] = [
  { kind: 'switch', set: 'toggleVentiUseRhCtrl', title: 'Use RH Control' },
  {
    kind: 'stepper',
    set: 'setVentiRhSetpoint',
    title: 'RH Setpoint',
    isDetail: true,
    if: (row) => !!extra(row).UseRhControl,
    unit: '%',
  },
  { kind: 'switch', set: 'toggleVentiUseVocsCtrl', title: 'Use VOCs Control' },
  {
    kind: 'stepper',
    set: 'setVentiVocsSetpoint',
    title: 'VOCs Setpoint',
    isDetail: true,
    if: (row) => !!extra(row).UseVcosControl,
    unit: 'ppb',
    step: 50,
  },
  { kind: 'switch', set: 'toggleVentiUseCO2Ctrl', title: 'Use CO2 Control' },
  {
    kind: 'stepper',
    set: 'setVentiCO2Setpoint',
    title: 'CO2 Setpoint',
    isDetail: true,
    if: (row) => !!extra(row).UseEco2Control,
    unit: 'ppm',
    step: 50,
  },
  { kind: 'stepper', set: 'setVentiFanStageDelay', title: 'Fan Stage Delay', unit: minutes },
  { kind: 'switch', set: 'toggleVentiCycleFanOff', title: 'Cycle Fan Off' },
];

/** Universal controllers that heat or cool in stages. One command carries all of it. */
export const stages: readonly Line[] = [
  {
    kind: 'stepper',
    set: 'setUniversalCtrlType',
    field: 'Extra.StageDelay',
    title: 'Stage Delay',
    range: () => [5, 15],
    unit: minutes,
  },
  { kind: 'switch', set: 'setUniversalCtrlType', field: 'Extra.CycleFanCool', title: 'Cycle Fan in Cool' },
  { kind: 'switch', set: 'setUniversalCtrlType', field: 'Extra.CycleFanHeat', title: 'Cycle Fan in Heat' },
];

export const brivis: readonly Line[] = [
  {
    kind: 'picker',
    title: 'Mode Option',
    choice: choices.brivisMode,
    value: (row) => configurationOf(read(row)),
    set: ({ row, change }, mode: number) =>
      change(
        acSystem.command('setBrivisConfigMode', row, mode),
        extra(row).ConfigMode === undefined ? { field: acSystem.at.gasHeatType, value: mode } : {},
      ),
  },
  { kind: 'stepper', set: 'setBrivisSwitchOverTemp', title: 'Switch Over Temp', unit: '°C' },
  { kind: 'stepper', set: 'setBrivisSwitchOverOffsetTemp', title: 'Switch Over Offset', unit: '°C' },
  { kind: 'stepper', set: 'setBrivisHpRunTimeInterval', title: 'Heat Pump Run Interval', unit: minutes },
  { kind: 'stepper', set: 'setBrivisOverTempTimeInterval', title: 'Over Temp Time Interval', unit: minutes },
  { kind: 'stepper', set: 'setBrivisIceProtectionTemp', title: 'Ice Protection Temp', unit: '°C' },
];

export const temperzone: readonly Line[] = [
  {
    kind: 'picker',
    set: 'setTpzUnitOptions',
    field: 'Extra.FanType',
    title: 'Indoor Airflow',
    choice: choices.temperzoneFan,
  },
  {
    kind: 'picker',
    set: 'setTpzUnitOptions',
    field: 'Extra.ModeType',
    title: 'Expansion Device',
    choice: choices.temperzoneValve,
  },
  { kind: 'stepper', set: 'setTpzSetpoint', field: 'Extra.HeatSetpoint', title: 'Heat Mode Setpoint', unit: '°C' },
  { kind: 'stepper', set: 'setTpzSetpoint', field: 'Extra.CoolSetpoint', title: 'Cool Mode Setpoint', unit: '°C' },
  { kind: 'switch', set: 'setTpzQuiet', title: 'Quiet' },
  { kind: 'stepper', set: 'setTpzCapStep', title: 'AC load step time', unit: ['second', 'seconds'] },
  { kind: 'switch', set: 'setTpzFanOnHeat', title: 'Fan on Heat' },
  { kind: 'switch', set: 'setTpzFanOnCool', title: 'Fan on Cool' },
  { kind: 'switch', set: 'setTpzFanOnDeadband', title: 'Fan on Deadband' },
  { kind: 'switch', set: 'setTpzFanOnDeIce', title: 'Fan on De-Ice' },
];

const coolerZone = (title: string, place: 0 | 1): Line => ({
  kind: 'name',
  title,
  if: (_row, { coolerZones }) => !!coolerZones[place]?.isRead,
  value: (_row, { coolerZones }) => zone.read(coolerZones[place]?.row).name,
  waits: (_row, { coolerZones }) => !!coolerZones[place]?.loading,
  set: (_panel, name, { coolerZones }) => {
    const { row = [], change } = coolerZones[place] ?? {};
    change?.(zone.command('renameAirconZone', row, name));
  },
});

/** What an evaporative cooler goes by. */
export const cooling: readonly Line[] = [
  coolerZone('First Zone', 0),
  coolerZone('Second Zone', 1),
  { kind: 'picker', set: 'setYlmrCtrlSensor', title: 'Control Sensor', choice: choices.coolerSensor },
  { kind: 'stepper', set: 'setYlmrAutoMaxFanTime', title: 'Longest Time at Full Fan', unit: minutes },
  { kind: 'stepper', set: 'setYlmrExhuastMaxFan', title: 'Fastest Exhaust Fan', unit: '%' },
  { kind: 'stepper', set: 'setYlmrCalibTemp', title: 'Temperature Calibration', unit: '°C', step: 0.1 },
  { kind: 'stepper', set: 'setYlmrDeadTemp', title: 'Temperature Dead Band', unit: '°C', step: 0.25 },
  { kind: 'stepper', set: 'setYlmrCalibRh', title: 'Humidity Calibration', unit: '%' },
  { kind: 'stepper', set: 'setYlmrDeadRh', title: 'Humidity Dead Band', unit: '%' },
  { kind: 'picker', set: 'setYlmrCtrlParam', title: 'Control Parameter', choice: choices.coolerControl },
];

const LONGEST_CYCLE = 50;
/** Minutes: below two hours in smaller steps. */
const drainCycles = [
  ...[1, 5, 10, 15, 20, 30, 45, 60, 90],
  ...Array.from({ length: LONGEST_CYCLE - 1 }, (_, hour) => (hour + 2) * 60),
];

/** Evaporative coolers wash their pads. */
export const washing: readonly Line[] = [
  { kind: 'switch', set: 'setYlmrPrewashEn', title: 'Prewash' },
  {
    kind: 'stepper',
    set: 'setYlmrPrewashTime',
    title: 'Prewash time',
    isDetail: true,
    if: (row) => !!extra(row).PrewEn,
    unit: minutes,
  },
  {
    kind: 'switch',
    set: 'setYlmrDrainAfterPrewash',
    title: 'Drain after prewash',
    isDetail: true,
    if: (row) => !!extra(row).PrewEn,
  },
  { kind: 'switch', set: 'setYlmrDrainCycleEn', title: 'Drain cycle' },
  {
    kind: 'stepper',
    set: 'setYlmrDrainCycleTime',
    title: 'Drain cycle time',
    isDetail: true,
    if: (row) => !!extra(row).DrCycEn,
    among: drainCycles,
    text: (all) =>
      all < 60
        ? `${all} ${all > 1 ? 'mins' : 'min'}`
        : `${Number((all / 60).toFixed(2))} ${all > 60 ? 'Hours' : 'Hour'}`,
  },
  { kind: 'switch', set: 'setYlmrPostwashEn', title: 'Postwash' },
  {
    kind: 'stepper',
    set: 'setYlmrPostWashTime',
    title: 'Postwash time',
    isDetail: true,
    if: (row) => !!extra(row).PostwEn,
    unit: minutes,
  },
  {
    kind: 'switch',
    set: 'setYlmrDrainBeforePostwash',
    title: 'Drain before postwash',
    isDetail: true,
    if: (row) => !!extra(row).PostwEn,
  },
];
