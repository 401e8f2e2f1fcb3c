/** What the buttons of a wall switch, and the sensors in it, can work on, and how that is written. */
import type { Panel } from '../control/panel';
import { changeComponent, keepRows, load, shownNow } from '../data';
import { acSystem, component, device, deviceSystem, type Row, sensorIn, wallSwitch, zone } from '../protocol';
import { type DeviceKind, deviceKind } from '../protocol/words/deviceKinds';
import { targetKinds } from '../protocol/words/targetKinds';
import { appState } from '../state/app';
import type { Choice, Option } from '../state/selection';
import { placeOf } from '../state/site';
import { freeGroup, NO_GROUP } from './groups';

/** Where a switch's row keeps one binding: the kind of target, unless there is only one, and which of them. */
export interface Place {
  sys?: 'OccSys' | 'But1Sys' | 'But2Sys' | 'But3Sys';
  no: 'LiNo' | 'OccNo' | 'But1No' | 'But2No' | 'But3No';
}

/** Bound to nothing; in no group. */
const NONE = NO_GROUP;
/** Also said of what leads to a group that nothing is in: its device has gone, or never joined. */
const NOTHING = 'Not Configured';

const lights = ['SWITCH', 'LiWS', 'OccWS'];
const outputs = ['SWITCH', 'OccWS'];
/** Which switches and sensors can work on a device of this kind. */
const takers: Readonly<Partial<Record<DeviceKind, readonly string[]>>> = {
  garageDoor: ['SWITCH', 'Reed'],
  colourLight: lights,
  dimmer: lights,
  switched: outputs,
  blind: outputs,
  doorStrike: outputs,
};

const isDevice = (row: Row) => row[1] === device.group;
const kindOf = (row: Row) => (isDevice(row) ? deviceKind(component.read(row).Type) : undefined);
function takersOf(row: Row): readonly string[] {
  const kind = kindOf(row);
  return (kind && takers[kind]) ?? [];
}

/** What people call each kind of target, and names that say it already. */
const words: readonly (readonly [is: (row: Row) => boolean, word: string, said: RegExp])[] = [
  [([, group]) => group === acSystem.group, 'AC Unit', /air|ac/i],
  [([, group]) => group === zone.group, 'Zone', /zone|room/i],
  [(row) => takersOf(row) === lights, 'Light', /light|lamp/i],
  [(row) => component.read(row).Type === 'CGPO', 'Smart Plug', /plug/i],
  [(row) => kindOf(row) === 'switched', 'Smart Power', /power/i],
  [(row) => kindOf(row) === 'garageDoor', 'Garage Door', /garage/i],
  [(row) => kindOf(row) === 'doorStrike', 'Door', /door|gate/i],
];
function called(row: Row): string {
  const { name } = component.read(row);
  const [, word = 'Device', said = /^$/] = words.find(([is]) => is(row)) ?? [];
  return said.test(name) ? name : `${word} ${name}`.trim();
}

interface Target extends Option<string> {
  sys: number;
  /** Undefined: it is in no group yet, and gets one of its own. */
  no?: number;
}

const targetKey = (sys: number, no: number) => `${sys} ${no}`;

/** `own` are all components of its hub. */
function targetOf(row: Row, own: readonly Row[]): Target {
  const about = { label: component.read(row).name, brief: called(row), row };
  const idx = Number(row[2]);
  if (row[1] === acSystem.group)
    return { ...about, value: targetKey(targetKinds.acSystem, 0), sys: targetKinds.acSystem, no: 0 };
  if (row[1] === zone.group)
    return { ...about, value: targetKey(targetKinds.zone, idx), sys: targetKinds.zone, no: idx };
  const { Group = NONE } = device.read(row);
  if (Group === NONE) return { ...about, value: `new ${idx}`, sys: targetKinds.group };
  const group = own.filter((each) => isDevice(each) && device.read(each).Group === Group);
  const brief = group.length > 1 ? group.map((each) => device.read(each).name).join(', ') : about.brief;
  return { ...about, brief, value: targetKey(targetKinds.group, Group), sys: targetKinds.group, no: Group };
}

const isClimate = ([, group = '']: Row) => group === acSystem.group || group === zone.group;

/** `own` are the components of its hub: a switch reaches no others. */
function targetsFor(row: Row, own: readonly Row[]): readonly Target[] {
  const { Type } = component.read(row);
  const isSwitch = Type === 'SWITCH';
  const isTaken = (each: Row) => takersOf(each).includes(Type) || (isSwitch && isClimate(each));
  const system = own.find((each) => each[1] === deviceSystem.group);
  const all = (sys: number, word: string): Target[] =>
    system && isSwitch && own.some((each) => takersOf(each).length > 0)
      ? [
          {
            value: targetKey(sys, 0),
            label: `${component.read(system).name} ${word}`,
            brief: word,
            row: system,
            sys,
            no: 0,
          },
        ]
      : [];
  return [
    { value: targetKey(targetKinds.nothing, NONE), label: NOTHING, sys: targetKinds.nothing, no: NONE },
    ...own.filter(isTaken).map((each) => targetOf(each, own)),
    ...all(targetKinds.allOff, 'All Off'),
    ...all(targetKinds.allOn, 'All On'),
  ];
}

/** `rows` are those of the location. */
export function bindingChoice(row: Row, rows: readonly Row[]): Choice<string> {
  const own = rows.filter(([uid]) => uid === row[0]);
  return {
    intro: 'Select the target device',
    options: targetsFor(row, own),
    names: own.filter((each) => isDevice(each) || isClimate(each)).map((each) => targetOf(each, own)),
    otherwise: own.length > 0 ? NOTHING : '', // nothing is known yet
  };
}

/** The option that is in force. */
export function boundTo(row: Row, { sys, no }: Place): string {
  const own = wallSwitch.read(row);
  const index = own[no] ?? NONE;
  const kind = sys ? (own[sys] ?? targetKinds.nothing) : targetKinds.group;
  if (kind === targetKinds.acSystem || kind === targetKinds.allOff || kind === targetKinds.allOn)
    return targetKey(kind, 0);
  return kind === targetKinds.nothing || index === NONE ? targetKey(targetKinds.nothing, NONE) : targetKey(kind, index);
}

const NOT_KNOWN = 'warning|The hub has not told all of these settings yet. Please try again.';

/** All that one command carries, in its order. */
const carried = ['LiNo', 'OccSys', 'OccNo', 'But1Sys', 'But1No', 'But2Sys', 'But2No', 'But3Sys', 'But3No'] as const;
type Carried = [number, number, number, number, number, number, number, number, number];

/** The row with what people have just asked of the buttons and of each sensor: these are components of their own. */
function withAllAsked(row: Row): Row {
  const asked = [...row];
  const sensors = (wallSwitch.copies ?? []).map((type) => sensorIn(row, type));
  for (const part of [wallSwitch.write({ sub: wallSwitch.group }, row), ...sensors]) {
    const { row: shown, reported } = shownNow(part);
    for (const [i, text] of shown.entries()) if (text !== reported[i]) asked[i] = text;
  }
  return asked;
}

/** Has a button or sensor work on one of the options of `bindingChoice`. False: nothing was changed. */
export async function bind({ row, change, tell }: Pick<Panel, 'row' | 'change' | 'tell'>, place: Place, value: string) {
  const askedAt = performance.now();
  const rows = await load(['CategoryDevices', placeOf(row)(appState()), 'globaldevices']);
  const own = keepRows(rows ?? [], askedAt)
    .filter(([uid]) => uid === row[0])
    .map((each) => shownNow(each).row);
  const target = targetsFor(row, own).find((each) => each.value === value);
  if (!target) return false;
  const { sys, row: joining = [] } = target;
  const no = target.no ?? (await freeGroup(joining, tell));
  if (no === undefined) return false;

  const wanted = { [place.no]: no, ...(place.sys && { [place.sys]: sys }) };
  const asked = wallSwitch.read(wallSwitch.write(wanted, withAllAsked(row)));
  const values = carried.map((field) => asked[field]);
  if (values.includes(undefined)) {
    tell(NOT_KNOWN);
    return false;
  }
  if (target.no === undefined) void changeComponent(joining, device.command('setLightGrNo', joining, no));
  const changed = place.sys && wallSwitch.read(row)[place.sys] !== sys ? place.sys : place.no;
  return change(wallSwitch.command('setSwConfig', row, ...(values as Carried)), {
    field: wallSwitch.at[changed],
    value: String(asked[changed]),
  });
}
