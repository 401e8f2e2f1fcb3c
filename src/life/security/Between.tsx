/*
 * Draws a text between a previous and a next button. It keeps no state: whoever uses it passes the
 * new text and handlers after a step.
 */
import { Text, View } from 'react-native';

import { IconLeft, IconRight } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import { Touch } from '../../widgets/Touch';

interface Props {
  /** What is stepped through. */
  name: string;
  /**
   * Its element is a polite live region, so screen readers announce a change, and its minimum
   * width keeps the buttons in place while short texts change.
   */
  text: string;
  /**
   * False or undefined marks the end: the button stays, dimmed and disabled. So `index > 0 &&
   * goBack` can be passed as it is.
   */
  back: (() => void) | false | undefined;
  forward: (() => void) | false | undefined;
}

/** A text between the ways to the one before and the one after it. */
export function Between({ name, text, back, forward }: Props) {
  const { styles, constants } = useLife();
  return (
    <View style={[styles.row, { justifyContent: 'center' }]}>
      <Touch
        label={`Previous ${name}`}
        disabled={!back}
        onPress={back || null}
        style={[styles.touch, !back && { opacity: 0.3 }]}
      >
        <IconLeft style={styles.icon} />
      </Touch>
      <Text aria-live="polite" style={[styles.strong, { minWidth: constants.touch * 3, textAlign: 'center' }]}>
        {text}
      </Text>
      <Touch
        label={`Next ${name}`}
        disabled={!forward}
        onPress={forward || null}
        style={[styles.touch, !forward && { opacity: 0.3 }]}
      >
        <IconRight style={styles.icon} />
      </Touch>
    </View>
  );
}
