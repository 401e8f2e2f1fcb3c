/*
 * Draws a minus and a plus button that report changes and never a value: the owner holds the
 * number, applies what `onStep` gets and keeps it within its range. The minus button gets the
 * negated step, so both signs share the same code. A press sends one step; a long press sets a
 * flag that lasts until the finger lifts and gives `useIntervalFaster` its delay.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';

import { useIntervalFaster } from '../data';
import { IconLoading } from '../icons/life';
import { type LifeTheme, useLife } from '../theme/LifeTheme';
import { useOwnStyles } from '../theme/useOwnStyles';
import { Touch } from './Touch';

interface AdjustBtnsProps {
  /** What is set: "Dead band". */
  label?: string;
  /** A change waits for its confirmation. */
  loading?: boolean;
  step: number;
  /** Gets how much more it is to be, or less. */
  onStep: (change: number) => void;
}

/** Two buttons that look like one. */
export const pillParts = ({ styles, constants: { touch, font, secondaryTextColorDim } }: LifeTheme) =>
  ({
    pill: { ...styles.row, height: touch, borderRadius: touch / 2, overflow: 'hidden' },
    button: {
      ...styles.centred,
      width: Math.round(touch * 1.2),
      height: touch,
      borderRadius: touch / 2,
      outlineOffset: -4,
    },
    sign: { ...styles.icon, fontSize: font.large, lineHeight: touch, height: touch, textAlign: 'center' },
    line: { ...styles.value, color: secondaryTextColorDim },
  }) as const;

/** "-" and "+" beside a number. A held button changes it ten times as fast. */
export function AdjustBtns({ label = 'value', loading, step, onStep }: AdjustBtnsProps) {
  const { constants } = useLife();
  const own = useOwnStyles(pillParts);
  // Both buttons unmount here, so one that was held loses its flag and starts unheld afterwards.
  if (loading) {
    return (
      <View role="group" aria-label={label} aria-busy>
        <IconLoading style={own.sign} />
      </View>
    );
  }
  return (
    <View role="group" aria-label={label} style={[own.pill, { backgroundColor: constants.btnDisableBgColor }]}>
      <StepButton label={`Decrease ${label}`} sign="-" step={-step} onStep={onStep} />
      <Text aria-hidden style={own.line}>
        |
      </Text>
      <StepButton label={`Increase ${label}`} sign="+" step={step} onStep={onStep} />
    </View>
  );
}

interface StepButtonProps extends Pick<AdjustBtnsProps, 'step' | 'onStep'> {
  label: string;
  sign: string;
}

function StepButton({ label, sign, step, onStep }: StepButtonProps) {
  // Styles are kept by the identity of `pillParts`, so both buttons and the pill share one set; a
  // function written inline would make new ones at each drawing.
  const own = useOwnStyles(pillParts);
  const [held, setHeld] = useState(false);
  // With a step of 0.5 each call sends 5, or -5 from the minus button. A step of 0 gets no delay,
  // even while held.
  useIntervalFaster(() => onStep(10 * step), held && step ? 200 : undefined);
  return (
    <Touch
      label={label}
      onPress={() => onStep(step)}
      onLongPress={() => setHeld(true)}
      onPressOut={() => setHeld(false)}
      style={own.button}
      pressedStyle={{ backgroundColor: 'white' }}
    >
      <Text style={own.sign}>{sign}</Text>
    </Touch>
  );
}
