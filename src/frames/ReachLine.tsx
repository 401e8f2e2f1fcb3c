/*
 * Decides whether a warning line stands on the page, and drives the attempt to reach the home
 * again. ReachLine reads the route, the device and the app's state, and mounts Line while the home
 * is lost and nothing else tells of it. Line keeps the outcome of its attempts in its own state,
 * so a newly mounted one begins with HOME_LOST again.
 */
import { NavigationRouteContext } from '@react-navigation/native';
import { use, useState } from 'react';
import { Text, View } from 'react-native';

import { HOME_LOST, STILL_LOST, seekHome } from '../control/reach';
import { useBusy } from '../control/useBusy';
import { announce } from '../platform/announce';
import { isMobile } from '../platform/device';
import { isHomeLost, useApp } from '../state/app';
import { openDiagnosis } from '../state/navigation';
import { type LifeTheme, useLife } from '../theme/LifeTheme';
import { useOwnStyles } from '../theme/useOwnStyles';
import { Touch } from '../widgets/Touch';

/**
 * The text asks for 240 times the zoom factor, so 360 at 1.5; where the buttons don't fit beside
 * that, they wrap below and the auto margin keeps them at the right. The bottom inset is left out
 * when a navigation bar is there.
 */
const parts = ({ styles, constants }: LifeTheme) => {
  const { space, insets, hasNaviBar, zoomfactor, warnColor, cardBgColor, touch } = constants;
  return {
    line: {
      ...styles.row,
      flexWrap: 'wrap',
      justifyContent: 'space-between',
      columnGap: space.m,
      paddingHorizontal: space.l,
      paddingBottom: hasNaviBar ? 0 : insets.bottom,
      backgroundColor: cardBgColor,
      borderTopWidth: 2,
      borderTopColor: warnColor,
    },
    text: { ...styles.text, flexGrow: 1, flexShrink: 1, flexBasis: 240 * zoomfactor, paddingVertical: space.s },
    ways: { ...styles.row, gap: space.s, marginLeft: 'auto' },
    way: { ...styles.centred, minHeight: touch, paddingHorizontal: space.m },
    face: { ...styles.text, fontWeight: '600', textDecorationLine: 'underline' },
  } as const;
};

function Way({ title, ...touch }: { title: string; onPress: () => void; 'aria-busy'?: boolean }) {
  const own = useOwnStyles(parts);
  return (
    <Touch label={title} style={own.way} {...touch}>
      <Text style={own.face}>{title}</Text>
    </Touch>
  );
}

function Line() {
  const own = useOwnStyles(parts);
  const [isSeeking, during] = useBusy();
  const [hasTried, setTried] = useState(false);
  const seek = async () => {
    // A press during an attempt is dropped, and a truthy result ends here without a message: the
    // line goes once `isHomeLost` turns false.
    if (isSeeking || (await during(seekHome()))) return;
    setTried(true);
    announce(STILL_LOST);
  };
  return (
    <View role="region" aria-label="Connection" style={own.line}>
      <Text style={own.text}>{hasTried && !isSeeking ? STILL_LOST : HOME_LOST}</Text>
      <View style={own.ways}>
        <Way title="Diagnosis" onPress={openDiagnosis} />
        <Way title={isSeeking ? 'Trying …' : 'Try Again'} aria-busy={isSeeking} onPress={() => void seek()} />
      </View>
    </View>
  );
}

/**
 * While nothing of the home can be reached: that it is so, and what to do. It stands at the lower edge of each page, where
 * it moves nothing from under a finger. Beside the older interface's home on a tablet only that has it, and the diagnosis
 * has more to say.
 */
export function ReachLine({ isHome = false }: { isHome?: boolean }) {
  const { hasNaviBar } = useLife().constants;
  // Read from the context because `useRoute` throws outside a screen; without a route or params,
  // `entrypage` is undefined.
  const { entrypage } = (use(NavigationRouteContext)?.params ?? {}) as { entrypage?: string };
  const isLost = useApp(isHomeLost);
  // With `isHome`, `hasNaviBar` and `isMobile()` all false this is true, and no line appears; one
  // of them being true is enough to show it, except on Diagnosis.
  const isTold = entrypage === 'Diagnosis' || !(isHome || hasNaviBar || isMobile());
  return isLost && !isTold ? <Line /> : null;
}
