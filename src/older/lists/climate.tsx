/** Zones and split units: how each of them is, what it is to reach, and the ways to change both; and new sensors. */
import type { ComponentType } from 'react';

import { pairACRfDevice } from '../../climate/acUnitCommands';
import { hasSplitSetpoint, splitTemperature, splitUnitKind } from '../../climate/splitUnit';
import { acUnitRefusal } from '../../climate/systemLock';
import { chosenZoneMode, hasFixedZoneNames, stepZoneMode, zoneAirflow, zoneTemperature } from '../../climate/zone';
import { zoneKind } from '../../climate/zoneRecord';
import { nameOf } from '../../control/kind';
import { refusing } from '../../control/panel';
import { ask } from '../../control/questions';
import { useControl } from '../../data';
import { spoken } from '../../frames/lists/spoken';
import { Picture } from '../../icons/drawing/Picture';
import {
  Face,
  IconZoneClimate,
  IconZoneClosed,
  IconZoneConstant,
  IconZoneOpen,
  IconZoneQelsor,
  type OlderIconProps,
  vectorImages,
} from '../../icons/older';
import { systemLists } from '../../kinds/systemLists';
import { degrees } from '../../looks/readings';
import { acSystem, type Row, splitUnit, zone } from '../../protocol';
import { about, navigation, useLifeNavigation } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { useOlder, warningColor } from '../../theme/older';
import { validatorName15 } from '../../values/validators';
import { Cell, Line } from './Line';
import type { CardList, Column, LineProps, OpenedList } from './list';

/**
 * Headings and cells take their widths from these same objects, which keeps them in line. `Line`
 * scales a width with the text, or with the zoom where `isPicture` is set.
 */
const setpoint = { title: 'Setpoint', width: 58 };
const temperature = { title: 'Temp', width: 58 };
const airflow = { title: 'Airflow', width: 52 };
/**
 * This one and `power` have no title, as they are used for cells only and never stand in a list's
 * `columns`.
 */
const mode = { width: 92 };
const power = { width: 44, isPicture: true };

/** Opens a unit's page, where it has several at the one that is asked for. */
function useOpenAt(row: Row) {
  // A hook, so it has to be called on every render; what it gives back makes press handlers.
  // `openAt('Airflow')` is a handler for that page, and without an argument `entrypage` stays
  // undefined.
  const { push } = useLifeNavigation();
  return (entrypage?: string) => () => push('LifeComponent', { ...about(row), entrypage });
}

/** Only another name than before, and none that is empty or too long. */
const newName = (typed: string, name: string, save: (name: string) => void) => {
  // The old name goes in too, and a result equal to it sends no command.
  const next = validatorName15(typed, name);
  if (next !== name) save(next);
};

/**
 * The capitalised keys are zone modes and are looked up by them; the other two are variants that
 * `zoneIcon` picks. `satisfies` checks the icons but keeps the exact keys.
 */
const zoneIcons = {
  Open: IconZoneOpen,
  Closed: IconZoneClosed,
  Climate: IconZoneClimate,
  constant: IconZoneConstant,
  qelsor: IconZoneQelsor,
} satisfies Record<string, ComponentType<OlderIconProps>>;

/**
 * The mode decides first, then the kind of zone. An Open zone of type const gets the constant
 * picture, and a Climate zone with qelsor gets that one; a Closed zone looks the same whatever its
 * type. Without a mode it counts as Closed.
 */
function zoneIcon(row: Row) {
  const { ZoneType, qelsor } = zone.read(row);
  const chosen = chosenZoneMode(row) ?? 'Closed';
  if (chosen === 'Open' && ZoneType === 'const') return zoneIcons.constant;
  return chosen === 'Climate' && qelsor ? zoneIcons.qelsor : zoneIcons[chosen];
}

/**
 * One zone: its mode, which a press steps on, then its setpoint, then its temperature or airflow.
 * All three cells and the name work on the same control.
 */
function ZoneLine({ args, system, isOldLink }: LineProps) {
  const { styles } = useOlder();
  const { isNarrow } = useLife().constants;
  // The refusal is told from the system, not the zone. As `change` is taken from the wrapped
  // control, renaming goes through it just as stepping the mode does.
  const control = refusing(useControl(args, { polls: false }), acUnitRefusal(system));
  const { row, change, waitsFor } = control;
  const openAt = useOpenAt(row);
  const unit = zone.read(row);
  const name = nameOf(row, zoneKind);
  const chosen = chosenZoneMode(row) ?? '';
  // The picture is then dimmed to half and the label adds that the AC is off, but the mode told is
  // still the chosen one.
  const isOff = unit.Mode === 'Off';
  const Icon = zoneIcon(row);
  // Only a zone in Climate mode has a temperature to reach; in the others a dash stands in the
  // column.
  const wanted = chosen === 'Climate' ? degrees(unit.setpoint, '–') : ' - ';
  const air = `${zoneAirflow(row) ?? 0}%`;
  const measured = degrees(zoneTemperature(row), '–');
  const rename = (typed: string) => newName(typed, name, (next) => change(zone.command('renameAirconZone', row, next)));

  // The name becomes a field only where neither an old link nor fixed zone names forbid it;
  // otherwise it is plain text. On narrow screens the mode cell drops its text and takes the
  // narrower column, while the label still tells the mode.
  return (
    <Line
      name={name}
      rename={isOldLink || hasFixedZoneNames(system) ? undefined : { label: 'Zone Name', save: rename }}
    >
      <Cell
        column={isNarrow ? power : mode}
        label={spoken(name, chosen, isOff && 'AC is off')}
        text={isNarrow ? undefined : chosen}
        isBusy={waitsFor(zone.at.Mode) || waitsFor(zone.at.resumeMode)}
        onPress={() => stepZoneMode(control)}
      >
        <Icon style={[styles.icon, isOff && { opacity: 0.5 }]} />
      </Cell>
      <Cell column={setpoint} label={`${name}, Setpoint ${wanted}`} onPress={openAt('Setpoint')}>
        {wanted}
      </Cell>
      {acSystem.read(system).showActTemps ? (
        <Cell column={temperature} label={`${name}, Temperature ${measured}`} onPress={openAt('Setpoint')}>
          {measured}
        </Cell>
      ) : (
        <Cell column={airflow} label={`${name}, Airflow ${air}`} onPress={openAt('Airflow')}>
          {air}
        </Cell>
      )}
    </Line>
  );
}

export const zones: CardList = {
  ...systemLists.zones,
  heading: 'Summary',
  Line: ZoneLine,
  // Has to choose by `showActTemps` just as `ZoneLine` does, or the heading would name another
  // value than the cells below it show.
  columns: (system): readonly Column[] => [setpoint, acSystem.read(system).showActTemps ? temperature : airflow],
};

/**
 * One split unit, built like a zone's line, but its first cell switches the unit, and its name can
 * always be changed.
 */
function SplitLine({ args }: LineProps) {
  const { styles } = useOlder();
  const control = useControl(args, { polls: false });
  const { row, change, waitsFor } = control;
  // Called twice on purpose: the hook gives the maker, and the maker, without a page, gives the
  // one handler that both the setpoint and temperature cells use.
  const open = useOpenAt(row)();
  const unit = splitUnit.read(row);
  const name = nameOf(row, splitUnitKind);
  const state = unit.On ? 'On' : 'Off';
  // Whether there is a setpoint depends on brand and mode together; without one the cell shows
  // dashes but still opens the unit's page.
  const wanted = hasSplitSetpoint(unit.brand, unit.Mode) ? degrees(unit.Setpoint, '–') : ' -- °C';
  const measured = degrees(splitTemperature(row), '–');
  const rename = (typed: string) =>
    newName(typed, name, (next) => change(splitUnit.command('renameSplitUnit', row, next)));

  // The last cell depends on `tempValid`: with a valid reading it shows the temperature and opens
  // the page. Otherwise it shows the unplugged sign, and a press explains it instead; `measured`
  // is then left unused.
  return (
    <Line name={name} rename={{ label: 'Unit Name', save: rename }}>
      <Cell
        column={power}
        label={`${name}, ${state}`}
        isBusy={waitsFor(splitUnit.at.On)}
        onPress={() => void splitUnitKind.toggle?.(control)}
      >
        <Face name="power" state={state} side={styles.icon.width * 1.3} />
      </Cell>
      <Cell column={setpoint} label={`${name}, Setpoint ${wanted}`} onPress={open}>
        {wanted}
      </Cell>
      {unit.tempValid ? (
        <Cell column={temperature} label={`${name}, Temperature ${measured}`} onPress={open}>
          {measured}
        </Cell>
      ) : (
        <Cell
          column={temperature}
          label={`${name}, unplugged`}
          onPress={() => void ask('Device might be disconnected or lost communication')}
        >
          <Picture style={styles.icon} image={vectorImages.unplugged} paint={{ d: warningColor }} />
        </Cell>
      )}
    </Line>
  );
}

/**
 * These columns are for the heading. The power cell stands before them in each line and has no
 * title.
 */
export const splitUnits: CardList = { ...systemLists.splitUnits, Line: SplitLine, columns: [setpoint, temperature] };

/**
 * Two ways to pair: the first runs its command directly, the second leads to a page that is told
 * the topic and the system.
 */
export const sensorPairing: OpenedList = {
  title: 'Pair',
  ways: [
    { title: 'Pair Sensors', open: pairACRfDevice },
    {
      title: 'Pair New Compact Sensor',
      open: (system) => navigation.navigate('LifeAdd', { topic: 'AIRCON_PairWirelessTempSensor', ...about(system) }),
    },
  ],
};
