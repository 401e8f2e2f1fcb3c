/*
 * Lists the usable scenes of the chosen site, the user's own before those shared by others, and
 * opens the editor for one or for a new one. Both ways go through open, which holds the check for
 * the installer's site.
 */
import { useRoute } from '@react-navigation/native';
import { Text } from 'react-native';

import { LOCATION_NEEDED, tell } from '../../control/infoMessage';
import { ScreenFrame } from '../../frames/ScreenFrame';
import { IconNoSceneAndPlus } from '../../icons/life';
import { INSTALLER_SITE, type Row } from '../../protocol';
import { ownerOf } from '../../scenes/families';
import { useFreshScenes, useScenes } from '../../scenes/useScenes';
import { isInstallerCode, useApp } from '../../state/app';
import { about, type LifeRoutes, useLifeNavigation } from '../../state/navigation';
import { useChosenSite } from '../../state/site';
import { useLife } from '../../theme/LifeTheme';
import { SceneList } from './SceneList';

/** All that can be run as one: what others share comes last. */
export function NuScreenScenes() {
  const { styles, constants } = useLife();
  const { push } = useLifeNavigation();
  // May be undefined when the screen is opened without params, hence the optional access to ctx
  // below.
  const params = useRoute().params as LifeRoutes['LifeScenes'];
  const siteid = useChosenSite();
  const isInstaller = useApp((app) => isInstallerCode(app.installerCode));
  useFreshScenes(siteid);
  const { usable } = useScenes(siteid) ?? {};
  // Splits the list in two without reordering either part: shared A, own B, own C becomes B, C, A.
  const isShared = (row: Row) => ownerOf(row) !== undefined;

  const open = (row?: Row) => {
    // Stops existing scenes as well as new ones: at INSTALLER_SITE without an installer code, the
    // user gets the message and nothing is pushed.
    if (siteid === INSTALLER_SITE && !isInstaller) return tell(LOCATION_NEEDED);
    // Params without args are what makes NuScreenScene start a new scene.
    push('LifeScene', row ? about(row) : {});
  };
  return (
    <ScreenFrame title="Scenes">
      <SceneList
        rows={usable && [...usable.filter((row) => !isShared(row)), ...usable.filter(isShared)]}
        empty={{ icon: <IconNoSceneAndPlus />, text: 'No scene has been created.' }}
        add={{ title: 'Add Scene', onPress: () => open() }}
        note={
          params?.ctx === 'pinscene' && (
            <Text style={[styles.value, { padding: constants.space.m }]}>
              Open a scene and choose where to pin it: it then has a button there.
            </Text>
          )
        }
        onOpen={open}
      />
    </ScreenFrame>
  );
}
