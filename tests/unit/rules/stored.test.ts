/** Rules that other apps have stored: each can be read, and the editor marks what is set. */
import { describe, expect, test } from 'vitest';

import { formatRule, parseRule, type Rule } from '../../../src/protocol/texts/rule';
import { limitsOf } from '../../../src/recipes/offers';
import { actionSide, chosenOf, type Side, textOf, triggerSide } from '../../../src/recipes/sides';

const HUB = 'a1b2c3d4e';
/**
 * The tables leave out the hub, which is put in front here, since a stored rule begins with its
 * uid.
 */
const rule = (text: string) => parseRule(`${HUB}_${text}`);

/**
 * Stored rules write the same comparison with %2i or with %i, so both forms stand here with both
 * values.
 */
const switched = ['%2i||=||0', '%2i||=||1', '%i||=||1', '%i||=||0'];
/**
 * Writes each comparison in both forms: either('>||50', '<||10') gives four texts, two with %2i
 * and two with %i.
 */
const either = (...comparisons: string[]) => comparisons.flatMap((one) => [`%2i||${one}`, `%i||${one}`]);
const modes = [1, 2, 3, 4, 5].flatMap((mode) => either(`=||${mode}`));
const temperatures = ['%2i||>=||2300', '%2i||<=||-1500', '%i||=||4500', '%i||>||2350', '%i||<||1000', '%i||>=||2300'];
const setpoints = [...temperatures, '%2i||=||1000', '%2i||>=||3500'];
const outdoors = ['%i||>||3500', '%i||=||2000', '%i||<||-1500'];
/**
 * Two texts for each level, equal and not equal, so six in all. The %2rh form below exists here
 * with the equals sign only.
 */
const humidity = ['dry', 'comfortable', 'humid'].flatMap((level) => [`%rh||=||${level}`, `%rh||!||${level}`]);
const turning = ['dry', 'comfortable', 'humid'].map((level) => `%2rh||=||${level}`);
const sky = ['%i||=||0', '%i||!||0', '%i||=||+2', '%i||!||+2', '%i||=||3'];
const sun = ['%2t||=||2||127||0||0', '%2t||=||-30||62||0||0', '%2t||=||30||65||0||0'];

/**
 * The key names the member and the list holds the fields stored after it. Details of spelling
 * count, such as the blank before OK in the error texts, because each text has to come back
 * unchanged from the round trip below.
 */
const triggers: Readonly<Record<string, readonly string[]>> = {
  clock_time_0_1025: ['%2t||=||1025||127||0||0'],
  clock_time_0_2570: ['%t||>||1800||127||0||0', '%t||<||5||34||0||0'],
  clock_sunrise_0_8: sun,
  clock_sunset_0_8: sun,
  duror_enter_0_0: ['%2geo||=||-31.95224,115.86140'],
  duror_exit_0_0: ['%2geo||=||-31.95224,115.86140'],
  weather_wx_perth6000_Icon: sky,
  weather_wx_perth6000_F1Icon: sky,
  weather_wx_perth6000_Temp: outdoors,
  weather_wx_perth6000_MaxTemp: outdoors,
  weather_wx_perth6000_MinTemp: outdoors,
  weather_wx_perth6000_F1MaxTemp: outdoors,
  weather_wx_perth6000_F1MinTemp: outdoors,
  weather_wx_perth6000_AQI: ['%aqi||!||great', '%aqi||=||hazadous', '%aqi||>||fair', '%aqi||<||unhealthy'],
  weather_wx_perth6000_RH: humidity,
  weather_wx_perth6000_UV: ['%i||>=||7', '%i||<=||2'],
  weather_wx_perth6000_MaxUV: ['%i||>=||7'],
  weather_wx_perth6000_Tide: ['%i||>||50', '%i||<||300'],
  weather_wx_perth6000_PPT2: ['%i||>||50', '%i||<||2'],
  halvio_systemsettings_0_SysOn: switched,
  halvio2_systemsettings_0_SysMode: modes,
  halvio2_systemsettings_0_Setpoint: setpoints,
  halvio2_systemsettings_0_SetPoint: ['%i||=||2300'],
  halvio2_systemsettings_0_Temp: temperatures,
  halvio2_systemsettings_0_Supply: temperatures,
  halvio2_systemsettings_0_ACError: ['%s||!|| OK'],
  halvio2_systemsettings_0_Warnings: ['%s||=||filter'],
  halvio2_systemsettings_0_WendexOn: switched,
  halvio2_systemsettings_0_FreeAir: switched,
  halvio2_systemsettings_0_IndoorAQ: [
    ...['%2aql||>||good', '%2aql||<||poor', '%aql||=||great', '%aql||!||fair', '%aql||>||fair', '%aql||<||good'],
  ],
  halvio2_systemsettings_0_InRh: [...turning, ...humidity],
  halvio2_zones_3_Mode: [1, 2, 3].flatMap((mode) => either(`=||${mode}`)),
  halvio2_zones_3_Rh: [...turning, ...humidity],
  halvio2_zones_3_DmpFlt: either('!||0'),
  halvio2_zones_3_SensorFault: either('!||0'),
  halvio2_zones_3_BattVolt: either('=||2'),
  split_units_2_On: switched,
  split_units_2_Mode: modes,
  vrf_fcus_1_On: switched,
  vrf_fcus_1_Er: ['%s||!|| OK'],
  lumbrel_lamps_3_On: switched,
  lumbrel_plugs_3_On: switched,
  lumbrel_doors_3_Reed: [...switched, '%gdi||=||0', '%gdi5||=||0'],
  lumbrel_doors_3_LocX: switched,
  lumbrel_blinds_3_BldPos: either('>||50', '<||10'),
  lumbrel_switches_3_But2: ['%2i||=||1', '%2i||=||2'],
  sprell_system_0_CurrentProgram: either('!||9'),
  sprell_system_0_CtrlErr: either('=||1'),
  sprell_stations_2_State: either('!||0', '=||0'),
  sprell_stations_2_Mode: either('=||0', '=||1', '=||2'),
  sprell_stations_2_Error: either('!||0'),
  security_system_0_ArmMode: switched,
  security_cameras_1_Ring: ['%2v||||'],
  security_cameras_1_Human: ['%2v||||'],
  security_cameras_1_Motion: ['%2v||||'],
  security_cameras_1_Sound: ['%2v||||'],
  powermonitor_system_0_PwrDevBatt: either('=||0'),
  powermonitor_channels_1_InstantPower: either('>||2000', '>||10000'),
  powermonitor_channels_1_DailyPower: ['%i||<||3000', '%i||>||100000', '%2i||+>||300%', '%2i||->||60%'],
};

const onOff = ['1', '0'];
/**
 * A sign and an amount, parted by a comma: the list covers a fixed value as well as a step up and
 * a step down.
 */
const some = ['=,10', '=,35', '+,1', '-,5'];
/**
 * Only the values stand here; the part before them is added when the tests are made. Some members
 * have two spellings, such as 255|0|0|1 and 0,0,255,1 for a colour, and both must be understood.
 * The farreach keys contain +, / and =, which must not disturb the splitting of a rule.
 */
const actions: Readonly<Record<string, readonly string[]>> = {
  halvio2_systemsettings_0_power: onOff,
  halvio2_systemsettings_0_mode: ['1', '2', '3', '4', '5', 'heat'],
  halvio2_systemsettings_0_fanspeed: ['1', '2', '3', '4', '5', '6', '7', 'low'],
  halvio2_systemsettings_0_setpoint: some,
  halvio2_systemsettings_0_sleeptimer: ['30', '60', '120', '240'],
  halvio2_systemsettings_0_wendexon: onOff,
  halvio2_systemsettings_0_airpureon: onOff,
  split_system_0_allon: ['1'],
  split_system_0_alloff: ['1'],
  split_units_2_daikinsplitfanspeed: ['1', '2', '7'],
  split_units_2_sleeptimer: ['1', '3', '7'],
  split_units_2_swing: ['0', '3'],
  vrf_fcus_1_setpoint: some,
  halvio2_zones_3_zoneMode: ['1', '2', '3'],
  halvio2_zones_3_setpoint: some,
  halvio2_zones_3_maxAir: ['10', '100'],
  lumbrel_system_0_power: onOff,
  lumbrel_lamps_3_power: onOff,
  lumbrel_lamps_3_brightness: ['0', '100'],
  lumbrel_lamps_3_color: ['255|0|0|1', '0,0,255,1'],
  lumbrel_lamps_3_colorTemperature: ['0,0', '50|0', '100,0'],
  lumbrel_lamps_3_fx: ['4'],
  lumbrel_lamps_3_acceleration: ['0', '3'],
  lumbrel_plugs_3_power: onOff,
  lumbrel_tempctrls_3_power: onOff,
  lumbrel_tempctrls_3_tempctrlSetpoint: ['2300', '1000', '=,23'],
  lumbrel_doors_3_openClose: onOff,
  lumbrel_blinds_3_openClose: ['100', '50', '0', '30'],
  sprell_system_0_power: onOff,
  sprell_system_0_rainWait: ['0', '1', '7'],
  sprell_system_0_ratio: ['0', '100', '200'],
  sprell_stations_2_mode: ['0', '1', '2'],
  security_system_0_confArmMode: onOff,
  security_system_0_alarmAll: ['1'],
  security_cameras_1_alarm: ['1'],
  security_cameras_1_dingdong: ['1'],
  security_cameras_1_camLED: onOff,
  halvio2_schedules_2_favActivate: ['1'],
  sprell_programs_2_scheduleEn: onOff,
  entertainment_speakers_1_play: ['30|Patio'],
  entertainment_speakers_1_pause: ['30|Patio'],
  entertainment_speakers_1_volume: ['0|Patio', '90|Patio'],
  entertainment_speakers_1_playAll: ['1'],
  entertainment_speakers_1_pauseAll: ['1'],
  entertainment_speakers_1_volumeAll: ['30', '0'],
  'farreach_posts_cG9z+/=_notification': ['The door is open'],
  'farreach_posts_cG9z+/=_email': ['kim@example.org|The door is open', '|The door is open'],
};

/**
 * Makes one text per value, with the member in front: halvio2_systemsettings_0_power and 1 with
 * %0|| before it become halvio2_systemsettings_0_power|||%0||1.
 */
const textsOf = (table: Readonly<Record<string, readonly string[]>>, before = '') =>
  Object.entries(table).flatMap(([member, fields]) => fields.map((values) => `${member}|||${before}${values}`));

/** What people see as set: a chosen tile, a place on a dial, or a page that shows any value. */
function isMarked(side: Side, given: Rule): boolean {
  // A rule for which the side has no option leaves the picker undefined. That counts as not
  // marked, so a member missing from the offers fails its tests.
  const { key = '', picker } = side.optionOf(given) ?? {};
  const { value, operator } = side.settingOf(given);
  if (!picker) return false;
  // A page can show whatever value is set, so a value is enough. The fan speed page passes even
  // without one.
  if ('page' in picker) return picker.page === 'fanSpeed' || value !== '';
  // Level and sign are both needed: for %rh||!||dry the picker has to offer dry as well as the
  // sign for unequal.
  if ('levels' in picker)
    return (
      picker.levels.some(([, level]) => level === value) && picker.comparisons.some(([, sign]) => sign === operator)
    );
  if ('range' in picker) {
    // The limits are worked out for this value and sign. A value that is no number becomes NaN,
    // fails both comparisons below and so counts as not marked.
    const { min, max } = limitsOf(undefined, key, picker.range, Number(value), operator);
    // A range without comparisons of its own takes the rule's sign, so the value alone decides.
    const ways = picker.range.comparisons?.map(([, sign]) => sign) ?? [operator];
    // The first character of the sign is enough: a stored >= is marked where the range offers just
    // >.
    return Number(value) >= min && Number(value) <= max && ways.some((way) => way.startsWith(operator.slice(0, 1)));
  }
  // The wider type lets the different kinds of choices be handled alike. An empty list has nothing
  // to mark and passes.
  const choices: readonly { label: string; sets: readonly string[] }[] = picker.choices;
  // What is none of the choices stands beside them by its name.
  return choices.length === 0 || !!chosenOf(side, given, choices) || !!side.told(given)[1];
}

// Action texts run twice, once with %0 and once with %180 in front, so that both forms are read
// and written. Trigger texts have no such part.
describe.each([
  ['triggers', triggerSide, textsOf(triggers)],
  ['actions', actionSide, [...textsOf(actions, '%0||'), ...textsOf(actions, '%180||')]],
] as const)('stored %s', (_, side, texts) => {
  test.each(texts)('%s', (text) => {
    const given = rule(text);
    // Reading and writing must give the same text, or a rule would change merely by being saved
    // again.
    expect(formatRule(given)).toBe(`${HUB}_${text}`);
    // The sentence for people must not show a failed lookup or leftovers of a template, such as
    // brackets, bars or a dollar sign. The pattern starts at omething so that it finds Something
    // and something alike.
    expect(textOf(side, given)).not.toMatch(/undefined|NaN|unknown|omething|[$[\]|~]/);
    // The same rule is told once more with a name passed in, which must not bring template signs
    // into the sentence either.
    expect(textOf(side, given, 'The Shed')).not.toMatch(/[$[\]|~]/);
    expect(isMarked(side, given)).toBe(true);
  });
});
