import type { ReactNode } from 'react';
import { View } from 'react-native';

import { IconMinus, IconPlus } from '../icons/life';
import { useLife } from '../theme/LifeTheme';
import { Touch } from '../widgets/Touch';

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
  const { styles, constants } = useLife();
  const side = constants.touch;
  const button = {
    ...styles.centred,
    width: side,
    height: side,
    borderRadius: side / 2,
    backgroundColor: constants.btnBgColor,
    opacity: waits ? 0.5 : 1,
  };
  const step = (direction: 1 | -1) => {
    if (!onStep) return <View style={{ width: side }} />;
    const Icon = direction > 0 ? IconPlus : IconMinus;
    return (
      <Touch
        label={`${direction > 0 ? 'Increase' : 'Decrease'} ${name}`}
        disabled={waits}
        onPress={() => onStep(direction)}
        style={button}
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
