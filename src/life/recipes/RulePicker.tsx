/** The control by which a rule gets its value, as the record of its option asks for. */
import { View } from 'react-native';

import {
  type Icon,
  IconACMode,
  IconAirQuality,
  IconClock,
  IconFine,
  IconHumidity,
  IconRain,
  IconRecipeTitle,
  IconZoneMode,
} from '../../icons/life';
import type { Row } from '../../protocol';
import { type Rule, valuesOf } from '../../protocol/texts/rule';
import { acunitFanIntMap, acunitFanMap } from '../../protocol/words/acNames';
import { hasChoice, limitsOf, speedsOf } from '../../recipes/offers';
import { choicesFor, chosenOf, type Setting, type Side } from '../../recipes/sides';
import { changeAction, delayOf, delays, withDelay } from '../../rules/actions';
import {
  type ChoicePicture,
  type Comparisons,
  type Range,
  type RuleChoice,
  type RuleOption,
  titleOf,
} from '../../rules/option';
import { useLife } from '../../theme/LifeTheme';
import { hslToRGBAVarL, paleness, rgbIntToSpectrumRGB, spectrumRGBToHSL } from '../../values/colour';
import { readableDelayStr } from '../../values/dates';
import { ChoiceTiles } from '../../widgets/ChoiceTiles';
import { ColorPicker } from '../../widgets/dials/ColorPicker';
import { FanspeedBars } from '../../widgets/dials/FanspeedBars';
import { SunSlider } from '../../widgets/dials/SunSlider';
import { ThresholdDial } from '../../widgets/dials/ThresholdDial';
import { useDialInCard } from '../../widgets/dials/useDialSize';
import { TextBox } from '../../widgets/TextBox';
import { TimePicker } from '../../widgets/TimePicker';
import { WeekdayPicker } from '../../widgets/WeekdayPicker';
import { PlacePicker } from './PlacePicker';

/**
 * The rule belongs to the caller. A picker reads its value from `rule` and hands a complete new
 * rule to `onChange`, not just the part that changed, and keeps no state of its own here.
 */
export interface PickerProps {
  side: Side;
  option: RuleOption;
  rule: Rule;
  /** The component that the rule is about; undefined for services. */
  row: Row | undefined;
  /** The recipe's other event. */
  event: Rule | undefined;
  /** What an empty message says. */
  placeholder: string;
  /** The place that was chosen before, in words. */
  present: string;
  onChange: (rule: Rule) => void;
}

/**
 * The record is typed by every name in `ChoicePicture`, so a name that is added there doesn't
 * compile until it has an icon here. The elements are made once and shared by the tiles.
 */
const pictures: Readonly<Record<ChoicePicture, Icon>> = {
  Cool: <IconACMode mode="Cool" />,
  Heat: <IconACMode mode="Heat" />,
  Vent: <IconACMode mode="Vent" />,
  Dry: <IconACMode mode="Dry" />,
  Auto: <IconACMode mode="Auto" />,
  Comfy: <IconAirQuality />,
  Humid: <IconHumidity />,
  'Zone open': <IconZoneMode status="Open" />,
  'Zone closed': <IconZoneMode status="Closed" />,
  'Zone climate': <IconZoneMode status="Climate" />,
  Fine: <IconFine />,
  Rain: <IconRain />,
  Clock: <IconClock />,
  Repeat: <IconRecipeTitle title="Repeat" />,
};

/** What another app has set is there, too, if it's none of the choices. */
const stored = (side: Side, rule: Rule): RuleChoice => ({ label: side.told(rule)[1] ?? 'As it is', sets: [] });

/**
 * Shows the choices as tiles. If the rule matches none of those on offer, one more tile tells what
 * is stored, so opening the page neither hides nor changes it.
 */
function Choices({
  side,
  option,
  rule,
  row,
  event,
  choices,
  setting,
  onChange,
}: PickerProps & Parts & { choices: readonly RuleChoice[] }) {
  // The list is narrowed by the recipe's other event first, then by what the row has for this
  // option. The present choice is looked for in what is left, so a stored value that was filtered
  // out ends up on the extra tile.
  const offered = choicesFor(choices, event).filter((choice) => hasChoice(row, option.key, choice));
  const present = chosenOf(side, rule, offered);
  // Its `sets` is empty, so it has nothing to write. That is why a tap on it must not reach
  // `setting.choose`; the test compares the object itself, which works because the tile holds the
  // same one.
  const other = present ? undefined : stored(side, rule);
  return (
    <ChoiceTiles
      label={titleOf(option)}
      choices={[...offered, ...(other ? [other] : [])].map((choice) => [choice, choice.label])}
      chosen={present ?? other}
      onChoose={(choice) => choice !== other && onChange(setting.choose(choice))}
      icon={({ picture }) => picture && pictures[picture]}
    />
  );
}

/**
 * What `RulePicker` adds to the props: the setting that it made from the rule, so the pickers
 * needn't each derive it.
 */
interface Parts {
  setting: Setting;
}

/** Recipes of earlier times say ">" where newer ones say ">=". */
const sameWay = (comparisons: Comparisons = [], operator: string): string =>
  comparisons.find(([, sign]) => sign === operator || sign === `${operator}=`)?.[1] ?? operator;

/**
 * A number is text in the rule and a number on the dial, so it is converted both ways. With signs
 * to choose from, `sameWay` lets a stored ">" light up ">=" if that is what the range has. This
 * affects only what is shown; the rule gets another sign when one is chosen. The dial is a ring if
 * there are no comparisons, unless the range says otherwise.
 */
function Threshold({ option, row, range, setting, onChange }: PickerProps & Parts & { range: Range }) {
  // `Number('')` would be 0, which looks like a chosen value. NaN stands for nothing chosen yet.
  const value = setting.value === '' ? Number.NaN : Number(setting.value);
  return (
    <ThresholdDial
      label={titleOf(option)}
      value={value}
      {...limitsOf(row, option.key, range, value, setting.operator)}
      step={range.step}
      say={range.shows}
      colours={range.colours}
      isRing={range.isRing ?? !range.comparisons}
      comparisons={range.comparisons}
      operator={sameWay(range.comparisons, setting.operator)}
      onChoose={(value) => onChange(setting.setValue(String(value)))}
      onCompare={(operator) => onChange(setting.setOperator(operator))}
    />
  );
}

/**
 * The message goes through the setting. The second box is there for 'Email' alone and writes the
 * action's values itself, since a setting takes one text and this needs two.
 */
function Message({ option, rule, setting, placeholder, onChange }: PickerProps & Parts) {
  const { constants } = useLife();
  // The order is receiver, then message, and the second box hands both back in that order. The
  // message has to go along when only the receiver is edited. The receiver is trimmed; the message
  // is kept as typed.
  const [receiver = '', message = ''] = valuesOf(rule);
  return (
    <View style={{ alignSelf: 'stretch', margin: constants.space.m, gap: constants.space.m }}>
      <TextBox
        label="Message"
        value={setting.value}
        onChangeText={(text) => onChange(setting.setValue(text))}
        maxLength={127}
        autoFocus
        autoCapitalize="none"
        placeholder={placeholder}
      />
      {option.key === 'Email' && (
        <TextBox
          label="Secondary email receiver (Optional)"
          value={receiver}
          onChangeText={(text) => onChange(changeAction(rule, [text.trim(), message]))}
          maxLength={127}
          keyboardType="email-address"
          autoCapitalize="none"
          autoCorrect={false}
          placeholder="Secondary email receiver (Optional)"
        />
      )}
    </View>
  );
}

function Time({ setting, onChange }: PickerProps & Parts) {
  // Hour and minute share one decimal number: 1830 splits into 18 and 30, and goes back as 18 *
  // 100 + 30. Leading zeros are lost without harm: five past midnight is stored as "5", which
  // splits into 0 and 5 again.
  const value = Number(setting.value);
  // With any operator but these two `op` stays undefined. The cast below rests on this test.
  const isSpan = ['<', '>'].includes(setting.operator);
  return (
    <TimePicker
      time={{ hour: Math.floor(value / 100), minute: value % 100 }}
      setTime={({ hour, minute }) => onChange(setting.setValue(String(hour * 100 + minute)))}
      op={isSpan ? (setting.operator as '<' | '>') : undefined}
      setOp={(operator) => onChange(setting.setOperator(operator))}
    />
  );
}

/**
 * Pairs of what the rule stores and what people read. The two special values come ahead of the
 * real delays, which are in seconds.
 */
const delayWords: readonly (readonly [delay: string, name: string])[] = [
  ['?', 'Always Ask'],
  ['0', 'Immediate'],
  ...delays.map((seconds) => [seconds, readableDelayStr(seconds)] as const),
];

/**
 * Reads and writes the rule through `delayOf` and `withDelay`, not through a setting, so the plain
 * props are enough.
 */
function Delay({ rule, onChange }: PickerProps) {
  return (
    <ChoiceTiles
      label="Delay"
      choices={delayWords}
      chosen={delayOf(rule)}
      onChoose={(delay) => onChange(withDelay(rule, delay))}
      icon={(delay) => <IconRecipeTitle title={delay === '?' ? 'Always Ask' : delay === '0' ? 'Immediate' : 'Delay'} />}
    />
  );
}

/**
 * The colour goes from the rule's text to three numbers, then to one packed value, and from that
 * to the angle and lightness that the picker works with. Each change takes the way back to red,
 * green and blue.
 */
function Colour({ rule, side, onChange }: PickerProps) {
  // The second field may be parted by either sign: "255|128|0" and "255,128,0" both give 255, 128
  // and 0. Green and blue are 0 if the text has fewer parts.
  const [red = 255, green = 0, blue = 0] = (rule.fields[1] ?? '').split(/[|,]/).map(Number);
  const packed = rgbIntToSpectrumRGB(red, green, blue);
  const { side: width } = useDialInCard();
  return (
    <ColorPicker
      side={width}
      value={spectrumRGBToHSL(packed)}
      lightness={paleness(packed)}
      setValue={(angle, lightness) => {
        const { r, g, b } = hslToRGBAVarL(angle, lightness);
        // A choice made on the spot, as `choose` can write several values at once. Orange of 255,
        // 128 and 0 is written as "255", "128", "0" and "1". The label is never shown.
        onChange(side.settingOf(rule).choose({ label: '', sets: [r, g, b, 1].map(String) }));
      }}
    />
  );
}

/**
 * Widened to take any string as its key, since what a rule has stored may be no code at all.
 * `fanNameOf` then tries the text as a name, and gives '' if it's neither, so nothing looks
 * chosen.
 */
const fanNames: Readonly<Record<string, string>> = acunitFanMap;
/** Some have stored the word itself. */
const fanNameOf = (stored: string) => fanNames[stored] ?? (stored in acunitFanIntMap ? stored : '');

/**
 * The rule holds a code, but the bars and the tile speak in names, so the value is translated on
 * the way in and out. Both show the same `name` and share `choose`, which keeps Auto and a speed
 * from being chosen together. A row without speeds still gets the tile.
 */
function FanSpeed({ row, setting, onChange }: PickerProps & Parts) {
  const speeds = speedsOf(row);
  const name = fanNameOf(setting.value);
  const choose = (speed: string) => {
    const code = (acunitFanIntMap as Readonly<Record<string, string>>)[speed];
    // A name without a code leaves the rule as it was.
    if (code) onChange(setting.setValue(code));
  };
  return (
    <View style={{ alignItems: 'center' }}>
      {speeds.length > 0 && <FanspeedBars value={name} speedsArr={speeds} setValue={choose} />}
      <ChoiceTiles label="Fan speed by itself" choices={[['Auto', 'Auto']]} chosen={name} onChoose={choose} />
    </View>
  );
}

/**
 * Chooses the control by the shape of `option.picker`: a list of choices, a range, named levels,
 * or else a page. The three tests with `in` narrow the type, so `picker.page` can be read only
 * after them, and a new shape needs its own test above the switch.
 */
export function RulePicker(props: PickerProps) {
  const { side, option, rule, onChange } = props;
  const setting = side.settingOf(rule);
  const { picker } = option;
  const all = { ...props, setting };

  if ('choices' in picker) return <Choices {...all} choices={picker.choices} />;
  if ('range' in picker) return <Threshold {...all} range={picker.range} />;
  if ('levels' in picker) {
    const { levels, comparisons } = picker;
    // The dial turns over positions in the list, not over the stored values: three levels run from
    // 0 to 2, and position 1 stores the value of the second. A value that is in no level gives -1,
    // which becomes NaN for the dial. The words are taken at the nearest position, as the dial may
    // ask for one between two levels.
    const place = levels.findIndex(([, value]) => value === setting.value);
    return (
      <ThresholdDial
        label={titleOf(option)}
        value={place < 0 ? Number.NaN : place}
        min={0}
        max={levels.length - 1}
        step={1}
        say={(level) => levels[Math.round(level)]?.[0] ?? ''}
        colours={['purple', 'skyblue', 'lime']}
        comparisons={comparisons}
        operator={setting.operator}
        onChoose={(level) => onChange(setting.setValue(levels[level]?.[1] ?? ''))}
        onCompare={(operator) => onChange(setting.setOperator(operator))}
      />
    );
  }
  // The pages that work with one value get the setting along with the props; `Delay` and `Colour`
  // go by the rule and take the props as they came.
  switch (picker.page) {
    case 'time':
      return <Time {...all} />;
    case 'days':
      // The days are a number in the fourth field, not in the setting. `with` returns a changed
      // copy, so the old rule stays intact, but it throws if there is no such field: the rule must
      // have at least four.
      return (
        <View style={{ alignSelf: 'stretch' }}>
          <WeekdayPicker
            days={Number(rule.fields[3])}
            setDays={(days) => onChange({ ...rule, fields: rule.fields.with(3, String(days)) })}
          />
        </View>
      );
    case 'delay':
      return <Delay {...props} />;
    // The value counts minutes from the event, with 0 for the event itself. Any key but 'Sunrise'
    // is taken for sunset.
    case 'sun':
      return (
        <SunSlider
          event={option.key === 'Sunrise' ? 'sunrise' : 'sunset'}
          value={Number(setting.value)}
          say={(minutes) => (minutes === 0 ? 'at the moment itself' : `${minutes} minutes`)}
          setValue={(minutes) => onChange(setting.setValue(String(minutes)))}
        />
      );
    case 'place':
      return (
        <PlacePicker
          place={setting.value}
          present={props.present}
          onChoose={(place) => onChange(setting.setValue(place))}
        />
      );
    case 'message':
      return <Message {...all} />;
    case 'colour':
      return <Colour {...props} />;
    case 'fanSpeed':
      return <FanSpeed {...all} />;
  }
}
