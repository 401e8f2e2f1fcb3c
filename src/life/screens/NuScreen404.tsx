import { ComingSoon } from '../../frames/ComingSoon';
import { RouteFrame } from './RouteFrame';

/** For routes whose page isn't there yet. */
export const NuScreen404 = () => (
  <RouteFrame>
    <ComingSoon />
  </RouteFrame>
);
