import { Text, View } from 'react-native';

import { IconACMode } from '../../icons/life';
import { getACUnitModeNameWithUnitBrand } from '../../protocol/words/acNames';
import { useLife } from '../../theme/LifeTheme';
import { Touch } from '../Touch';

interface ACModeButtonsProps {
  value: string;
  /** In the order of display. */
  modeArr: readonly string[];
  /** A chosen mode waits for its confirmation. */
  loading?: boolean;
  unitbrand?: string;
  setValueFn: (mode: string) => void;
}

/** One tile for each mode of an AC unit. */
export function ACModeButtons({ value, modeArr, loading, unitbrand, setValueFn }: ACModeButtonsProps) {
  const { styles, constants } = useLife();
  const active = constants.btnActiveBgColor;
  const { width, margin } = styles.option;
  const perRow = constants.noOfBlocksPerRow;
  // Beside a small dial, three stand in a row all the same.
  const room = Math.min(styles.main_controlpanel_selectrow.width, perRow * (width + 2 * margin));

  return (
    <View role="radiogroup" aria-label="Mode" style={[styles.option_row, { width: room }]}>
      {modeArr.map((mode) => {
        const isActive = mode === value;
        const name = getACUnitModeNameWithUnitBrand(mode, unitbrand);
        return (
          <Touch
            key={mode}
            label={name}
            role="radio"
            aria-checked={isActive}
            disabled={loading}
            onPress={() => setValueFn(mode)}
            style={[styles.option, isActive && { backgroundColor: active }]}
          >
            <IconACMode
              mode={name}
              loading={loading && isActive}
              style={[styles.option_icon, isActive && { color: 'white' }]}
            />
            <Text style={[styles.option_text, isActive && { color: 'white' }]}>{name}</Text>
          </Touch>
        );
      })}
      {modeArr.length % perRow === 2 && (
        <View style={[styles.option, { backgroundColor: 'transparent', boxShadow: 'none' }]} />
      )}
    </View>
  );
}
