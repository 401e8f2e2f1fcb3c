import { useNavigationState } from '@react-navigation/native';
import { type ComponentType, useEffect, useRef } from 'react';
import { Text, View } from 'react-native';
import { TROUBLE } from '../control/contact';

import { IconFarreach, IconMsgs, IconRecipes, IconSettings, IconWx, type OlderIconProps } from '../icons/older';
import { goTo } from '../platform/focus';
import { type LifeRoute, navigation, resetTo } from '../state/navigation';
import { useOlder } from '../theme/older';
import { Touch } from '../widgets/Touch';
import { useMessages } from './messages';

type Tab = 'LifeHome' | 'LifeMessages' | 'LifeDevices' | 'LifeRecipes' | 'LifeAccount';

const tabs: readonly (readonly [label: string, route: Tab, Icon: ComponentType<OlderIconProps>])[] = [
  ['WEATHER', 'LifeHome', IconWx],
  ['MESSAGES', 'LifeMessages', IconMsgs],
  ['SETTINGS', 'LifeDevices', IconSettings],
  ['RECIPES', 'LifeRecipes', IconRecipes],
  ['FARREACH', 'LifeAccount', IconFarreach],
];

/** The tabs beside the home of a tablet, which choose what the rest of the screen shows. */
export function Tabline() {
  const { styles } = useOlder();
  const shown = useNavigationState((state) => {
    const stack = state?.routes[0]?.state;
    return stack?.routes[1]?.name ?? stack?.routes[0]?.name ?? 'LifeHome';
  }) as LifeRoute;
  const { messages = [] } = useMessages();
  const weather = useRef<View>(null);
  const isBackByTab = useRef(false);
  const open = (route: Tab) => {
    isBackByTab.current = route === 'LifeHome' && shown !== route;
    if (route === 'LifeHome') resetTo({ name: route });
    else resetTo({ name: 'LifeHome' }, { name: route });
  };
  // A page that closes sends the keys back to what had opened it.
  useEffect(() => {
    if (shown === 'LifeHome' && isBackByTab.current) goTo(weather.current);
    isBackByTab.current = false;
  }, [shown]);

  return (
    <View role="tablist" style={styles.row}>
      {tabs.map(([label, route, Icon]) => {
        const isChosen = shown === route;
        const isMarked = route === 'LifeMessages' && messages.length > 0;
        return (
          <Touch
            key={label}
            ref={route === 'LifeHome' ? weather : undefined}
            role="tab"
            label={isMarked ? `${label}, ${TROUBLE}` : label}
            aria-selected={isChosen}
            onPress={() => navigation.isReady() && open(route)}
            style={styles.sub_tabline_row}
          >
            <View>
              <Icon style={styles.sub_tabIcon} />
              {isMarked && <View style={styles.sub_tabMark} />}
            </View>
            <Text allowFontScaling={false} style={[styles.note, { fontSize: 11 }]}>
              {label}
            </Text>
            <View style={isChosen ? styles.sub_tabSelected : { height: 3 }} />
          </Touch>
        );
      })}
    </View>
  );
}
