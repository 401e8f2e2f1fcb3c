import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { brand } from '../../brand/brand';
import { useNativeEvent } from '../../data';
import { Splash } from '../../frames/Splash';
import { LoadingBar } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';

/** The brand, and beneath it what the app is doing meanwhile. */
export function NuScreenLoading() {
  const { styles, constants } = useLife();
  const { m, xl } = constants.space;
  const [line, setLine] = useState('');
  useNativeEvent('onLoadinglineUpdated', setLine);
  return (
    <View style={styles.main}>
      <Splash />
      {line !== '' && (
        // Coming and going, it leaves the brand where it is.
        <View role="status" style={[StyleSheet.absoluteFill, styles.centred, { pointerEvents: 'none' }]}>
          <View style={[styles.centred, { height: 0, marginTop: brand.brandStyles.menuLogo.height + 3 * xl, gap: m }]}>
            <Text style={styles.value}>{line}</Text>
            <LoadingBar style={{ width: 160, height: 4, color: constants.secondaryTextColorDim15 }} />
          </View>
        </View>
      )}
    </View>
  );
}
