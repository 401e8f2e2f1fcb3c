import { describe, expect, test } from 'vitest';

import type { Row } from '../../../src/protocol';
import { formatRule, parseRule, type Rule, valuesOf } from '../../../src/protocol/texts/rule';
import {
  actionOptionOf,
  actionOptions,
  changeAction,
  delayOf,
  newAction,
  withDelay,
} from '../../../src/recipes/actions';
import { badgeOf } from '../../../src/recipes/badges';
import { getActionSelection, getTriggerSelection, limitsOf } from '../../../src/recipes/offers';
import { fillIn } from '../../../src/recipes/options';
import {
  actionText,
  eventOf,
  newRecipe,
  putAction,
  putTrigger,
  readRecipe,
  renamed,
  sentenceOf,
  triggerText,
  writeRecipe,
} from '../../../src/recipes/recipe';
import { readSamples } from '../../../src/recipes/samples';
import { actionSide, countsOption, triggerSide } from '../../../src/recipes/sides';
import { changeTrigger, newTrigger, triggerOptionOf, triggerOptions } from '../../../src/recipes/triggers';
import { isAbout, keyOfComponent } from '../../../src/recipes/words';
import { households } from '../../../src/simulator/households';
import * as part from '../../../src/simulator/households/parts';

const HUB = 'a1b2c3d4e';
const home = households.family().rows;
const trigger = (text: string) => parseRule(`${HUB}_${text}`);
const light = trigger('lumbrel_lamps_3_On|||%2i||=||1');
const turnOn = trigger('lumbrel_plugs_4_power|||%0||1');

describe('every option of every component in the home', () => {
  const offered = home.flatMap((row) => {
    const member = keyOfComponent(row) ?? [];
    const triggers = [false, true].flatMap((hasEvent) =>
      getTriggerSelection(row, hasEvent ? light : undefined).map((option) => newTrigger(option, member, hasEvent)),
    );
    return [
      ...triggers.map((rule) => ({ row, rule, title: triggerOptionOf(rule)?.title, text: triggerText(rule) })),
      ...getActionSelection(row).map((option) => {
        const rule = newAction(option, member);
        return { row, rule, title: actionOptionOf(rule)?.title, text: actionText(rule) };
      }),
    ];
  });

  test('is found again in its text, is about that component, and reads as words', () => {
    expect(offered.length).toBeGreaterThan(100);
    for (const { row, rule, title, text } of offered) {
      expect(parseRule(formatRule(rule))).toEqual(rule);
      expect([title, isAbout(rule.key, row), text]).toEqual([
        expect.any(String),
        true,
        expect.stringMatching(/^[^$]*$/),
      ]);
      expect(text).not.toMatch(/undefined|NaN|unknown|Something/);
      expect([title, badgeOf(rule)]).not.toEqual([title, 'unknown']);
    }
  });

  test('begins on its dial, within what its component allows', () => {
    for (const { row, rule, title = '' } of offered) {
      const isTrigger = triggerOptionOf(rule)?.title === title;
      const side = isTrigger ? triggerSide : actionSide;
      const { picker } = side.optionOf(rule) ?? {};
      if (!picker || !('range' in picker)) continue;
      const { min, max } = limitsOf(row, title, picker.range);
      const value = Number(side.settingOf(rule).value);
      expect([title, value >= min && value <= max]).toEqual([title, true]);
    }
  });
});

test('every choice of every option is read back as it was made', () => {
  for (const option of triggerOptions) {
    const rule = newTrigger(option, [HUB, 'x', 'y', '0'], false);
    if (!('choices' in option.picker)) continue;
    const texts = option.picker.choices.map(({ sets }) => fillIn(option.says(...asTold(changeTrigger(rule, ...sets)))));
    expect(new Set(texts).size, option.title).toBe(texts.length);
  }
  for (const option of actionOptions) {
    const rule = newAction(option, [HUB, 'x', 'y', '0']);
    if (!('choices' in option.picker)) continue;
    const texts = option.picker.choices.map(({ sets }) => fillIn(option.says(valuesOf(changeAction(rule, sets)))));
    expect(new Set(texts).size, option.title).toBe(texts.length);
  }
});

const asTold = ({ fields: [condition = '', operator = '', value = ''] }: Rule) => [value, operator, condition] as const;

test.each([
  ['clock_time_0_1025|||%2t||=||1025||127||0||0', 'At 10:25'],
  ['clock_time_0_2570|||%t||<||5||62||0||0', 'Before 00:05'],
  ['clock_sunrise_0_0|||%2t||=||-15||127||0||0', '15 mins before sunrise'],
  ['clock_sunset_0_0|||%2t||=||0||127||0||0', 'At sunset'],
  ['weather_wx_kyoto_F1Icon|||%i||=||+2', 'weather forecast is rain'],
  ['halvio2_zones_3_Mode|||%i||=||3', 'Zone is in climate mode'],
  ['weather_wx_kyoto_UV|||%i||<=||3', 'UV index lower than 3'],
  ['halvio2_systemsettings_0_Temp|||%2i||>=||2350', 'temp at least 23.5°C'],
  ['halvio2_systemsettings_0_Temp|||%i||>||wx', 'temp above outdoor temp'],
  ['halvio2_zones_1_Setpoint|||%2i||=||2400', 'setpoint is 24°C'],
  ['split_units_2_On|||%i||=||0', 'Unit power is off'],
  ['vrf_fcus_1_Er|||%s||!|| OK', 'Error code detected'],
  ['lumbrel_doors_5_Reed|||%gdi5||=||0', 'Garage door left open 5 mins'],
  ['lumbrel_doors_5_LocX|||%2i||=||1', 'Garage door closed'],
  ['powermonitor_channels_1_DailyPower|||%2i||+>||200%', 'daily energy increases over 200%'],
  ['halvio2_systemsettings_0_IndoorAQ|||%2aql||<||fair', 'air quality gets worse to fair'],
  ['nowhere_at_all', 'Something happens'],
])('the trigger %s reads "%s"', (text, expected) => {
  expect(triggerText(trigger(text))).toBe(expected);
});

test.each([
  ['halvio_systemsettings_0_setpoint|||%0||=,23', 'Set temperature to 23°C'],
  ['halvio_systemsettings_0_setpoint|||%?||-,3', 'Ask me to set temperature down by 3°C'],
  ['lumbrel_lamps_3_color|||%0||255|0|0|1', 'Set color to red'],
  ['lumbrel_lamps_3_colorTemperature|||%0||50|0', 'Set color temp to neutral'],
  ['lumbrel_blinds_3_openClose|||%300||30', '30% open blind'],
  ['lumbrel_blinds_3_openClose|||%?||0', 'Ask me to close blind'],
  ['security_system_0_confArmMode|||%0||0', 'Disarm security system'],
  ['sprell_system_0_ratio|||%0||80', 'decrease irrigation 20%'],
  ['split_units_0_sleeptimer|||%0||90', 'Turn off AC unit after 1.5 hrs'],
  ['farreach_posts_cG9z=_email|||%0|||It costs $& today', 'Email me: It costs $& today'],
])('the action %s reads "%s"', (text, expected) => {
  expect(actionText(trigger(text))).toBe(expected);
});

test('the hour and its key change together; a span has no single time', () => {
  const at = trigger('clock_time_0_1025|||%2t||=||1025||127||0||0');
  const earlier = changeTrigger(at, '', '', '705', '62');
  expect(formatRule(earlier)).toBe(`${HUB}_clock_time_0_705|||%2t||=||705||62||0||0`);
  expect(formatRule(changeTrigger(earlier, '%t', '<'))).toBe(`${HUB}_clock_time_0_2570|||%t||<||705||62||0||0`);
});

test('what a person types never ends a rule, and an e-mail keeps its second receiver', () => {
  const mail = trigger('farreach_posts_key_email|||%0||kim@example.org|Hello');
  const changed = changeAction(mail, [valuesOf(mail)[0] ?? '', 'a||b|||c|d']);
  expect(valuesOf(parseRule(formatRule(changed)))).toEqual(['kim@example.org', 'a//b///c/d']);
});

test('a setpoint is set to a temperature, or up and down by some degrees; a speaker keeps its name', () => {
  const setpoint = trigger('halvio_systemsettings_0_setpoint|||%0||=,23');
  const up = actionSide.settingOf(setpoint).setOperator('+');
  expect(actionText(actionSide.settingOf(up).setValue('2'))).toBe('Set temperature up by 2°C');
  const [volume] = getActionSelection(part.speaker(HUB, { name: 'Patio' })[0] ?? []).slice(-1);
  const quiet = volume && actionSide.begin(volume, [HUB, 'entertainment', 'speakers', '2'], undefined, 'Patio');
  expect(quiet && formatRule(actionSide.settingOf(quiet).setValue('10'))).toBe(
    `${HUB}_entertainment_speakers_2_volume|||%0||10|Patio`,
  );
});

test('a reading counts when it is reached, or while it lasts, which leaves room for an event', () => {
  const warm = trigger('halvio2_systemsettings_0_Temp|||%2i||>=||2600');
  const lasting = countsOption(warm)?.option.picker;
  const [, whileItLasts] = lasting && 'choices' in lasting ? lasting.choices : [];
  const state = whileItLasts && triggerSide.settingOf(warm).choose(whileItLasts);
  expect(state && formatRule(state)).toBe(`${HUB}_halvio2_systemsettings_0_Temp|||%i||>=||2600`);
  expect(countsOption(light)).toBeUndefined();
});

test('a recipe: one event, first; nothing twice; at once or later; as the cloud keeps it', () => {
  const dark = trigger('weather_wx_kyoto_Icon|||%i||=||+2');
  const withState = putTrigger(newRecipe, 0, dark) ?? newRecipe;
  const whole = putTrigger(withState, 1, light) ?? newRecipe;
  expect(whole.triggers).toEqual([light, dark]);
  expect([eventOf(whole), eventOf(whole, 0)]).toEqual([light, undefined]);
  expect(putTrigger(whole, 2, light)).toBeUndefined();

  const acting = putAction(whole, 0, turnOn) ?? newRecipe;
  expect(putAction(acting, 1, turnOn)).toBeUndefined();
  const twice = putAction(acting, 1, withDelay(turnOn, '180')) ?? newRecipe;
  expect(twice.actions.map(delayOf)).toEqual(['0', '180']);
  expect(sentenceOf(twice)).toBe('When light turned on and weather is rain, turn on switch, and turn on switch.');

  const row = writeRecipe(twice);
  expect(row.slice(0, 12)).toEqual(['', '25', '0', '', '2', '2', 'Recipe', '', '', '1', '0', '0']);
  expect(writeRecipe(readRecipe(row))).toEqual(row);
  expect(writeRecipe(renamed(twice, 'Rain'))[7]).toBe('Rain');
});

test('a sentence keeps the capitals of abbreviations', () => {
  const sunny = trigger('weather_wx_kyoto_UV|||%i||>=||7');
  expect(sentenceOf({ ...newRecipe, triggers: [light, sunny], actions: [turnOn] })).toBe(
    'When light turned on and UV index higher than 7, turn on switch.',
  );
});

test('a message about a fault is repeated weekly, and at once again when the fault has gone', () => {
  const post = trigger('farreach_posts_key_notification|||%0||Look');
  const fault = trigger('halvio2_systemsettings_0_ACError|||%s||!|| OK');
  const sent = writeRecipe({ ...newRecipe, triggers: [fault], actions: [post, turnOn] });
  expect(sent.slice(13).map((text) => parseRule(text).fields[0])).toEqual(['%604800', '%0']);
  expect(writeRecipe({ ...readRecipe(sent), triggers: [light] }).slice(13)[0]).toBe(formatRule(post));
});

test('samples take the first device of their kind; one that lacks a device keeps only its name', () => {
  const usable = (category: string, group: string, uid: string, idx: string): Row => [
    uid,
    group,
    idx,
    '2',
    'kyoto',
    category,
    '',
    'key',
  ];
  const rows = {
    triggers: [usable('Weather', '12', '999999999', '0'), usable('Time', '26', '999999999', '0')],
    actions: [usable('Aircon', '1', HUB, '4'), usable('Aircon', '0', HUB, '0')],
  };
  const cold = 'Weather_weather_wx_Temp|||%i||<||1000';
  const catalogue = [
    [
      'Comfort',
      [
        ['Chilly', [cold], ['Aircon_halvio2_systemsettings_power|||%0||1']],
        ['Fun', [cold], ['Lighting_lumbrel_lamps_power|||%0||1']],
        7,
      ],
    ],
    'spoilt',
  ];
  const [group] = readSamples(catalogue, rows);
  expect(group?.samples.map(({ name, fits }) => [name, fits])).toEqual([
    ['Chilly', true],
    ['Fun', false],
  ]);
  expect([...(group?.samples[0]?.triggers ?? []), ...(group?.samples[0]?.actions ?? [])].map(formatRule)).toEqual([
    '999999999_weather_wx_kyoto_Temp|||%i||<||1000',
    `${HUB}_halvio2_systemsettings_0_power|||%0||1`,
  ]);
  expect(readSamples({ not: 'a list' }, rows)).toEqual([]);
});

test('a zone that measures no humidity offers none, and a door can be left open only in one recipe event', () => {
  const [zone = []] = part.zone(HUB, { name: 'Study', humidity: 0 });
  expect(getTriggerSelection(zone).map(({ title }) => title)).not.toContain('Humidity');
  const [door = []] = part.device(HUB, { name: 'Garage', Type: 'CGDO' });
  expect(getTriggerSelection(door, light).map(({ title }) => title)).toEqual(['Open/Close']);
});
