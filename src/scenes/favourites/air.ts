import { hasClimate, isBypass } from '../../climate/zone';
import { acFavourite, acSystem, type Row, zone } from '../../protocol';
import { type SceneSettings, zoneModeCodes } from '../../protocol/texts/sceneRecord';
import { isCooler } from '../../protocol/words/acNames';
import { looksFree } from '../families';
import { addressIn, type House, hasFanCoils, isInGroup, keyAt, type Settings } from '../house';
import { readCooler, writeCooler } from './cooler';
import { changed, differences, type Favourite, needed } from './favourite';

const { open: OPEN, closed: CLOSED, climate: CLIMATE } = zoneModeCodes;
/** What places for a favourite say of each zone. */
const SHUT = { mode: CLOSED, setpoint: 23 };
const CONSTANT = { mode: 4, setpoint: 23 };
/** The highest fan code that commands carry. Hubs have one code for all above it. */
const AUTO_FAN = 4;
const SOME_SPEED = 99;

const isSystem = (key: string) => isInGroup(key, acSystem);
const isSomething = (settings: SceneSettings) => Object.keys(settings).length > 0;

const systemKey = ([uid = '']: Row) => keyAt(uid, acSystem.group, 0);
const isOfCooler = (row: Row, house: House) => isCooler(acSystem.read(house.get(systemKey(row))));

/** Whether the zone is constant: without a temperature to keep it goes by itself, whatever stands in its place. */
export const isConstant = (row: Row = []): boolean =>
  zone.read(row).ZoneType === 'const' && (isBypass(row) || !hasClimate(row));
/** The zones that a favourite sets, all of them. */
export const zonesOf = (uid: string, house: House): string[] =>
  [...house].flatMap(([key, row]) => (row[0] === uid && row[1] === zone.group && !isConstant(row) ? [key] : []));

function unitIn(row: Row): SceneSettings {
  const { modeCode, fanCode = 0, setpoint } = acFavourite.read(row);
  return {
    ...(modeCode && { mode: modeCode }),
    ...(fanCode > 0 && fanCode < SOME_SPEED && { fan: fanCode }),
    ...(setpoint && { setpoint }),
  };
}

function zonesIn(row: Row, house: House): Settings {
  const found = acFavourite.read(row).zoneSettings.flatMap(({ mode = 0, setpoint }, idx) => {
    const key = keyAt(row[0] ?? '', zone.group, idx);
    const known = house.get(key);
    // There is an entry for each zone that the system could have.
    const isSet = mode > 0 && mode <= CLIMATE && (known ? !isConstant(known) : mode !== CLOSED);
    return isSet ? [[key, mode === CLIMATE ? { mode, ...(setpoint && { setpoint }) } : { mode }] as const] : [];
  });
  return Object.fromEntries(found);
}

/**
 * A ducted AC system and all its zones, or an evaporative cooler alone. Whether running it also switches the system on
 * depends on the hub.
 */
export const airFavourite: Favourite = {
  takes: (key, house) =>
    isInGroup(key, zone)
      ? !isConstant(house.get(key)) && !isOfCooler(addressIn(key), house)
      : isSystem(key) && !hasFanCoils(addressIn(key)[0], house),

  read(row, house) {
    const hasZones = !isOfCooler(row, house);
    const unit = hasZones ? unitIn(row) : readCooler(row);
    return { ...(isSomething(unit) && { [systemKey(row)]: unit }), ...(hasZones && zonesIn(row, house)) };
  },

  fitting(settings, house, row) {
    const [first = ''] = Object.keys(settings);
    const [uid] = addressIn(first);
    const system = keyAt(uid, acSystem.group, 0);
    const unit = settings[system];
    const hasZones = !isCooler(acSystem.read(house.get(system)));
    const modes = hasZones ? zonesOf(uid, house).map((key) => settings[key]?.mode) : [];
    const { fanCode, setpoint } = acFavourite.read(row);
    // Some hubs start the system with it, whatever else it says.
    const mayStart = unit ? unit.on || (!!row && unit.on === undefined) : modes.some((mode) => mode !== CLOSED);
    if (!mayStart || modes.includes(undefined) || (hasZones && setpoint && setpoint !== unit?.setpoint)) return {};

    const keepsModes = acSystem.read(house.get(system)).favKeepsModeFan !== '';
    return changed(settings, (each, key) => {
      const { mode, fan = 0, fanPercent } = each;
      if (key !== system) return { ...(mode && { mode }), ...(mode === CLIMATE && { setpoint: each.setpoint }) };
      const kept = {
        ...(keepsModes && mode && { mode }),
        ...(keepsModes && fan > 0 && (fan <= AUTO_FAN || fan === fanCode) && { fan }),
        ...((!hasZones || setpoint) && each.setpoint && { setpoint: each.setpoint }),
        ...(keepsModes && fanPercent !== undefined && { fanPercent }),
      };
      return isSomething(kept) ? kept : undefined;
    });
  },

  write(row, settings, house) {
    if (isOfCooler(row, house)) return writeCooler(row, settings[systemKey(row)]);
    if (differences(this.read(row, house), settings).length === 0) return [];
    const [uid = ''] = row;
    const { zoneSettings, fanCode } = acFavourite.read(row);
    const count = Math.max(zoneSettings.length, ...zonesOf(uid, house).map((key) => Number(addressIn(key)[2]) + 1));
    const zones = Array.from({ length: count }, (_, idx) => {
      const key = keyAt(uid, zone.group, idx);
      const held = zoneSettings[idx];
      if (isConstant(house.get(key))) return held ?? CONSTANT;
      const { mode = CLOSED, setpoint = SHUT.setpoint } = settings[key] ?? {};
      return held?.mode === mode && mode !== CLIMATE ? held : { mode, setpoint };
    });
    const unit = settings[systemKey(row)];
    const { mode = 0, fan = 0 } = unit ?? {};
    // Which speed it stands for nobody knows: unless another one is chosen, it stays.
    const keepsFan = fanCode === SOME_SPEED && !!unit && fan === 0 && !looksFree(row);
    return needed(
      row,
      acFavourite.command('setAirconScheduleZoneSettings', row, zones),
      acFavourite.command('setAirconScheduleMode', row, mode),
      ...(keepsFan || fan === fanCode ? [] : [acFavourite.command('setAirconScheduleFan', row, fan)]),
    );
  },

  /** A setpoint stays with whoever had the place before: no command takes it out. */
  isEmpty(row) {
    const { modeCode, fanCode = 0, zoneSettings } = acFavourite.read(row);
    const hasUnit = !!modeCode || (fanCode > 0 && fanCode < SOME_SPEED);
    return !hasUnit && zoneSettings.every(({ mode }) => mode !== OPEN && mode !== CLIMATE);
  },

  chosen(key, settings, house, stored) {
    const { on, setpoint, ...others } = settings;
    if (!isSystem(key) || on === false) return settings;
    const kept = isOfCooler(addressIn(key), house) ? setpoint : stored?.setpoint;
    return { ...others, ...(kept && { setpoint: kept }) };
  },
};
