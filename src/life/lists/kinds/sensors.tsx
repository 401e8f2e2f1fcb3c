/** Sensors of AC systems, zones and units. */
import { airQualityLevel } from '../../../climate/sensor';
import { splitTemperature } from '../../../climate/splitUnit';
import { IconAirQuality, IconHumidity, IconTempSensor } from '../../../icons/life';
import { acSystem, component, type Row, vrfUnit, zone } from '../../../protocol';
import { tempToDisp1F } from '../../../values/temperature';
import { listCell } from '../cell';
import { percent } from './readings';

interface Sensor {
  /**
   * A fixed text, or a function where the title depends on the row; sensorCell turns the fixed one
   * into a function.
   */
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
    // The title has taken the place of the name, so the component's own name moves to the note and
    // tells which unit is measured.
    note: (row) => component.read(row).name,
    reading,
  });

export const CategoryCellSensorSupplyTemp = sensorCell({
  title: 'AC Induct Temperature',
  // Only undefined gives the dashes; a temperature of 0 is shown as a reading.
  reading: (row) => degrees(acSystem.read(row).supplyAirTemp),
});

export const CategoryCellSensorRetAirTemp = sensorCell({
  title: 'AC Return Air Temperature',
  reading: (row) => degrees(acSystem.read(row).returnAirTemp),
});

/**
 * Number makes 0 of both "0" and an empty text, so either means no room. A text that isn't a
 * number gives NaN, which differs from 0 and counts as a room.
 */
const isInRoom = (row: Row) => Number(component.read(row).roomId) !== 0;

const isAirQuality = (row: Row) => component.read(row).Type === 'AQTS';

/**
 * One cell for two measurements. Only the type 'AQTS' is air quality; every other type is treated
 * as humidity in picture, name and reading alike, so a further type would need its own test in all
 * three.
 */
export const CategoryCellSensorTolvanPlus = listCell({
  icon: ({ row, style }) => (isAirQuality(row) ? <IconAirQuality style={style} /> : <IconHumidity style={style} />),
  name: (row) => (isAirQuality(row) ? 'Air Quality' : 'Humidity'),
  // The name is noted only outside a room, where nothing else would tell the sensors apart by
  // their component.
  note: (row) => (isInRoom(row) ? '' : component.read(row).name),
  reading: (row) => (isAirQuality(row) ? airQualityLevel(row) : percent(acSystem.read(row).humidity, NONE)),
});

const isHumidity = (row: Row) => component.read(row).Type === 'ZoneRHCRFS';

export const CategoryCellSensorZoneTemp = listCell({
  icon: ({ row, style }) => (isHumidity(row) ? <IconHumidity style={style} /> : <IconTempSensor style={style} />),
  name: (row) => (isHumidity(row) ? 'Humidity' : 'Temperature'),
  note: (row) => component.read(row).name,
  // A zone's humidity of 0 is turned into undefined and so counts as not measured. The temperature
  // gets no such treatment, because 0 degrees can be true.
  reading: (row) =>
    isHumidity(row) ? percent(zone.read(row).humidity || undefined, NONE) : degrees(zone.read(row).temperature),
});

export const CategoryCellSensorVrfFCUTemp = sensorCell({
  // Without a controlSensor only the title changes; the temperature is still read and shown.
  title: (row) => (vrfUnit.read(row).controlSensor ? 'Temperature' : 'Unknown Sensor'),
  reading: (row) => degrees(vrfUnit.read(row).temperature),
});

export const CategoryCellSensorSplitUnitTemp = sensorCell({
  title: 'Temperature',
  reading: (row) => degrees(splitTemperature(row)),
});
