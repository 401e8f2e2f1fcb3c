import { useRoute } from '@react-navigation/native';

import type { LifeRoutes } from '../../state/navigation';
import { selectionOf } from '../../state/selections';
import { ScreenFrame } from './ScreenFrame';
import { selections } from './selections';

/** One value to choose, for the page that has opened it with `openSelection`. */
export function NuScreenSelection() {
  const selection = selectionOf((useRoute().params as LifeRoutes['LifeSelection'])?.name);
  const Picker = selections[selection?.typ ?? ''];
  return <ScreenFrame title={selection?.title ?? ''}>{Picker && selection && <Picker {...selection} />}</ScreenFrame>;
}
