import { View } from 'react-native';

import { IconACMode } from '../../icons/life';
import { getACUnitModeNameWithUnitBrand } from '../../protocol/words/acNames';
import { useLife } from '../../theme/LifeTheme';
import { ChoiceTiles } from '../ChoiceTiles';

interface ACModeButtonsProps {
  value: string;
  /** In the order of display. */
  modeArr: readonly string[];
  /** A chosen mode waits for its confirmation. */
  loading?: boolean;
  unitbrand?: string;
  setValue: (mode: string) => void;
}

/** One tile for each mode of an AC unit. */
export function ACModeButtons({ value, modeArr, loading, unitbrand, setValue }: ACModeButtonsProps) {
  const { styles, constants } = useLife();
  const { width, margin } = styles.option;
  // Beside the panel’s tiles they have no more room than a dial.
  const row = constants.isWide ? styles.main_controlpanel_wheelrow : styles.main_controlpanel_selectrow;
  const room = Math.min(row.width, constants.noOfBlocksPerRow * (width + 2 * margin));
  const nameOf = (mode: string) => getACUnitModeNameWithUnitBrand(mode, unitbrand);
  return (
    <View style={{ width: room }}>
      <ChoiceTiles
        label="Mode"
        choices={modeArr.map((mode) => [mode, nameOf(mode)])}
        chosen={value}
        onChoose={setValue}
        icon={(mode) => <IconACMode mode={nameOf(mode)} loading={loading && mode === value} />}
        disabled={loading}
      />
    </View>
  );
}
