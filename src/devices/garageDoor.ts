/** Garage doors: on a relay of the hub, whose pulse is a press on the door's own button, or of another maker, which take orders. */

import { kind } from '../control/kind';
import type { Changeable, Control } from '../data';
import { device, type Row, vendorDoor } from '../protocol';
import { garageDoorSettings } from './outputSettings';
import { deviceAnswers, isPowered } from './switched';
import { vendorDoorSettings } from './vendorSettings';

/** What the door contact says; the same field in both kinds of row. */
const { Reed } = device.at;
type Side = 'Open' | 'Closed';

const STOPPED = '2';
const runs: Readonly<Record<string, Side | undefined>> = { 1: 'Open', 3: 'Closed' };

export const isVendorDoor = (row: Row) => row[1] === vendorDoor.group;

export const isGarageDoorOpen = (row: Row): boolean => device.read(row).Reed === 'Open';

/** Between its ends, where it was stopped. */
export const isDoorStopped = (row: Row): boolean => isVendorDoor(row) && vendorDoor.read(row).runCode === STOPPED;

/** The side that the door is on its way to; undefined while it rests. */
export function doorHeadsFor({ row, reported }: Pick<Control, 'row' | 'reported'>): Side | undefined {
  if (row[Reed] !== reported[Reed]) return device.read(row).Reed;
  return isVendorDoor(reported) ? runs[vendorDoor.read(reported).runCode] : undefined;
}

const pressButton = (row: Row) => device.command('toggleLightPower', row, !isPowered(row));

export function moveGarageDoor({ row, change }: Changeable, side: Side) {
  if (!isVendorDoor(row)) return change(pressButton(row), { field: Reed, value: side });
  const order = vendorDoor.command('setStatus', row, side === 'Open' ? 'open' : 'close');
  // A door that was stopped counts as open already: that it has run shows that it took the order.
  const isHalfway = isDoorStopped(row) && side === 'Open';
  change(order, isHalfway ? { field: vendorDoor.at.runCode, value: '0' } : { field: Reed, value: side });
}

/** Open → closed, else open; a door that was stopped on its way opens. */
export const toggleGarageDoor = (control: Changeable) =>
  moveGarageDoor(control, isGarageDoorOpen(control.row) && !isDoorStopped(control.row) ? 'Closed' : 'Open');

/** A door on a relay has one button: most stop at a press, but not all. Whatever the contact says then is right. */
export const stopGarageDoor = ({ row, change }: Changeable) =>
  change(isVendorDoor(row) ? vendorDoor.command('setStatus', row, 'stop') : pressButton(row), {
    field: Reed,
    operator: '!=',
    value: -1,
  });

export function garageDoorState(control: Pick<Control, 'row' | 'reported'>): string {
  const side = doorHeadsFor(control);
  if (side) return side === 'Open' ? 'Opening' : 'Closing';
  if (isDoorStopped(control.reported)) return 'Stopped';
  return device.read(control.reported).Reed ?? 'Unknown';
}

export const garageDoorKind = kind({
  types: ['CGDO', 'CACRGD', 'CVFCGD', 'SECGDS'],
  category: 'Garage',
  title: 'Garage Door',
  word: 'Garage Door',
  isOn: isGarageDoorOpen,
  says: (row) => device.read(row).Reed ?? '',
  toggle: toggleGarageDoor,
  answers: deviceAnswers,
  settings: (row) => (isVendorDoor(row) ? vendorDoorSettings : garageDoorSettings),
});
