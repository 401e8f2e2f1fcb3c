import { useRoute } from '@react-navigation/native';

import { IconSearch } from '../../icons/life';
import { useHandedOver } from '../../state/handovers';
import type { LifeRoutes } from '../../state/navigation';
import { EmptyPage } from '../../widgets/EmptyPage';
import { ScreenFrame } from './ScreenFrame';
import { selections } from './selections';

/** One value to choose, for the page that has opened it with `openSelection`. */
export function NuScreenSelection() {
  const selection = useHandedOver((useRoute().params as LifeRoutes['LifeSelection']).name);
  // A browser can lead forward to a choice that was made.
  if (!selection) {
    return (
      <ScreenFrame title="Selection">
        <EmptyPage icon={IconSearch} text="There is nothing to choose here any more." />
      </ScreenFrame>
    );
  }
  const Picker = selections[selection.typ];
  return <ScreenFrame title={selection.title}>{Picker && <Picker {...selection} />}</ScreenFrame>;
}
