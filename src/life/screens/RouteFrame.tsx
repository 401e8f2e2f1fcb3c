import { useRoute } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { ScreenFrame } from '../../frames/ScreenFrame';
import type { LifeRoute } from '../../state/navigation';
import { routes } from './routes';

/** The frame with the route's own title, for as long as there is no page for it. */
export const RouteFrame = ({ children }: PropsWithChildren) => (
  <ScreenFrame title={routes[useRoute().name as LifeRoute].title}>{children}</ScreenFrame>
);
