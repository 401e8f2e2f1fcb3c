/** What the systems of a hub are called in the settings, and over which pages what can be set of each is spread. */
import { splitBrand } from '../../climate/unitSettings';
import { agreesToLose } from '../../control/questions';
import { sendOrTell } from '../../control/sendOrTell';
import type { PagePart } from '../../control/settings';
import { load, loadCompRow, pollUntil, refresh, send, systemRequests } from '../../data';
import { groupOf, NO_GROUP } from '../../devices/groups';
import type { SystemTileName } from '../../icons/older/systemTiles';
import { type SystemList, systemLists } from '../../kinds/systemLists';
import {
  acSystem,
  appCommand,
  component,
  deviceSystem,
  entertainmentSystem,
  irrigationSystem,
  powerMonitor,
  type Row,
  securitySystem,
  settingsAc,
  settingsSystem,
  splitSystem,
  type TypeCode,
} from '../../protocol';
import { isPassword } from '../../protocol/texts/settingsHead';
import { isCooler, VENTILATION } from '../../protocol/words/acNames';
import { deviceKind } from '../../protocol/words/deviceKinds';
import { isArmed } from '../../security/securitySystem';
import { about, navigation } from '../../state/navigation';

export interface Page {
  key: 'system' | 'unit' | 'zones' | 'units' | 'devices' | 'switches' | 'doors' | 'cameras';
  title: string | ((row: Row) => string);
  if?: (row: Row) => boolean;
  /** Which of the system's settings it has, see `partOf`; by default none. */
  parts?: readonly PagePart[] | 'all';
  lists?: readonly SystemList[];
  /** Leads to what can be added to the lists. */
  add?: (system: Row) => void;
}

/** Rows are those that tell the settings of whole systems. */
export interface System {
  group: string;
  name: string;
  /** Over its pages. */
  tab: string | ((row: Row) => string);
  /** Its picture. */
  tile: SystemTileName | ((row: Row) => SystemTileName);
  type: TypeCode;
  /** A hidden system has only the first. */
  pages: readonly Page[];
}

const cools = (row: Row) => isCooler(settingsAc.read(row));
const hasZones = (row: Row) => !cools(row) && settingsAc.read(row).universalType !== VENTILATION;

const isDoor = (row: Row) => ['garageDoor', 'doorStrike'].includes(deviceKind(component.read(row).Type) ?? '');
const groupText = (row: Row) => (groupOf(row) === NO_GROUP ? '' : `Group ${groupOf(row)}`);
const adds = (category?: string) => (system: Row) =>
  navigation.isReady() && navigation.navigate('LifeAdds', { category, ...about(system) });

/** The kinds of systems, in the order of their tabs. */
const systems: readonly System[] = [
  {
    group: acSystem.group,
    name: 'Aircon',
    tab: (row) => (cools(row) ? 'EVAP' : 'AIRCON'),
    tile: (row) => (cools(row) ? 'evap' : 'aircon'),
    type: 'Aircon',
    pages: [
      { key: 'system', title: 'SYSTEM', parts: ['general', 'service'] },
      {
        key: 'unit',
        title: (row) => (cools(row) ? 'EVAP UNIT' : 'AC UNIT'),
        parts: ['unit', 'washing', 'controllers'],
      },
      {
        key: 'zones',
        title: 'ZONES',
        if: hasZones,
        parts: ['zones'],
        lists: [systemLists.zones],
        add: adds('Airconditioning'),
      },
    ],
  },
  {
    group: splitSystem.group,
    name: 'Split',
    tab: 'SPLIT',
    tile: 'split',
    type: 'Split',
    pages: [
      { key: 'system', title: 'SYSTEM', parts: 'all' },
      {
        key: 'units',
        title: 'UNITS',
        lists: [{ ...systemLists.splitUnits, adds: splitBrand }],
        add: adds('Airconditioning'),
      },
    ],
  },
  {
    group: deviceSystem.group,
    name: 'Devices',
    tab: 'DEVICES',
    tile: 'devices',
    type: 'Devices',
    pages: [
      { key: 'system', title: 'SYSTEM', parts: 'all' },
      {
        key: 'devices',
        title: 'DEVICES',
        lists: [{ ...systemLists.devices, has: (row) => !isDoor(row), adds: groupText }],
        add: adds(),
      },
      { key: 'switches', title: 'SWITCHES', lists: [systemLists.wallSwitches], add: adds('Switch') },
      { key: 'doors', title: 'DOORS', lists: [systemLists.garageDoors, systemLists.doorStrikes], add: adds('Garage') },
    ],
  },
  {
    group: irrigationSystem.group,
    name: 'Irrigation',
    tab: 'IRRIGATION',
    tile: 'irrigation',
    type: 'Irrigation',
    pages: [{ key: 'system', title: 'SYSTEM', parts: 'all', lists: [systemLists.stations], add: adds('Irrigation') }],
  },
  {
    group: powerMonitor.group,
    name: 'Power Monitor',
    tab: 'MONITOR',
    tile: 'power',
    type: 'Monitor',
    pages: [
      { key: 'system', title: 'SYSTEM', parts: 'all' },
      { key: 'devices', title: 'DEVICES', lists: [systemLists.channels], add: adds('Power') },
    ],
  },
  {
    group: securitySystem.group,
    name: 'Security',
    tab: 'SECURITY',
    tile: 'security',
    type: 'Security',
    pages: [
      { key: 'system', title: 'SYSTEM', parts: 'all' },
      { key: 'cameras', title: 'CAMERAS', lists: [systemLists.cameras], add: adds('Security') },
    ],
  },
  {
    group: entertainmentSystem.group,
    name: 'Entertainment',
    tab: 'ENTERTAINMENT',
    tile: 'entertainment',
    type: 'Entertainment',
    pages: [{ key: 'system', title: 'SYSTEM' }],
  },
];

/** A text that may depend on the row. */
export const textOf = <Text extends string>(text: Text | ((row: Row) => Text), row: Row): Text =>
  typeof text === 'string' ? text : text(row);

export const systemOf = (row: Row): System | undefined => systems.find(({ group }) => group === row[1]);

/** The systems of a hub, in the order of their tabs. */
export const inOrder = (rows: readonly Row[]): readonly Row[] =>
  systems.flatMap(({ group }) => rows.filter((row) => row[1] === group));

/** Whether the app shows it. The security system must be on for that, too. */
export function isShown(row: Row): boolean {
  const { sub, visible, manualRunOrEnabled } = settingsSystem.read(row);
  return visible && (sub !== securitySystem.group || manualRunOrEnabled === 1);
}

/** Out of sight, a security system must not guard the house. Where it has a password, that stands for the question. */
async function maySwitchOff(row: Row): Promise<boolean> {
  const { uid, passwords } = settingsSystem.read(row);
  if (!isPassword(passwords, '')) return true;
  const system = await loadCompRow([uid, securitySystem.group, '0']);
  const message = 'Your home is armed. Hiding the system also switches it off.';
  return !isArmed(system ?? []) || agreesToLose('Hide Security', message);
}

/** Some hubs tell their row seconds after they have taken an order. */
const PATIENCE = 8000;

async function untilTold(row: Row, on: boolean): Promise<void> {
  const { uid, sub } = settingsSystem.read(row);
  const probe = async () => {
    await Promise.all(systemRequests([row]).map((request) => refresh(request)));
    const now = (await load(['Settings']))?.find(([hub, group]) => hub === uid && group === sub);
    return !now || isShown(now) === on || undefined;
  };
  await pollUntil({ every: 1000, timeout: PATIENCE, probe });
}

/** Resolves to whether it was taken; if not, people are told. What is read then tells how it is. */
export async function show(row: Row, on: boolean): Promise<boolean> {
  const { uid, sub } = settingsSystem.read(row);
  const guards = (enabled: boolean) => securitySystem.command('setEnabled', row, enabled);
  const isSecurity = sub === securitySystem.group;
  if (isSecurity && !on && !(await maySwitchOff(row))) return false;
  if (isSecurity && !(await sendOrTell(guards(on)))) return false;
  const isDone = await sendOrTell(appCommand('setSubSystemVisible', uid, sub, on));
  if (isSecurity && !isDone) await send(guards(!on)); // it stays as it was
  await untilTold(row, on === isDone);
  return isDone;
}
