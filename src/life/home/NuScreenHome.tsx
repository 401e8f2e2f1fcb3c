import { View } from 'react-native';

import { useHeaderSystems } from '../../data';
import { Frame } from '../../frames/ScreenFrame';
import { isInstallerMode, useApp } from '../../state/app';
import { useLife } from '../../theme/LifeTheme';
import { FoundSystems } from './FoundSystems';
import { MainBody } from './MainBody';
import { RichHeader } from './RichHeader';
import { StartCover } from './StartCover';

function Home() {
  const systems = useHeaderSystems(useApp((app) => app.selectedsiteid));
  const { rows, index } = systems;
  return (
    <Frame header={<RichHeader {...systems} />}>
      {useApp(isInstallerMode) ? (
        <FoundSystems rows={rows} selected={rows[index]} />
      ) : (
        <MainBody selectedSys={rows[index]} />
      )}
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
