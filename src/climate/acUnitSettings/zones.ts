import { members } from '../../control/settings';
import { acSystem, type Row } from '../../protocol';
import { VirtualVRFCpuTyp } from '../../protocol/words/acNames';
import { notForOldControllers } from '../oldControllers';
import { hasZones, isDucted, type Line, needsReset, zonePage } from './line';

const { read } = acSystem;

const mostZones = (row: Row) => (['', '0', VirtualVRFCpuTyp].includes(read(row).cpuType) ? 14 : 6);

/** The lines about zones, for whoever installs the system. */
export const zones: readonly Line[] = [
  { ...members('Zone Settings'), if: hasZones },
  {
    kind: 'stepper',
    set: 'setNoOfZones',
    title: 'Number of Zones',
    if: hasZones,
    refuses: notForOldControllers,
    range: (row) => [0, mostZones(row)],
  },
  {
    kind: 'stepper',
    set: 'setNoOfConstants',
    title: 'Number of Constants',
    if: hasZones,
    refuses: notForOldControllers,
    range: (row) => [0, read(row).NoOfZones ?? 0],
    warns: (row) => (read(row).NoOfConstants ?? 0) > (read(row).NoOfZones ?? 0),
  },
  { kind: 'switch', set: 'setLockZoneNames', title: 'Lock Zone Names', if: hasZones },
  { kind: 'switch', set: 'setCnstCtrlAreaEn', title: 'Constant Area Control', if: isDucted },
  {
    kind: 'typed',
    set: 'setCnstCtrlArea',
    title: 'Constant Control Area',
    isDetail: true,
    if: (row) => isDucted(row) && read(row).cnstCtrlAreaEn,
    unit: 'm²',
    range: () => [1, 250],
  },
  { kind: 'switch', set: 'setShowActTemps', title: 'Show Temperatures in Lists', if: hasZones },
  { kind: 'switch', set: 'hideActTemp', title: 'Hide Actual Temperature', if: hasZones },
  { kind: 'switch', set: 'hideInductTemp', title: 'Hide Induct Temperature', if: hasZones },
  { kind: 'switch', set: 'setAirflowLock', title: 'Airflow Lock', if: isDucted },
  { kind: 'switch', set: 'setAirflowMinLock', title: 'Minimum Airflow Lock', if: isDucted },
  { kind: 'switch', set: 'setReverseDamper', title: 'Reverse Dampers', if: isDucted },
  { kind: 'switch', set: 'setOpenDamperWhenOff', title: 'Open Dampers When Off', if: isDucted },
  {
    kind: 'stepper',
    set: 'setDamperTiming',
    title: 'Damper Timing',
    if: isDucted,
    afterwards: needsReset('damper timing'),
  },
  zonePage('Zone Areas', 'ZonesAreaSetting'),
  zonePage('Skip Zone Ports', 'SkipZonePortsSetting'),
];
