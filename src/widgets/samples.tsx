/** Every widget with sample values, for the page that shows them side by side. */
import { type ComponentType, type ReactElement, type ReactNode, useState } from 'react';
import { Text, View } from 'react-native';
import { LOCATION_NEEDED, NOT_CONFIRMED } from '../control/infoMessage';
import { ask } from '../control/questions';
import { useStepper } from '../control/useStepper';
import { IconEye, IconLoading, IconPassword, IconThumb, IconTick } from '../icons/life';
import type { ClockTime } from '../protocol/texts/schedule';
import { useLife } from '../theme/LifeTheme';
import { AdjustBtns } from './AdjustBtns';
import { BackgroundColorSelector, GradientBackground } from './backgrounds';
import { ChoiceRow, TabRow } from './ChoiceRow';
import { ModalRoomNames } from './choices';
import { GraphMostLikelyRangeBar, ModalGemEta } from './EstimatedTime';
import { FormTextInput } from './FormTextInput';
import { HeaderImage, HeaderInstallerImage, HeaderWizard } from './HeaderImage';
import { HeaderLoading } from './HeaderLoading';
import { BtnRichHeaderACUnit, BtnRichHeaderComm, BtnRichHeaderPower } from './headerButtons';
import { MessageBar } from './MessageBar';
import { ModalCalendar } from './ModalCalendar';
import { ModalChartType } from './ModalChartType';
import { ModalWorking } from './ModalWorking';
import { OrderBtns } from './OrderBtns';
import { PlainHeader } from './PlainHeader';
import * as pairingTips from './pairingTips';
import { RichCheckbox } from './RichCheckbox';
import { RichSwitch } from './RichSwitch';
import { ScrollPicker } from './ScrollPicker';
import { SearchBar } from './SearchBar';
import { SheetInfo } from './SheetInfo';
import { SheetComplete, SheetProblem, SheetSuccess } from './sheets';
import { TimePicker } from './TimePicker';
import { Button } from './Touch';
import { BtnTilePowerOnOff, BtnVerticalThreePoints } from './tileButtons';
import * as tips from './tips';
import { WeekdayPicker } from './WeekdayPicker';

/**
 * For handlers a widget asks for where the sample has nothing to do with what they report.
 */
const ignore = () => {};

/** Keeps what the user chooses in a sample. */
function Held<Value>({
  value,
  children,
}: {
  /**
   * Just the start: `useState` reads it at the first render, so a later change of this prop has no
   * effect.
   */
  value: Value;
  /**
   * Called at each render with the value now held; what the widget passes to `set` comes back to
   * it as the new value.
   */
  children: (value: Value, set: (value: Value) => void) => ReactNode;
}) {
  // Must not be a function: `useState` would call it for its result instead of keeping it, and so
  // would the setter.
  const [held, setHeld] = useState(value);
  return children(held, setHeld);
}

/**
 * A component of its own because hooks can't run in the plain object of samples below. The number
 * shown comes from the stepper, starts at 20 and stays within 0 and 1000; `send` does nothing, so
 * no order leaves the page.
 */
function Stepped() {
  const { styles } = useLife();
  const [shown, onStep] = useStepper({ value: 20, min: 0, max: 1000, send: ignore });
  return (
    <View style={[styles.row, { gap: 12 }]}>
      <Text style={styles.strong}>{shown}</Text>
      <AdjustBtns label="delay" step={5} onStep={onStep} />
    </View>
  );
}

/** The home's header with one of its pictures. */
function InHeader({ children }: { children: ReactNode }) {
  // The block's style comes from the theme through a hook, so it needs a component and can't be
  // written straight into the samples.
  return <View style={useLife().styles.main_richheader_block}>{children}</View>;
}

/**
 * A grey ground that stays the same in the light and the dark theme, for buttons that are
 * otherwise drawn on a coloured tile or header.
 */
function Dark({ children }: { children: ReactNode }) {
  return <View style={{ padding: 6, borderRadius: 8, backgroundColor: 'dimgrey' }}>{children}</View>;
}

/**
 * A component and not a ready element: it asks for the theme when it is rendered, while the
 * samples are built as the module loads, where a hook would throw.
 */
const Eye = () => <IconEye style={useLife().styles.icon} />;
const Spinner = () => <IconLoading style={useLife().styles.icon} />;

/**
 * Far longer than the other samples' texts and with an empty line in it, so it shows how a sheet
 * copes with both.
 */
const badPassword =
  'Invalid Password Input\n\nFor greater protection, password require at least 7 characters,numbers or special characters(! # % @ $).';
/**
 * The same size and colour as the large icons in the root's `SheetHost`, repeated here because
 * that one isn't exported; change both to keep the samples true to the app.
 */
const white = { width: 80, height: 80, color: 'white' };
/**
 * The order counts: the `ScrollPicker` sample starts at index 2, "Living", and the short
 * `ChoiceRow` takes the first three, among which its chosen "Bedroom" must be.
 */
const rooms = ['Master', 'Bedroom', 'Living', 'Guest', 'Study', 'Office', 'Kitchen'];
/**
 * Each choice is a pair, here the same word twice, as in "Study" and "Study". `as const` keeps it
 * a pair of fixed length; without it the type would be an array of strings.
 */
const roomChoices = rooms.map((room) => [room, room] as const);

/**
 * Props handed to every tip alike, whether it reads them or not. The list of tips is cast to this
 * type, so the compiler won't tell when a tip begins to need another prop; it has to be added here
 * by hand.
 */
interface TipSample {
  inputDiverterType: string;
  indextype: string;
  level: string;
}
const tipSample: TipSample = { inputDiverterType: 'Load', indextype: 'CO2', level: 'Fair' };

/**
 * What the samples of `OrderBtns` have in common; each adds its own `topbottom`.
 */
const order = { label: 'Living', currentidx: 1, onMove: ignore };
/**
 * The value is fixed and the handler does nothing, so these samples show one state each. Those
 * that are off write `value={false}` after the spread, since the later prop wins; before it, they
 * would be on.
 */
const toggle = { value: true, onChange: ignore };
const onDark = { width: 44, height: 44, color: 'dimgrey' };
/**
 * The text fields get at most a `defaultvalue` and never a current one, so they stand without a
 * `Held` around them.
 */
const field = { onChangeText: ignore };
/**
 * `as const` keeps "center" and "space-evenly" as literal types; widened to string, they would not
 * fit a style.
 */
const dots = { width: 44, height: 44, alignItems: 'center', justifyContent: 'space-evenly' } as const;

/**
 * Samples by group and then by name, where a comma sets off the variant of a widget. The elements
 * are made once, when the module loads, so whatever needs state or a hook goes through a component
 * such as `Held`. `TimePicker` starts from undefined and therefore names its type, or `set` would
 * accept nothing else. The tips are gathered from all exports of their two modules: a new one
 * appears by itself, and of two with the same name the one in `pairingTips` is shown.
 */
export const widgetSamples: Record<string, Record<string, ReactElement>> = {
  Headers: {
    PlainHeader: <PlainHeader title="Living room" subtitle="Main house" lefticon="back" righticon="settings" />,
    'PlainHeader, next': (
      <PlainHeader title="A title that is much too long for a phone" lefticon="back" righticon="next" />
    ),
    'PlainHeader, dashboard': <PlainHeader title="Power" righticon="dashboard" />,
    HeaderImage: (
      <InHeader>
        <HeaderImage b64="a" siteid="91" style={{ flex: 1 }} />
      </InHeader>
    ),
    HeaderInstallerImage: (
      <InHeader>
        <HeaderInstallerImage siteid="90" />
      </InHeader>
    ),
    HeaderWizard: (
      <InHeader>
        <HeaderWizard sysuid="QMVT12345" />
      </InHeader>
    ),
    HeaderLoading: <HeaderLoading style={{ width: 100, height: 80 }} />,
  },
  Buttons: {
    Button: <Button title="Save" />,
    'Button, disabled': <Button title="Save" disabled />,
    AdjustBtns: <Stepped />,
    'AdjustBtns, loading': <AdjustBtns loading step={1} onStep={ignore} />,
    OrderBtns: <OrderBtns {...order} topbottom="mid" showidx={2} />,
    'OrderBtns, first': <OrderBtns {...order} topbottom="top" />,
    BtnRichHeaderPower: <BtnRichHeaderPower style={onDark} onoff="Off" />,
    BtnRichHeaderACUnit: <BtnRichHeaderACUnit style={onDark} acerr="E5" />,
    BtnRichHeaderComm: (
      <Dark>
        <BtnRichHeaderComm style={onDark} online={11} comstatus="cpucomerr" />
      </Dark>
    ),
    'BtnRichHeaderComm, cloud': (
      <Dark>
        <BtnRichHeaderComm style={onDark} online={1} comstatus="comok" />
      </Dark>
    ),
    'BtnRichHeaderComm, waiting': (
      <Dark>
        <BtnRichHeaderComm style={onDark} online={11} comstatus="lochiccup" />
      </Dark>
    ),
    BtnTilePowerOnOff: (
      <Dark>
        <BtnTilePowerOnOff style={onDark} onoff="On" />
      </Dark>
    ),
    'BtnTilePowerOnOff, off': (
      <Dark>
        <BtnTilePowerOnOff style={onDark} onoff="Off" />
      </Dark>
    ),
    BtnVerticalThreePoints: (
      <Dark>
        <BtnVerticalThreePoints onPress={ignore} style={dots} />
      </Dark>
    ),
  },
  Switches: {
    RichSwitch: <RichSwitch label="Kitchen lights" {...toggle} />,
    'RichSwitch, off': <RichSwitch label="Kitchen lights" {...toggle} value={false} />,
    'RichSwitch, loading': <RichSwitch label="Kitchen lights" {...toggle} loading />,
    'RichSwitch, disabled': <RichSwitch label="Kitchen lights" {...toggle} disabled />,
    RichCheckbox: <RichCheckbox title="Remember me" {...toggle} />,
    'RichCheckbox, off': <RichCheckbox title="Remember me" {...toggle} value={false} />,
  },
  Fields: {
    SearchBar: <Held value="">{(word, set) => <SearchBar searchword={word} setSearchWord={set} />}</Held>,
    FormTextInput: <FormTextInput inputType="email" inputtitle="Email" placeholder="you@example.org" {...field} />,
    'FormTextInput, password': (
      <FormTextInput inputType="password" inputtitle="Password" defaultvalue="secret" rightIcon={<Eye />} {...field} />
    ),
    'FormTextInput, address': (
      <FormTextInput
        inputType="address"
        inputtitle="Address"
        defaultvalue="1 High Street, Perth, WA, Australia"
        {...field}
      />
    ),
    TimePicker: (
      <Held<ClockTime | undefined> value={undefined}>{(time, set) => <TimePicker time={time} setTime={set} />}</Held>
    ),
    'TimePicker, a condition': (
      <Held value={{ hour: 7, minute: 30 }}>
        {(time, set) => <TimePicker time={time} setTime={set} op="<" setOp={ignore} />}
      </Held>
    ),
    WeekdayPicker: <Held value={62}>{(days, set) => <WeekdayPicker days={days} setDays={set} />}</Held>,
    ScrollPicker: (
      <Held value={2}>
        {(index, set) => <ScrollPicker label="Room" datalist={rooms} selectedIndex={index} setSelectedIndex={set} />}
      </Held>
    ),
  },
  Choices: {
    ChoiceRow: (
      <Held value="Bedroom">
        {(room, set) => <ChoiceRow label="Room" choices={roomChoices.slice(0, 3)} chosen={room} onChoose={set} />}
      </Held>
    ),
    'ChoiceRow, too long': (
      <Held value="Kitchen">
        {(room, set) => <ChoiceRow label="Room" choices={roomChoices} chosen={room} onChoose={set} />}
      </Held>
    ),
    TabRow: (
      <Held value="Master">
        {(room, set) => <TabRow label="Room" choices={roomChoices} chosen={room} onChoose={set} />}
      </Held>
    ),
  },
  Backgrounds: {
    BackgroundColorSelector: (
      <Held value="">
        {(color, set) => (
          <View style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
            <BackgroundColorSelector selectcolor={color} onChoose={set} />
          </View>
        )}
      </Held>
    ),
    GradientBackground: (
      <GradientBackground basecolor="rgba(48,174,207,1)">
        <Text style={{ height: 100, padding: 16, color: 'grey' }}>What stands on it</Text>
      </GradientBackground>
    ),
  },
  Estimates: {
    GraphMostLikelyRangeBar: <GraphMostLikelyRangeBar style={{ height: 110 }} likely={24} min={17} max={35} />,
  },
  Tips: Object.fromEntries(
    (Object.entries({ ...tips, ...pairingTips }) as [string, ComponentType<TipSample>][]).map(([name, Tip]) => [
      name,
      <Tip key={name} {...tipSample} />,
    ]),
  ),
};

/** What lies over the screen: the page has a button for each. */
export const layerSamples: Record<string, (visible: boolean, setVisible: (visible: boolean) => void) => ReactElement> =
  {
    // The bar has no prop for being visible: an empty message is what hides it, so the page's flag
    // is turned into a text or an empty one.
    MessageBar: (visible, setVisible) => (
      <MessageBar message={visible ? NOT_CONFIRMED : ''} onDismiss={() => setVisible(false)} />
    ),
    'MessageBar, info': (visible, setVisible) => (
      <MessageBar message={visible ? LOCATION_NEEDED : ''} onDismiss={() => setVisible(false)} />
    ),
    // The page holds the flag, and the sample gets it with its setter. The action has to close the
    // layer itself, as there is no work here to stop.
    ModalWorking: (visible, setVisible) => (
      <ModalWorking
        {...{ visible, setVisible }}
        caption="Pairing"
        icon={<Spinner />}
        title="Looking for your device"
        subtitle="This takes up to a minute."
        action="Stop"
        onAction={() => setVisible(false)}
      />
    ),
    // The same 24, 17 and 35 as in the `GraphMostLikelyRangeBar` sample, so the two can be
    // compared; the likely value has to lie between the other two.
    ModalGemEta: (visible, setVisible) => (
      <ModalGemEta {...{ visible, setVisible }} wizardGem={{ likely: 24, min: 17, max: 35 }} />
    ),
    // Closes on any choice and drops what was chosen, so it opens the same each time.
    ModalChartType: (visible, setVisible) => (
      <ModalChartType {...{ visible, setVisible }} onChoose={() => setVisible(false)} />
    ),
    'ModalChartType, no year': (visible, setVisible) => (
      <ModalChartType noyear {...{ visible, setVisible }} onChoose={() => setVisible(false)} />
    ),
    // The days are fixed so that the sample looks the same whenever it is opened. Months count
    // from 0, so 7 is August, with the 20th as today and the 12th selected. A day that is picked
    // isn't kept, so the 12th stays selected.
    ModalCalendar: (visible, setVisible) => (
      <ModalCalendar
        subtitle="Choose a day"
        visible={visible}
        setVisible={setVisible}
        today={new Date(2026, 7, 20)}
        selectedDate={new Date(2026, 7, 12)}
        setSelectedDate={ignore}
      />
    ),
    ModalRoomNames: (visible, setVisible) => (
      <ModalRoomNames nameType="Room" visible={visible} setVisible={setVisible} onPick={() => setVisible(false)} />
    ),
    // The sheets call their flag `sheetVisible`, and the parameter bears that name so that the
    // short spread passes it under the right prop. The record's type goes by position, so the name
    // is free.
    SheetComplete: (sheetVisible, setVisible) => (
      <SheetComplete {...{ sheetVisible, setVisible }} info="Your hub is linked." icon={<IconTick style={white} />} />
    ),
    SheetProblem: (sheetVisible, setVisible) => (
      <SheetProblem {...{ sheetVisible, setVisible }} info={badPassword} icon={<IconPassword style={white} />} />
    ),
    // Has both options but no handlers for them, so it shows how the buttons look and not what
    // they set off.
    SheetSuccess: (sheetVisible, setVisible) => (
      <SheetSuccess
        {...{ sheetVisible, setVisible }}
        info="The system is unlinked."
        icon={<IconThumb style={white} />}
        option1="Link another"
        option2="Go home"
      />
    ),
    SheetInfo: (sheetVisible, setVisible) => (
      <SheetInfo
        {...{ sheetVisible, setVisible }}
        title="Energy"
        info="Heating used 3 kWh less than last week."
        icon={<IconThumb style={white} />}
      />
    ),
  };

/**
 * Functions and not promises, so that a question is asked when its entry is called and not as the
 * module loads. The answer is given on the card of `AlertHost`, which must be mounted. The first
 * shows two short buttons in a row, "Leave" in the danger colour, and can be dismissed. The second
 * has three, so they stand under one another, and without `dismissable` only a button ends it.
 */
export const questions: Record<string, () => Promise<unknown>> = {
  'ask, two buttons': () =>
    ask('Exit Wizard', ['Leave', 'Stay'], {
      message: 'Would you like to leave without completing setup?',
      dismissable: true,
      destructive: 'Leave',
    }),
  'ask, three buttons': () => ask('Unlink this system?', ['Unlink for me', 'Unlink for everybody', 'Cancel']),
};
