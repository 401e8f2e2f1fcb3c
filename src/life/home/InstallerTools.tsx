import type { ComponentType } from 'react';
import { Text, View } from 'react-native';

import { goToDemoMode } from '../../account/demoHome';
import { messages } from '../../account/messages';
import { brand } from '../../brand/brand';
import { showSheet } from '../../control/sheetMessages';
import { useBusy } from '../../control/useBusy';
import {
  IconAskMe,
  IconAward,
  IconBook,
  IconDemoMode,
  IconLoading,
  IconPair,
  IconRight,
  IconRun,
  IconTempSensor,
  IconWorkforce,
  type LifeIconProps,
} from '../../icons/life';
import { openLink } from '../../platform/links';
import { acSystem, headerSystem, type Row } from '../../protocol';
import { isInstallerCode, useApp } from '../../state/app';
import { about, openExtra, useLifeNavigation } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { Touch } from '../../widgets/Touch';

async function showDemo() {
  if (!(await goToDemoMode())) void showSheet(...messages.unanswered);
}

interface Tool {
  title: string;
  icon: ComponentType<LifeIconProps>;
  run: () => void;
  isBusy?: boolean;
}

/** What an installer does with the system that the home's header shows. */
export function InstallerTools({ system }: { system: Row }) {
  const { styles, constants } = useLife();
  const { navigate } = useLifeNavigation();
  const code = useApp((app) => app.installerCode);
  const [isFetching, during] = useBusy();
  const { name, uid } = headerSystem.read(system);
  const hasAir = system[1] === acSystem.group;
  const help = (page: string) => () => void openLink(`${brand.brandWebsite}/faqs/${page}`);

  const forAir: readonly Tool[] = [
    { title: 'Pair Zone Sensors', icon: IconTempSensor, run: () => navigate('LifePairSensors', about(system)) },
    { title: 'Dry Test', icon: IconRun, run: () => openExtra(system, 'ZoneDamperStatus') },
  ];
  const tools: readonly Tool[] = [
    { title: 'Setup Wizard', icon: IconWorkforce, run: () => navigate('LifeWizard', about(system)) },
    ...(hasAir ? forAir : []),
    { title: 'Pair Other Devices', icon: IconPair, run: () => navigate('LifeAdds') },
    { title: 'Demo Mode', icon: IconDemoMode, run: () => void during(showDemo()), isBusy: isFetching },
    { title: 'Compatibility', icon: IconAskMe, run: help('compatibility') },
    { title: 'How To', icon: IconBook, run: help('installers') },
  ];
  return (
    <View style={{ paddingTop: constants.space.l }}>
      <View style={[styles.row, { gap: constants.space.s, paddingHorizontal: constants.space.m }]}>
        <IconAward style={styles.icon} />
        {isInstallerCode(code) && <Text style={styles.value}>{`Installer - ${code}`}</Text>}
        <Text numberOfLines={1} style={[styles.value, styles.fill, { textAlign: 'right' }]}>
          {name || uid}
        </Text>
      </View>
      {tools.map(({ title, icon: Icon, run, isBusy }) => (
        <Touch key={title} label={title} disabled={isBusy} aria-busy={isBusy} onPress={run} style={styles.listRow}>
          <Icon style={styles.main_categorylist_row_icon} />
          <Text style={styles.main_categorylist_row_devname}>{title}</Text>
          {isBusy ? <IconLoading style={styles.icon} /> : <IconRight style={styles.icon} />}
        </Touch>
      ))}
    </View>
  );
}
