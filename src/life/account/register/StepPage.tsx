import type { PropsWithChildren, ReactNode, Ref } from 'react';
import { type ScrollView, Text, View } from 'react-native';

import { Form } from '../../../platform/Form';
import { useLifeNavigation } from '../../../state/navigation';
import { useLife } from '../../../theme/LifeTheme';
import { ControlsScroll } from '../../../widgets/ControlsScroll';
import { Button, Touch } from '../../../widgets/Touch';
import { RegisterHeader } from '../RegisterHeader';
import { useStep } from './steps';

interface Action {
  title: string;
  run: () => unknown;
  isBusy?: boolean;
  isOff?: boolean;
  /** Something else comes first: it only points to that. */
  isDimmed?: boolean;
}

interface Props {
  title: string;
  text?: string;
  picture?: ReactNode;
  /** What the step is for. */
  next?: Action;
  /** Other ways on. */
  others?: readonly Action[];
  scroller?: Ref<ScrollView>;
}

/** One step of the way to an account and a linked hub: one thought, and the buttons that lead on and back. */
export function StepPage({ title, text, picture, next, others = [], scroller, children }: PropsWithChildren<Props>) {
  const { styles, constants } = useLife();
  const { chapter } = useStep();
  const { goBack, canGoBack } = useLifeNavigation();
  const { s, m, l, xl } = constants.space;
  const column = { width: '100%', maxWidth: 480 * constants.zoomfactor, alignSelf: 'center' } as const;
  const submit = () => {
    if (next && !next.isOff && !next.isBusy) void next.run();
  };
  return (
    <View style={[styles.main, { paddingBottom: constants.insets.bottom }]}>
      <RegisterHeader title={chapter} />
      <Progress />
      <ControlsScroll ref={scroller} contentContainerStyle={[column, { flexGrow: 1, padding: l, gap: l }]}>
        {picture}
        <View style={{ gap: s }}>
          <Text role="heading" aria-level={2} style={[styles.title, { textAlign: 'center' }]}>
            {title}
          </Text>
          {!!text && <Text style={[styles.value, { textAlign: 'center' }]}>{text}</Text>}
        </View>
        <Form onSubmit={submit}>{children}</Form>
      </ControlsScroll>
      <View style={[column, { paddingHorizontal: l, paddingVertical: m, gap: s }]}>
        {others.map((other) => (
          <Plain key={other.title} {...other} />
        ))}
        <View style={[styles.row, { gap: m }]}>
          {canGoBack() && <Plain title="Back" run={goBack} />}
          {next?.isDimmed && (
            <Touch
              label={next.title}
              onPress={submit}
              style={[styles.main_button, { flex: 1, backgroundColor: constants.btnDisableBgColor }]}
            >
              <Text style={[styles.main_button_text, { color: constants.warnColor }]}>{next.title}</Text>
            </Touch>
          )}
          {next && !next.isDimmed && (
            <Button
              title={next.title}
              onPress={submit}
              loading={next.isBusy}
              disabled={next.isOff}
              style={{ flex: 1, paddingHorizontal: xl / 2 }}
            />
          )}
        </View>
      </View>
    </View>
  );
}

function Plain({ title, run, isBusy, isOff }: Action) {
  const { styles, constants } = useLife();
  return (
    <Touch
      label={title}
      aria-busy={isBusy}
      disabled={isBusy || isOff}
      onPress={() => void run()}
      style={[styles.centred, { minHeight: constants.touch, paddingHorizontal: constants.space.m }]}
    >
      <Text style={[styles.strong, { color: constants.btnActiveBgColor, fontWeight: '600' }]}>{title}</Text>
    </Touch>
  );
}

/** How far people have come. */
function Progress() {
  const { constants } = useLife();
  const { place, count } = useStep();
  if (count < 2) return null;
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
            backgroundColor: step <= place ? constants.btnActiveBgColor : constants.secondaryTextColorDim,
          }}
        />
      ))}
    </View>
  );
}
