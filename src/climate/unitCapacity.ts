/** The airflow that an AC unit of a capacity needs, unless somebody sets another one. */
import { acSystem, type Call, type Row } from '../protocol';

/** Litres a second by kilowatts. */
const defaultUnitCapacityAirflowMap: Readonly<Record<number, string | undefined>> = {
  6: '370',
  7: '500',
  8: '540',
  9: '580',
  10: '670',
  11: '700',
  12: '830',
  13: '920',
  14: '1000',
  15: '1060',
  16: '1100',
  17: '1150',
  18: '1200',
};

function airflowOfCapacity(kilowatts: number): string | undefined {
  if (kilowatts < 6) return '370';
  if (kilowatts > 23) return '1400';
  return kilowatts > 18 ? '1200' : defaultUnitCapacityAirflowMap[kilowatts];
}

const SMALLEST = 3;
const LARGEST = 50;

/** Each capacity from 3 to 50 kW with its airflow, in the spelling of the hubs' own screens. */
export const capacityAirflowReadableMap: readonly string[] = Array.from({ length: LARGEST - SMALLEST + 1 }, (_, i) => {
  const kilowatts = i + SMALLEST;
  const unit = defaultUnitCapacityAirflowMap[kilowatts] ? 'kw' : 'kW';
  return `${kilowatts}${unit} (${airflowOfCapacity(kilowatts)}l/s)`;
});

/** A unit of another capacity needs another airflow: what is set for the one before it would starve it, or blow too hard. */
export function capacityCommands(row: Row, capacity: number): readonly [capacity: Call, airflow: Call] {
  const kilowatts = Math.round(capacity);
  return [
    acSystem.command('setFanUnitCapacity', row, kilowatts),
    acSystem.command('setFanCapacity', row, Number(airflowOfCapacity(kilowatts))),
  ];
}
