/**
 * What is done step by step: one thought, and the buttons that lead on and back, within a thumb's reach. Pages put it
 * under the header that they have.
 */
import {
  createContext,
  type PropsWithChildren,
  type ReactNode,
  type Ref,
  use,
  useEffect,
  useRef,
  useState,
} from 'react';
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  Text,
  View,
} from 'react-native';

import { useIsSeen } from '../../control/useIsSeen';
import { IconChevronDown, IconLoading } from '../../icons/life';
import { Form } from '../../platform/Form';
import { goTo } from '../../platform/focus';
import { useLife } from '../../theme/LifeTheme';
import { ControlsScroll } from '../../widgets/ControlsScroll';
import { Button, Touch } from '../../widgets/Touch';

/**
 * One button of a step. What run returns is not waited for, so the caller has to show progress
 * through isBusy. A dimmed action can still be pressed and calls the same run, which then has to
 * do the pointing.
 */
interface StepAction {
  title: string;
  run: () => unknown;
  isBusy?: boolean;
  isOff?: boolean;
  /** Something else comes first: it only points to that. */
  isDimmed?: boolean;
}

export interface StepBodyProps {
  title?: string;
  text?: string;
  picture?: ReactNode;
  /** What the step is for. */
  next?: StepAction;
  /** Stands in place of the buttons while something is under way: what people wait for. */
  waitsFor?: string;
  /** Other ways on. */
  others?: readonly StepAction[];
  back?: () => void;
  /** Nobody goes on before the end has been in sight: until then the button leads there. */
  isReadFirst?: boolean;
  /**
   * Not attached when isReadFirst is set, since the page then needs the ref for its own scrolling.
   */
  scroller?: Ref<ScrollView>;
}

/**
 * False unless a step stands inside StepsInPlace: a step on its own page leaves the focus alone.
 */
const InPlace = createContext(false);

/** Around steps that follow each other under one header: keys and screen readers then begin at the title of each. */
export const StepsInPlace = ({ children }: PropsWithChildren) => <InPlace value>{children}</InPlace>;
/**
 * A height of 479 counts as low, 480 doesn't. On a low screen the picture is left out and the
 * other ways on move into the part that scrolls.
 */
const LOW = 480;

export function StepBody({
  title,
  text,
  picture,
  next,
  waitsFor,
  others = [],
  back,
  isReadFirst,
  scroller,
  children,
}: PropsWithChildren<StepBodyProps>) {
  const { styles, constants } = useLife();
  const { s, m, l, xl } = constants.space;
  // Shared by the scrolling part and the buttons, so that both keep the same width and stay
  // centred on a wide screen.
  const column = { width: '100%', maxWidth: 480 * constants.zoomfactor, alignSelf: 'center' } as const;
  // The title has a tabIndex of -1: it can be given the focus from here without becoming a stop
  // for the Tab key.
  const heading = useRef<Text>(null);
  const isInPlace = use(InPlace);
  // While this is false, the row of buttons takes no presses.
  const isSeen = useIsSeen(true);
  // Runs when the step is mounted, not when its title changes. Steps that follow each other
  // therefore have to be mounted anew, for example by a key of their own, or the focus stays where
  // it was.
  useEffect(() => {
    if (isInPlace) goTo(heading.current);
  }, [isInPlace]);
  // Called in each step because hooks can't be conditional. It has an effect only with
  // isReadFirst, as its handlers are not attached otherwise.
  const reading = useReading();
  const isUnread = isReadFirst && !reading.isDone;
  // On a phone on its side, what is seldom pressed scrolls along.
  const isLow = constants.devRealHeight < LOW;
  // Built once and placed once: above the main buttons, or at the end of the scrolling part on a
  // low screen.
  const further = others.map((other) => <Plain key={other.title} {...other} />);
  // The one way on for the form and for the main button in each of its looks. While the page is
  // unread it only scrolls, so submitting from a field can't skip the reading. Off and busy are
  // checked here too, because a submit from the form doesn't pass through the disabled button.
  const submit = () => {
    if (isUnread) reading.goOn();
    else if (next && !next.isOff && !next.isBusy) void next.run();
  };
  return (
    <View style={styles.fill}>
      <ControlsScroll
        {...(isReadFirst ? reading.props : { ref: scroller })}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[column, { flexGrow: 1, padding: l, gap: l }]}
      >
        {!isLow && picture}
        {!!title && (
          <View style={{ gap: s }}>
            <Text
              ref={heading}
              role="heading"
              aria-level={2}
              {...{ tabIndex: -1 }}
              style={[styles.title, { textAlign: 'center', outlineWidth: 0 }]}
            >
              {title}
            </Text>
            {!!text && <Text style={[styles.value, { textAlign: 'center' }]}>{text}</Text>}
          </View>
        )}
        <Form onSubmit={submit}>{children}</Form>
        {isLow && !waitsFor && further}
      </ControlsScroll>
      <View
        style={[column, { paddingHorizontal: l, paddingVertical: m, gap: s, pointerEvents: isSeen ? 'auto' : 'none' }]}
      >
        {waitsFor ? (
          <View role="status" style={[styles.row, styles.centred, { minHeight: constants.touch, gap: s }]}>
            <IconLoading style={styles.icon} />
            <Text style={[styles.value, { flexShrink: 1 }]}>{waitsFor}</Text>
          </View>
        ) : (
          <>
            {!isLow && further}
            <View style={[styles.row, { gap: m }]}>
              {back && <Plain title="Back" run={back} />}
              {next?.isDimmed && (
                <Touch
                  label={next.title}
                  onPress={submit}
                  style={[styles.button, { flex: 1, backgroundColor: constants.btnDisableBgColor }]}
                >
                  <Text style={[styles.button_text, { color: constants.warnColor }]}>{next.title}</Text>
                </Touch>
              )}
              {next && isUnread && (
                <Touch label="Read on" onPress={submit} style={[styles.button, { flex: 1 }]}>
                  <IconChevronDown style={[styles.icon, { color: constants.onActiveColor }]} />
                </Touch>
              )}
              {next && !next.isDimmed && !isUnread && (
                <Button
                  title={next.title}
                  onPress={submit}
                  loading={next.isBusy}
                  disabled={next.isOff}
                  style={{ flex: 1, paddingHorizontal: xl / 2 }}
                />
              )}
            </View>
          </>
        )}
      </View>
    </View>
  );
}

/** Follows how far a page has been scrolled. */
function useReading() {
  const page = useRef<ScrollView>(null);
  // Height is what is in sight, length the whole content, seen how far it has been scrolled. The
  // first two stay 0 until they are measured, and the end can't be reached before that. A page
  // that fits is done at once: 600 in sight and 500 long gives 0 + 600 >= 492.
  const [height, setHeight] = useState(0);
  const [length, setLength] = useState(0);
  const [seen, setSeen] = useState(0);
  // Fractions of a point are left over.
  const isAtEnd = length > 0 && height > 0 && seen + height >= length - 8;
  // Once true it stays true: scrolling back up, or content that grows later, doesn't bring "Read
  // on" back.
  const [isDone, setDone] = useState(false);
  // Set while rendering, so React renders again before showing the old state. The check for
  // !isDone keeps that from going round endlessly. With a length of 1000 and 600 in sight, it
  // happens from 392 on.
  if (isAtEnd && !isDone) setDone(true);
  return {
    isDone,
    // Goes on by four fifths of what is in sight: of 600 it moves 480, and the last 120 stay
    // visible as a place to read on from.
    goOn: () => page.current?.scrollTo({ y: seen + height * 0.8, animated: true }),
    props: {
      ref: page,
      scrollEventThrottle: 100,
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height),
      onContentSizeChange: (_width: number, size: number) => setLength(size),
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => setSeen(nativeEvent.contentOffset.y),
    },
  };
}

/**
 * The quiet button, for "Back" and the other ways on. While busy, the icon takes the place of the
 * title, but the label keeps the title for screen readers, and presses are off.
 */
function Plain({ title, run, isBusy, isOff }: StepAction) {
  const { styles, constants } = useLife();
  return (
    <Touch
      label={title}
      aria-busy={isBusy}
      disabled={isBusy || isOff}
      onPress={() => void run()}
      style={[styles.centred, { minHeight: constants.touch, paddingHorizontal: constants.space.m }]}
    >
      {isBusy ? (
        <IconLoading style={styles.icon} />
      ) : (
        <Text style={[styles.strong, { color: constants.activeInkColor, fontWeight: '600' }]}>{title}</Text>
      )}
    </Touch>
  );
}

/** How far people have come. */
export function StepProgress({ place, count }: { place: number; count: number }) {
  // The place counts from 0 and the spoken step from 1: place 1 of 4 reads "Step 2 of 4" and
  // colours the first two bars.
  const { constants } = useLife();
  const steps = Array.from({ length: count }, (_, step) => step);
  return (
    <View
      role="progressbar"
      aria-label={`Step ${place + 1} of ${count}`}
      aria-valuemin={1}
      aria-valuemax={count}
      aria-valuenow={place + 1}
      style={{ flexDirection: 'row', gap: constants.space.xs, padding: constants.space.s }}
    >
      {steps.map((step) => (
        <View
          key={step}
          style={{
            flex: 1,
            height: constants.space.xs,
            borderRadius: constants.space.xs / 2,
            backgroundColor: step <= place ? constants.activeInkColor : constants.secondaryTextColorDim,
          }}
        />
      ))}
    </View>
  );
}

/** Lines of a list in a step: they reach the edges. */
export function StepLines({ children }: PropsWithChildren) {
  // The negative margin takes back the padding of the same size around the content in StepBody.
  // The two have to change together.
  return <View style={{ marginHorizontal: -useLife().constants.space.l }}>{children}</View>;
}
