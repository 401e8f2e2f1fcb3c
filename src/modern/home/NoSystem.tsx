/*
 * Fills the home while it has no systems to show. A reason found in the app state appears at once;
 * without one, a loading line stays until the search has used up its time, and then a message says
 * that no device was found. Searching again restarts that wait and asks for the local list anew.
 */
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';

import { refresh } from '../../data';
import { IconLoading } from '../../icons/life';
import { type AppState, useApp } from '../../state/app';
import { useLifeNavigation } from '../../state/navigation';
import { useModern } from '../../theme/modern';
import { Touch } from '../../widgets/Touch';
import { Logo } from '../Logo';

/** A search that takes longer has found nothing. */
const GIVES_UP = 30_000;

/** Why the home is empty. Undefined while it may only be late. */
function reasonOf({ localBridge, signedIn }: AppState): string | undefined {
  // Tested before the sign-in, so a missing permission is the reason shown when both apply.
  if (localBridge === 'NeedLocalNetwork') return 'Local Network permission not granted';
  // Only false counts as signed out: while signedIn is undefined there is no reason, and the
  // loading line stays.
  return signedIn === false ? 'Sign in to see your home.' : undefined;
}

/** Stands in place of the systems while there are none. */
export function NoSystem() {
  const { styles } = useModern();
  const { navigate } = useLifeNavigation();
  const reason = useApp(reasonOf);
  const [search, setSearch] = useState(1);
  const [isLate, setLate] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each search has its time
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), GIVES_UP);
    // Without this, the timer of an earlier search could mark the next one as late.
    return () => clearTimeout(timer);
  }, [search]);
  const searchAgain = () => {
    setLate(false);
    // The new number reruns the effect, which drops the old timer and gives this search its own 30
    // seconds.
    setSearch(search + 1);
    void refresh(['AllLocal']);
  };

  return (
    <View style={[styles.fill, styles.centred, { gap: 24, padding: 24 }]}>
      <Logo width={174} />
      {reason || isLate ? (
        <>
          <Text role="status" style={[styles.text, { textAlign: 'center' }]}>
            {reason ?? "We can't find any device in your network."}
          </Text>
          <Touch label="Go to Your Account" onPress={() => navigate('LifeAccount')} style={styles.buttonSelected}>
            <Text style={styles.buttonText}>Go to Your Account</Text>
          </Touch>
          <Touch label="Search Again" onPress={searchAgain} style={styles.button}>
            <Text style={styles.buttonText}>Search Again</Text>
          </Touch>
        </>
      ) : (
        <View role="status" style={[styles.row, { gap: 8 }]}>
          <IconLoading style={styles.icon} />
          <Text style={styles.text}>Loading devices...</Text>
        </View>
      )}
    </View>
  );
}
