import { acFavourite, acSystem, type Row, zone } from '../../protocol';
import { type SceneSettings, zoneModeCodes } from '../../protocol/texts/sceneRecord';
import { isCooler } from '../../protocol/words/acNames';
import { addressIn, type House, hasFanCoils, isInGroup, keyAt, type Settings } from '../house';
import { readCooler, writeCooler } from './cooler';
import { changed, type Favourite, needed } from './favourite';

const { open: OPEN, closed: CLOSED, climate: CLIMATE } = zoneModeCodes;
const ZONES = 14;
const LEFT_ALONE = { mode: 0, setpoint: 23 };

const isSystem = (key: string) => isInGroup(key, acSystem);
const isSomething = (settings: SceneSettings) => Object.keys(settings).length > 0;

const systemKey = ([uid = '']: Row) => keyAt(uid, acSystem.group, 0);
const isOfCooler = (row: Row, house: House) => isCooler(acSystem.read(house.get(systemKey(row))));

function unitIn(row: Row): SceneSettings {
  const { modeCode, fanCode = 0, setpoint } = acFavourite.read(row);
  return {
    ...(modeCode && { mode: modeCode }),
    ...(fanCode > 0 && fanCode < 99 && { fan: fanCode }),
    ...(setpoint && { setpoint }),
  };
}

function zonesIn(row: Row, house: House): Settings {
  const found = acFavourite.read(row).zoneSettings.flatMap(({ mode = 0, setpoint }, idx) => {
    const key = keyAt(row[0] ?? '', zone.group, idx);
    const known = house.get(key);
    // There is an entry for each zone that the system could have.
    const isSet = mode > 0 && mode <= CLIMATE && (known ? !zone.read(known).Bypass : mode !== CLOSED);
    return isSet ? [[key, mode === CLIMATE ? { mode, setpoint } : { mode }] as const] : [];
  });
  return Object.fromEntries(found);
}

/** A ducted AC system and its zones, or an evaporative cooler alone. Running it also switches the system on. */
export const airFavourite: Favourite = {
  takes: (key, house) =>
    isInGroup(key, zone) ? !isOfCooler(addressIn(key), house) : isSystem(key) && !hasFanCoils(addressIn(key)[0], house),

  read(row, house) {
    const hasZones = !isOfCooler(row, house);
    const unit = hasZones ? unitIn(row) : readCooler(row);
    return {
      ...(isSomething(unit) && { [systemKey(row)]: { on: true, ...unit } }),
      ...(hasZones && zonesIn(row, house)),
    };
  },

  fitting(settings, house) {
    const system = Object.keys(settings).find(isSystem);
    const switchesOn = system ? settings[system]?.on : Object.values(settings).some(({ mode }) => mode !== CLOSED);
    if (!switchesOn) return {};
    return changed(settings, ({ mode, fan, setpoint, fanPercent }, key) => {
      if (key !== system) return mode ? { mode, ...(mode === CLIMATE && { setpoint }) } : undefined;
      const keepsModes = acSystem.read(house.get(key)).favKeepsModeFan !== '';
      const kept = {
        ...(keepsModes && mode && { mode }),
        ...(keepsModes && fan && { fan }),
        ...(setpoint && { setpoint }),
        ...(keepsModes && fanPercent !== undefined && { fanPercent }),
      };
      return isSomething(kept) ? { on: true, ...kept } : undefined;
    });
  },

  write(row, settings, house) {
    if (isOfCooler(row, house)) return writeCooler(row, settings[systemKey(row)]);
    const [uid = ''] = row;
    const { zoneSettings } = acFavourite.read(row);
    const zones = Array.from({ length: ZONES }, (_, idx) => {
      const key = keyAt(uid, zone.group, idx);
      const { mode, setpoint = LEFT_ALONE.setpoint } = settings[key] ?? {};
      if (mode) return { mode, setpoint };
      const held = zoneSettings[idx] ?? LEFT_ALONE;
      const known = house.get(key);
      return (held.mode ?? 0) > CLIMATE || !known || zone.read(known).Bypass ? held : LEFT_ALONE;
    });
    const { mode = 0, fan = 0, setpoint = 0 } = settings[systemKey(row)] ?? {};
    return needed(
      row,
      acFavourite.command('setAirconScheduleZoneSettings', row, zones),
      acFavourite.command('setAirconScheduleMode', row, mode),
      acFavourite.command('setAirconScheduleFan', row, fan),
      acFavourite.command('setAirconScheduleSetpoint', row, setpoint),
    );
  },

  isEmpty: (row) =>
    !isSomething(unitIn(row)) &&
    acFavourite.read(row).zoneSettings.every(({ mode }) => mode !== OPEN && mode !== CLIMATE),
};
