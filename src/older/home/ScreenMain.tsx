import { useRef, useState } from 'react';
import { type ScrollView, Text, View } from 'react-native';

import { useAppConfigs } from '../../account/useAppConfigs';
import { useBusy } from '../../control/useBusy';
import { extraScanDevices, refresh, useIntervalWhileShown } from '../../data';
import { renewReminders } from '../../devices/lightAlarm';
import { AboveKeyboard } from '../../frames/AboveKeyboard';
import { ReachLine } from '../../frames/ReachLine';
import { RefreshControl } from '../../platform/RefreshControl';
import { DEMO_SITE, keyOf } from '../../protocol';
import { type AppState, useApp } from '../../state/app';
import { useOlder } from '../../theme/older';
import { Boundary } from '../../widgets/Boundary';
import { LongPage } from '../../widgets/LongPage';
import type { OpenedList } from '../lists/list';
import { Hardware } from './Hardware';
import { Headline } from './Headline';
import { HomeCard } from './HomeCard';
import { useMainList } from './mainList';
import { NoSystem } from './NoSystem';

/** Names the location's own card. */
const HOME = 'home';

/** Below the last card: its list can be scrolled up, too. */
const ROOM_BELOW = 280;

/** One list is open on the whole page. */
function useOpenList() {
  const [open, setOpen] = useState<{ key: string; list: OpenedList }>();
  const scroller = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  return {
    scroller,
    content,
    listOf: (key: string) => (open?.key === key ? open.list : undefined),
    toggle: (key: string, list: OpenedList) =>
      setOpen((held) => (held?.list === list && held.key === key ? undefined : { key, list })),
    /** Another list may have closed above it. */
    bringUp(card: View | null) {
      if (content.current) card?.measureLayout(content.current, (_x, y) => scroller.current?.scrollTo({ y }));
    },
  };
}

function Systems({ homeName }: { homeName: string }) {
  const { styles } = useOlder();
  const { rows, isHidden } = useMainList(homeName);
  const { scroller, content, listOf, toggle, bringUp } = useOpenList();
  const [isRefreshing, during] = useBusy();

  const hubs = [...new Set(rows.map(([uid = '']) => uid))];
  useIntervalWhileShown(() => hubs.forEach((uid) => void renewReminders(uid)), 600_000, hubs.join());

  // The demo has no hub whose card could stand there.
  const isDemo = useApp((app) => app.selectedsiteid === DEMO_SITE);

  if (rows.length === 0 && !isDemo) return <NoSystem isHidden={isHidden} />;
  return (
    <LongPage
      ref={scroller}
      style={{ backgroundColor: styles.main.backgroundColor }} // browsers scroll faster what nothing shines through
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      refreshControl={
        <RefreshControl
          refreshing={isRefreshing}
          tintColor="white"
          onRefresh={() => void during(Promise.all([extraScanDevices(), refresh(['AllLocal'])]))}
        />
      }
    >
      <View ref={content} style={{ paddingBottom: ROOM_BELOW }}>
        <Boundary instead={null}>
          <HomeCard open={listOf(HOME)} onToggle={(list) => toggle(HOME, list)} onOpened={bringUp} />
        </Boundary>
        {rows.map((row) => (
          <Boundary
            key={keyOf(row)}
            subject={row}
            instead={<Text style={[styles.note, { padding: 12 }]}>This system can't be shown.</Text>}
          >
            <Hardware
              args={row}
              open={listOf(keyOf(row))}
              onToggle={(list) => toggle(keyOf(row), list)}
              onOpened={bringUp}
            />
          </Boundary>
        ))}
      </View>
    </LongPage>
  );
}

/** Another person's home, or another location, begins anew. */
const whose = ({ signedIn, lastSite }: AppState) => `${signedIn !== false} ${lastSite}`;

/** All systems of the home, one card each. */
export function ScreenMain() {
  const { styles } = useOlder();
  const configs = useAppConfigs();
  // Sooner it would be the systems of all locations.
  const isPlaced = useApp((app) => app.isPlaced);
  const home = useApp(whose);
  return (
    <View style={styles.main}>
      <Headline {...configs} />
      {/* On a tablet the page beside it is the main part. */}
      <AboveKeyboard role="region" aria-label="Systems">
        {isPlaced ? <Systems key={home} homeName={configs.homeName} /> : <NoSystem isHidden={false} />}
      </AboveKeyboard>
      <ReachLine isHome />
    </View>
  );
}
