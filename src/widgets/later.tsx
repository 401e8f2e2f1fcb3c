import { type ComponentType, Fragment, type PropsWithChildren, useEffect, useState } from 'react';
import { View } from 'react-native';

import { IconLoading, IconWarning } from '../icons/life';
import { log } from '../native/log';
import { loadPageAnew } from '../platform/reload';
import { useLife } from '../theme/LifeTheme';
import { EmptyPage } from './EmptyPage';
import { Button } from './Touch';

/** Most fetches take less: nothing then flashes. */
const UNSEEN_WAIT = 300;

/**
 * A component that browsers fetch when it is first drawn, with all that only it imports: for what is seldom opened.
 * Phones have it at hand. It takes the place of an import, outside of components, and tables use it as any other:
 *
 *   const NuScreenRecipes = later(() => import('../recipes'), 'NuScreenRecipes', RouteFrame);
 *   … LifeRecipes: () => NuScreenRecipes,
 *
 * Screens that import the same file come together. `Frame` stands around what is shown until then.
 */
export function later<Name extends string, Props extends object>(
  load: () => Promise<Record<Name, ComponentType<Props>>>,
  name: Name,
  Frame: ComponentType<PropsWithChildren> = Fragment,
): ComponentType<Props> {
  let known: Fetched<Props> = {};

  return function Later(props: Props) {
    const [{ Part, hasFailed }, setFetched] = useState(known);

    const fetch = async () => {
      try {
        known = { Part: (await load())[name] };
        setFetched(known);
        return true;
      } catch (error) {
        log('Not fetched', name, error instanceof Error ? error.name : 'failed');
        setFetched({ hasFailed: true });
        return false;
      }
    };
    const fetchAgain = async () => {
      setFetched({});
      // A newer build may have taken the place of the one that this page is from.
      if (!(await fetch())) await loadPageAnew();
    };
    // biome-ignore lint/correctness/useExhaustiveDependencies: once; after that the user decides
    useEffect(() => {
      if (!Part) void fetch();
    }, []);

    if (Part) return <Part {...props} />;
    return <Frame>{hasFailed ? <NotFetched onRetry={fetchAgain} /> : <Waiting />}</Frame>;
  };
}

interface Fetched<Props> {
  Part?: ComponentType<Props>;
  hasFailed?: boolean;
}

function Waiting() {
  const { styles } = useLife();
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLong(true), UNSEEN_WAIT);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={styles.main_centered}>
      {isLong && (
        <View accessible role="progressbar" aria-label="Loading">
          <IconLoading style={styles.main_controlpanel_loading} />
        </View>
      )}
    </View>
  );
}

function NotFetched({ onRetry }: { onRetry: () => void }) {
  return (
    <EmptyPage icon={IconWarning} text="This page couldn't be loaded. Check your connection.">
      <Button title="Try Again" onPress={onRetry} />
    </EmptyPage>
  );
}
