import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';

import { send } from '../../data/library';
import { useTimeout } from '../../data/timers';
import { appCommand } from '../../protocol/commands';
import { useApp } from '../../state/app';
import { useLifeNavigation } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { NuScreenLoading } from './NuScreenLoading';
import { type Stage, stageOf } from './startUp';

const TAKE_OVER_AFTER = 700;
const TAKE_OVER_LASTS = 2000;

/** Lies over the home until it may take over; asks for the sign-in when nobody is signed in. */
export function StartCover() {
  const { constants } = useLife();
  const stage = useApp((app) => stageOf(app.selectedsiteid, app.sitelist[0]));
  const { navigate } = useLifeNavigation();
  const later = useTimeout();
  const [cover] = useState(() => new Animated.Value(1));
  const [shown, setShown] = useState<Stage>('loading');

  // biome-ignore lint/correctness/useExhaustiveDependencies: the road to take belongs to the stage alone
  useEffect(() => {
    if (!stage) return;
    if (stage !== 'home') {
      later('take over', 0, () => {});
      cover.setValue(1);
      setShown(stage);
      if (stage === 'installHub') navigate('LifeRegister', { entrypage: 'HubInstall' });
      return;
    }
    later('take over', TAKE_OVER_AFTER, () => {
      void send(appCommand('setMainScreenLoaded'));
      Animated.timing(cover, {
        toValue: 0,
        duration: TAKE_OVER_LASTS,
        easing: Easing.out(Easing.exp),
        useNativeDriver: false,
      }).start(({ finished }) => finished && setShown('home'));
    });
  }, [stage]);

  if (shown === 'home') return null;
  const slide = cover.interpolate({ inputRange: [0, 1], outputRange: [-constants.devRealHeight, 0] });
  return (
    <Animated.View
      style={[StyleSheet.absoluteFill, { opacity: cover, transform: [{ translateY: slide }] }]}
      pointerEvents={stage === 'home' ? 'none' : 'auto'}
    >
      <NuScreenLoading stage={shown} />
    </Animated.View>
  );
}
