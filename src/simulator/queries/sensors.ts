/** Sensors have no rows of their own: each is its source's row under another group and type. */
import { accessory, acSystem, type Row, SENSORS, splitUnit, vrfUnit, wallSwitch, zone } from '../../protocol';
import { zoneSensor, zoneSensorTypes } from '../../protocol/words/zoneSensors';
import type { Source } from './query';

export const ECONOMY = '32';

/** The row under another group and type. */
export const disguised = (row: Row, group: string, type: string): Row => [
  row[0] ?? '',
  group,
  ...row.slice(2, 6),
  type,
  ...row.slice(7),
];

/** Codes may have more behind what tells the kind. */
export const isContact = ({ model }: { model: string }): boolean => model.startsWith('SENWD');

/**
 * A missing reading counts as zero, and the limit itself is not above.
 */
const above = (limit: number, value: number | undefined) => (value ?? 0) > limit;

/**
 * By group, the sensor types that a row stands for. Entries that are false or undefined mean no
 * such sensor and are dropped in sensorsOf.
 */
const sensorTypes: Readonly<Record<string, (row: Row) => readonly (string | false | undefined)[]>> = {
  [acSystem.group](row) {
    const { returnAirTemp, supplyAirTemp, hideInductTemp, eco2 } = acSystem.read(row);
    // One reading decides over both types: 400 gives the two of them, 399 neither.
    const hasAirQuality = above(399, eco2);
    return [
      above(0, returnAirTemp) && 'RetAirTemp',
      above(0, supplyAirTemp) && !hideInductTemp && 'SupplyTemp',
      hasAirQuality && 'AQTS',
      hasAirQuality && 'RHTS',
    ];
  },
  [zone.group](row) {
    const { SensType = zoneSensor.none, humidity } = zone.read(row);
    // Humidity counts only from a wireless sensor. A type without a name in the table gives
    // undefined and so no row.
    return [zoneSensorTypes[SensType], SensType === zoneSensor.wireless && above(0, humidity) && 'ZoneRHCRFS'];
  },
  [vrfUnit.group]: () => ['VRFFCUTemp'],
  [splitUnit.group]: (row) => [splitUnit.read(row).present && 'SPLITUnitTemp'],
  [wallSwitch.group](row) {
    const { Att, NoBut, sensors = 0 } = wallSwitch.read(row);
    // Sensors are bits: 24 gives both LiWS and OccWS, 16 only the first, 8 only the second. Reed
    // needs a button count of exactly 0, so a missing count doesn't pass for none.
    return Att ? [NoBut === 0 && 'Reed', (sensors & 16) > 0 && 'LiWS', (sensors & 8) > 0 && 'OccWS'] : [];
  },
  [accessory.group]: (row) => [isContact(accessory.read(row)) && 'ReedBosma'],
};

/**
 * The types are read from the stored row, while the fields passed on come from the shown one. A
 * row with several types is repeated once for each, and a group without an entry gives none.
 */
export const sensorsOf = (home: Source, row: Row): Row[] =>
  (sensorTypes[row[1] ?? '']?.(row) ?? []).flatMap((type) => (type ? [disguised(home.shown(row), SENSORS, type)] : []));

/** Several sensors may share an address. */
export const sensorsAt = (home: Source, uid: string, idx: string): Row[] =>
  Object.keys(sensorTypes).flatMap((group) => {
    // The same hub and index are tried in each group that can have sensors, as an index is unique
    // only within its group.
    const row = home.rows.find(uid, group, idx);
    return row ? sensorsOf(home, row) : [];
  });
