import { type PropsWithChildren, useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { leadToFirstHub } from '../../account/leadToRegister';
import { useLastOf } from '../../control/shownValue';
import { send } from '../../data';
import { offer, placeNow } from '../../platform/focus';
import { Inert } from '../../platform/Inert';
import { useLessMotion } from '../../platform/useLessMotion';
import { appCommand } from '../../protocol';
import { appState, type Standing, useApp } from '../../state/app';
import { showHome } from '../../state/events';
import { useLife } from '../../theme/LifeTheme';
import { StartPage } from './StartPage';

const TAKE_OVER_AFTER = 700;
const TAKE_OVER_LASTS = 2000;

/** Nobody can mean a tile that can't be seen yet: the cover takes the touches first. */
function useIsHalfGone(cover: Animated.Value, isGone: boolean): boolean {
  const [isHalfGone, setHalfGone] = useState(isGone);
  useEffect(() => {
    const listener = cover.addListener(({ value }) => setHalfGone(value < 0.5));
    return () => cover.removeListener(listener);
  }, [cover]);
  return isHalfGone;
}

/** Holds the home back until the app knows which home it is, and asks for the sign-in when nobody is signed in. */
export function StartCover({ children }: PropsWithChildren) {
  const { constants } = useLife();
  const siteid = useApp((app) => app.selectedsiteid);
  const sitelist = useApp((app) => app.sitelist);
  const homeIsOpen = useApp((app) => app.homeIsOpen);
  const [cover] = useState(() => new Animated.Value(1));
  const isInSight = useIsHalfGone(cover, homeIsOpen);

  const standing = useApp((app) => app.standing);
  const [stage, setStage] = useState<Standing>(homeIsOpen ? 'home' : 'loading');
  // Unlinking the last hub doesn't close a home that is open.
  const isKept = standing === 'noHub' && stage === 'home';
  if (standing !== stage && !isKept) setStage(standing);
  const page = useLastOf(stage === 'home' ? undefined : stage);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each new list puts the take-over off again
  useEffect(() => {
    if (stage !== 'home') return;
    const timer = setTimeout(() => {
      void send(appCommand('setMainScreenLoaded'));
      if (appState().homeIsOpen) return;
      Animated.timing(cover, {
        toValue: 0,
        duration: TAKE_OVER_LASTS,
        easing: Easing.out(Easing.exp),
        useNativeDriver: false,
      }).start(({ finished }) => {
        if (!finished) return;
        showHome(true);
        offer(placeNow()); // the cover may have taken the keys' place with it
      });
    }, TAKE_OVER_AFTER);
    return () => clearTimeout(timer);
  }, [stage, siteid, sitelist]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new stage closes the home, and leads on
  useEffect(() => {
    if (stage === 'home') return;
    cover.setValue(1);
    showHome(false);
    if (stage === 'installHub') leadToFirstHub();
  }, [stage]);

  const isStill = useLessMotion();
  const slide = cover.interpolate({ inputRange: [0, 1], outputRange: [-constants.devRealHeight, 0] });
  return (
    <>
      {stage === 'home' && <Inert isInert={!isInSight}>{children}</Inert>}
      {!homeIsOpen && page && (
        <Animated.View
          style={[
            StyleSheet.absoluteFill,
            {
              opacity: cover,
              transform: [{ translateY: isStill ? 0 : slide }],
              pointerEvents: isInSight ? 'none' : 'auto',
            },
          ]}
        >
          <StartPage stage={page} />
        </Animated.View>
      )}
    </>
  );
}
