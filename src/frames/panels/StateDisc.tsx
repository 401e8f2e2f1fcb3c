import type { PropsWithChildren } from 'react';
import { Text, View } from 'react-native';

import { type Icon, styled } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import { useDialSize } from '../../widgets/dials/useDialSize';

interface Props {
  icon: Icon;
  /** The icon is a picture that shows the state, too. */
  isPicture?: boolean;
  /** The icon's; grey by default. */
  color?: string;
  /** The component's state in a word or two. */
  title: string;
  /** Empty: its place is kept for later. */
  note?: string;
}

interface RingProps {
  size: number;
  /** Grey by default. */
  color?: string;
}

/** A disc lies flat: only what is raised is pressed, and orders are given by the buttons below. */
export function Ring({ size, color, children }: PropsWithChildren<RingProps>) {
  const { styles, constants } = useLife();
  const ring = {
    width: size,
    height: size,
    borderRadius: size / 2,
    borderWidth: Math.max(2, Math.round(size / 100)),
    borderColor: color ?? constants.idleColor,
  };
  return <View style={[styles.centred, ring]}>{children}</View>;
}

/** Stands where other panels have their dial, and is as large: what the component is, and how it is. */
export function StateDisc({ icon, isPicture, color, title, note }: Props) {
  const { styles, constants } = useLife();
  const { width, height, outer } = useDialSize();
  const side = outer * (isPicture ? 0.6 : 0.36);
  const text = { maxWidth: outer * 0.84, textAlign: 'center' } as const;
  return (
    <View style={[styles.centred, { width, height }]}>
      <Ring size={outer} color={color}>
        {styled(icon, { width: side, height: side, color: color ?? constants.secondaryTextColor })}
        <Text
          numberOfLines={2}
          allowFontScaling={false}
          style={{ ...text, fontSize: outer * (title.length > 8 ? 0.1 : 0.12), color: constants.primaryTextColor }}
        >
          {title}
        </Text>
        {note !== undefined && (
          <Text
            numberOfLines={3}
            allowFontScaling={false}
            style={{ ...text, fontSize: outer * 0.078, color: constants.secondaryTextColor }}
          >
            {note || ' '}
          </Text>
        )}
      </Ring>
    </View>
  );
}
