import { IconSearch } from '../icons/life';
import { goHome } from '../state/navigation';
import { EmptyPage } from '../widgets/EmptyPage';
import { Button } from '../widgets/Touch';

/** Where an address leads that no page has. */
export const NoSuchPage = ({ text = "This page doesn't exist." }) => (
  <EmptyPage icon={IconSearch} text={text}>
    <Button title="Go to Home" onPress={goHome} />
  </EmptyPage>
);
