import { IconNoUpdateAndPlus } from '../../icons/life';
import { EmptyPage } from '../../widgets/EmptyPage';
import { ScreenFrame } from './ScreenFrame';

/** New firmware for a hub. */
export function NuScreenUpdates() {
  return (
    <ScreenFrame title="Updates">
      <EmptyPage icon={IconNoUpdateAndPlus} text="No online update available." />
    </ScreenFrame>
  );
}
