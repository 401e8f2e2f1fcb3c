import { goHome, useLifeNavigation } from '../state/navigation';
import { useLife } from '../theme/LifeTheme';

/**
 * Where a page's header leads back to, if anywhere. The bar at the edge leads away from all pages, and to some of them:
 * these, named by `isOnBar`, need no way back. Where there is no bar each page has one.
 */
export function useWayBack(isOnBar = false): (() => void) | undefined {
  const { goBack, canGoBack } = useLifeNavigation();
  const { hasNaviBar } = useLife().constants;
  if (hasNaviBar && isOnBar) return undefined;
  if (canGoBack()) return goBack;
  return hasNaviBar ? undefined : goHome;
}
