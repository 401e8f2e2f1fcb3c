import { isWorkOpen } from '../control/useLeaveGuard';
import { routes } from '../life/screens/routes';
import { currentRoute } from '../state/navigation';

/** What nobody has asked for doesn't lead away from there. */
export const isAtWork = (): boolean => !!routes[currentRoute() ?? 'LifeHome'].isWork || isWorkOpen();
