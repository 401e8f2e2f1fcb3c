import type { ReactNode } from 'react';
import { View } from 'react-native';

import { IconMinus, IconPlus } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import { Touch } from '../../widgets/Touch';

interface Props {
  /** What is set: "setpoint". */
  name: string;
  /** Without it there is nothing to step: the buttons keep their places empty. */
  onStep?: (direction: 1 | -1) => void;
  /** A change waits for its confirmation. */
  waits?: boolean;
  children: ReactNode;
}

/** A dial or another control between a "-" and a "+" button. */
export function StepRow({ name, onStep, waits, children }: Props) {
  const { styles } = useLife();
  const button = styles.main_controlpanel_minusplus;
  const step = (direction: 1 | -1) => {
    if (!onStep) return <View style={{ width: button.width }} />;
    const Icon = direction > 0 ? IconPlus : IconMinus;
    return (
      <Touch
        label={`${direction > 0 ? 'Increase' : 'Decrease'} ${name}`}
        disabled={waits}
        onPress={() => onStep(direction)}
        style={[button, waits && { opacity: 0.5 }]}
      >
        <Icon style={styles.icon} />
      </Touch>
    );
  };
  return (
    <View style={styles.main_controlpanel_wheelrow}>
      {step(-1)}
      {children}
      {step(1)}
    </View>
  );
}
