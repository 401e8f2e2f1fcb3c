/*
 * Lists the firmware updates that a hub can take. The version is asked for once as the screen
 * opens, and again only on request, so a card whose update has finished isn't swept off the list.
 * An update that is under way for this hub goes before the answer, because it must stay in view
 * while the hub is silent. Otherwise the screen shows that it is loading, that there is nothing
 * new, or that the hub gave no version.
 */
import { useRoute } from '@react-navigation/native';
import { useState } from 'react';

import { useAtFirst } from '../../control/useAtFirst';
import { loadFirmware } from '../../devices/firmware';
import { updatesFor } from '../../devices/firmwareUpdates';
import { isUnderWay, useLastUpdate } from '../../devices/updateFirmware';
import { PageScroll } from '../../frames/PageScroll';
import { ScreenFrame } from '../../frames/ScreenFrame';
import { IconHub, IconNoUpdateAndPlus } from '../../icons/life';
import type { Row } from '../../protocol';
import type { LifeRoutes } from '../../state/navigation';
import { EmptyPage } from '../../widgets/EmptyPage';
import { LoadingPage } from '../../widgets/LoadingPage';
import { Button } from '../../widgets/Touch';
import { UpdateCard } from './UpdateCard';

/** The hub's firmware as the page opens: once updated, the update shows as installed. Undefined until it has answered. */
function useFirmwareAtFirst(row: Row | undefined) {
  // Undefined means still asking, empty means no answer. Without a hub it starts as empty, since
  // nothing would ever end the loading.
  const [firmware, setFirmware] = useState(row ? undefined : '');
  const load = () => {
    if (!row) return;
    // Back to undefined, so that a second try shows the loading page again.
    setFirmware(undefined);
    void loadFirmware(row).then(setFirmware);
  };
  useAtFirst(load);
  return [firmware, load] as const;
}

/** New firmware for a hub. */
export function NuScreenUpdates() {
  const { args: row } = (useRoute().params as LifeRoutes['LifeUpdates']) ?? {};
  const [firmware, loadAgain] = useFirmwareAtFirst(row);
  // Shared with the cards, and it may be about another hub, so the uid is compared before it is
  // used here.
  const { last } = useLastUpdate();
  // A hub that restarts doesn't answer.
  const running = last && last.uid === row?.[0] && isUnderWay(last.state) ? [last.update] : undefined;
  // The running update wins even while the firmware is undefined; that is why opening the screen
  // in the middle of an update doesn't get stuck on loading.
  const updates = running ?? (firmware === undefined ? undefined : updatesFor(firmware));
  return (
    <ScreenFrame title="Updates">
      {!updates && <LoadingPage />}
      {updates?.length === 0 && firmware !== '' && (
        <EmptyPage icon={<IconNoUpdateAndPlus />} text="No online update available." />
      )}
      {updates?.length === 0 && firmware === '' && (
        <EmptyPage icon={<IconHub />} text="The hub has not told its firmware.">
          <Button title="Try Again" onPress={loadAgain} />
        </EmptyPage>
      )}
      {row && updates && updates.length > 0 && (
        <PageScroll>
          {updates.map((update) => (
            <UpdateCard key={update.file} row={row} update={update} />
          ))}
        </PageScroll>
      )}
    </ScreenFrame>
  );
}
