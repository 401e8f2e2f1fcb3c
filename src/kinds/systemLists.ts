/** What belongs to each kind of system, for the lists of both interfaces. */

import { zoneCount } from '../climate/zoneCount';
import { asKnown } from '../devices/groups';
import {
  deviceSystem,
  irrigationSystem,
  type Query,
  type Row,
  splitSystem,
  type TypeCode,
  wallSwitch,
} from '../protocol';

export interface SystemList {
  title: string;
  query: (row: Row) => Query;
  /** Stands in its place while there is nothing. */
  empty: string;
  /** Of those that the query finds; by default all. */
  has?: (row: Row) => boolean;
  /** A row as that of what people know it as. */
  asKnown?: (row: Row) => Row;
  /** What a line tells besides what kind of thing it is. */
  adds?: (row: Row) => string;
}

const uidOf = ([uid = '']: Row) => uid;
/** The highest index of a device, as far as it's known. Devices of the security system are those of its hub. */
export const lastDevice = (row: Row) =>
  String(row[1] === deviceSystem.group ? (deviceSystem.read(row).LiLast ?? 248) : 127);

export const systemLists = {
  zones: {
    title: 'Zones',
    query: (row) => ['ZonesSummary', uidOf(row), String(zoneCount(row))],
    empty: 'This system has no zones.',
  },
  splitUnits: {
    title: 'Units',
    query: (row) => ['SplitSummary', uidOf(row), String(splitSystem.read(row).MaxZones ?? 8)],
    empty: 'No unit has been added.',
  },
  devices: {
    title: 'Devices',
    query: (row) => ['DevicesSummaries', uidOf(row), lastDevice(row)],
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
    query: (row) => ['Switches', uidOf(row), String(deviceSystem.read(row).lastSwitch ?? 255)],
    empty: 'No wall switch has been added.',
    has: (row) => wallSwitch.read(row).Att, // the others are free places
    asKnown,
  },
  stations: {
    title: 'Stations',
    // When and how long each runs is worked out from what the system adds to its programs.
    query(row) {
      const { uid, NoOfStations = 0, Ratio = 0, SoakTime = 0, SoakPeriods = 0 } = irrigationSystem.read(row);
      const ratio = irrigationSystem.fields.Ratio[1].write(Ratio);
      return ['ReticStations', uid, String(NoOfStations), ratio, String(SoakTime), String(SoakPeriods)];
    },
    empty: 'No station has been added.',
  },
  channels: {
    title: 'Channels',
    query: (row) => ['PowerChannels', uidOf(row)],
    empty: 'No channel has been added.',
  },
  cameras: {
    title: 'Cameras',
    query: (row) => ['Cameras', uidOf(row), '245'],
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
