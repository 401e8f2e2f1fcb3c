import { View } from 'react-native';

import { useRows } from '../../data';
import { LineFrame } from '../../frames/form/LineFrame';
import { PageScroll } from '../../frames/PageScroll';
import { ScreenFrame } from '../../frames/ScreenFrame';
import { IconNoLocationAndPlus } from '../../icons/life';
import { DEMO_SITE, isLocation, site, siteIdOf } from '../../protocol';
import { useApp } from '../../state/app';
import { useLifeNavigation } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { EmptyPage } from '../../widgets/EmptyPage';
import { PageButton } from '../../widgets/Touch';

/** The locations of the account. */
export function NuScreenSites() {
  const { styles } = useLife();
  const { push } = useLifeNavigation();
  const sites = useApp((app) => app.sitelist).filter((row) => isLocation(row) && siteIdOf(row) !== DEMO_SITE);
  const { rows: usable = [] } = useRows(['SiteUsableSys', '']);
  return (
    <ScreenFrame title="Locations">
      <View style={styles.fill}>
        {sites.length === 0 ? (
          <EmptyPage icon={<IconNoLocationAndPlus />} text="No location has been created." />
        ) : (
          <PageScroll>
            {sites.map((row) => (
              <LineFrame
                key={siteIdOf(row)}
                title={site.read(row).name}
                onPress={() => push('LifeSite', { siteid: siteIdOf(row) })}
              />
            ))}
          </PageScroll>
        )}
      </View>
      {usable.length > 0 && <PageButton title="Create Location" onPress={() => push('LifeSite')} />}
    </ScreenFrame>
  );
}
