/*
 * Checks how recipes, which pair triggers with actions, are offered, edited, put into words,
 * judged and stored. A rule is a text of a key and fields parted by bars; the tests parse such
 * texts, change them through triggerSide or actionSide, and compare the resulting sentence or
 * text. The first part walks through a simulated home, so options offered there are checked
 * without an entry in a table. Tables then pin single texts and the problems that keep a recipe
 * from being saved, and the last part reads the cloud's reply and its samples.
 */
import { describe, expect, test } from 'vitest';

import { titlePicture } from '../../../src/icons/life/recipePictures';
import type { Row } from '../../../src/protocol';
import { formatRule, parseRule, type Rule, valuesOf } from '../../../src/protocol/texts/rule';
import { getActionSelection, getTriggerSelection, limitsOf } from '../../../src/recipes/offers';
import { problemOf } from '../../../src/recipes/problems';
import {
  actionText,
  eventOf,
  newRecipe,
  putAction,
  putTrigger,
  type Recipe,
  readRecipe,
  renamed,
  sentenceOf,
  summaryOf,
  titleOf,
  triggerText,
  withMessages,
  writeRecipe,
} from '../../../src/recipes/recipe';
import { readSamples } from '../../../src/recipes/samples';
import { keyOfService, readUsable } from '../../../src/recipes/services';
import {
  actionSide,
  choicesFor,
  chosenOf,
  countsOption,
  repeats,
  textOf,
  triggerSide,
} from '../../../src/recipes/sides';
import { actionOptions, changeAction, delayOf, withDelay } from '../../../src/rules/actions';
import { isAbout, keyOfComponent } from '../../../src/rules/members';
import { triggerOptions } from '../../../src/rules/triggers';
import { households } from '../../../src/simulator/households';
import * as part from '../../../src/simulator/households/parts';
import { disguised, ECONOMY } from '../../../src/simulator/queries/sensors';

const HUB = 'a1b2c3d4e';
const home = households.family().rows;
/**
 * Puts the hub's id in front, so the texts in the tables begin at the second part of the key.
 */
const rule = (text: string) => parseRule(`${HUB}_${text}`);
/**
 * The 2 in %2i marks an event, the moment at which something becomes so; %i without it is a state
 * that merely has to hold. Many tests use this rule as the one event a recipe already has.
 */
const light = rule('lumbrel_lamps_3_On|||%2i||=||1');
const turnOn = rule('lumbrel_plugs_4_power|||%0||1');
/**
 * The speaker's name is part of the value, behind a single bar, because the key is the same for
 * every speaker.
 */
const playOn = (speaker: string) => rule(`entertainment_speakers_1_play|||%0||30|${speaker}`);

describe('every option of every component in the home', () => {
  // Rows of group 0 are added a second time in the form that disguised gives them, so the options
  // for that form are covered too.
  const economy = home.filter(([, group]) => group === '0').map((row) => disguised(row, ECONOMY, 'Wendex'));
  const offered = [...home, ...economy].flatMap((row) => {
    const member = keyOfComponent(row) ?? [];
    // Each row is asked twice, without an event and with one, since the options and the rule they
    // begin with may depend on it.
    return [undefined, light].flatMap((event) =>
      [triggerSide, actionSide].flatMap((side) =>
        side.offers({ category: undefined, row, event, canEmail: true }).map((option) => {
          const begun = side.begin(option, { member, name: 'Shed', event });
          return { row, side, option, begun, event };
        }),
      ),
    );
  });

  test('is found again in its text, is about that component, and reads as words', () => {
    // Guards the loops of this block: with nothing offered they would pass without checking a
    // thing.
    expect(offered.length).toBeGreaterThan(200);
    for (const { row, side, option, begun } of offered) {
      expect(parseRule(formatRule(begun))).toEqual(begun);
      expect([side.optionOf(begun), isAbout(begun.key, row)]).toEqual([option, true]);
      // The pattern finds values that leaked into the words, separators that were not taken apart,
      // and the fallback "Something happens". Leaving out the first letter matches it in either
      // case.
      expect(textOf(side, begun)).not.toMatch(/undefined|NaN|unknown|omething|[$[\]|~]/);
    }
  });

  test('includes all that new recipes can have, but for what the cloud does by itself', () => {
    const services = ['Time', 'Weather', 'Duror', 'Farreach'];
    // The four services are not components of the home, so no row above offers them. Any other
    // option that is not old has to be offered by at least one row; one that fails here needs a
    // matching component in the simulated home.
    const forgotten = [...triggerOptions, ...actionOptions].filter(
      (each) => !each.isOld && !services.includes(each.category) && !offered.some(({ option }) => option === each),
    );
    expect(forgotten.map(({ category, key }) => `${category}: ${key}`)).toEqual([]);
  });

  test('leaves a recipe with one event', () => {
    for (const { side, option, begun, event } of offered) {
      // This matters just for triggers that are begun while an event is already set.
      if (!event || side === actionSide) continue;
      const choices = 'choices' in option.picker ? choicesFor(option.picker.choices, event) : [];
      // Both the rule as begun and the rule after each permitted choice are tested, as a choice
      // can turn a state into an event.
      const all = [begun, ...choices.map((choice) => side.settingOf(begun).choose(choice))];
      // Each rule stands alone in a recipe, so eventOf finds something only if that rule is itself
      // an event. The key stands on both sides so that a failure names the option.
      expect([option.key, all.filter((one) => eventOf({ ...newRecipe, triggers: [one] }))]).toEqual([option.key, []]);
    }
  });

  test('reads in another way for each of its choices, and marks the one that was made', () => {
    for (const { side, option, begun } of offered) {
      if (!('choices' in option.picker)) continue;
      const { choices } = option.picker;
      const made = choices.map((choice) => side.settingOf(begun).choose(choice));
      // Two choices with the same words would collapse in the set and make it smaller than the
      // list.
      expect([option.key, new Set(made.map((one) => textOf(side, one))).size]).toEqual([option.key, choices.length]);
      // The way back: from the changed rule alone, the choice that led to it must be found.
      expect(made.map((one) => chosenOf(side, one, choices))).toEqual(choices);
      expect(choices.map(({ label }) => label).join()).not.toMatch(/[$[\]|~]/);
    }
  });

  test('begins on its dial, within what its component allows', () => {
    for (const { row, side, option, begun } of offered) {
      if (!('range' in option.picker)) continue;
      const { min, max } = limitsOf(row, option.key, option.picker.range, Number.NaN);
      const value = Number(side.settingOf(begun).value);
      // A value that is missing or no number becomes NaN, which fails both comparisons.
      expect([option.key, value >= min && value <= max]).toEqual([option.key, true]);
    }
  });
});

test('every option has a picture of its own kind', () => {
  const keys = [...triggerOptions, ...actionOptions].map(({ key }) => key);
  // An unknown key gets the general picture, so an option that shares it has none of its own.
  expect(keys.filter((key) => titlePicture(key) === titlePicture('none'))).toEqual([]);
});

// Times are hour * 100 + minute, so 1025 is 10:25 and 5 is 00:05; a span has 2570 in its key, as
// it has no single time. Days are a sum of bits from Sunday as 1 to Saturday as 64: 127 is every
// day, 62 is Monday to Friday, and 34 = 2 + 32 is Monday and Friday. Next to sunrise the value is
// an offset in minutes. In the halvio2 rules temperatures are hundredths, so 2350 is 23.5°C.
test.each([
  ['clock_time_0_1025|||%2t||=||1025||127||0||0', 'At 10:25', 'At 10:25'],
  ['clock_time_0_2570|||%t||<||5||62||0||0', 'Before 00:05 on weekdays', 'Before 00:05 on weekdays'],
  ['clock_sunrise_0_0|||%2t||=||-15||34||0||0', '15 mins before sunrise on Mon,Fri', ''],
  ['clock_sunset_0_0|||%2t||=||0||127||0||0', 'At sunset', ''],
  ['duror_exit_0_0|||%2geo||=||-31.95224,115.86140', 'Somebody leaves a place', 'Somebody leaves X'],
  ['weather_wx_kyoto_F1Icon|||%i||=||+2', 'weather forecast is rain', 'weather forecast in X is rain'],
  ['halvio2_zones_3_Mode|||%i||=||3', 'Zone is in climate mode', 'X is in climate mode'],
  ['weather_wx_kyoto_UV|||%i||<=||3', 'UV index lower than 3', ''],
  ['halvio2_systemsettings_0_Temp|||%2i||>=||2350', 'temp at least 23.5°C', 'temp of X at least 23.5°C'],
  ['halvio2_systemsettings_0_Temp|||%i||>||wx', 'temp above outdoor temp', ''],
  ['halvio2_zones_1_Setpoint|||%2i||=||2400', 'setpoint is 24°C', ''],
  ['split_units_2_On|||%i||=||0', 'Unit power is off', 'X is off'],
  ['vrf_fcus_1_Er|||%s||!|| OK', 'Error code detected', 'Error code of X detected'],
  ['lumbrel_doors_5_Reed|||%gdi5||=||0', 'Garage door left open 5 mins', 'X left open 5 mins'],
  ['lumbrel_doors_5_LocX|||%2i||=||1', 'Garage door closed', 'X closed'],
  ['powermonitor_channels_1_DailyPower|||%2i||+>||200%', 'daily energy increases over 200%', ''],
  ['halvio2_systemsettings_0_IndoorAQ|||%2aql||<||fair', 'air quality gets worse to fair', ''],
  ['halvio2_systemsettings_0_IndoorAQ|||%aql||>||AQI', 'air quality is better than outdoor', ''],
  ['nowhere_at_all', 'Something happens', 'Something happens'],
])('the trigger %s reads "%s"', (text, expected, named) => {
  expect(triggerText(rule(text))).toBe(expected);
  // An empty third column means that the wording with a name is not checked for this case.
  if (named) expect(triggerText(rule(text), 'X')).toBe(named);
});

// The first field is the delay in seconds, which these words leave out, or a question mark for an
// action that asks first. A ratio is told as its distance from 100, so 80 is a decrease of 20%.
// The sleep timer takes minutes, 90 being 1.5 hrs, but also small numbers that are not minutes: 3
// reads as 2 hrs. The $& in the mail is a pattern to String.replace and would be swallowed if the
// words were passed as a plain replacement.
test.each([
  ['halvio_systemsettings_0_setpoint|||%0||=,23', 'Set temperature to 23°C', 'Set temperature of X to 23°C'],
  ['halvio_systemsettings_0_setpoint|||%?||-,3', 'Ask me to set temperature down by 3°C', ''],
  ['halvio_systemsettings_0_fanspeed|||%0||6', 'Set fan speed to Quiet', ''],
  ['lumbrel_tempctrls_3_tempctrlSetpoint|||%0||2300', 'Set temperature to 23°C', ''],
  ['lumbrel_tempctrls_3_tempctrlSetpoint|||%0||=,22.5', 'Set temperature to 22.5°C', ''],
  ['lumbrel_lamps_3_color|||%0||255|0|0|1', 'Set color to red', ''],
  ['lumbrel_lamps_3_colorTemperature|||%0||50|0', 'Set color temp to neutral', ''],
  ['lumbrel_blinds_3_openClose|||%300||30', '30% open blind', ''],
  ['lumbrel_blinds_3_openClose|||%?||0', 'Ask me to close blind', 'Ask me to close X'],
  ['security_system_0_confArmMode|||%0||0', 'Disarm security system', ''],
  ['sprell_system_0_ratio|||%0||80', 'decrease irrigation 20%', ''],
  ['split_units_0_sleeptimer|||%0||90', 'Turn off AC unit after 1.5 hrs', 'Turn off X after 1.5 hrs'],
  ['split_units_0_sleeptimer|||%0||3', 'Turn off AC unit after 2 hrs', ''],
  ['sprell_programs_1_scheduleEn|||%0||0', 'Turn off its schedule', 'Turn off the schedule of X'],
  ['farreach_posts_cG9z=_email|||%0|||It costs $& today', 'Email me: It costs $& today', ''],
])('the action %s reads "%s"', (text, expected, named) => {
  expect(actionText(rule(text))).toBe(expected);
  if (named) expect(actionText(rule(text), 'X')).toBe(named);
});

test('the hour and its key change together; a span has no single time', () => {
  // The hour stands both in the key and in the value, and the two have to stay equal for a single
  // time.
  const at = triggerSide.settingOf(rule('clock_time_0_1025|||%2t||=||1025||127||0||0')).setValue('705');
  expect(formatRule(at)).toBe(`${HUB}_clock_time_0_705|||%2t||=||705||127||0||0`);
  // The sets of a choice replace the leading fields, here form and operator. The hour 705 stays in
  // the value, while the key changes to 2570.
  const before = triggerSide.settingOf(at).choose({ label: '', sets: ['%t', '<'] });
  expect(formatRule(before)).toBe(`${HUB}_clock_time_0_2570|||%t||<||705||127||0||0`);
});

test('what a person types never ends a rule, and an e-mail keeps its second receiver', () => {
  const mail = rule('farreach_posts_key_email|||%0||kim@example.org|Hello');
  // Bars part the fields, and a single one parts the receiver from the words. Each typed bar
  // therefore becomes a slash, and the new words replace only what follows the receiver.
  const changed = actionSide.settingOf(mail).setValue('a||b|||c|d');
  expect(valuesOf(parseRule(formatRule(changed)))).toEqual(['kim@example.org', 'a//b///c/d']);
});

test('a setpoint is set to a temperature, or up and down by some degrees; a speaker keeps its name', () => {
  const setpoint = rule('halvio_systemsettings_0_setpoint|||%0||=,23');
  // Changing the operator keeps the number, and changing the number keeps the operator: =,23
  // becomes +,23 and then +,2.
  const up = actionSide.settingOf(setpoint).setOperator('+');
  expect(actionText(actionSide.settingOf(up).setValue('2'))).toBe('Set temperature up by 2°C');
  // Relies on the volume being the last action that a speaker offers.
  const [volume] = getActionSelection(part.speaker(HUB, { name: 'Patio' })[0] ?? []).slice(-1);
  const start = { member: [HUB, 'entertainment', 'speakers', '2'], name: 'Patio', event: undefined };
  const quiet = volume && actionSide.begin(volume, start);
  // The name was added to the value when the rule was begun, and setValue must replace just the
  // number before the bar. Without a volume option the left side is undefined and the test fails.
  expect(quiet && formatRule(actionSide.settingOf(quiet).setValue('10'))).toBe(
    `${HUB}_entertainment_speakers_2_volume|||%0||10|Patio`,
  );
});

test('a reading counts when it is reached, or while it lasts, which leaves room for an event', () => {
  const warm = rule('halvio2_systemsettings_0_Temp|||%2i||>=||2600');
  const lasting = countsOption(warm)?.option.picker;
  // The second choice is the lasting one; picking it turns %2i into %i and leaves operator and
  // value alone.
  const [, whileItLasts] = lasting && 'choices' in lasting ? lasting.choices : [];
  const state = whileItLasts && triggerSide.settingOf(warm).choose(whileItLasts);
  expect(state && formatRule(state)).toBe(`${HUB}_halvio2_systemsettings_0_Temp|||%i||>=||2600`);
  // A lamp being switched on has no such choice, unlike a measured value with a limit.
  expect(countsOption(light)).toBeUndefined();
  // Asking for an exact value makes the rule a state at once, and the choice between the two is
  // gone.
  const exactly = triggerSide.settingOf(warm).setOperator('=');
  expect([formatRule(exactly), countsOption(exactly)]).toEqual([
    `${HUB}_halvio2_systemsettings_0_Temp|||%i||=||2600`,
    undefined,
  ]);
});

test('another option keeps the days, and the delay', () => {
  const time = rule('clock_time_0_1025|||%2t||=||1025||62||0||0');
  const sunset = triggerOptions.find(({ key }) => key === 'Sunset');
  const later = withDelay(rule('lumbrel_lamps_3_power|||%0||1'), '300');
  const brightness = actionOptions.find(({ key }) => key === 'Brightness');
  if (!sunset || !brightness) throw new Error('no such option');
  const member = [HUB, 'clock', 'time', '0', '8'];
  // The days, 62, come from the rule before, while the value starts anew at the option's own 2
  // instead of 1025. The key is that of the member with time replaced by sunset.
  expect(formatRule(triggerSide.begin(sunset, { member, name: '', event: undefined, before: time }))).toBe(
    `${HUB}_clock_sunset_0_8|||%2t||=||2||62||0||0`,
  );
  // The delay of 300 seconds survives although the old action switched a lamp and the new one dims
  // it.
  expect(delayOf(actionSide.begin(brightness, { member: later.key, name: '', event: undefined, before: later }))).toBe(
    '300',
  );
});

/**
 * Uses turnOn when no actions are given, for tests that are about triggers.
 */
const recipe = (triggers: readonly Rule[], actions: readonly Rule[] = [turnOn]): Recipe => ({
  ...newRecipe,
  triggers,
  actions,
});

test('a recipe: the event first; at once or later; as the cloud keeps it', () => {
  const dark = rule('weather_wx_kyoto_Icon|||%i||=||+2');
  // The event is put in second, yet has to come first in the result.
  const whole = putTrigger(putTrigger(newRecipe, 0, dark), 1, light);
  expect(whole.triggers).toEqual([light, dark]);
  // The second argument leaves out the trigger at that index, which tells whether the others
  // already hold an event. Without the lamp only the weather is left, and that is a state.
  expect([eventOf(whole), eventOf(whole, 0)]).toEqual([light, undefined]);

  // The same action may occur twice because the delays differ, 0 and 180 seconds.
  const twice = putAction(putAction(whole, 0, turnOn), 1, withDelay(turnOn, '180'));
  expect(problemOf(twice)).toBeUndefined();
  expect(sentenceOf(twice)).toBe(
    'When light turned on and weather is rain, turn on switch, and after 3 minutes turn on switch.',
  );
  // An empty name falls back to the general words, so the weather reads as before while the lamps
  // get their names.
  expect(sentenceOf(twice, ({ key }) => (key[2] === 'wx' ? '' : `Lamp ${key[3]}`))).toBe(
    'When Lamp 3 turned on and weather is rain, turn on Lamp 4, and after 3 minutes turn on Lamp 4.',
  );

  const row = writeRecipe(twice);
  expect(row.slice(0, 12)).toEqual(['', '25', '0', '', '2', '2', 'Recipe', '', '', '1', '0', '0']);
  // Reading and writing again must lose nothing, or saving an unchanged recipe would alter it.
  expect(writeRecipe(readRecipe(row))).toEqual(row);
  expect(writeRecipe(renamed(twice, 'Rain'))[7]).toBe('Rain');
});

/**
 * Makes a span: the text gives form, operator, hour and days. The key holds 2570 as in every span.
 */
const time = (text: string) => rule(`clock_time_0_2570|||${text}||0||0`);
/**
 * Makes a single time on every day, with the hour in key and value alike.
 */
const at = (clock: string) => rule(`clock_time_0_${clock}|||%2t||=||${clock}||127||0||0`);
const air = (text: string) => rule(`halvio2_systemsettings_0_IndoorAQ|||${text}`);
const room = (text: string) => rule(`halvio2_zones_1_Temp|||${text}`);
// Limits are exclusive: nothing lies after 13:59 and before 14:00, nor before 00:00 or after
// 23:59. Days must overlap, and 62 (Monday to Friday) shares none with 65 = 1 + 64 (Sunday and
// Saturday). The hour of sunset is not known exactly, but it is certainly not before 9:00. A state
// worse than poor cannot be, whereas the event %2aql means getting as bad as poor, which can
// happen. Actions clash by component and delay whatever their value, and for speakers the name
// counts as well.
test.each([
  ['nothing to start it', [], [turnOn], 'Please set a trigger first.'],
  ['nothing to do', [light], [], 'Please add an action.'],
  ['no place', [rule('duror_enter_0_0|||%2geo||=||-300,-300')], [turnOn], 'Please choose a place.'],
  ['no day', [time('%t||>||1800||0')], [turnOn], 'Please choose a day.'],
  ['other days', [time('%t||>||1800||62'), rule('clock_sunset_0_0|||%2t||=||2||65||0||0')], [turnOn], 'never so'],
  ['two events', [light, rule('lumbrel_lamps_4_On|||%2i||=||1')], [turnOn], 'at most one event'],
  ['on and off', [light, rule('lumbrel_lamps_3_On|||%i||=||0')], [turnOn], 'A same trigger already exists'],
  ['warmer twice', [room('%2i||>=||2000'), room('%i||>=||2300')], [turnOn], 'A same trigger already exists'],
  ['between two temperatures', [room('%2i||>=||2000'), room('%i||<=||2300')], [turnOn], undefined],
  ['hot and cold', [room('%2i||>=||2400'), room('%i||<=||2300')], [turnOn], 'never so'],
  ['in the evening', [time('%t||>||1800||127'), time('%t||<||2300||127')], [turnOn], undefined],
  ['at eight, after six', [at('2000'), time('%t||>||1800||127')], [turnOn], undefined],
  ['at eight, before six', [at('2000'), time('%t||<||1800||127')], [turnOn], 'never so'],
  ['before the day begins', [time('%t||<||0||127')], [turnOn], 'is never so'],
  ['after it has ended', [light, time('%t||>||2359||127')], [turnOn], 'is never so'],
  ['between one minute and the next', [time('%t||>||1359||127'), time('%t||<||1400||127')], [turnOn], 'never so'],
  ['after the morning, before it', [time('%t||>||2200||127'), time('%t||<||600||127')], [turnOn], 'never so'],
  [
    'at sunset, before noon',
    [rule('clock_sunset_0_8|||%2t||=||-10||127||0||0'), time('%t||<||900||127')],
    [turnOn],
    'never so',
  ],
  [
    'at sunrise, after six',
    [rule('clock_sunrise_0_8|||%2t||=||2||127||0||0'), time('%t||>||600||127')],
    [turnOn],
    undefined,
  ],
  ['less rain than none', [rule('weather_wx_kyoto_PPT2|||%i||<||0')], [turnOn], 'is never so'],
  ['worse than the worst', [air('%aql||<||poor')], [turnOn], 'is never so'],
  ['worse until it is the worst', [air('%2aql||<||poor')], [turnOn], undefined],
  ['on and off at once', [light], [turnOn, changeAction(turnOn, ['0'])], 'A same action already exists'],
  ['on, and off later', [light], [turnOn, withDelay(changeAction(turnOn, ['0']), '60')], undefined],
  ['music on two speakers', [light], ['Kitchen', 'Patio'].map(playOn), undefined],
  ['music on one speaker twice', [light], ['Patio', 'Patio'].map(playOn), 'A same action already exists'],
])('%s: what keeps a recipe from being saved', (_, triggers, actions, problem) => {
  const found = problemOf(recipe(triggers, actions));
  // The table may hold just a part of the message, as toContain looks for it anywhere.
  if (problem) expect(found).toContain(problem);
  else expect(found).toBeUndefined();
});

test('days that were chosen for a time can be changed for as long as they count', () => {
  const [daily, weekdays] = [127, 62].map((days) => time(`%t||>||1800||${days}`)) as [Rule, Rule];
  expect([daily, weekdays].map((rule) => repeats(rule, undefined))).toEqual([true, true]);
  // Next to an event, a span of all seven days no longer counts as repeating, while 62 still
  // limits the days and so has to remain open to change.
  expect([daily, weekdays].map((rule) => repeats(rule, light))).toEqual([false, true]);
});

test('a sentence keeps the capitals of abbreviations and names', () => {
  const sunny = rule('weather_wx_kyoto_UV|||%i||>=||7');
  const wendex = rule('halvio2_systemsettings_0_WendexOn|||%i||=||1');
  // A trigger's words lose their first capital inside a sentence, as with "weather is rain", but
  // UV and Wendex must keep theirs.
  expect(sentenceOf(recipe([light, sunny, wendex]))).toBe(
    'When light turned on and UV index higher than 7 and Wendex is on, turn on switch.',
  );
});

test('a message about a fault is repeated weekly, and at once again when the fault has gone', () => {
  const post = rule('farreach_posts_key_notification|||%0||Look');
  const fault = rule('halvio2_systemsettings_0_ACError|||%s||!|| OK');
  const sent = writeRecipe(recipe([fault], [post, turnOn]));
  // With one trigger the actions begin at column 13. A week is 7 * 24 * 3600 = 604800 seconds;
  // writing gives that to the message alone and leaves the switch at 0.
  expect(sent.slice(13).map((text) => parseRule(text).fields[0])).toEqual(['%604800', '%0']);
  // Reading the row back and replacing the fault by an ordinary event must undo the weekly repeat,
  // so that the message is written as it was first made.
  expect(writeRecipe({ ...readRecipe(sent), triggers: [light] }).slice(13)[0]).toBe(formatRule(post));
});

// An air conditioner's fault turns 0 into a week here too. For the other triggers the stored value
// goes out unchanged, whether it is a week or 0, so a recipe made elsewhere is not altered by
// saving it.
test.each([
  ['split_units_1_ACError|||%s||!|| OK', '%0', '%604800'],
  ['lumbrel_switches_1_Batt|||%s||<||2', '%604800', '%604800'],
  ['lumbrel_lamps_1_Unheard|||%s||=||1', '%604800', '%604800'],
  ['lumbrel_lamps_1_Unheard|||%s||=||1', '%0', '%0'],
])('with a trigger %s that nobody here can make, a message at %s goes out at %s', (trigger, stored, sent) => {
  const written = writeRecipe(recipe([rule(trigger)], [rule(`farreach_posts_key_notification|||${stored}||Look`)]));
  expect(parseRule(written[13]).fields[0]).toBe(sent);
});

test('a message without words tells the recipe by its name, else what has started it; shared, it tells nothing', () => {
  // The three cases are a message without words, an e-mail without receiver or words, and an
  // e-mail that has both.
  const posts = ['notification|||%0||', 'email|||%0|||', 'email|||%0||kim@example.org|Key under the mat'];
  const bare = recipe(
    [light],
    posts.map((text) => rule(`farreach_posts_key_${text}`)),
  );
  const title = titleOf(bare, () => 'Porch');
  // A recipe's own name wins over the words made from its trigger.
  expect([title, titleOf(renamed(bare, 'Visitors'), () => 'Porch')]).toEqual(['Porch turned on', 'Visitors']);
  // Only empty words are filled in. The bar in front of the second title keeps the place of the
  // absent receiver; without it the title would be read differently.
  expect(withMessages(bare, title).actions.map(({ fields }) => fields[1])).toEqual([
    'Porch turned on',
    '|Porch turned on',
    'kim@example.org|Key under the mat',
  ]);
  // A summary is meant to be passed on, so neither the receiver nor the words of the mail may
  // appear in it.
  const shared = (actions: readonly Rule[]) => summaryOf(recipe([light], actions));
  expect(shared(bare.actions.slice(2))).toBe('When Light turned on, send me email');
});

describe('what the cloud calls usable', () => {
  const [BEACH, CLOUD] = ['b2c3d4e5f', '999999999'];
  // Builds a row as the cloud sends it; the position of each value matters, with the place in the
  // fifth column and the key in the last.
  const usable = (category: string, group: string, uid: string, idx: string, placeKey = '', key = ''): Row => [
    ...[uid, group, idx, '2', placeKey, category, `${category} ${placeKey}`, key],
  ];
  // The cloud's air quality comes before the hub's on purpose: the sample about stale air has to
  // skip it and find the row of the hub itself.
  const triggers = [
    usable('Weather', '12', CLOUD, '0', 'kyoto'),
    usable('Weather', '12', CLOUD, '0', 'osaka'),
    usable('Air Quality', '16', CLOUD, '0', 'kyoto'),
    usable('Air Quality', '16', HUB, '0'),
    usable('Time', '26', CLOUD, '0', '8', '5'),
  ];
  const actions = [usable('Aircon', '1', HUB, '4'), usable('Aircon', '0', HUB, '0'), usable('Aircon', '0', BEACH, '0')];
  // Two rows with the counts come first, then all triggers, then all actions, in one list.
  const reply = [[String(triggers.length)], [String(actions.length)], ...triggers, ...actions];
  // Weather is kept by its place, since its uid is the cloud's and matches no hub. The row for
  // Time has neither a listed hub nor a listed place and still serves both locations.
  const atHome = readUsable(reply, { hubs: [HUB], places: ['kyoto'] });
  const atTheBeach = readUsable(reply, { hubs: [BEACH], places: ['osaka'] });

  test('is that of the location: its hubs, and the weather where they stand', () => {
    expect(keyOfService('Weather', atHome.triggers)).toEqual([CLOUD, 'weather', 'wx', 'kyoto']);
    expect(keyOfService('Weather', atTheBeach.triggers)).toEqual([CLOUD, 'weather', 'wx', 'osaka']);
    expect(atTheBeach.actions.map(([uid]) => uid)).toEqual([BEACH]);
  });

  // In a sample the category takes the place of the hub's id, and the number or place is left out;
  // both are filled in from the usable rows.
  const cold = 'Weather_weather_wx_Temp|||%i||<||1000';
  const warmUp = 'Aircon_halvio2_systemsettings_power|||%0||1';
  // The 7 and the text "spoilt" are entries of the wrong shape, which must be passed over without
  // losing the samples around them.
  const catalogue = [
    [
      'Comfort',
      [
        ['Chilly', [cold], [warmUp]],
        ['Dusk', ['Time_clock_sunset_|||%2t||=||0||127||0||0'], [warmUp]],
        ['Stale', ['Air Quality_halvio2_systemsettings_IndoorAQ|||%2aql||<||fair'], [warmUp]],
        ['Fun', [cold], ['Lighting_lumbrel_lamps_power|||%0||1']],
        7,
      ],
    ],
    'spoilt',
  ];
  // Gives the name of each sample in the first section, followed by the keys of its rules without
  // their fields.
  const textsIn = (rows: typeof atHome) =>
    readSamples(catalogue, rows)[0]?.samples.map((sample) => [
      sample.name,
      ...[...sample.triggers, ...sample.actions].map((one) => formatRule(one).split('|||')[0]),
    ]);

  test('makes samples of the first device of their kind; one that lacks a device keeps only its name', () => {
    const power = `${HUB}_halvio2_systemsettings_0_power`;
    // No usable action is about lighting, so the last sample has no rules left, not even the
    // weather trigger that could have been made. The time fills its key with 5 and 8 from its row.
    expect(textsIn(atHome)).toEqual([
      ['Chilly', `${CLOUD}_weather_wx_kyoto_Temp`, power],
      ['Dusk', `${CLOUD}_clock_sunset_5_8`, power],
      ['Stale', `${HUB}_halvio2_systemsettings_0_IndoorAQ`, power],
      ['Fun'],
    ]);
    // The beach has air quality from the cloud for osaka but none from its hub, which is not
    // enough for a rule about systemsettings.
    expect(textsIn(atTheBeach)?.slice(0, 3)).toEqual([
      ['Chilly', `${CLOUD}_weather_wx_osaka_Temp`, `${BEACH}_halvio2_systemsettings_0_power`],
      ['Dusk', `${CLOUD}_clock_sunset_5_8`, `${BEACH}_halvio2_systemsettings_0_power`],
      ['Stale'],
    ]);
    expect(readSamples({ not: 'a list' }, atHome)).toEqual([]);
  });
});

test('a zone that measures no humidity offers none; a door left open is an event, of which there is one', () => {
  // A humidity of 0 stands for a zone without a sensor. The default row keeps the types simple if
  // no row is made.
  const [zone = []] = part.zone(HUB, { name: 'Study', humidity: 0 });
  expect(getTriggerSelection(zone).map(({ key }) => key)).not.toContain('Humidity');
  const [door = []] = part.device(HUB, { name: 'Garage', Type: 'CGDO' });
  // With the lamp already the event, the door can only add a state; being left open for some
  // minutes is an event and must not be offered.
  expect(getTriggerSelection(door, light).map(({ key }) => key)).toEqual(['Open/Close']);
});
