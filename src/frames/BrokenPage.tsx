import { IconWarning } from '../icons/life';
import { goHome } from '../state/navigation';
import { EmptyPage } from '../widgets/EmptyPage';
import { Button } from '../widgets/Touch';

/** Stands in place of a page that can't be drawn: the menu and the way home stay. */
export const BrokenPage = () => (
  <EmptyPage icon={<IconWarning />} text="This page can't be shown at the moment.">
    <Button title="Go to Home" onPress={goHome} />
  </EmptyPage>
);
