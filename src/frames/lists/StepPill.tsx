import { Text, View } from 'react-native';

import { IconLoading, IconMinus, IconPlus } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import type { LifeConstants } from '../../theme/lifeConstants';
import { Touch } from '../../widgets/Touch';

/** What is set in a line itself, a step at a time. */
export interface Steps {
  onStep(direction: 1 | -1): void;
  /** It has no effect at present: a press asks whether it should. */
  isIdle?: boolean;
  /** A change waits for its confirmation. */
  waits: boolean;
}

interface Props extends Steps {
  /** What is set: "Kitchen setpoint". */
  label: string;
  value: string;
}

/** A value between "-" and "+". Nothing but the value catches the eye: there is one in every line. */
export function StepPill({ label, value, onStep, isIdle, waits }: Props) {
  const { styles, constants } = useLife();
  const { touch, space, btnDisableBgColor, secondaryTextColorDim } = constants;
  // They fill the height of their line.
  const reach = {
    width: stepWidth(constants),
    height: touch + 2 * space.s,
    marginVertical: -space.s,
    outlineOffset: -4,
  };
  const step = (direction: 1 | -1) => {
    const Icon = direction < 0 ? IconMinus : waits ? IconLoading : IconPlus;
    return (
      <Touch
        label={`${direction > 0 ? 'Increase' : 'Decrease'} ${label}`}
        disabled={waits}
        onPress={() => onStep(direction)}
        style={[styles.centred, reach]}
      >
        <Icon style={[styles.icon, isIdle && { color: secondaryTextColorDim }, waits && { opacity: 0.5 }]} />
      </Touch>
    );
  };
  return (
    <View
      role="group"
      aria-label={label}
      aria-busy={waits}
      style={[styles.row, { borderRadius: touch / 2 }, !isIdle && { backgroundColor: btnDisableBgColor }]}
    >
      {step(-1)}
      <Text
        aria-live="polite"
        style={[isIdle ? styles.value : styles.strong, { width: valueWidth(constants), textAlign: 'center' }]}
      >
        {value}
      </Text>
      {step(1)}
    </View>
  );
}

const stepWidth = ({ touch, space }: LifeConstants) => touch + space.m;
const valueWidth = ({ font, letters }: LifeConstants) => font.strong * letters * 3.6;

/** The pill's width, which values that can't be stepped have, too: all stand below each other. */
export const useStepPillWidth = (): number => {
  const { constants } = useLife();
  return 2 * stepWidth(constants) + valueWidth(constants);
};
