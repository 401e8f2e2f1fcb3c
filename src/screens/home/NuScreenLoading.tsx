import { useState } from 'react';
import { Text, View } from 'react-native';

import { useNativeEvent } from '../../data/useNativeEvent';
import { LoadingBar, LogoMenu } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import type { Stage } from './startUp';

/** The brand's picture, and what the app is doing meanwhile. */
export function NuScreenLoading({ stage }: { stage: Stage }) {
  const { styles, constants } = useLife();
  const [line, setLine] = useState('');
  useNativeEvent('onLoadinglineUpdated', setLine);
  return (
    <View style={[styles.main, styles.main_centered, { gap: constants.space.xl }]}>
      <LogoMenu style={{ width: 138, height: 70, color: constants.btnActiveBgColor }} />
      {stage === 'loading' && line !== '' && (
        <>
          <Text style={styles.value}>{line}</Text>
          <LoadingBar />
        </>
      )}
    </View>
  );
}
