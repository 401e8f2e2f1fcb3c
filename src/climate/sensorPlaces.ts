/** Where a wireless temperature sensor can be put when it is paired. */
import { acSystem, component, type Row, vrfUnit, zone } from '../protocol';
import type { Choice, Option } from '../state/selection';
import { isBypass } from './zone';
import { zoneCtrlTypeMap, zoneKindOf } from './zoneKinds';

/** The place of the AC unit's own sensor, among those of its zones. */
const OWN_SENSOR = '14';

type Place = Option<Row>;

const numberOf = (row: Row) => Number(row[2]) + 1;

function zonePlace(row: Row): Place {
  const kind = zoneCtrlTypeMap[zoneKindOf(row)]?.label ?? 'Unknown type';
  return { value: row, label: zone.read(row).name, hint: `${kind} Zone ${numberOf(row)}` };
}

const unitPlace = (row: Row, label: string): Place => ({ value: row, label, hint: `Fan Coil Unit ${numberOf(row)}` });

/** For sensors that only zones and fan-coil units take. `rows` has each AC system before what belongs to it. */
export const zoneSensorPlaces = (rows: readonly Row[]): Choice<Row> => ({
  intro: 'Select which zone will the temperature sensor paired to',
  options: rows.flatMap((row) => {
    const heading = `System: ${row[0]}`;
    if (row[1] === zone.group && !isBypass(row)) return { ...zonePlace(row), heading };
    return row[1] === vrfUnit.group ? { ...unitPlace(row, component.read(row).name), heading } : [];
  }),
  answers: 'once',
});

/** For sensors that AC units take as well. */
export const controlSensorPlaces = (rows: readonly Row[]): Choice<Row> => ({
  intro: 'Select which zone or AC unit will the temperature sensor paired to',
  options: rows.flatMap((row) => {
    const [uid = '', group] = row;
    const label = `${uid} RF Control Sensor`;
    if (group === acSystem.group) return { value: row.with(2, OWN_SENSOR), label, hint: 'AC Unit' };
    if (group === zone.group && !isBypass(row)) return zonePlace(row);
    return group === vrfUnit.group ? unitPlace(row, label) : [];
  }),
  answers: 'once',
});
