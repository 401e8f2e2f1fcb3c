/** Garage doors: on a relay of the hub, whose pulse is a press on the door's own button, or of another maker, which take orders. */

import { kind, type Motion } from '../control/kind';
import { type Changeable, type Control, type Shown, TAKEN } from '../data';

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

const isGarageDoorOpen = (row: Row): boolean => device.read(row).Reed === 'Open';

/** Whether a door stands between its ends, where it was stopped. */
const isDoorStopped = (row: Row): boolean => isVendorDoor(row) && vendorDoor.read(row).runCode === STOPPED;

function headingOf({ row, reported }: Pick<Shown, 'row' | 'reported'>): Side | undefined {
  if (row[Reed] !== reported[Reed]) return device.read(row).Reed;
  return isVendorDoor(reported) ? runs[vendorDoor.read(reported).runCode] : undefined;
}

/** Whether a door isn't shut: open, stopped halfway, or on its way. */
export const isGarageDoorAjar = (row: Row): boolean =>
  isGarageDoorOpen(row) || isDoorStopped(row) || headingOf({ row, reported: row }) !== undefined;

/** Nobody knows where a door is that its maker's cloud can't reach, whatever it was doing before. */
const isOffline = (row: Row) => isVendorDoor(row) && !deviceAnswers(row);

export function garageDoorMotion(shown: Shown): Motion {
  if (isOffline(shown.reported)) return { state: 'Offline' };
  const heading = headingOf(shown);
  if (heading) return { state: heading === 'Open' ? 'Opening' : 'Closing', heading, openness: 0.5 };
  if (isDoorStopped(shown.reported)) return { state: 'Stopped', openness: 0.5 };
  const side = device.read(shown.reported).Reed;
  return side ? { state: side, openness: Number(side === 'Open') } : { state: 'Unknown' };
}

const pressButton = (row: Row) => device.command('toggleLightPower', row, !isPowered(row));

/** What shows that a door has arrived. Where the contact says nothing, only the hub's reply can tell. */
const arrival = (row: Row, side: Side) =>
  device.read(row).Reed ? { field: Reed, value: side } : { ...TAKEN, shown: { [Reed]: side } };

export function moveGarageDoor({ row, change }: Changeable, side: Side) {
  if (!isVendorDoor(row))
    return change(pressButton(row), { ...arrival(row, side), toggles: device.read(row).Reed !== undefined });
  const order = vendorDoor.command('setStatus', row, side === 'Open' ? 'open' : 'close');
  // A door that was stopped counts as open already: that it has run shows that it took the order.
  const isHalfway = isDoorStopped(row) && side === 'Open';
  change(order, isHalfway ? { field: vendorDoor.at.runCode, value: '0' } : arrival(row, side));
}

/** A door on a relay has one button: most stop at a press, but not all. A second press would set it off again. */
export function stopGarageDoor({ row, change, waitsFor }: Control) {
  if (waitsFor(TAKEN.field)) return;
  const order = isVendorDoor(row) ? vendorDoor.command('setStatus', row, 'stop') : pressButton(row);
  change(order, { ...TAKEN, stops: true, toggles: !isVendorDoor(row) });
}

/** What one button does: it stops a door on its way, closes an open one, and opens any other. */
function toggleGarageDoor(control: Control) {
  const { heading, openness } = garageDoorMotion(control);
  if (heading) stopGarageDoor(control);
  else moveGarageDoor(control, openness === 1 ? 'Closed' : 'Open');
}

export const garageDoorKind = kind({
  types: ['CGDO', 'CACRGD', 'CVFCGD', 'SECGDS'],
  category: 'Garage',
  title: 'Garage Door',
  word: 'Garage Door',
  isOn: isGarageDoorOpen,
  motion: garageDoorMotion,
  toggle: toggleGarageDoor,
  answers: deviceAnswers,
  settings: (row) => (isVendorDoor(row) ? vendorDoorSettings : garageDoorSettings),
});
