/** What can be set of an AC system. Makes and types of units have settings of their own: a row has only those of its unit. */
import { agrees } from '../control/questions';
import { configPassword, type GivenLine, members, settings, where } from '../control/settings';
import { type SettingsRow, useSettingsRow } from '../control/useSettingsRow';
import { type Control, useControl } from '../data';
import { useFirmware } from '../devices/firmware';
import { IsWallController } from '../platform/device';
import { acSystem, deviceSystem, type Row, settingsAc, vrfUnit, zone } from '../protocol';
import { type Board, getDevFwVer } from '../protocol/texts/firmware';
import { isCooler, isVentilation, VirtualVRFCpuTyp } from '../protocol/words/acNames';
import { openExtra, openWizard } from '../state/navigation';
import { acUnitFault } from './acUnitFault';
import { displayUnitBrandWithOEM } from './brandRules';
import * as choices from './choices';
import { isNewController, notForOldControllers } from './oldControllers';
import { useVirtualVrfName } from './useVirtualVrfName';
import { wendexSwitch } from './wendexSettings';

const { at, read } = acSystem;

interface Facts {
  /** See `getDevFwVer`. */
  firmware: string;
  /** What people call the first unit of a virtual VRF system. */
  unitName: string;
  kept: SettingsRow;
  /** The two that an evaporative cooler has. */
  coolerZones: readonly Control[];
}

function useCoolerZone([uid = '']: Row, idx: string, polls: boolean): Control {
  return useControl([uid, zone.group, idx, '2'], { polls });
}

function useFacts(row: Row): Facts {
  return {
    firmware: useFirmware(row),
    unitName: useVirtualVrfName(row) ?? '',
    kept: useSettingsRow(row),
    coolerZones: [useCoolerZone(row, '11', cools(row)), useCoolerZone(row, '12', cools(row))],
  };
}
type Line = GivenLine<typeof acSystem, Facts>;

const isVrf = (row: Row) => read(row).cpuType === VirtualVRFCpuTyp;
const cools = (row: Row) => isCooler(read(row));
const hasBrand = (brand: string) => (row: Row) => read(row).unitBrand === brand;
const isUniversal = hasBrand('Gas Heat');
const isSilent = (row: Row) => read(row).CpuComm === '0';

const ventilates = (row: Row) => isVentilation(read(row));
const hasZones = (row: Row) => !ventilates(row) && !cools(row);
/** A unit of its own, with air ducts to the rooms. */
const isDucted = (row: Row) => isNewController(row) && hasZones(row) && !isVrf(row);

const needsReset = (what: string) => `info|After changing ${what}, please reset CPU to take effect.`;

const OVERHEAT_PROTECTION = 3067;
const boards: readonly Board[] = ['Q418', 'Q306', 'Q307'];

/** Two ways to keep the setpoint within limits. Only one can be on. */
const limits = {
  ecoLock: {
    title: 'Lock Temperatures',
    command: 'setEcoLock',
    other: 'scrooge',
    question: 'Scrooge Mode still enabled',
    message: 'For Lock Temperature working correctly, would you like to disable Scrooge Mode?',
  },
  scrooge: {
    title: 'Scrooge',
    command: 'setScrooge',
    other: 'ecoLock',
    question: 'Lock Temperature still enabled',
    message: 'For Scrooge Mode working correctly, would you like to disable Lock Temperature?',
  },
} as const;

const limitSwitch = (name: keyof typeof limits): Line => {
  const { title, command, other, question, message } = limits[name];
  return {
    kind: 'switch',
    title,
    if: (row) => !ventilates(row) && (name === 'ecoLock' || isNewController(row)),
    refuses: notForOldControllers,
    value: (row) => read(row)[name],
    async set({ row, change }, on) {
      const isOther = on && read(row)[other];
      if (isOther && !(await agrees(question, message))) return false;
      const after = isOther ? [acSystem.command(limits[other].command, row, false)] : [];
      return change(acSystem.command(command, row, on), { after });
    },
  };
};
const isLimited = (row: Row) => !ventilates(row) && (read(row).ecoLock || read(row).scrooge);

/** A page with all zones. */
const zonePage = (title: string, extra: string): Line => ({
  kind: 'fact',
  title,
  if: (row) => isNewController(row) && hasZones(row),
  open: ({ row }) => openExtra(row, extra),
});

const setupWizard: Line = { kind: 'fact', title: 'Setup Wizard', open: ({ row }) => openWizard(row) };

const general: readonly Line[] = [
  // Whoever stands before a wall controller can tell there that he is an installer.
  { ...setupWizard, if: (row) => isNewController(row) && IsWallController },
  {
    kind: 'name',
    title: 'Fan coil unit',
    if: isVrf,
    value: (_row, { unitName }) => unitName,
    set: ({ row, change }, name) =>
      change(vrfUnit.command('renameVrfUnit', [row[0] ?? '', vrfUnit.group, '0', '3125'], name)),
  },
  {
    kind: 'fact',
    title: 'AC Unit Status',
    if: (row) => !isVrf(row),
    says: (row) => acUnitFault(row) ?? 'OK',
    warns: (row) => acUnitFault(row) !== undefined,
  },
  zonePage('Zone Damper Status', 'ZoneDamperStatus'),
  { set: 'setFilterWarn', title: 'Filter Inspect', if: isNewController, choice: choices.filterReminder },
  limitSwitch('ecoLock'),
  limitSwitch('scrooge'),
  {
    set: 'setEcoMax',
    title: 'Max Setpoint',
    isDetail: true,
    if: isLimited,
    refuses: notForOldControllers,
    unit: '°C',
    range: (row) => [read(row).EcoMin ?? 15, 30],
  },
  {
    set: 'setEcoMin',
    title: 'Min Setpoint',
    isDetail: true,
    if: isLimited,
    refuses: notForOldControllers,
    unit: '°C',
    range: (row) => [15, read(row).EcoMax ?? 30],
  },
  {
    set: 'setUseInductEnergy',
    title: 'Use Induct Energy',
    if: (row) => isDucted(row) && read(row).useInductEnergy !== undefined,
  },
  {
    set: 'setAutoModeDeadBand',
    title: 'Auto mode dead band',
    if: isDucted,
    unit: '°C',
    step: 0.25,
    afterwards: needsReset('auto dead band manually'),
  },
  {
    set: 'setOverheatProtect',
    title: 'Overheat Protect',
    for: 'installer',
    if: (row, { firmware }) =>
      isDucted(row) &&
      read(row).overheatProtect !== undefined &&
      boards.some((board) => getDevFwVer(firmware, board) >= OVERHEAT_PROTECTION) &&
      /Daikin|Panasonic/.test(read(row).unitBrand),
  },
];

const minutes = ['min', 'mins'] as const;
const extra = (row: Row) => read(row).Extra;

/** Units that only bring in fresh air. */
const ventilation: readonly Line[] = [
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
const stages: readonly Line[] = [
  { set: 'setUniversalCtrlType', field: 'Extra.StageDelay', title: 'Stage Delay', range: () => [5, 15], unit: minutes },
  { set: 'setUniversalCtrlType', field: 'Extra.CycleFanCool', title: 'Cycle Fan in Cool' },
  { set: 'setUniversalCtrlType', field: 'Extra.CycleFanHeat', title: 'Cycle Fan in Heat' },
];

const brivis: readonly Line[] = [
  { set: 'setBrivisConfigMode', title: 'Mode Option', choice: choices.brivisMode },
  { set: 'setBrivisSwitchOverTemp', title: 'Switch Over Temp', unit: '°C' },
  { set: 'setBrivisSwitchOverOffsetTemp', title: 'Switch Over Offset', unit: '°C' },
  { set: 'setBrivisHpRunTimeInterval', title: 'Heat Pump Run Interval', unit: minutes },
  { set: 'setBrivisOverTempTimeInterval', title: 'Over Temp Time Interval', unit: minutes },
  { set: 'setBrivisIceProtectionTemp', title: 'Ice Protection Temp', unit: '°C' },
];

const temperzone: readonly Line[] = [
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
const cooling: readonly Line[] = [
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
const washing: readonly Line[] = [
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

/** Whether its own controller and another one may change the unit. */
const master = (
  title: string,
  field: 'permOnOff' | 'permMode' | 'permFan' | 'permSetpoint',
  what: 'OnOff' | 'Mode' | 'Fan' | 'Setpoint',
): Line => ({
  kind: 'picker',
  title,
  if: (row) => read(row)[field].length === 2,
  choice: choices.masterController,
  value: (row) => read(row)[field].map(Number).join(''),
  set({ row, change }, [own, other]: string) {
    const first = acSystem.command(`setHalvioCtrl${what}`, row, own === '1');
    return change(acSystem.command(`setExtCtrl${what}`, row, other === '1'), { after: [first] });
  },
});

const mostZones = (row: Row) => (['', '0', VirtualVRFCpuTyp].includes(read(row).cpuType) ? 14 : 6);

/** A switch that the system's own row doesn't tell of. */
const keptSwitch = (
  title: string,
  command:
    | 'setAirflowLock'
    | 'setAirflowMinLock'
    | 'setOpenDamperWhenOff'
    | 'setReverseDamper'
    | 'setUnitAutoOff'
    | 'setWiredLED',
  field: 'airflowLock' | 'airflowMinLock' | 'openWhenOff' | 'reverseDamper' | 'unitAutoOff' | 'wiredLed',
): Line => ({
  kind: 'switch',
  title,
  if: (row, { kept }) => isDucted(row) && !!kept.own,
  value: (_row, { kept }) => settingsAc.read(kept.own)[field],
  waits: (row, { kept }) => kept.waitsFor(acSystem.command(command, row, true)),
  set: ({ row }, on, { kept }) => kept.order(acSystem.command(command, row, on)),
});

/** For whoever installs the system. */
const zones: readonly Line[] = [
  { ...members('Zone Settings'), if: hasZones },
  {
    set: 'setNoOfZones',
    title: 'Number of Zones',
    if: hasZones,
    refuses: notForOldControllers,
    range: (row) => [0, mostZones(row)],
  },
  {
    set: 'setNoOfConstants',
    title: 'Number of Constants',
    if: hasZones,
    refuses: notForOldControllers,
    range: (row) => [0, read(row).NoOfZones ?? 0],
    warns: (row) => (read(row).NoOfConstants ?? 0) > (read(row).NoOfZones ?? 0),
  },
  { set: 'setLockZoneNames', title: 'Lock Zone Names', if: hasZones },
  { set: 'setCnstCtrlAreaEn', title: 'Constant Area Control', if: isDucted },
  {
    set: 'setCnstCtrlArea',
    title: 'Constant Control Area',
    isDetail: true,
    if: (row) => isDucted(row) && read(row).cnstCtrlAreaEn,
    unit: 'm²',
    isTyped: true,
  },
  { set: 'setShowActTemps', title: 'Show Temperatures in Lists', if: hasZones },
  { set: 'hideActTemp', title: 'Hide Actual Temperature', if: hasZones },
  { set: 'hideInductTemp', title: 'Hide Induct Temperature', if: hasZones },
  keptSwitch('Airflow Lock', 'setAirflowLock', 'airflowLock'),
  keptSwitch('Minimum Airflow Lock', 'setAirflowMinLock', 'airflowMinLock'),
  keptSwitch('Reverse Dampers', 'setReverseDamper', 'reverseDamper'),
  keptSwitch('Open Dampers When Off', 'setOpenDamperWhenOff', 'openWhenOff'),
  { set: 'setDamperTiming', title: 'Damper Timing', if: isDucted, afterwards: needsReset('damper timing') },
  zonePage('Zone Areas', 'ZonesAreaSetting'),
  zonePage('Skip Zone Ports', 'SkipZonePortsSetting'),
];

const airConditioner: readonly Line[] = [
  {
    set: 'setACUnitBrandSet',
    title: 'Manufacturer',
    refuses: notForOldControllers,
    choice: choices.unitBrand,
    says(row) {
      const { unitBrand, oemCode } = read(row);
      if (isUniversal(row)) return 'Universal Unit Controller';
      return unitBrand === 'Unknown' && isSilent(row) ? 'No AC Unit' : displayUnitBrandWithOEM(unitBrand, oemCode);
    },
    warns: (row) => read(row).unitBrand === 'Unknown' && !isSilent(row),
  },
  {
    set: 'setUniversalCtrlType',
    title: 'Universal Controller Type',
    if: isUniversal,
    refuses: notForOldControllers,
    choice: choices.universalController,
  },
  ...where(ventilates, ventilation),
  ...where((row) => isUniversal(row) && !ventilates(row), stages),
  ...where(hasBrand('Brivis'), brivis),
  {
    set: 'setMe4Fanspeed',
    title: '4-Speed Fan',
    if: hasBrand('Mitsubishi Electric'),
    states: [0, 1],
  },
  ...where(hasBrand('Temperzone'), temperzone),
  ...where(cools, cooling),
  { set: 'setRASType', title: 'Control Sensor', if: isDucted, choice: choices.controlSensor },
  {
    kind: 'switch',
    title: 'Automatic Fan',
    if: (row) => isDucted(row) && !!row[at.fanAutoEn], // "disabled" can be switched on
    value: (row) => read(row).fanAutoEn === true,
    set: ({ row, change }, on) => change(acSystem.command('setFanAutoEn', row, on)),
  },
  { set: 'setFanAutoType', title: 'Fan Speed Type', if: isDucted, choice: choices.fanType },
  {
    set: 'setStaticPressure',
    title: 'Static Pressure',
    if: (row) => choices.staticPressure(row).options.length > 0,
    choice: choices.staticPressure,
  },
  { ...wendexSwitch, title: 'Wendex', if: isDucted },
  { set: 'setACUnitModelNo', title: 'Model' },
  { set: 'setACUnitSerialNo', title: 'Serial' },
  { set: 'setFanUnitCapacity', title: 'Unit Capacity', if: isDucted, unit: 'kW' },
  { set: 'setFanCapacity', title: 'Fan Capacity', if: isDucted, unit: 'l/s', step: 10 },
];

const controllers: readonly Line[] = [
  keptSwitch('Unit Auto Off', 'setUnitAutoOff', 'unitAutoOff'),
  keptSwitch('Wired Controller LED', 'setWiredLED', 'wiredLed'),
  master('Master Controller', 'permOnOff', 'OnOff'),
  master('Master for Mode', 'permMode', 'Mode'),
  master('Master for Fan', 'permFan', 'Fan'),
  master('Master for Setpoint', 'permSetpoint', 'Setpoint'),
  {
    kind: 'picker',
    title: 'RF Channel',
    if: (row) => read(row).radioSource !== '',
    choice: choices.radioSource,
    value: (row) => read(row).radioSource,
    set: ({ row, change }, source: string) =>
      change(deviceSystem.command(source === '0' ? 'pairQ418ToQMVT' : 'pairCPUToQMVTRevert', row), {
        field: at.radioSource,
        value: source,
      }),
  },
  {
    kind: 'fact',
    title: 'Reset CPU',
    if: (row) => read(row).useInductEnergy !== undefined,
    async open({ row, change }) {
      if (!(await agrees('Reset CPU', 'The air conditioning stops for about a minute. Would you like to proceed?')))
        return;
      change(deviceSystem.command('resetCPUAndBridge', row), { field: at.CpuComm, value: '0' });
    },
  },
];

const service: readonly Line[] = [
  { ...setupWizard, if: (row) => isNewController(row) && !IsWallController },
  {
    kind: 'fact',
    title: 'System Lock',
    if: isNewController,
    says: (row) => (read(row).locked ? 'Locked' : ''),
    open: ({ row }) => openExtra(row, 'SystemLock'),
  },
  configPassword,
  { kind: 'fact', title: 'Fault History', open: ({ row }) => openExtra(row, 'FaultHistory') },
];

const under = (heading: string, lines: readonly Line[]): readonly Line[] => lines.map((line) => ({ ...line, heading }));

export const acUnitSettings = settings(acSystem, {
  name: 'renameAirconSys',
  about: { Category: 'Airconditioning' },
  hasPlace: true,
  isLocal: true,
  useFacts,
  sections: [
    { lines: general },
    { title: 'Pad Washing', if: cools, lines: washing },
    {
      for: 'installer',
      lines: [
        ...under('All Zones', zones),
        ...under('AC Unit', airConditioner),
        ...under('Controllers', controllers),
        ...under('Service', service),
      ],
    },
  ],
});
