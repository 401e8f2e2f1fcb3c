/** AC systems, their zones and units, as cells and as tiles. */
import { isACUnitOn, toggleACUnit } from '../../../climate/acUnit';
import { isSplitUnitOn, splitTemperature, toggleSplitUnit } from '../../../climate/splitUnit';
import { useVirtualVrfName } from '../../../climate/useVirtualVrfName';
import { isVrfUnitHealthy, isVrfUnitOn, toggleVrfUnit } from '../../../climate/vrfUnit';
import { isWendexOn, toggleWendex } from '../../../climate/wendex';
import {
  getsAir,
  hasClimate,
  isBypass,
  isConstantActive,
  isZoneOpen,
  toggleAir,
  toggleZone,
  zoneTemperature,
} from '../../../climate/zone';
import {
  DigitNumbers,
  IconACMode,
  IconAircon,
  IconConstantActive,
  IconConstantZone,
  type IconStyle,
  IconWarning,
  IconWendex,
  IconZone,
  IconZoneAirWithRedDot,
} from '../../../icons/life';
import { acSystem, type Row, splitUnit, vrfUnit, zone } from '../../../protocol';
import { getACUnitModeNameWithUnitBrand } from '../../../protocol/words/acNames';
import { useLife } from '../../../theme/LifeTheme';
import { darkModeColorMap, modeColorMap } from '../../climate/modeColors';
import { listCell, NOT_CONFIGURED } from '../cell';
import { deviceBtn, type Tile, type TileProps } from '../tile';
import { degrees, measured, percent, saysMeasured, setpointDigits } from './readings';

const NOT_SET = 'Not Set';

/** For scenes: nothing chosen yet in these fields. */
const unset = (row: Row, texts: Readonly<Record<number, string>>): Row => [
  ...row.map((text, index) => texts[index] ?? text),
  NOT_CONFIGURED,
];

/**
 * What a unit is asked to reach. Either part may be missing: the digits and the colour then have
 * to cope with undefined, so keep both optional.
 */
interface Wanted {
  setpoint?: number;
  mode?: string;
}

interface DigitsProps extends Wanted {
  style: IconStyle;
  isOn: boolean;
}

/** What a unit is to reach, in the colour of its mode while it runs. */
function SetpointDigits({ style, setpoint, mode = '', isOn }: DigitsProps) {
  const { isDark, secondaryTextColor } = useLife().constants;
  const modeColor = (isDark ? modeColorMap : darkModeColorMap)[mode];
  // Two cases end in the secondary text colour: the unit is off, or the map has no entry for its
  // mode. A mode that is new to the maps therefore still gets readable digits.
  const color = (isOn && modeColor) || secondaryTextColor;
  return <DigitNumbers style={[style, { color, alignSelf: 'flex-start' }]} numstr={setpointDigits(setpoint)} />;
}

/** The tile of what heats and cools by itself. */
const unitBtn = (kind: Omit<Tile, 'icon'>, wanted: (row: Row) => Wanted) =>
  deviceBtn({
    ...kind,
    // A kind without isOn counts as off, so its digits keep the secondary colour. wanted is called
    // afresh for the digits, the line and the spoken text, so it should stay a plain read of the
    // row.
    icon: ({ row, style }) => <SetpointDigits style={style} isOn={!!kind.isOn?.(row)} {...wanted(row)} />,
    line: (row, style) => <IconACMode style={style} mode={wanted(row).mode} />,
    says: (row) => `${wanted(row).mode} ${degrees(wanted(row).setpoint)}`,
  });

/** What a cell tells of the air in the room, beside the temperature that is wanted. */
const air = (temperature: (row: Row) => number | undefined) => ({
  // Picture and spoken text take the same temperature, so they can't disagree. A cell spreads this
  // result among its own members, where a later aside or says would replace these.
  aside: (row: Row, style: IconStyle) => measured(temperature(row), style),
  says: (row: Row) => saysMeasured(temperature(row)),
});

/**
 * Shared by the cell and the tile, so that both show the same state and switch it the same way.
 */
const acUnit = { isOn: isACUnitOn, toggle: toggleACUnit };

export const CategoryCellACUnit = listCell({
  ...acUnit,
  ...air((row) => {
    // With hideActTemp set, the temperature is undefined for the picture as well as for the spoken
    // text. The setpoint in reading doesn't look at this flag and stays.
    const { returnAirTemp, hideActTemp } = acSystem.read(row);
    return hideActTemp ? undefined : returnAirTemp;
  }),
  icon: IconAircon,
  isSystem: true,
  reading: (row) => degrees(acSystem.read(row).setpoint),
  keepsIcon: true,
});

/**
 * The mode is turned into the name that goes with the unit's brand before unitBtn gets it. Colour,
 * mode icon and spoken text therefore all work with that name, not with the stored one. A missing
 * mode goes in as ''.
 */
const ACUnitTile = unitBtn({ ...acUnit, word: 'AC Unit', wordInRoomOnly: true }, (row) => {
  const { setpoint, mode = '', unitBrand } = acSystem.read(row);
  return { setpoint, mode: getACUnitModeNameWithUnitBrand(mode, unitBrand) };
});

/**
 * The name comes from a hook, so the tile needs this component around it. It is passed after the
 * spread props and so wins over a name among them.
 */
export const DeviceBtnACUnit = (props: TileProps) => <ACUnitTile {...props} name={useVirtualVrfName(props.data)} />;

/**
 * The name ignores the row, so cell and tile both say "Wendex" whatever the component itself is
 * called.
 */
const wendex = { name: () => 'Wendex', isOn: isWendexOn, toggle: toggleWendex };

export const CategoryCellWendex = listCell({
  ...wendex,
  icon: IconWendex,
  keepsIcon: true,
});

export const DeviceBtnWendex = deviceBtn({
  ...wendex,
  icon: ({ row, style }) => <IconACMode style={style} mode={isWendexOn(row) ? 'Vent' : undefined} />,
});

export const CategoryCellZone = listCell({
  icon({ row, style }) {
    // Only the exact type 'const' gets the constant zone's icon; a missing type falls to the
    // ordinary one.
    const Icon = zone.read(row).ZoneType === 'const' ? IconConstantZone : IconZone;
    return <Icon style={style} />;
  },
  aside(row, style) {
    // A zone with climate shows its measured temperature and never the constant mark. Without
    // climate, the mark needs both an active constant zone and a damper above 0, where a missing
    // position counts as 0. Otherwise the result is false, which React draws as nothing.
    if (hasClimate(row)) return measured(zoneTemperature(row), style);
    return isConstantActive(row) && (zone.read(row).damperPosition ?? 0) > 0 && <IconConstantActive style={style} />;
  },
  says: (row) => (hasClimate(row) ? saysMeasured(zoneTemperature(row)) : ''),
  // The order of the tests matters. A zone with climate shows its setpoint unless its Mode is
  // 'Open'. What is left shows its air limit, so an open zone with maxAir 60 gives percent(60).
  // Only a bypass gets to the last line, where a damper fault hides the position behind a warning.
  reading(row) {
    const { Mode, setpoint, maxAir, damperFault, damperPosition } = zone.read(row);
    if (hasClimate(row) && Mode !== 'Open') return degrees(setpoint);
    if (!isBypass(row)) return percent(maxAir);
    return damperFault ? <IconWarning /> : percent(damperPosition);
  },
  isOn: isZoneOpen,
  toggle: toggleZone,
  // A bypass gets no switch; opensSettings below is true for exactly the same rows.
  hasSwitch: (row) => !isBypass(row),
  keepsIcon: true,
  opensSettings: isBypass,
  // The air limit is stored negated: a maxAir of 80 becomes "-80", while a missing one or 0
  // becomes "0". unset replaces only fields the row already has, so a row too short for an index
  // doesn't grow by it; NOT_CONFIGURED is then added as one more field at the end.
  picked: (row) =>
    unset(row, { [zone.at.Mode]: NOT_SET, [zone.at.maxAir]: String(-(zone.read(row).maxAir ?? 0) || 0) }),
});

/**
 * On state and switch differ from the cell's: the tile goes by getsAir and toggleAir, the cell by
 * isZoneOpen and toggleZone. That is why the two share no common kind as the units do.
 */
export const DeviceBtnZone = deviceBtn({
  icon({ row, style }) {
    const { Mode } = zone.read(row);
    // The second argument is the one in which the VRF cell reports an unhealthy unit; a zone
    // passes 'false' at all times.
    return <IconZoneAirWithRedDot style={style} devArgs={[Mode, 'false', isConstantActive(row) ? 'const1' : '']} />;
  },
  word: 'AC',
  wordInRoomOnly: true,
  line(row) {
    const { Mode, maxAir } = zone.read(row);
    // An open zone tells of its air, any other of its temperature. Here that is the measured one,
    // where the cell's reading gives the setpoint.
    if (Mode === 'Open') return isConstantActive(row) ? 'Active' : percent(maxAir);
    return hasClimate(row) ? degrees(zoneTemperature(row), '') : '';
  },
  isOn: getsAir,
  toggle: toggleAir,
});

const splitKind = { isOn: isSplitUnitOn, toggle: toggleSplitUnit };

export const CategoryCellSplitUnit = listCell({
  ...splitKind,
  ...air(splitTemperature),
  icon: IconAircon,
  reading: (row) => degrees(splitUnit.read(row).Setpoint),
  keepsIcon: true,
  // Passed on untouched: unlike zones and VRF units, a split unit has no fields reset and no
  // NOT_CONFIGURED added.
  picked: (row) => row,
});

export const DeviceBtnSplitUnit = unitBtn({ ...splitKind, word: 'AC' }, (row) => {
  const { Setpoint: setpoint, Mode: mode } = splitUnit.read(row);
  return { setpoint, mode };
});

const vrfKind = { isOn: isVrfUnitOn, toggle: toggleVrfUnit };

export const CategoryCellVrfFCU = listCell({
  ...vrfKind,
  ...air((row) => vrfUnit.read(row).temperature),
  // The icon takes its arguments as texts, so the boolean is written out: an unhealthy unit gives
  // "true".
  icon: ({ row, style }) => <IconZoneAirWithRedDot style={style} devArgs={['', String(!isVrfUnitHealthy(row))]} />,
  reading: (row) => degrees(vrfUnit.read(row).FCUSetpoint),
  keepsIcon: true,
  // Mode, fan speed and timer get words, but the setpoint gets '0', because it is read as a number
  // elsewhere in these cells.
  picked: (row) =>
    unset(row, {
      [vrfUnit.at.mode]: NOT_SET,
      [vrfUnit.at.fanSpeed]: NOT_SET,
      [vrfUnit.at.FCUSetpoint]: '0',
      [vrfUnit.at.sleepTimer]: NOT_SET,
    }),
});

export const DeviceBtnVrfFCU = unitBtn({ ...vrfKind, word: 'FCU' }, (row) => {
  const { FCUSetpoint: setpoint, mode } = vrfUnit.read(row);
  return { setpoint, mode };
});
