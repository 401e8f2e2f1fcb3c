/** Garage doors: on a relay of the hub, which a pulse sends to the other side, or of another maker, which take orders. */
import type { Changeable } from '../data';
import type { Row } from '../native';
import { device, vendorDoor } from '../protocol';
import { isPowered } from './switched';

/** The same field in both kinds of row. */
const { Reed } = device.at;
const STOPPED = '2';

const isVendorDoor = (row: Row) => row[1] === vendorDoor.group;

export const isGarageDoorOpen = (row: Row): boolean => device.read(row).Reed === 'Open';

/** Open → closed, else open; a door that was stopped on its way opens. */
export function toggleGarageDoor({ row, change }: Changeable) {
  const value = isGarageDoorOpen(row) ? 'Closed' : 'Open';
  if (!isVendorDoor(row)) {
    change(device.command('toggleLightPower', row, !isPowered(row)), { field: Reed, value });
  } else if (vendorDoor.read(row).runCode === STOPPED) {
    change(vendorDoor.command('setStatus', row, 'open'), { field: vendorDoor.at.runCode, value: '0' });
  } else {
    change(vendorDoor.command('setStatus', row, value === 'Open' ? 'open' : 'close'), { field: Reed, value });
  }
}

/** Only doors of another maker can be stopped on their way. */
export const canStopGarageDoor = isVendorDoor;
export const stopGarageDoor = ({ row, change }: Changeable) => change(vendorDoor.command('setStatus', row, 'stop'));
