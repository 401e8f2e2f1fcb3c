import { useState } from 'react';
import { Text, View } from 'react-native';

import { life, useIntervalFaster } from '../data';
import { IconLoading } from '../icons/life';
import { useLife } from '../theme/LifeTheme';
import { Touch } from './Touch';

interface AdjustBtnsProps {
  /** What is set: "Dead band". */
  label?: string;
  /** A change waits for its confirmation. */
  loading?: boolean;
  step: number;
  /** Gets signed changes, and `codeActionCommit` after each tap or held button. `useStepper` answers it. */
  actionfn: (change: number) => void;
}

/** "-" and "+" beside a number. A held button changes it ten times as fast. */
export function AdjustBtns({ label = 'value', loading, step, actionfn }: AdjustBtnsProps) {
  const { styles } = useLife();
  if (loading) {
    return (
      <View role="group" aria-label={label} aria-busy>
        <IconLoading style={styles.main_setting_adjustbtns_text} />
      </View>
    );
  }
  return (
    <View role="group" aria-label={label} style={styles.main_setting_adjustbtns}>
      <StepButton label={`Decrease ${label}`} sign="-" step={-step} actionfn={actionfn} />
      <Text style={styles.main_setting_adjustbtns_seperator}>|</Text>
      <StepButton label={`Increase ${label}`} sign="+" step={step} actionfn={actionfn} />
    </View>
  );
}

function StepButton({
  label,
  sign,
  step,
  actionfn,
}: {
  label: string;
  sign: string;
  step: number;
  actionfn: (change: number) => void;
}) {
  const { styles } = useLife();
  const [held, setHeld] = useState(false);
  useIntervalFaster(() => actionfn(10 * step), held && step ? 200 : undefined);

  const tap = () => {
    actionfn(step);
    actionfn(life.codeActionCommit);
  };
  const letGo = () => {
    if (!held) return;
    setHeld(false);
    actionfn(life.codeActionCommit);
  };
  return (
    <Touch
      label={label}
      onPress={tap}
      onLongPress={() => setHeld(true)}
      onPressOut={letGo}
      style={styles.main_setting_adjustbtns_block}
      pressedStyle={{ backgroundColor: 'white' }}
    >
      <Text style={styles.main_setting_adjustbtns_text}>{sign}</Text>
    </Touch>
  );
}
