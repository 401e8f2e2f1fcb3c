/**
 * The way of every change from the finger to the hub and back: the asked value is shown at once, the command
 * goes out, and a row of the hub confirms it. A refused command, or too long a wait, brings the old value back.
 */
import type { Call, Row } from '../native';
import { keyOf } from '../protocol';
import { expectationOf, rowAfter } from '../protocol/outcome';
import {
  addPending,
  dropPending,
  heldAt,
  isFast,
  type Pending,
  readComponent,
  rowKey,
  useHeld,
  watch,
  withPending,
} from './components';
import { life } from './constants';
import type { Expected } from './expectation';
import { send } from './library';
import { doWhenReady, useDoWhenReady } from './readiness';
import { useWhileShown } from './useWhileShown';

export interface ChangeOptions extends Partial<Expected> {
  /** Texts to show meanwhile, by field; by default what the command sets. */
  shown?: Readonly<Record<number, string>>;
  /** Doesn't wait until the hub answers. */
  atOnce?: boolean;
}

/** Settings that an AC controller loses when its hub is asleep. All others go out at once. */
const waitsForHub = new Set([
  'setAirconSetpoint',
  'setAirconZoneMaxAir',
  'setAirconZoneMinAir',
  'setAirconZoneSetpoint',
  'setAutoModeDeadBand',
  'setConstClimate',
  'setDamperSkip',
  'setDamperTiming',
  'setFanCapacity',
  'setFanUnitCapacity',
  'setUniversalCtrlType',
  'setZoneMode',
  'toggleAirconFanspeed',
  'toggleAirconWendexOnOff',
]);

const showsItsValue = ['=', '=f', '=±1', '>=', '<='];

/** The first field that a command to the component itself changes. */
function changedField(row: Row, after: Row): Expected | undefined {
  const field = after.findIndex((text, index) => text !== (row[index] ?? ''));
  return field < 0 ? undefined : { field, operator: '=', value: after[field] ?? '' };
}

function pendingOf(row: Row, command: Call, options: ChangeOptions): Pending | undefined {
  const { field, operator = '=', value, member, shown } = options;
  const given = field === undefined || value === undefined ? undefined : { field, operator, value, member };
  const isOwn = keyOf(command.slice(1)) === keyOf(row);
  const known = given || !isOwn ? undefined : expectationOf(command);
  const expected = given ?? known ?? (isOwn ? changedField(row, rowAfter(row, command)) : undefined);
  if (!expected) return undefined;

  const showsValue = expected !== known && showsItsValue.includes(expected.operator);
  const patch = { ...(showsValue && { [expected.field]: String(expected.value) }), ...shown };
  const shows = (before: Row) =>
    (isOwn ? rowAfter(before, command) : before).map((text, index) => patch[index] ?? text);
  return { ...expected, since: Date.now(), shows };
}

/** The newest value of each setting that waits for its hub. */
const newest = new Map<string, Call>();

async function deliver(row: Row, command: Call, atOnce: boolean): Promise<string> {
  if (atOnce) return send(command);
  const setting = command.slice(0, -1).join();
  let reply = '';
  newest.set(setting, command);
  try {
    await doWhenReady(
      async () => {
        // While it waited, the user may have chosen another value, which must not be overtaken by this one.
        if (newest.get(setting) === command) reply = await send(command);
      },
      row,
      Date.now(),
      life.timeoutMsecShort,
    );
    return reply;
  } catch {
    return 'ERR';
  } finally {
    if (newest.get(setting) === command) newest.delete(setting);
  }
}

async function changeComponent(given: Row, command: Call, options: ChangeOptions = {}) {
  const key = rowKey(given);
  const held = heldAt(key);
  const row = withPending(held.row ?? given, held.pending);
  const pending = pendingOf(row, command, options);
  if (pending) addPending(key, pending);
  const reply = await deliver(row, command, options.atOnce ?? !waitsForHub.has(command[0] ?? ''));
  if (reply !== 'ERR') await readComponent(key);
  else if (pending && heldAt(key).pending.includes(pending)) dropPending(key, pending);
}

export interface Control {
  /** What to show: the hub's row with everything in place that the user has just asked for. */
  row: Row;
  /** The row as the hub last told it. */
  reported: Row;
  /** Something waits for its confirmation. */
  loading: boolean;
  /** The last wait ended without one. Until the next change, or `dismiss`. */
  timedOut: boolean;
  /** Whether a change of this field waits for its confirmation. */
  waitsFor(field: number): boolean;
  /**
   * Sends a command and shows its effect at once. Which field confirms it is known for most commands to the
   * component itself; for others say it: `change(command, { field: zone.at.Mode, operator: '!=', value: 'Off' })`.
   */
  change(command: Call, options?: ChangeOptions): void;
  /** Ends all waits and takes back the time-out. */
  dismiss(): void;
}

/** What it takes to change a component, be it from a cell, a tile or a panel. */
export type Changeable = Pick<Control, 'row' | 'change'>;

/** A cell may be pressed before its list has noticed that it's in view: by then it has. */
const NOTICED_BY = 1000;

/**
 * Everything a screen needs to show a component and to change it. While its screen is in front it keeps the row
 * fresh. Cells of a long list leave that to the list (`usePolling`) and say `{ polls: false }`.
 */
export function useControl(row: Row, { polls = true } = {}): Control {
  useDoWhenReady();
  const key = rowKey(row);
  const { row: reported = row, pending, timedOut } = useHeld(key);
  useWhileShown(() => (polls ? watch(key, { fast: isFast(row) }) : () => {}), `${key} ${polls}`);

  return {
    row: withPending(reported, pending),
    reported,
    loading: pending.length > 0,
    timedOut,
    waitsFor: (field) => pending.some((each) => each.field === field),
    change(command, options) {
      if (!polls) setTimeout(watch(key), NOTICED_BY);
      void changeComponent(row, command, options);
    },
    dismiss: () => dropPending(key),
  };
}
