/** Wall switches and the sensors in them: they do nothing by themselves, but work on something else. */
import { kind } from '../control/kind';
import { getCompBaseByGrNo, getCompBaseByIdx, useEachRead, usePolled } from '../data';
import { acSystem, device, type Row, wallSwitch, zone } from '../protocol';
import { targetKinds } from '../protocol/words/targetKinds';
import { isContact } from './groups';
import { switchSensorSettings, wallSwitchSettings } from './switchSettings';

/** What a button or sensor works on, as its row names it. */
type Binding = readonly [kind: number | undefined, index: number | undefined];

const UNBOUND = 255;
const MOST_ZONES = 14;

/** What the buttons do, in their order. */
function bindingsOf(row: Row): readonly Binding[] {
  const own = wallSwitch.read(row);
  const buttons: readonly Binding[] = [
    [own.But1Sys, own.But1No],
    [own.But2Sys, own.But2No],
    [own.But3Sys, own.But3No],
  ];
  switch (own.Type) {
    case 'Reed':
      return [[targetKinds.group, own.But1No]];
    case 'LiWS':
      return [[targetKinds.group, own.LiNo]];
    case 'OccWS':
      return [[own.OccSys, own.OccNo]];
    default:
      return buttons.slice(0, own.NoBut ?? 0);
  }
}

async function lookUp(uid: string, [kind, index = UNBOUND]: Binding): Promise<Row> {
  if (kind === targetKinds.acSystem) return getCompBaseByIdx(uid, acSystem.group, '0');
  if (kind === targetKinds.zone && index < MOST_ZONES) return getCompBaseByIdx(uid, zone.group, String(index));
  if (kind === targetKinds.group && index < UNBOUND) return getCompBaseByGrNo(uid, device.group, String(index));
  return [];
}

async function firstTarget(row: Row): Promise<Row> {
  for (const binding of bindingsOf(row)) {
    const target = await lookUp(row[0] ?? '', binding);
    if (target.length > 0) return target;
  }
  return [];
}

/** The first component that the switch or sensor works on, kept as fresh as the switch itself; empty when there is none, undefined until looked up. */
export function useTarget(row: Row): Row | undefined {
  const [target, setTarget] = usePolled<Row | undefined>(undefined);
  useEachRead(row, async () => {
    const found = await firstTarget(row);
    setTarget((held) => (held?.length === 0 && found.length === 0 ? held : found));
  });
  return target;
}

const numberOf = ([, , idx]: Row) => Number(idx) + 1;
const sensorNames: Readonly<Record<string, string>> = {
  Reed: 'Reed Switch',
  LiWS: 'Auto Brightness Sensor',
  OccWS: 'Occupancy Sensor',
};

export const wallSwitchKind = kind({
  types: ['SWITCH'],
  category: 'Switch',
  title: 'Wall Switch',
  isThere: (row) => !isContact(row),
  name: (row) => `Switch ${numberOf(row)}`,
  settings: () => wallSwitchSettings,
});

export const switchSensorKind = kind({
  types: ['OccWS', 'LiWS', 'Reed'],
  category: 'Sensor',
  title: { OccWS: 'Occupancy Sensor', LiWS: 'Ambient Light Sensor', Reed: 'Reed Sensor' },
  name: (row) => `${sensorNames[wallSwitch.read(row).Type]} ${numberOf(row)}`,
  settings: (row) => switchSensorSettings(row),
});
