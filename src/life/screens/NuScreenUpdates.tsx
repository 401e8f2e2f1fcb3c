/*
 * Asks a hub for its firmware and shows a card for each update that fits the answer. The list of
 * updates has three states that decide what is drawn: undefined shows the loading sign, an empty
 * list the note that there is none, and a filled one the cards. A card also needs the hub's row,
 * which comes with the route.
 */
import { useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { loadFirmware } from '../../devices/firmware';
import { updatesFor } from '../../devices/firmwareUpdates';
import { IconLoading, IconNoUpdateAndPlus } from '../../icons/life';
import type { Row } from '../../protocol';
import type { LifeRoutes } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { ControlsScroll } from '../../widgets/ControlsScroll';
import { EmptyPage } from '../../widgets/EmptyPage';
import { UpdateCard } from '../devices/UpdateCard';
import { ScreenFrame } from './ScreenFrame';

/** What there is for the hub as the page opens. Undefined until the hub has answered: once updated, it shows as installed. */
function useUpdates(row: Row | undefined) {
  // Without a row there is nobody to ask, so the state starts with a finished list; undefined
  // would leave the loading sign there for good.
  const [updates, setUpdates] = useState(row ? undefined : updatesFor(''));
  useEffect(() => {
    // The list is worked out once per answer and then kept, so a card stays while its update runs.
    // Only another row object asks again.
    if (row) void loadFirmware(row).then((firmware) => setUpdates(updatesFor(firmware)));
  }, [row]);
  return updates;
}

/** New firmware for a hub. */
export function NuScreenUpdates() {
  const { styles } = useLife();
  // A route opened without params gives an undefined row, and then no firmware is loaded.
  const { args: row } = (useRoute().params as LifeRoutes['LifeUpdates']) ?? {};
  const updates = useUpdates(row);
  return (
    <ScreenFrame title="Updates">
      {!updates && (
        <View role="status" aria-label="Loading" style={styles.main_centered}>
          <IconLoading style={styles.icon_large} />
        </View>
      )}
      {updates?.length === 0 && <EmptyPage icon={IconNoUpdateAndPlus} text="No online update available." />}
      {row && updates && updates.length > 0 && (
        <ControlsScroll showsVerticalScrollIndicator={false}>
          {updates.map((update) => (
            <UpdateCard key={update.file} row={row} update={update} />
          ))}
        </ControlsScroll>
      )}
    </ScreenFrame>
  );
}
