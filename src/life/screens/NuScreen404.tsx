import { useRoute } from '@react-navigation/native';

import type { LifeRoute } from '../../state/navigation';
import { ComingSoon } from './ComingSoon';
import { routeTitles } from './routeTitles';
import { ScreenFrame } from './ScreenFrame';

/** For routes whose page isn't there yet. */
export function NuScreen404() {
  return (
    <ScreenFrame title={routeTitles[useRoute().name as LifeRoute] ?? 'Info'}>
      <ComingSoon />
    </ScreenFrame>
  );
}
