/** Running favourites, and storing what their members do. */
import {
  acFavourite,
  acSystem,
  device,
  deviceFavourite,
  globalScene,
  localScene,
  type Row,
  splitFavourite,
  splitUnit,
  vrfFavourite,
  vrfUnit,
  zone,
} from '../../protocol';
import type { ValueOf } from '../../protocol/codecs';
import { isMember, keptDevice, keptPosition, keptSplitUnit } from '../../protocol/texts/favouriteSettings';
import { splitFanCode, splitFanOf } from '../../protocol/texts/splitFan';
import { acunitFanMap, acunitModeMap } from '../../protocol/words/acNames';
import { deviceKind } from '../../protocol/words/deviceKinds';
import { generationOf } from '../generation';
import type { Effect, Home } from '../home';
import { neverSet } from '../households/parts';
import { placesForUnits } from '../queries/copies';
import { start } from './runs';

const modes: Readonly<Record<number, string>> = acunitModeMap;
const fans: Readonly<Record<number, string>> = acunitFanMap;
/**
 * Other codes, 0 among them, have no name here, and such a zone is left as it is.
 */
const zoneModes: Readonly<Record<number, string>> = { 1: 'Open', 2: 'Closed', 3: 'Climate' };

/**
 * 22.5 degrees become "2250". Rounding removes the remainders that binary fractions leave after
 * multiplying.
 */
const hundredths = (degrees: number) => String(Math.round(degrees * 100));

/**
 * The favourite's slot comes from the row's address. The system is patched directly, while power
 * and zones go through home.command, so that the effects of those commands run as well.
 */
const activateAcFavourite: Effect = (home, [uid = '', , slot]) => {
  const system = home.rows.find(uid, acSystem.group);
  if (!system) return 'ERR';
  const favourite = acFavourite.read(home.rows.find(uid, acFavourite.group, slot));
  const isNewer = generationOf(uid) === 1;
  if (isNewer) home.command(system, 'toggleAirconPower', 'On');

  // Code 0 stands for "leave as it is" with both mode and fan, and so does fan code 99.
  const { modeCode = 0, fanCode = 0, zoneSettings, evapSettings } = favourite;
  const mode = modes[modeCode] ?? '';
  const setpoint = isNewer ? favourite.setpoint : undefined;
  // In "Auto" the evaporative setpoint goes first, and || lets a 0 there fall back to the other
  // one: 0 and 23 give "2300". Outside generation 1 there is no fallback, so a setpoint changes in
  // "Auto" alone, and only if the evaporative one is set.
  const degrees = mode === 'Auto' ? evapSettings.setpoint || setpoint : setpoint;
  home.rows.patch(system, {
    ...(modeCode !== 0 && { mode }),
    ...(fanCode !== 0 && fanCode !== 99 && { fanSpeed: fans[fanCode] ?? '' }),
    ...(degrees !== undefined && { setpoint: hundredths(degrees) }),
    ...(evapSettings.fanPercent !== undefined && { 'Extra.FanSpeed': String(evapSettings.fanPercent) }),
  });
  // The position in the list is the zone's index. Zones that are missing, have no named mode or
  // are of type "const" are passed over.
  for (const [idx, wanted] of zoneSettings.entries()) {
    const row = home.rows.find(uid, zone.group, String(idx));
    const mode = zoneModes[wanted.mode ?? 0];
    if (!row || !mode || zone.read(row).ZoneType === 'const') continue;
    home.command(row, 'setZoneMode', mode);
    // Sent after the mode, and for "Climate" alone, with one decimal: 22 goes out as "22.0". A
    // setpoint of 0 or none sends nothing.
    if (mode === 'Climate' && wanted.setpoint) home.command(row, 'setAirconZoneSetpoint', wanted.setpoint.toFixed(1));
  }
};

/** For each zone one of the codes that there are. */
const setZonesOfFavourite: Effect = (_home, _row, text = '') =>
  text.split('|').every((entry) => /^[1-5]:\d+$/.test(entry)) ? undefined : 'ERR';

/** Some hubs tell that there is no time as before anybody has set one. */
const setTimesOfFavourite: Effect = (home, row) => {
  // Read anew, so that times which the command has just stored are seen. Either a start or a stop
  // is enough to keep them.
  const { times } = acFavourite.read(home.rows.now(row));
  if (generationOf(row[0] ?? '') === 1 && !times.start && !times.stop) home.rows.patch(row, { times: neverSet });
};

/** What a device does now, as a favourite keeps it. */
export function keptNow(row: Row, member: boolean): string {
  // Generation 1 keeps a blind's position in red, one higher, so that position 0 differs from an
  // unused 0: position 40 gives red 41 and colourTemp 0. Other hubs keep it as colourTemp 40 with
  // red 0. The row may also be an edited copy, or empty for an index without a device.
  const { On, Brig, colourTemp = 0, red, green, blue, Fx, colourMode, Acce, Pos = 0, Type } = device.read(row);
  const isBlind = deviceKind(Type) === 'blind';
  const isInRed = generationOf(row[0] ?? '') === 1;
  return keptDevice.write({
    on: On,
    brightness: Brig,
    colourTemp: isBlind ? (isInRed ? 0 : Pos) : colourTemp,
    red: isBlind ? (isInRed ? Pos + 1 : 0) : red,
    green,
    blue,
    effect: Fx,
    colourMode,
    effectSpeed: Acce,
    member,
  });
}

/**
 * Blinds go through the command because they need time to travel. Garage doors and strikes are
 * skipped, so a favourite never opens or shuts one. The rest take the power state; lights add
 * brightness and effect, and colour lights their colours.
 */
function applyTo(home: Home, row: Row, kept: ValueOf<typeof keptDevice>) {
  const kind = deviceKind(device.read(row).Type);
  if (kind === 'blind') return home.command(row, 'setRollerBlindPos', String(keptPosition(kept)));
  if (kind === 'garageDoor' || kind === 'doorStrike') return;
  const { brightness = 0, colourTemp = 0, red = 0, green = 0, blue = 0, effect = 0, effectSpeed = 0 } = kept;
  const isLight = kind === 'colourLight' || kind === 'dimmer';
  home.rows.patch(row, {
    On: kept.on ? '1' : '0',
    ...(isLight && { Brig: String(brightness), Fx: String(effect), Acce: String(effectSpeed) }),
    ...(kind === 'colourLight' && {
      colourMode: kept.colourMode ? '1' : '0',
      colourTemp: String(colourTemp),
      red: String(red),
      green: String(green),
      blue: String(blue),
    }),
  });
}

/**
 * Called with a hub's row and the slot as an argument, unlike the other favourites, whose slot is
 * in the row. Entries that are no member or whose device is gone change nothing.
 */
export const activateDeviceFavourite: Effect = (home, [uid = ''], slot) => {
  const favourite = home.rows.find(uid, deviceFavourite.group, slot);
  for (const [idx, kept] of deviceFavourite.read(favourite).deviceSettings.entries()) {
    const row = home.rows.find(uid, device.group, String(idx));
    if (row && kept.member) applyTo(home, row, kept);
  }
};

/** 245 signs, "1" for a member; or the settings themselves. */
const setDevicesOfFavourite: Effect = (home, row, members = '') => {
  // The list runs up to the last device's index, gaps included, because an entry's position is
  // what names its device: devices 0 and 3 make four entries. Without devices the text is empty.
  const last = Number(home.rows.list(device.group, row[0]).at(-1)?.[2] ?? -1);
  const kept = Array.from({ length: last + 1 }, (_, idx) =>
    keptNow(home.rows.find(row[0] ?? '', device.group, String(idx)) ?? [], members[idx] === '1'),
  );
  // A comma shows that the settings themselves were sent; they are stored unchanged.
  home.rows.patch(row, { deviceSettings: members.includes(',') ? members : kept.join('|') });
};

/**
 * An entry without an index gets -1, for which no unit is found. Fan codes depend on the unit's
 * brand, and one that the brand doesn't have becomes "Auto".
 */
const activateSplitFavourite: Effect = (home, [uid = '', , slot]) => {
  const favourite = splitFavourite.read(home.rows.find(uid, splitFavourite.group, slot));
  for (const { index = -1, on, mode = 0, fan = 0, setpoint, swing = 0 } of favourite.unitSettings.filter(isMember)) {
    const row = home.rows.find(uid, splitUnit.group, String(index));
    if (!row) continue;
    home.rows.patch(row, {
      On: on ? 'On' : 'Off',
      Mode: modes[mode] ?? '',
      Fan: splitFanOf(brandOf(row), fan) ?? 'Auto',
      Swing: String(swing),
      ...(setpoint !== undefined && { Setpoint: hundredths(setpoint) }),
    });
  }
};

const brandOf = (row: Row) => (splitUnit.read(row).brand ?? 1) as 1 | 2 | 3;
/**
 * An empty place still fills its position in the list. Unit 3 gives "3:0:0:0:0:0" on generation 1
 * and "-1:0:0:0:0:0" on others.
 */
const noMember = (uid = '', idx = '') => `${generationOf(uid) === 1 ? idx : -1}:0:0:0:0:0`;

/**
 * The mode's code is its position among the map's values, which holds as long as the map's codes
 * run from 0 without gaps. A name that isn't in the map gives -1.
 */
const keptUnit = (row: Row) => {
  const { idx, On, Mode, Fan = 'Auto', Setpoint, Swing } = splitUnit.read(row);
  const mode = Object.values(modes).indexOf(Mode ?? 'NotSet');
  const fan = splitFanCode(brandOf(row), Fan);
  return keptSplitUnit.write({ index: Number(idx), on: On, mode, fan, setpoint: Setpoint, swing: Swing });
};

const setUnitsOfFavourite: Effect = (home, row, members = '') => {
  // Signs must fill every place the hub has for units, or the favourite would lose some. Text with
  // a colon holds the settings themselves and is stored without that count.
  const isWhole = members.split('|').length === placesForUnits(home.rows, row[0] ?? '');
  if (!isWhole && !members.includes(':')) return 'ERR';
  const kept = members.split('|').map((member, idx) => {
    const unit = home.rows.find(row[0] ?? '', splitUnit.group, String(idx));
    return member === '1' && unit ? keptUnit(unit) : noMember(row[0], String(idx));
  });
  home.rows.patch(row, { unitSettings: members.includes(':') ? members : kept.join('|') });
};

/** One unit joins a favourite with the settings sent, or leaves it. */
export const setUnitOfFavourite: Effect = (home, row, slot, member, ...settings) => {
  // The row is the unit's and the slot names the favourite, so the favourite has to be looked up
  // on the same hub.
  const favourite = home.rows.find(row[0] ?? '', splitFavourite.group, slot);
  if (!favourite) return 'ERR';
  const [brand = '', On = '', Mode = '', Fan = '', Swing = '', SleepTimer = '', Setpoint = ''] = settings;
  const { at } = splitUnit;
  // Settings go into a copy, so the unit keeps running as before. The brand is among them, and
  // keptUnit needs it to turn the fan's name into a code.
  const sent = [...row];
  for (const [index, text] of [
    [at.brand, brand],
    [at.On, On],
    [at.Mode, Mode],
    [at.Fan, Fan],
    [at.Swing, Swing],
    [at.SleepTimer, SleepTimer],
    [at.Setpoint, Setpoint],
  ] as const)
    sent[index] = text;
  home.rows.patch(favourite, {
    [`unitSettings.${row[2]}`]: member === '1' ? keptUnit(sent) : noMember(row[0], row[2]),
  });
};

/**
 * Unlike split units, a mode or fan of 0 leaves what the unit has. A missing setpoint does so too.
 */
const activateVrfFavourite: Effect = (home, [uid = '', , slot]) => {
  const favourite = vrfFavourite.read(home.rows.find(uid, vrfFavourite.group, slot));
  for (const { index = 0, member, on, mode = 0, fan = 0, setpoint, swing = 0 } of favourite.unitSettings) {
    const row = home.rows.find(uid, vrfUnit.group, String(index));
    if (!row || !member) continue;
    home.rows.patch(row, {
      On: on ? 'On' : 'Off',
      swing: String(swing),
      ...(mode !== 0 && { mode: modes[mode] ?? '' }),
      ...(fan !== 0 && { fanSpeed: fans[fan] ?? '' }),
      ...(setpoint !== undefined && { FCUSetpoint: hundredths(setpoint) }),
    });
  }
};

/**
 * By group code, then by command. Running a device favourite isn't here, since that command is
 * addressed to the hub and stands among its effects.
 */
export const favouriteEffects: Readonly<Record<string, Readonly<Record<string, Effect>>>> = {
  [acFavourite.group]: {
    activateAirconFav: activateAcFavourite,
    setAirconScheduleTimeSettings: setTimesOfFavourite,
    setAirconScheduleZoneSettings: setZonesOfFavourite,
  },
  [deviceFavourite.group]: { setDevsFavDevSettings: setDevicesOfFavourite },
  [splitFavourite.group]: {
    activateSplitFav: activateSplitFavourite,
    setSplitScheduleUnitSettings: setUnitsOfFavourite,
  },
  [vrfFavourite.group]: { activateVrfFavor: activateVrfFavourite },
  // The house's own word: nobody else can run a whole scene.
  [localScene.group]: { start: (home, row) => start(home, row) },
  [globalScene.group]: { start: (home, row) => start(home, row) },
};
