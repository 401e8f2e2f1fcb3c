import { useRoute } from '@react-navigation/native';
import { ScreenFrame } from '../../frames/ScreenFrame';
import { IconSearch } from '../../icons/life';
import { useHandedOver } from '../../state/handovers';
import type { LifeRoutes } from '../../state/navigation';
import { EmptyPage } from '../../widgets/EmptyPage';
import { SelectionPage } from './SelectionPage';

/** One value to choose, for the page that has opened it with `openSelection`. */
export function NuScreenSelection() {
  const { name } = useRoute().params as LifeRoutes['LifeSelection'];
  const selection = useHandedOver(name);
  // A browser can lead forward to a choice that was made.
  if (!selection) {
    return (
      <ScreenFrame title="Selection">
        <EmptyPage icon={<IconSearch />} text="There is nothing to choose here any more." />
      </ScreenFrame>
    );
  }
  return (
    <ScreenFrame title={selection.title}>
      <SelectionPage key={name} selection={selection} />
    </ScreenFrame>
  );
}
