/** Sensors of AC systems, zones and units. */
import { airQualityLevel } from '../../climate/sensor';
import { splitTemperature } from '../../climate/splitUnit';
import { IconAirQuality, IconHumidity, IconTempSensor } from '../../icons/life';
import { acSystem, type Row, vrfUnit, zone } from '../../protocol';
import { tempToDisp1F } from '../../protocol/temperature';
import { listCell } from '../cell';
import { percent } from './readings';

interface Sensor {
  title: string | ((row: Row) => string);
  reading(row: Row): string;
}

const NONE = ' --';

/** What is measured may be below zero, unlike what is set. */
const degrees = (temperature: number | undefined) =>
  temperature === undefined ? NONE : `${tempToDisp1F(temperature)}°C`;

const sensorCell = ({ title, reading }: Sensor) =>
  listCell({
    icon: IconTempSensor,
    name: typeof title === 'string' ? () => title : title,
    note: (row) => row[7] ?? '',
    reading,
  });

export const CategoryCellSensorSupplyTemp = sensorCell({
  title: 'AC Induct Temperature',
  reading: (row) => degrees(acSystem.read(row).supplyAirTemp),
});

export const CategoryCellSensorRetAirTemp = sensorCell({
  title: 'AC Return Air Temperature',
  reading: (row) => degrees(acSystem.read(row).returnAirTemp),
});

const isInRoom = (row: Row) => Number(row[5]) !== 0;

export const CategoryCellSensorTolvanPlus = listCell({
  icon: ({ row, style }) => (row[6] === 'AQTS' ? <IconAirQuality style={style} /> : <IconHumidity style={style} />),
  name: (row) => (row[6] === 'AQTS' ? 'Air Quality' : 'Humidity'),
  note: (row) => (isInRoom(row) ? '' : (row[7] ?? '')),
  reading: (row) => (row[6] === 'AQTS' ? airQualityLevel(row) : percent(acSystem.read(row).humidity, NONE)),
});

const isHumidity = (row: Row) => row[6] === 'ZoneRHCRFS';

export const CategoryCellSensorZoneTemp = listCell({
  icon: ({ row, style }) => (isHumidity(row) ? <IconHumidity style={style} /> : <IconTempSensor style={style} />),
  name: (row) => (isHumidity(row) ? 'Humidity' : 'Temperature'),
  note: (row) => row[7] ?? '',
  reading: (row) =>
    isHumidity(row) ? percent(zone.read(row).humidity || undefined, NONE) : degrees(zone.read(row).temperature),
});

export const CategoryCellSensorVrfFCUTemp = sensorCell({
  title: (row) => (vrfUnit.read(row).controlSensor ? 'Temperature' : 'Unknown Sensor'),
  reading: (row) => degrees(vrfUnit.read(row).temperature),
});

export const CategoryCellSensorSplitUnitTemp = sensorCell({
  title: 'Temperature',
  reading: (row) => degrees(splitTemperature(row)),
});
