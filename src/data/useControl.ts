/**
 * The way of every change from the finger to the hub and back: the asked value is shown at once, the command
 * goes out, and a row of the hub confirms it. A refused command, or too long a wait, brings the old value back.
 */
import { useState } from 'react';

import { type Call, familyOf, type Row } from '../protocol';
import { expectationOf, rowAfter, takerOf, wakesHub } from '../protocol/outcome';
import {
  addPending,
  dropPending,
  failChange,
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
  /** Commands that the hub must have taken before, in this order. They are part of the change. */
  after?: readonly Call[];
}

const showsItsValue = ['=', '=f', '=±1', '>=', '<='];

/** The first field that a command to the component itself changes. */
function changedField(row: Row, after: Row): Expected | undefined {
  const field = after.findIndex((text, index) => text !== (row[index] ?? ''));
  return field < 0 ? undefined : { field, operator: '=', value: after[field] ?? '' };
}

/** Sensors stand under a group of their own, and take the commands of the component that they belong to. */
const isAbout = (row: Row, command: Call) =>
  command[1] === row[0] && command[3] === row[2] && takerOf(command) === familyOf(row);

function pendingOf(row: Row, command: Call, options: ChangeOptions): Omit<Pending, 'asker'> | undefined {
  const { field, operator = '=', value, member, shown, after = [] } = options;
  const given = field === undefined || value === undefined ? undefined : { field, operator, value, member };
  const isOwn = isAbout(row, command);
  const known = given || !isOwn ? undefined : expectationOf(command);
  const expected = given ?? known ?? (isOwn ? changedField(row, rowAfter(row, command)) : undefined);
  if (!expected) return undefined;

  const showsValue = expected !== known && showsItsValue.includes(expected.operator);
  const patch = { ...(showsValue && { [expected.field]: String(expected.value) }), ...shown };
  const commands = [...after, command].filter((each) => isAbout(row, each));
  const shows = (before: Row) => commands.reduce(rowAfter, before).map((text, index) => patch[index] ?? text);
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

/** Ends with the first command that is refused. */
async function deliverInTurn(row: Row, commands: readonly Call[], atOnce?: boolean): Promise<string> {
  let reply = '';
  for (const command of commands) {
    reply = await deliver(row, command, atOnce ?? !wakesHub(command));
    if (reply === 'ERR') break;
  }
  return reply;
}

async function changeComponent(asker: object, given: Row, command: Call, options: ChangeOptions = {}) {
  const key = rowKey(given);
  const held = heldAt(key);
  const row = withPending(held.row ?? given, held.pending);
  const expected = pendingOf(row, command, options);
  const pending = expected && { ...expected, asker };
  if (pending) addPending(key, pending);
  const reply = await deliverInTurn(row, [...(options.after ?? []), command], options.atOnce);
  if (pending) pending.awaitsReply = false;
  if (reply === 'ERR') failChange(key, asker, pending);
  else await readComponent(key);
}

export interface Control {
  /** What to show: the hub's row with everything in place that the user has just asked for. */
  row: Row;
  /** The row as the hub last told it. */
  reported: Row;
  /** False until the hub's row is there: what is shown until then comes from whoever opened the screen. */
  isRead: boolean;
  /** There is no such component, as far as is known. */
  isMissing: boolean;
  /** Something waits for its confirmation. */
  loading: boolean;
  /** The last change asked for here was refused, or no row has shown it in time. Until the next one, or `dismiss`. */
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

/**
 * Everything a screen needs to show a component and to change it. While its screen is in front it keeps the row
 * fresh. Cells of a long list leave that to the list (`usePolling`) and say `{ polls: false }`.
 */
export function useControl(row: Row, { polls = true } = {}): Control {
  useDoWhenReady();
  const [asker] = useState(() => ({}));
  const key = rowKey(row);
  const { row: held, isMissing = false, pending, failed } = useHeld(key);
  const reported = held ?? row;
  useWhileShown(() => (polls ? watch(key, { fast: isFast(row) }) : () => {}), `${key} ${polls}`);

  return {
    row: withPending(reported, pending),
    reported,
    isRead: held !== undefined,
    isMissing,
    loading: pending.length > 0,
    timedOut: failed === asker,
    waitsFor: (field) => pending.some((each) => each.field === field),
    change(command, options) {
      void changeComponent(asker, row, command, options);
    },
    dismiss: () => dropPending(key),
  };
}
