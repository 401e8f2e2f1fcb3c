/** What in a home needs somebody's attention, and how it is mended: the lines of warnings are views of this table. */
import { isSensorBatteryWeak } from '../climate/zone';
import { irrigationFault, stationFault } from '../devices/irrigationStation';
import { isMeterFlat } from '../energy/powerSettings';
import { acSystem, component, keyOf, powerChannel, type Row, wallSwitch, zone } from '../protocol';
import { isCooler } from '../protocol/words/acNames';
import { CRITICAL } from '../protocol/words/batteries';
import { meterOf } from '../protocol/words/meters';

export const topics = ['Aircon', 'Security', 'Switch', 'Irrigation', 'Power Monitor'] as const;
export type Topic = (typeof topics)[number];

/** A question whose "Yes" mends it. */
interface Remedy {
  title: string;
  message: string;
  otherwise: string;
  command(row: Row): readonly string[];
}

export interface Warning {
  /** Parts the warnings of one component. */
  name: string;
  type: string;
  topic: Topic;
  picture: 'warning' | 'aircon' | 'zone' | 'sprinkler' | 'batteryLow' | 'batteryFlat';
  isSo(row: Row): boolean;
  /** What it is about. The component's name follows; that of a wall switch is the name of what it works on. */
  subject: string;
  /** No name follows. */
  isNameless?: true;
  finding(row: Row): string;
  /** Without one a press leads to the settings of the component. */
  remedy?: Remedy;
}

const reset: Remedy = {
  title: 'Reset Reminder',
  message: 'Would you like to reset the filter service reminder?',
  otherwise: 'Cancel',
  command: (row) => acSystem.command('dismissFilterAlert', row),
};

const warnings: readonly Warning[] = [
  {
    name: 'ACError',
    type: 'Aircon',
    topic: 'Aircon',
    picture: 'warning',
    subject: 'AC Unit',
    isSo(row) {
      const { status, CpuComm } = acSystem.read(row);
      return (status !== '' && !status.includes('OK')) || CpuComm === '0';
    },
    finding: (row) => `Error Code: ${acSystem.read(row).CpuComm === '0' ? 'No Comms' : acSystem.read(row).status}`,
  },
  {
    name: 'Filter',
    type: 'Aircon',
    topic: 'Aircon',
    picture: 'aircon',
    subject: 'AC Unit',
    isSo: (row) => acSystem.read(row).filterReminder === 'filter',
    finding: () => 'Filter service reminder',
    remedy: reset,
  },
  {
    name: 'DmpFlt',
    type: 'ZONE',
    topic: 'Aircon',
    picture: 'zone',
    subject: 'Zone',
    isSo: (row) => zone.read(row).damperFault,
    finding: () => 'Damper Status Fault',
  },
  {
    name: 'BattVolt',
    type: 'ZONE',
    topic: 'Aircon',
    picture: 'batteryFlat',
    subject: 'Zone',
    isSo: isSensorBatteryWeak,
    finding: () => 'Wireless sensor battery critical',
  },
  {
    name: 'Batt1',
    type: 'SWITCH',
    topic: 'Switch',
    picture: 'batteryLow',
    subject: 'Control device',
    isSo: (row) => wallSwitch.read(row).Att && wallSwitch.read(row).Batt === 1,
    finding: () => 'Switch battery low',
  },
  {
    name: 'Batt2',
    type: 'SWITCH',
    topic: 'Switch',
    picture: 'batteryFlat',
    subject: 'Control device',
    isSo: (row) => wallSwitch.read(row).Att && (wallSwitch.read(row).Batt ?? 0) >= CRITICAL,
    finding: () => 'Switch battery critical',
  },
  {
    name: 'Error',
    type: 'Irrigation',
    topic: 'Irrigation',
    picture: 'sprinkler',
    subject: 'Irrigation',
    isSo: (row) => irrigationFault(row) !== '',
    finding: (row) => `Error Code: ${irrigationFault(row)}`,
  },
  {
    name: 'Error',
    type: 'STATION',
    topic: 'Irrigation',
    picture: 'sprinkler',
    subject: 'Sprinkler',
    isSo: (row) => stationFault(row) !== '',
    finding: (row) => `Error Code: ${stationFault(row)}`,
  },
  {
    name: 'Batt',
    type: 'PWRCH',
    topic: 'Power Monitor',
    picture: 'batteryLow',
    subject: 'Power monitor',
    isSo: (row) => powerChannel.read(row).Enabled && isMeterFlat(row),
    finding: () => 'Device battery critical',
  },
];

/** A warning, or an event of the security system. */
export interface Notice {
  key: string;
  row: Row;
  topic: Topic;
  /** Unix seconds. */
  time: number;
  warning?: Warning;
}

/** A device that measures three circuits has one battery; zones of a system that starts, or of a cooler, say nothing yet. */
function isRelevant(row: Row, all: readonly Row[]): boolean {
  const { uid, idx, Type } = component.read(row);
  if (Type === 'PWRCH') {
    const flat = all.find(
      (each) =>
        each[0] === uid && component.read(each).Type === 'PWRCH' && meterOf(each[2]) === meterOf(idx) && isFlat(each),
    );
    return flat === row;
  }
  if (Type === 'STATION') {
    const system = all.find((each) => each[0] === uid && component.read(each).Type === 'Irrigation');
    return !system || irrigationFault(system) === '';
  }
  if (Type !== 'ZONE') return true;
  const unit = acSystem.read(all.find((each) => each[0] === uid && each[1] === acSystem.group));
  return (unit.controllerState ?? 0) > 300 && !isCooler(unit);
}
const isFlat = (row: Row) => warnings.some(({ type, isSo }) => type === 'PWRCH' && isSo(row));

/** Whether any warning may be about it. */
export const isWatched = (row: Row): boolean => warnings.some(({ type }) => type === component.read(row).Type);

/** All that is wrong with these components, in the order of the table. */
export function warningsOf(rows: readonly Row[], time: number): readonly Notice[] {
  return rows.flatMap((row) =>
    warnings
      .filter(({ type, isSo }) => type === component.read(row).Type && isSo(row) && isRelevant(row, rows))
      .map((warning) => ({
        key: `${keyOf(row)} ${warning.name}`,
        row,
        topic: warning.topic,
        time,
        warning,
      })),
  );
}
