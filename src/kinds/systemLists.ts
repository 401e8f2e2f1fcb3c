/** What belongs to each kind of system, for the lists of both interfaces. */

import { asKnown } from '../devices/groups';
import { type Query, type Row, type TypeCode, wallSwitch } from '../protocol';
import { lastDevice, memberQueries } from '../protocol/memberQueries';

export interface SystemList {
  title: string;
  query: (row: Row) => Query;
  /** Stands in its place while there is nothing. */
  empty: string;
  /** Whether it belongs to the list, of those that the query finds; by default all do. */
  has?: (row: Row) => boolean;
  /** A row as that of what people know it as. */
  asKnown?: (row: Row) => Row;
  /** What a line tells besides what kind of thing it is. */
  adds?: (row: Row) => string;
}

const uidOf = ([uid = '']: Row) => uid;

export const systemLists = {
  zones: {
    title: 'Zones',
    query: memberQueries.zones,
    empty: 'This system has no zones.',
  },
  splitUnits: {
    title: 'Units',
    query: memberQueries.splitUnits,
    empty: 'No unit has been added.',
  },
  devices: {
    title: 'Devices',
    query: memberQueries.devices,
    empty: 'No device has been added.',
  },
  garageDoors: {
    title: 'Garage Doors',
    query: (row) => ['GarageDoors', uidOf(row), lastDevice(row)],
    empty: 'There is no garage door.',
  },
  doorStrikes: {
    title: 'Door Strikes',
    query: (row) => ['DoorStrikes', uidOf(row), lastDevice(row)],
    empty: 'There is no door strike.',
  },
  wallSwitches: {
    title: 'Wall Switches',
    query: memberQueries.wallSwitches,
    empty: 'No wall switch has been added.',
    has: (row) => wallSwitch.read(row).Att, // the others are free places
    asKnown,
  },
  stations: {
    title: 'Stations',
    query: memberQueries.stations,
    empty: 'No station has been added.',
  },
  channels: {
    title: 'Channels',
    query: memberQueries.channels,
    empty: 'No channel has been added.',
  },
  cameras: {
    title: 'Cameras',
    query: memberQueries.cameras,
    empty: 'No camera has been added.',
  },
} satisfies Record<string, SystemList>;

/** All that can be set up of a system, besides itself. */
export const membersOf: Readonly<Partial<Record<TypeCode, readonly SystemList[]>>> = {
  Aircon: [systemLists.zones],
  Split: [systemLists.splitUnits],
  Devices: [systemLists.devices, systemLists.wallSwitches],
  Irrigation: [systemLists.stations],
  Monitor: [systemLists.channels],
};
