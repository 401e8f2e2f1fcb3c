/** AC systems, their zones and units, and what measures the air. */
import { acUnitKind, wantedOf } from '../climate/acUnit';
import { useVirtualVrfName } from '../climate/firstUnit';
import {
  airQualityKind,
  airQualityLevel,
  fcuSensorKind,
  humidityKind,
  splitSensorKind,
  unitSensorKind,
  zoneSensorKind,
} from '../climate/sensor';
import { lineSteps } from '../climate/setpoints';
import { splitTemperature, splitUnitKind } from '../climate/splitUnit';
import { isVrfUnitHealthy, vrfUnitKind } from '../climate/vrfUnit';
import { isWendexOn, wendexKind } from '../climate/wendex';
import {
  getsAir,
  hasClimate,
  isBypass,
  isConstantActive,
  toggleAir,
  zoneAirflow,
  zoneTemperature,
} from '../climate/zone';
import { zoneKind } from '../climate/zoneRecord';
import type { Kind } from '../control/kind';
import { homeTile, type TileLook, type TileProps } from '../frames/lists/tile';
import {
  DigitNumbers,
  IconACMode,
  IconAircon,
  IconAirQuality,
  IconConstantActive,
  IconConstantZone,
  IconHumidity,
  type IconStyle,
  IconTempSensor,
  IconWarning,
  IconWendex,
  IconZone,
  IconZoneAirWithRedDot,
} from '../icons/life';
import { acSystem, component, type Row, splitUnit, vrfUnit, zone } from '../protocol';
import { getACUnitModeNameWithUnitBrand } from '../protocol/words/acNames';
import { useLife } from '../theme/LifeTheme';
import { tempToDisp1F } from '../values/temperature';
import { drawn } from './drawn';
import { inkOfMode, modeColorMap } from './modeColors';
import { degrees, measured, percent, saysMeasured, setpointDigits } from './readings';
import { SensorSigns } from './SensorSigns';

interface Wanted {
  setpoint?: number;
  mode?: string;
}

interface DigitsProps extends Wanted {
  style: IconStyle;
  isOn: boolean;
}

/** What a unit is to reach, in the colour of its mode while it runs; for who needs more contrast in that of texts. */
function SetpointDigits({ style, setpoint, mode = '', isOn }: DigitsProps) {
  const { isDark, isClear, primaryTextColor, secondaryTextColor } = useLife().constants;
  // In a clear theme the text colour replaces that of the mode. A mode without an entry in the
  // table gives undefined, and the next line then falls back to the secondary text colour, as it
  // does for a unit that is off.
  const modeColor = isClear ? primaryTextColor : (isDark ? modeColorMap : inkOfMode)[mode];
  const color = (isOn && modeColor) || secondaryTextColor;
  return <DigitNumbers style={[style, { color, alignSelf: 'flex-start' }]} numstr={setpointDigits(setpoint)} />;
}

/** The tile of what heats and cools by itself. */
const unitTile = ({ isOn }: Kind, wanted: (row: Row) => Wanted) =>
  ({
    // A kind without isOn counts as off here, so its digits stay in the secondary colour.
    icon: ({ row, style }) => <SetpointDigits style={style} isOn={!!isOn?.(row)} {...wanted(row)} />,
    line: (row, style) => (wanted(row).mode ? <IconACMode style={style} mode={wanted(row).mode} /> : ''),
    // Empty parts are filtered out before joining: mode "Cool" with a setpoint of 0 is spoken as
    // "Cool", without a trailing space.
    says: (row) => [wanted(row).mode, degrees(wanted(row).setpoint, '')].filter(Boolean).join(' '),
  }) satisfies TileLook;

/** What a cell tells of the air in the room, beside the temperature that is wanted. */
const air = (temperature: (row: Row) => number | undefined) => ({
  aside: (row: Row, style: IconStyle) => measured(temperature(row), style),
  says: (row: Row) => saysMeasured(temperature(row)),
});

/**
 * The later spread wins, so icon, line and says of unitTile replace fields of the same name in the
 * kind. The tile is built once at module level, which keeps its component type the same between
 * renders.
 */
const SystemTile = homeTile({
  ...acUnitKind,
  ...unitTile(acUnitKind, (row) => {
    // The mode is turned into its name for the unit's brand first. That name is the key to the
    // colour tables, picks the mode icon and is also spoken.
    const { mode = '', unitBrand } = acSystem.read(row);
    return { setpoint: wantedOf(row), mode: getACUnitModeNameWithUnitBrand(mode, unitBrand) };
  }),
  wordInRoomOnly: true,
});

/** A virtual VRF system is called as its first unit. */
const ACUnitTile = (props: TileProps) => <SystemTile {...props} name={useVirtualVrfName(props.data)} />;

export const acUnit = drawn(acUnitKind, {
  icon: IconAircon,
  cell: {
    ...air((row) => {
      const { returnAirTemp, hideActTemp } = acSystem.read(row);
      // Returning undefined removes the thermometer and the spoken "now …" together, as both are
      // made from this value.
      return hideActTemp ? undefined : returnAirTemp;
    }),
    // An unset or zero setpoint leaves the reading empty, where split and fan coil units show the
    // dash of degrees.
    reading: (row) => degrees(wantedOf(row), ''),
    setpoint: lineSteps.system,
    keepsIcon: true,
  },
  tile: ACUnitTile,
  panel: 'ControlPanelACUnit',
});

export const wendex = drawn(wendexKind, {
  icon: IconWendex,
  cell: { keepsIcon: true },
  tile: { icon: ({ row, style }) => <IconACMode style={style} mode={isWendexOn(row) ? 'Vent' : undefined} /> },
  panel: 'ControlPanelWendex',
});

/**
 * A missing damper position counts as 0, which means closed: a constant zone at 5 lets air
 * through, one at 0 doesn't.
 */
const letsAirThrough = (row: Row) => isConstantActive(row) && (zone.read(row).damperPosition ?? 0) > 0;

/**
 * Most of this look turns on hasClimate: zones that have it show temperatures, the others airflow
 * or the state of their damper. What is drawn and what is spoken come from separate functions
 * here, so a change to aside needs the same change in says.
 */
export const zoneOfAir = drawn(zoneKind, {
  icon({ row, style }) {
    const Icon = zone.read(row).ZoneType === 'const' ? IconConstantZone : IconZone;
    return <Icon style={style} />;
  },
  cell: {
    aside(row, style) {
      if (hasClimate(row)) return measured(zoneTemperature(row), style);
      return letsAirThrough(row) && <IconConstantActive style={style} />;
    },
    // The order matters for a bypass: its damper fault is spoken before "Active" is considered, so
    // a faulty one is never called active.
    says(row) {
      if (hasClimate(row)) return saysMeasured(zoneTemperature(row));
      if (isBypass(row) && zone.read(row).damperFault) return 'damper fault';
      return letsAirThrough(row) ? 'Active' : '';
    },
    // A zone with climate shows its setpoint unless its mode is "Open", in which case it falls
    // through to the airflow like a zone without climate. An airflow of 0 is written as "0%", only
    // a missing one as "-".
    reading(row) {
      const { Mode, setpoint, damperFault } = zone.read(row);
      if (hasClimate(row) && Mode !== 'Open') return degrees(setpoint);
      return isBypass(row) && damperFault ? <IconWarning /> : percent(zoneAirflow(row));
    },
    setpoint: lineSteps.zone,
    // A bypass has no switch; opensSettings below holds for the same rows.
    hasSwitch: (row) => !isBypass(row),
    isLit: getsAir, // its switch is also on for a zone that opens with the system
    keepsIcon: true,
    opensSettings: isBypass,
  },
  tile: {
    icon({ row, style }) {
      const { Mode } = zone.read(row);
      return <IconZoneAirWithRedDot style={style} devArgs={[Mode, 'false', isConstantActive(row) ? 'const1' : '']} />;
    },
    wordInRoomOnly: true,
    // "Open" is tested before the climate, so an open zone shows its air limit or "Active" even if
    // it also measures a temperature. In other modes a zone without climate has an empty line.
    line(row) {
      const { Mode, maxAir } = zone.read(row);
      if (Mode === 'Open') return isConstantActive(row) ? 'Active' : percent(maxAir);
      return hasClimate(row) ? degrees(zoneTemperature(row), '') : '';
    },
    isOn: getsAir,
    toggle: toggleAir,
  },
  panel: 'ControlPanelZone',
  status: SensorSigns,
});

export const splitAC = drawn(splitUnitKind, {
  icon: IconAircon,
  cell: {
    ...air(splitTemperature),
    reading: (row) => degrees(splitUnit.read(row).Setpoint),
    setpoint: lineSteps.splitUnit,
    keepsIcon: true,
  },
  tile: unitTile(splitUnitKind, (row) => {
    // The mode goes on as the record has it, without a translation by brand. It gets a colour only
    // if it is spelled like a key of the colour tables, such as "Cool".
    const { Setpoint: setpoint, Mode: mode } = splitUnit.read(row);
    return { setpoint, mode };
  }),
  panel: 'ControlPanelSplitUnit',
});

export const fanCoilUnit = drawn(vrfUnitKind, {
  // The second argument is the text "true" for a unit that isn't healthy and "false" otherwise.
  icon: ({ row, style }) => <IconZoneAirWithRedDot style={style} devArgs={['', String(!isVrfUnitHealthy(row))]} />,
  cell: {
    ...air((row) => vrfUnit.read(row).temperature),
    reading: (row) => degrees(vrfUnit.read(row).FCUSetpoint),
    setpoint: lineSteps.vrfUnit,
    keepsIcon: true,
  },
  tile: unitTile(vrfUnitKind, (row) => {
    const { FCUSetpoint: setpoint, mode } = vrfUnit.read(row);
    return { setpoint, mode };
  }),
  panel: 'ControlPanelVrfFCU',
});

/**
 * Stands for a missing measurement. A measured 0 is still written as a temperature, where degrees
 * would put its placeholder.
 */
const NONE = ' --';

/** What is measured may be below zero, unlike what is set. */
const measuredDegrees = (temperature: number | undefined) =>
  temperature === undefined ? NONE : `${tempToDisp1F(temperature)}°C`;

const nameBelow = (row: Row) => component.read(row).name;
const typeOf = (row: Row) => component.read(row).Type;

/**
 * One look serves two sensors of an AC system, told apart by Type: "SupplyTemp" is the supply air,
 * anything else the return air. The name and the reading both test this and have to stay in step.
 */
export const unitSensor = drawn(unitSensorKind, {
  icon: IconTempSensor,
  cell: {
    name: (row) => (typeOf(row) === 'SupplyTemp' ? 'AC Induct Temperature' : 'AC Return Air Temperature'),
    note: nameBelow,
    reading(row) {
      const { supplyAirTemp, returnAirTemp } = acSystem.read(row);
      return measuredDegrees(typeOf(row) === 'SupplyTemp' ? supplyAirTemp : returnAirTemp);
    },
  },
  tile: false,
  panel: 'ControlPanelSensor',
});

/**
 * The id is converted before comparing, so "0" and 0 both mean that there is no room, while "12"
 * is one.
 */
const isInRoom = (row: Row) => Number(component.read(row).roomId) !== 0;
/** Named by its room, where it has one. */
const systemBelow = (row: Row) => (isInRoom(row) ? '' : component.read(row).name);

export const airSensor = drawn(airQualityKind, {
  icon: IconAirQuality,
  cell: { note: systemBelow, reading: airQualityLevel },
  tile: { line: airQualityLevel },
  panel: 'ControlPanelAirQuality',
});

/**
 * Only an undefined humidity gives the placeholder; a 0 is written as "0%".
 */
export const humiditySensor = drawn(humidityKind, {
  icon: IconHumidity,
  cell: { note: systemBelow, reading: (row) => percent(acSystem.read(row).humidity, NONE) },
  tile: false,
  panel: 'ControlPanelSensor',
});

const isHumidity = (row: Row) => typeOf(row) === 'ZoneRHCRFS';

/**
 * Two sensors of a zone share this look. Icon, name and reading all ask isHumidity, so that they
 * agree on which of the two the row is.
 */
export const zoneSensor = drawn(zoneSensorKind, {
  icon: ({ row, style }) => (isHumidity(row) ? <IconHumidity style={style} /> : <IconTempSensor style={style} />),
  cell: {
    name: (row) => (isHumidity(row) ? 'Humidity' : 'Temperature'),
    note: nameBelow,
    // A humidity of 0 counts as missing and becomes the placeholder, because it is turned into
    // undefined before percent sees it. A temperature of 0 is shown as measured.
    reading: (row) =>
      isHumidity(row)
        ? percent(zone.read(row).humidity || undefined, NONE)
        : measuredDegrees(zone.read(row).temperature),
  },
  tile: false,
  panel: 'ControlPanelSensor',
});

export const fcuSensor = drawn(fcuSensorKind, {
  icon: IconTempSensor,
  cell: {
    // Without a controlSensor only the name changes; the temperature is read in the same way.
    name: (row) => (vrfUnit.read(row).controlSensor ? 'Temperature' : 'Unknown Sensor'),
    note: nameBelow,
    reading: (row) => measuredDegrees(vrfUnit.read(row).temperature),
  },
  tile: false,
  panel: 'ControlPanelSensor',
});

/**
 * Reads through splitTemperature, as the cell of the split unit does, so both take the room
 * temperature from one source.
 */
export const splitSensor = drawn(splitSensorKind, {
  icon: IconTempSensor,
  cell: {
    name: () => 'Temperature',
    note: nameBelow,
    reading: (row) => measuredDegrees(splitTemperature(row)),
  },
  tile: false,
  panel: 'ControlPanelSensor',
});
