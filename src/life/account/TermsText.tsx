/*
 * Draws the terms, a loading sign or a retry button, with no state of its own: the caller passes
 * in what `useTerms` returns.
 */
import { Text, View } from 'react-native';

import type { useTerms } from '../../account/useTerms';
import { IconLoading } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import { Button } from '../../widgets/Touch';

export function TermsText({ text, isLoading, load }: ReturnType<typeof useTerms>) {
  const { styles, constants } = useLife();
  // Text comes first, so terms already there stay visible during another load. An empty text
  // counts as none.
  if (text) return <Text style={styles.text}>{text}</Text>;
  return (
    <View style={[styles.centred, { gap: constants.space.m, minHeight: 2 * constants.touch }]}>
      {isLoading ? (
        <View role="status" aria-label="Loading">
          <IconLoading style={styles.icon_large} />
        </View>
      ) : (
        <>
          <Text style={styles.value}>The terms couldn't be loaded.</Text>
          <Button title="Try Again" onPress={() => void load()} />
        </>
      )}
    </View>
  );
}
