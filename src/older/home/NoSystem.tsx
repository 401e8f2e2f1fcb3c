import { useState } from 'react';
import { Text, View } from 'react-native';

import { useBusy } from '../../control/useBusy';
import { extraScanDevices, refresh, sleep, useWhileShown } from '../../data';
import { IconLoading } from '../../icons/life';
import { type AppState, useApp } from '../../state/app';
import { useLifeNavigation } from '../../state/navigation';
import { useOlder } from '../../theme/older';
import { Touch } from '../../widgets/Touch';
import { Logo } from '../Logo';

/** Who has found nothing until then won't. */
const GIVES_UP = 30_000;
/** What answers to a search does so within this time. */
const SEARCH = 5000;

/** Why the home is empty. Undefined while it may only be late. */
function reasonOf({ nearby, signedIn }: AppState): string | undefined {
  if (nearby === 'notAllowed') return 'Local Network permission not granted';
  return signedIn === false ? 'Sign in to see your home.' : undefined;
}

/** Stands in place of the systems while there are none. */
export function NoSystem({ isHidden }: { isHidden: boolean }) {
  const { styles } = useOlder();
  const { navigate } = useLifeNavigation();
  const reasonToWait = useApp(reasonOf);
  const reason = isHidden ? 'All systems are hidden. The settings bring them back.' : reasonToWait;
  const [way, page] = isHidden
    ? (['Settings', 'LifeDevices'] as const)
    : (['Go to Your Account', 'LifeAccount'] as const);
  const [isLate, setLate] = useState(false);
  const [isSearching, during] = useBusy();
  // Nothing is read behind another page: whoever comes back from there begins to wait.
  useWhileShown(() => {
    const timer = setTimeout(() => setLate(true), GIVES_UP);
    return () => clearTimeout(timer);
  });
  const searchAgain = () => void during(Promise.all([extraScanDevices(), refresh(['AllLocal']), sleep(SEARCH)]));

  return (
    <View style={[styles.fill, styles.centred, { gap: 24, padding: 24 }]}>
      <Logo width={174} />
      {!isSearching && (reason || isLate) ? (
        <>
          <View role="status" style={[styles.centred, { gap: 8 }]}>
            {!reason && <Text style={styles.title}>No Local Device</Text>}
            <Text style={[styles.text, { textAlign: 'center' }]}>
              {reason ?? "We can't find any device in your network."}
            </Text>
          </View>
          <Touch label={way} onPress={() => navigate(page)} style={styles.buttonSelected}>
            <Text style={styles.buttonText}>{way}</Text>
          </Touch>
          {!isHidden && (
            <Touch label="Search Again" onPress={searchAgain} style={styles.button}>
              <Text style={styles.buttonText}>Search Again</Text>
            </Touch>
          )}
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
