import { useRoute } from '@react-navigation/native';

import { IconSearch } from '../icons/life';
import { EmptyPage } from '../lists/ListPage';
import type { LifeRoute } from '../state/navigation';
import { routeTitles } from './routeTitles';
import { ScreenFrame } from './ScreenFrame';

/** For what isn't there yet. */
export function NuScreen404() {
  return (
    <ScreenFrame title={routeTitles[useRoute().name as LifeRoute] ?? 'Info'}>
      <EmptyPage icon={IconSearch} text="Under development, coming soon." />
    </ScreenFrame>
  );
}
