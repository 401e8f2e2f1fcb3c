/** What lists the members of a system, from the system's own row. */
import { acSystem, deviceSystem, irrigationSystem, splitSystem } from './families';
import type { Row } from './family';
import type { Query } from './queries';
import { isCooler } from './words/acNames';

const COOLER_ZONES = 13;

/** How many zones to ask for. An evaporative cooler's two rooms are its zones 11 and 12, whatever its hub counts. */
export function zoneCount(row: Row): number {
  const unit = acSystem.read(row);
  return Math.max(unit.NoOfZones ?? 0, isCooler(unit) ? COOLER_ZONES : 0);
}

/** The highest index of a device, as far as it's known. Devices of the security system are those of its hub. */
export const lastDevice = (row: Row): string =>
  String(row[1] === deviceSystem.group ? (deviceSystem.read(row).LiLast ?? 248) : 127);

const uidOf = ([uid = '']: Row) => uid;

export const memberQueries = {
  zones: (row) => ['AirconZones', uidOf(row), String(zoneCount(row))],
  splitUnits: (row) => ['SplitSummary', uidOf(row), String(splitSystem.read(row).MaxZones ?? 8)],
  devices: (row) => ['DevicesSummaries', uidOf(row), lastDevice(row)],
  wallSwitches: (row) => ['SwitchX', uidOf(row), String(deviceSystem.read(row).lastSwitch ?? 255)],
  /** When and how long each runs is worked out from what the system adds to its programs. */
  stations(row) {
    const { uid, NoOfStations = 0, Ratio = 0, SoakTime = 0, SoakPeriods = 0 } = irrigationSystem.read(row);
    const ratio = irrigationSystem.fields.Ratio[1].write(Ratio);
    return ['ReticStations', uid, String(NoOfStations), ratio, String(SoakTime), String(SoakPeriods)];
  },
  channels: (row) => ['PowerChannels', uidOf(row)],
  cameras: (row) => ['Cameras', uidOf(row), '245'],
} satisfies Record<string, (row: Row) => Query>;
