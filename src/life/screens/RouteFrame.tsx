import { useRoute } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { ScreenFrame } from '../../frames/ScreenFrame';
import type { LifeRoute } from '../../state/navigation';
import { routeTitles } from './routeTitles';

/** The frame with the route's own title, for as long as there is no page for it. */
export const RouteFrame = ({ children }: PropsWithChildren) => (
  <ScreenFrame title={routeTitles[useRoute().name as LifeRoute] ?? 'Info'}>{children}</ScreenFrame>
);
