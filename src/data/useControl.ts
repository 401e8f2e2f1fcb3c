import { useEffect } from 'react';

import type { Call, Row } from '../protocol';
import { componentKey, heldAt, isFast, isKeptBack, useHeld, watch, withPending } from './components';
import { type ChangeOptions, changeComponent } from './orders';
import { findLocalServices } from './readiness';
import { useWhileShown } from './useWhileShown';

export interface Control {
  /** What to show: the hub's row with everything in place that the user has just asked for. */
  readonly row: Row;
  /** The row as the hub last told it. */
  readonly reported: Row;
  /** The row with all that has gone out to the hub: what the user may still choose otherwise isn't in it. */
  readonly ordered: Row;
  /** False until the hub's row is there: what is shown until then comes from whoever opened the screen. */
  readonly isRead: boolean;
  /** Which way something travels: above 0 while it is seen to go up, below 0 down, 0 once it has stood for ten seconds. */
  readonly moving?: number;
  /** There is no such component, as far as is known. */
  readonly isMissing: boolean;
  /** Something waits for its confirmation. */
  readonly loading: boolean;
  /** Whether a change of this field waits for its confirmation. */
  waitsFor(field: number): boolean;
  /**
   * Sends a command and shows its effect at once. Which field confirms it is known for most commands to the
   * component itself; for others say it: `change(command, { field: zone.at.Mode, operator: '!=', value: 'Off' })`.
   */
  change(command: Call, options?: ChangeOptions): void;
}

/** What can be seen of a component. */
export type Shown = Pick<Control, 'row' | 'reported' | 'moving' | 'waitsFor'>;

/** What it takes to change a component, be it from a cell, a tile or a panel. */
export type Changeable = Pick<Control, 'row' | 'change'>;

function shownOf(row: Row, { row: held, moving, pending }: ReturnType<typeof heldAt>): Shown {
  const reported = held ?? row;
  const waitsFor = (field: number) => pending.some((each) => !isKeptBack(each) && each.field === field);
  return { row: withPending(reported, pending), reported, moving, waitsFor };
}

/** What whoever looks at the component sees now. */
export const shownNow = (row: Row): Shown => shownOf(row, heldAt(componentKey(row)));

/**
 * Everything a screen needs to show a component and to change it. While its screen is in front it keeps the row
 * fresh. Cells of a long list leave that to the list (`usePolling`) and say `{ polls: false }`.
 */
export function useControl(row: Row, { polls = true } = {}): Control {
  useEffect(() => void findLocalServices(), []);
  const key = componentKey(row);
  const held = useHeld(key);
  const sent = held.pending.filter((each) => !isKeptBack(each));
  useWhileShown(() => (polls ? watch(key, { fast: isFast(row) }) : () => {}), `${key} ${polls}`);

  return {
    ...shownOf(row, held),
    ordered: withPending(held.row ?? row, sent),
    isRead: held.row !== undefined,
    isMissing: held.isMissing ?? false,
    loading: sent.length > 0,
    change: (command, options) => void changeComponent(row, command, options),
  };
}
