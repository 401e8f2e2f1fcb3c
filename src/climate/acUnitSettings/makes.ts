/** Makes and types of units have settings of their own. */
import { acSystem, type Row, zone } from '../../protocol';
import * as choices from '../choices';
import type { Line } from './line';

const { read } = acSystem;

const minutes = ['min', 'mins'] as const;
const extra = (row: Row) => read(row).Extra;

/** Units that only bring in fresh air. */
export const ventilation: readonly Line[] = [
  { set: 'toggleVentiUseRhCtrl', title: 'Use RH Control' },
  {
    set: 'setVentiRhSetpoint',
    title: 'RH Setpoint',
    isDetail: true,
    if: (row) => !!extra(row).UseRhControl,
    unit: '%',
  },
  { set: 'toggleVentiUseVocsCtrl', title: 'Use VOCs Control' },
  {
    set: 'setVentiVocsSetpoint',
    title: 'VOCs Setpoint',
    isDetail: true,
    if: (row) => !!extra(row).UseVcosControl,
    unit: 'ppb',
    step: 50,
  },
  { set: 'toggleVentiUseCO2Ctrl', title: 'Use CO2 Control' },
  {
    set: 'setVentiCO2Setpoint',
    title: 'CO2 Setpoint',
    isDetail: true,
    if: (row) => !!extra(row).UseEco2Control,
    unit: 'ppm',
    step: 50,
  },
  { set: 'setVentiFanStageDelay', title: 'Fan Stage Delay', unit: minutes },
  { set: 'toggleVentiCycleFanOff', title: 'Cycle Fan Off' },
];

/** Universal controllers that heat or cool in stages. One command carries all of it. */
export const stages: readonly Line[] = [
  { set: 'setUniversalCtrlType', field: 'Extra.StageDelay', title: 'Stage Delay', range: () => [5, 15], unit: minutes },
  { set: 'setUniversalCtrlType', field: 'Extra.CycleFanCool', title: 'Cycle Fan in Cool' },
  { set: 'setUniversalCtrlType', field: 'Extra.CycleFanHeat', title: 'Cycle Fan in Heat' },
];

export const brivis: readonly Line[] = [
  { set: 'setBrivisConfigMode', title: 'Mode Option', choice: choices.brivisMode },
  { set: 'setBrivisSwitchOverTemp', title: 'Switch Over Temp', unit: '°C' },
  { set: 'setBrivisSwitchOverOffsetTemp', title: 'Switch Over Offset', unit: '°C' },
  { set: 'setBrivisHpRunTimeInterval', title: 'Heat Pump Run Interval', unit: minutes },
  { set: 'setBrivisOverTempTimeInterval', title: 'Over Temp Time Interval', unit: minutes },
  { set: 'setBrivisIceProtectionTemp', title: 'Ice Protection Temp', unit: '°C' },
];

export const temperzone: readonly Line[] = [
  { set: 'setTpzUnitOptions', field: 'Extra.FanType', title: 'Indoor Airflow', choice: choices.temperzoneFan },
  { set: 'setTpzUnitOptions', field: 'Extra.ModeType', title: 'Expansion Device', choice: choices.temperzoneValve },
  { set: 'setTpzSetpoint', field: 'Extra.HeatSetpoint', title: 'Heat Mode Setpoint', unit: '°C' },
  { set: 'setTpzSetpoint', field: 'Extra.CoolSetpoint', title: 'Cool Mode Setpoint', unit: '°C' },
  { set: 'setTpzQuiet', title: 'Quiet' },
  { set: 'setTpzCapStep', title: 'AC load step time', unit: ['second', 'seconds'] },
  { set: 'setTpzFanOnHeat', title: 'Fan on Heat' },
  { set: 'setTpzFanOnCool', title: 'Fan on Cool' },
  { set: 'setTpzFanOnDeadband', title: 'Fan on Deadband' },
  { set: 'setTpzFanOnDeIce', title: 'Fan on De-Ice' },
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
  { set: 'setYlmrCtrlSensor', title: 'Control Sensor', choice: choices.coolerSensor },
  { set: 'setYlmrAutoMaxFanTime', title: 'Longest Time at Full Fan', unit: minutes },
  { set: 'setYlmrExhuastMaxFan', title: 'Fastest Exhaust Fan', unit: '%' },
  { set: 'setYlmrCalibTemp', title: 'Temperature Calibration', unit: '°C', step: 0.1 },
  { set: 'setYlmrDeadTemp', title: 'Temperature Dead Band', unit: '°C', step: 0.25 },
  { set: 'setYlmrCalibRh', title: 'Humidity Calibration', unit: '%' },
  { set: 'setYlmrDeadRh', title: 'Humidity Dead Band', unit: '%' },
  { set: 'setYlmrCtrlParam', title: 'Control Parameter', choice: choices.coolerControl },
];

/** Evaporative coolers wash their pads. */
export const washing: readonly Line[] = [
  { set: 'setYlmrPrewashEn', title: 'Prewash' },
  { set: 'setYlmrPrewashTime', title: 'Prewash time', isDetail: true, if: (row) => !!extra(row).PrewEn, unit: minutes },
  { set: 'setYlmrDrainAfterPrewash', title: 'Drain after prewash', isDetail: true, if: (row) => !!extra(row).PrewEn },
  { set: 'setYlmrDrainCycleEn', title: 'Drain cycle' },
  {
    set: 'setYlmrDrainCycleTime',
    title: 'Drain cycle time',
    isDetail: true,
    if: (row) => !!extra(row).DrCycEn,
    step: 60,
    range: () => [60, 3000],
    text: (all) => `${Number((all / 60).toFixed(1))} ${all > 60 ? 'Hours' : 'Hour'}`,
  },
  { set: 'setYlmrPostwashEn', title: 'Postwash' },
  {
    set: 'setYlmrPostWashTime',
    title: 'Postwash time',
    isDetail: true,
    if: (row) => !!extra(row).PostwEn,
    unit: minutes,
  },
  {
    set: 'setYlmrDrainBeforePostwash',
    title: 'Drain before postwash',
    isDetail: true,
    if: (row) => !!extra(row).PostwEn,
  },
];
