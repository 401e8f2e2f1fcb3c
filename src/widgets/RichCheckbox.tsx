/*
 * Draws a checkbox whose box and title form one touch target, and holds no state: a tap merely
 * calls `onChange`, and the tick changes once the owner passes a new `value`.
 */
import { Text, View } from 'react-native';
import { useLife } from '../theme/LifeTheme';
import { Touch } from './Touch';

interface RichCheckboxProps {
  /**
   * Stands beside the box and is also the spoken label of the whole control.
   */
  title: string;
  value: boolean;
  /** The owner flips its own value. */
  onChange: () => void;
}

/**
 * Width and height of the box. React Native counts the border as part of them, so a border of 2
 * leaves 20 by 20 for the tick.
 */
const SIDE = 24;

/** A box to tick, with its title. */
export function RichCheckbox({ title, value, onChange }: RichCheckboxProps) {
  const { constants } = useLife();
  const { activeInkColor, btnActiveBgColor, onActiveColor, secondaryTextColor, font } = constants;
  return (
    <Touch role="checkbox" label={title} aria-checked={value} onPress={onChange} style={row}>
      <View
        style={{
          alignItems: 'center',
          justifyContent: 'center',
          width: SIDE,
          height: SIDE,
          borderRadius: 5,
          borderWidth: 2,
          borderColor: activeInkColor,
          backgroundColor: value ? btnActiveBgColor : 'transparent',
        }}
      >
        {value && (
          <Text
            style={{ color: onActiveColor, fontSize: font.strong, fontWeight: '700', lineHeight: font.strong * 1.2 }}
          >
            ✓
          </Text>
        )}
      </View>
      <Text style={{ marginLeft: 5, fontSize: font.strong * 0.9, color: secondaryTextColor }}>{title}</Text>
    </Touch>
  );
}

/** The touch area reaches ten points beyond box and title. */
const row = { flexDirection: 'row', alignItems: 'center', padding: 10, margin: -10 } as const;
