import { View } from 'react-native';

import { useHeaderSystems } from '../../data';
import { IsWallController } from '../../platform/device';
import { INSTALLER_SITE } from '../../protocol';
import { type AppState, isInstallerCode, useApp } from '../../state/app';
import { useLife } from '../../theme/LifeTheme';
import { Frame } from '../ScreenFrame';
import { FoundSystems } from './FoundSystems';
import { MainBody } from './MainBody';
import { RichHeader } from './RichHeader';
import { StartCover } from './StartCover';

const atInstallersSite = ({ selectedsiteid, installerCode }: AppState) =>
  selectedsiteid === INSTALLER_SITE && !IsWallController && isInstallerCode(installerCode);

function Home() {
  const systems = useHeaderSystems(useApp((app) => app.selectedsiteid));
  const { rows, index } = systems;
  return (
    <Frame header={<RichHeader {...systems} />}>
      {useApp(atInstallersSite) ? <FoundSystems rows={rows} /> : <MainBody selectedSys={rows[index]} />}
    </Frame>
  );
}

/** The home of the life theme, under its cover until the app knows which home it is. */
export function NuScreenHome() {
  const { styles } = useLife();
  return (
    <View style={styles.main}>
      <StartCover>
        <Home />
      </StartCover>
    </View>
  );
}
