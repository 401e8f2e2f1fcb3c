/*
 * Puts the frame around a step: header, progress and body, kept clear of the keyboard and of the
 * screen's insets. The chapter and the place in it come from the route through useStep, so a step
 * passes only its own body. A chapter of a single step shows no progress.
 */
import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { AboveKeyboard } from '../../../frames/AboveKeyboard';
import { StepBody, type StepBodyProps, StepProgress } from '../../../frames/form/StepBody';
import { StepHeader } from '../../../frames/form/StepHeader';
import { useLifeNavigation } from '../../../state/navigation';
import { useLife } from '../../../theme/LifeTheme';
import { useStep } from './steps';

/** One step of the way to an account and a linked hub. */
export function StepPage({ children, ...body }: PropsWithChildren<Omit<StepBodyProps, 'back'>>) {
  const { styles, constants } = useLife();
  const { chapter, place, count } = useStep();
  // Back is handed on only if there is a page to return to; otherwise the body gets undefined.
  const { goBack, canGoBack } = useLifeNavigation();
  const { right, bottom, left } = constants.insets;
  return (
    <View style={[styles.main, { paddingRight: right, paddingBottom: bottom, paddingLeft: left }]}>
      <StepHeader title={chapter} />
      <AboveKeyboard>
        {count > 1 && <StepProgress place={place} count={count} />}
        <StepBody back={canGoBack() ? goBack : undefined} {...body}>
          {children}
        </StepBody>
      </AboveKeyboard>
    </View>
  );
}
