import { agrees } from '../../control/questions';
import { IsWallController } from '../../platform/device';
import { acSystem, type Row, vrfUnit, zone } from '../../protocol';
import { type Board, getDevFwVer } from '../../protocol/texts/firmware';
import { acUnitFault } from '../acUnitFault';
import * as choices from '../choices';
import { isNewController, notForOldControllers } from '../oldControllers';
import { isDucted, isVrf, type Line, needsReset, setupWizard, ventilates, zonePage } from './line';

const { read } = acSystem;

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

/** A virtual VRF system goes by it. */
export const firstUnitName = {
  kind: 'name',
  title: 'Fan coil unit',
  if: isVrf,
  value: (_row, { firstUnit }) => vrfUnit.read(firstUnit?.row).name,
  waits: (_row, { firstUnit }) => !!firstUnit?.loading,
  set: (_panel, name, { firstUnit }) => firstUnit?.change(vrfUnit.command('renameVrfUnit', firstUnit.row, name)),
} as const satisfies Line;

export const general: readonly Line[] = [
  // Whoever stands before a wall controller can tell there that he is an installer.
  { ...setupWizard, if: (row) => isNewController(row) && IsWallController },
  firstUnitName,
  {
    kind: 'fact',
    title: 'AC Unit Status',
    if: (row) => !isVrf(row),
    says: (row) => acUnitFault(row) ?? 'OK',
    warns: (row) => acUnitFault(row) !== undefined,
  },
  zonePage('Zone Damper Status', 'ZoneDamperStatus', {
    warns: (_row, { zones }) => zones.some((each) => zone.read(each).damperFault),
  }),
  {
    kind: 'picker',
    set: 'setFilterWarn',
    title: 'Filter Inspect',
    if: isNewController,
    choice: choices.filterReminder,
  },
  limitSwitch('ecoLock'),
  limitSwitch('scrooge'),
  {
    kind: 'stepper',
    set: 'setEcoMax',
    title: 'Max Setpoint',
    isDetail: true,
    if: isLimited,
    refuses: notForOldControllers,
    unit: '°C',
    range: (row) => [read(row).EcoMin ?? 15, 30],
  },
  {
    kind: 'stepper',
    set: 'setEcoMin',
    title: 'Min Setpoint',
    isDetail: true,
    if: isLimited,
    refuses: notForOldControllers,
    unit: '°C',
    range: (row) => [15, read(row).EcoMax ?? 30],
  },
  {
    kind: 'switch',
    set: 'setUseInductEnergy',
    title: 'Use Induct Energy',
    if: (row) => isDucted(row) && read(row).useInductEnergy !== undefined,
  },
  {
    kind: 'stepper',
    set: 'setAutoModeDeadBand',
    title: 'Auto mode dead band',
    if: isDucted,
    unit: '°C',
    step: 0.25,
    afterwards: needsReset('auto dead band manually'),
  },
  {
    kind: 'switch',
    set: 'setOverheatProtect',
    title: 'Overheat Protect',
    changedBy: 'installer',
    if: (row, { firmware }) =>
      isDucted(row) &&
      read(row).overheatProtect !== undefined &&
      boards.some((board) => getDevFwVer(firmware, board) >= OVERHEAT_PROTECTION) &&
      /Daikin|Panasonic/.test(read(row).unitBrand),
  },
];
