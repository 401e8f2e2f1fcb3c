import { Text, type TextStyle, View } from 'react-native';
import { useShownValue } from '../control/shownValue';
import { useLife } from '../theme/LifeTheme';
import { Touch } from './Touch';

interface RichCheckboxProps {
  title: string;
  value: boolean;
  /** The owner flips its own value. */
  onChangeFn: () => void;
  disabled?: boolean;
  /** Taps are ignored. */
  loading?: boolean;
  /** Whenever it changes, the box shows `value` again. */
  reset?: unknown;
  /** How the box is drawn: its side and border, their colour, and the tick's. */
  style?: {
    width?: number;
    border?: number;
    color?: string;
    fontSize?: number;
    fontWeight?: TextStyle['fontWeight'];
    highlight?: string;
  };
}

/** A box to tick, with its title. */
export function RichCheckbox({ title, value, onChangeFn, disabled, loading, reset, style = {} }: RichCheckboxProps) {
  const { constants } = useLife();
  const [shown, setShown] = useShownValue(value, reset);
  const { width = 24, border = 2, color = constants.btnActiveBgColor, highlight = 'white' } = style;
  const { fontSize = constants.font.strong, fontWeight = '700' } = style;
  const flip = () => {
    if (loading) return;
    setShown(!shown);
    onChangeFn();
  };
  return (
    <Touch
      role="checkbox"
      label={title}
      aria-checked={shown}
      aria-busy={loading}
      disabled={disabled}
      onPress={flip}
      style={row}
    >
      <View
        style={{
          alignItems: 'center',
          justifyContent: 'center',
          width,
          height: width,
          borderRadius: 5,
          borderWidth: border,
          borderColor: color,
          backgroundColor: shown ? color : 'transparent',
        }}
      >
        {shown && <Text style={{ color: highlight, fontSize, fontWeight, lineHeight: fontSize * 1.2 }}>✓</Text>}
      </View>
      <Text style={{ marginLeft: 5, fontSize: fontSize * 0.9, color: constants.secondaryTextColor }}>{title}</Text>
    </Touch>
  );
}

/** The touch area reaches ten points beyond box and title. */
const row = { flexDirection: 'row', alignItems: 'center', padding: 10, margin: -10 } as const;
