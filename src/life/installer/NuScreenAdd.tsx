import { useRoute } from '@react-navigation/native';
import { ComingSoon } from '../../frames/ComingSoon';
import { ScreenFrame } from '../../frames/ScreenFrame';
import { topicOf } from '../../installer/topics';
import type { LifeRoutes } from '../../state/navigation';
import { AddStep } from './AddStep';

/** One kind of device, from the box to the home. */
export function NuScreenAdd() {
  const { topic: key, args } = useRoute().params as LifeRoutes['LifeAdd'];
  const topic = topicOf(key);
  return (
    <ScreenFrame title={topic?.title ?? ''}>
      {topic ? <AddStep key={key} topic={topic} preselected={args} /> : <ComingSoon />}
    </ScreenFrame>
  );
}
