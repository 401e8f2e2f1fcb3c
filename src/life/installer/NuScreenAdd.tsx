/*
 * Frames the steps for the topic that the route names, or the page for unknown addresses when the
 * key is no topic.
 */
import { useRoute } from '@react-navigation/native';
import { NoSuchPage } from '../../frames/NoSuchPage';
import { ScreenFrame } from '../../frames/ScreenFrame';
import { isTopic, topicOf } from '../../installer/topics';
import type { LifeRoutes } from '../../state/navigation';
import { AddStep } from './AddStep';

/** One kind of device, from the box to the home. */
export function NuScreenAdd() {
  const { topic: key, args } = useRoute().params as LifeRoutes['LifeAdd'];
  // The key is checked before its topic is looked up. It also keys the steps, so another topic
  // starts with fresh state.
  return (
    <ScreenFrame title={isTopic(key) ? topicOf(key).title : 'Add New Device'}>
      {isTopic(key) ? <AddStep key={key} topic={key} preselected={args} /> : <NoSuchPage />}
    </ScreenFrame>
  );
}
