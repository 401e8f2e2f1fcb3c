import { useRoute } from '@react-navigation/native';
import { ScreenFrame } from '../../frames/ScreenFrame';
import { IconNaviHome } from '../../icons/life';
import { isTopic, topicOf } from '../../installer/topics';
import type { LifeRoutes } from '../../state/navigation';
import { EmptyPage } from '../../widgets/EmptyPage';
import { AddStep } from './AddStep';

/** One kind of device, from the box to the home. */
export function NuScreenAdd() {
  const { topic: key, args } = useRoute().params as LifeRoutes['LifeAdd'];
  return (
    <ScreenFrame title={isTopic(key) ? topicOf(key).title : ''}>
      {isTopic(key) ? (
        <AddStep key={key} topic={key} preselected={args} />
      ) : (
        <EmptyPage icon={IconNaviHome} text="Coming Soon" />
      )}
    </ScreenFrame>
  );
}
