import { IconSearch } from '../icons/life';
import { goHome } from '../state/navigation';
import { EmptyPage, type EmptyPageProps } from '../widgets/EmptyPage';
import { Button } from '../widgets/Touch';

/** The page of an address that no other has, or whose component is gone. */
export const NoSuchPage = ({ icon = <IconSearch />, text = "This page doesn't exist." }: Partial<EmptyPageProps>) => (
  <EmptyPage icon={icon} text={text}>
    <Button title="Go to Home" onPress={goHome} />
  </EmptyPage>
);
