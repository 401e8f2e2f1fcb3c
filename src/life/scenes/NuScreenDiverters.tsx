/*
 * Lists the diverters whose uid is that of the component the screen was opened for, and leads to
 * the editor for one of them or a new one. Until the scenes are read the rows are undefined, which
 * SceneList shows as loading.
 */
import { useRoute } from '@react-navigation/native';
import { ScreenFrame } from '../../frames/ScreenFrame';
import { IconNoDiverterAndPlus } from '../../icons/life';
import { useFreshScenes, useScenes } from '../../scenes/useScenes';
import { about, type LifeRoutes, useLifeNavigation } from '../../state/navigation';
import { useSiteOf } from '../../state/site';
import { SceneList } from './SceneList';

/** What a power monitor runs on surplus solar power. */
export function NuScreenDiverters() {
  const { args = [] } = useRoute().params as LifeRoutes['LifeDiverters'];
  const { push } = useLifeNavigation();
  const siteid = useSiteOf(args);
  useFreshScenes(siteid);
  const { diverters } = useScenes(siteid) ?? {};
  return (
    <ScreenFrame title="Solar Diverters">
      <SceneList
        rows={diverters?.filter(([uid]) => uid === args[0])}
        empty={{ icon: <IconNoDiverterAndPlus />, text: 'No solar diverter has been created.' }}
        add={{
          title: 'Add Diverter',
          // The entry page marks it as new and must match the text NuScreenDiverter compares with;
          // the args tell the editor where it belongs.
          onPress: () => push('LifeDiverter', { entrypage: 'Add Diverter', ...about(args) }),
        }}
        onOpen={(row) => push('LifeDiverter', about(row))}
      />
    </ScreenFrame>
  );
}
