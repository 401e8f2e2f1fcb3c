import { useRoute } from '@react-navigation/native';
import { NoSuchPage } from '../../frames/NoSuchPage';
import { RouteFrame } from './RouteFrame';

/** For an address that leads nowhere, and for what the app can't do yet. */
export const NuScreen404 = () => (
  <RouteFrame>
    <NoSuchPage text={useRoute().path ? undefined : 'Under development, coming soon.'} />
  </RouteFrame>
);
