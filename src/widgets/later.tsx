import { type ComponentType, Fragment, type PropsWithChildren, useEffect, useState } from 'react';

import { useAtFirst } from '../control/useAtFirst';
import { IconWarning } from '../icons/life';
import { log } from '../native/log';
import { loadPageAnew } from '../platform/reload';
import { EmptyPage } from './EmptyPage';
import { LoadingPage } from './LoadingPage';
import { Button } from './Touch';

/** Most fetches take less: nothing then flashes. */
const UNSEEN_WAIT = 300;

type Load<Module = unknown> = () => Promise<Module>;

/** What is there already. */
const atHand = new Map<Load, unknown>();

/** Fetches what will soon be wanted: it is then there without a wait. */
export async function fetchEarly<Module>(load: Load<Module>): Promise<Module> {
  const module = await load();
  atHand.set(load, module);
  return module;
}

/**
 * A component that browsers fetch when it is first drawn, with all that only it imports: for what is seldom opened.
 * Phones have it with them. It takes the place of an import, outside of components:
 *
 *   const MainStack = later(() => import('./OlderNavigator'), 'MainStack');
 *
 * What two such files both import stands in both. `Frame` stands around what is shown until the component is there.
 * Where `load` brings many components at once, `alone` brings this one for whoever is quicker than that.
 */
export function later<Module, Name extends keyof Module & string>(
  load: Load<Module>,
  name: Name,
  Frame: ComponentType<PropsWithChildren> = Fragment,
  alone: Load<Pick<Module, Name>> = load,
): ComponentType<PropsOf<Module[Name]>> {
  type Props = PropsOf<Module[Name]>;
  const partOf = (module: unknown) => (module as Record<Name, ComponentType<Props>> | undefined)?.[name];

  return function Later(props: Props) {
    const [{ Part, hasFailed }, setFetched] = useState<Fetched<Props>>(() => ({
      Part: partOf(atHand.get(load) ?? atHand.get(alone)),
    }));

    const fetch = async () => {
      try {
        setFetched({ Part: partOf(await fetchEarly(alone)) });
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
    useAtFirst(() => Part ?? fetch());

    if (Part) return <Part {...props} />;
    return <Frame>{hasFailed ? <NotFetched onRetry={fetchAgain} /> : <Waiting />}</Frame>;
  };
}

type PropsOf<Component> = Component extends ComponentType<infer Props> ? Props & object : never;

interface Fetched<Props> {
  Part?: ComponentType<Props>;
  hasFailed?: boolean;
}

/** For what most often is there at once. */
export function Waiting() {
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLong(true), UNSEEN_WAIT);
    return () => clearTimeout(timer);
  }, []);
  return isLong && <LoadingPage />;
}

function NotFetched({ onRetry }: { onRetry: () => void }) {
  return (
    <EmptyPage icon={<IconWarning />} text="This page couldn't be loaded. Check your connection.">
      <Button title="Try Again" onPress={onRetry} />
    </EmptyPage>
  );
}
