/*
 * Puts the first waiting question on a card and ends it with the text of the pressed button, or
 * with none when it is dismissed. The others wait in the store until that one is gone. A press
 * counts only while the question still stands and has been seen long enough.
 */
import { View } from 'react-native';

import { endQuestion, useQuestions } from '../../control/questions';
import { useLastOf } from '../../control/shownValue';
import { useIsSeen } from '../../control/useIsSeen';
import { useLife } from '../../theme/LifeTheme';
import { ModalCard, ModalOption } from '../layers';

interface AlertHostProps {
  /** A question takes no answer before: whoever taps twice has seen only the first of two. */
  seenAfter?: number;
}

/** Shows what `ask` asks. Mounted once, at the root. */
export function AlertHost({ seenAfter }: AlertHostProps) {
  const { styles, constants } = useLife();
  const question = useQuestions((waiting) => waiting[0]);
  // Keeps the last question's texts on the card while it goes, when `question` is already
  // undefined.
  const shown = useLastOf(question);
  const isSeen = useIsSeen(question, seenAfter);
  if (!shown) return null;

  const close = (button?: string) => question && isSeen && endQuestion(question, button);
  const { title, buttons, options } = shown;
  const dismiss = options.dismissable ? () => close() : undefined;
  // Two short texts share a row: "Leave" and "Stay" do, but one of 15 characters or a third button
  // puts them all under one another.
  const sideBySide = buttons.length === 2 && buttons.every((button) => button.length <= 14);

  return (
    <ModalCard
      visible={!!question}
      title={title}
      subtitle={options.message}
      onBack={() => dismiss?.()}
      onPressOutside={dismiss}
    >
      <View style={[sideBySide && styles.row, { pointerEvents: isSeen ? 'auto' : 'none' }]}>
        {buttons.map((button) => (
          <ModalOption
            key={button}
            title={button}
            onPress={() => close(button)}
            color={button === options.destructive ? constants.dangerColor : undefined}
            style={sideBySide && styles.fill}
          />
        ))}
      </View>
    </ModalCard>
  );
}
