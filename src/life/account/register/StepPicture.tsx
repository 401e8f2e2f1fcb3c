/*
 * Draws icons in raised circles side by side, with a short line before each but the first. A given
 * light becomes a small dot on the last circle. The whole picture is hidden from screen readers,
 * so whatever it tells has to be in the step's text too.
 */
import type { ComponentType } from 'react';
import { View } from 'react-native';

import type { LifeIconProps } from '../../../icons/life';
import { useLife } from '../../../theme/LifeTheme';

interface Props {
  /** From left to right; a line joins them. */
  icons: readonly ComponentType<LifeIconProps>[];
  /** The small light on the last one. */
  light?: string;
}

/** What is to be done, as a picture. */
export function StepPicture({ icons, light }: Props) {
  const { styles, constants } = useLife();
  const { m } = constants.space;
  const side = 72 * constants.zoomfactor;
  return (
    <View aria-hidden style={[styles.row, { justifyContent: 'center', paddingVertical: m }]}>
      {icons.map((Icon, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they never change places
        <View key={place} style={styles.row}>
          {place > 0 && <View style={{ width: side / 2, height: 2, backgroundColor: constants.activeInkColor }} />}
          <View style={[styles.centred, styles.raised, { width: side, height: side, borderRadius: side / 2 }]}>
            <Icon style={{ width: side / 2, height: side / 2, color: constants.activeInkColor }} />
            {light && place === icons.length - 1 && (
              <View
                style={{
                  position: 'absolute',
                  right: side / 12,
                  top: side / 12,
                  width: side / 5,
                  height: side / 5,
                  borderRadius: side / 10,
                  backgroundColor: light,
                }}
              />
            )}
          </View>
        </View>
      ))}
    </View>
  );
}
