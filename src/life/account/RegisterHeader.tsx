import { Text, View } from 'react-native';

import { IconQrcode, IconSync, LogoMenu } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import { PageHeading } from '../../widgets/PageHeading';
import { Touch } from '../../widgets/Touch';

/** Titles that stand for a button. */
const shortcuts = {
  WizardRapid: { label: 'Rapid Setup', Icon: IconQrcode, size: 28 },
  'Pair Sensors': { label: 'Refresh', Icon: IconSync, size: 20 },
};

interface RegisterHeaderProps {
  /** Shown as it is; "WizardRapid" and "Pair Sensors" become a button. */
  title: string;
  /** What the button does. */
  titleFn?: () => void;
}

/** The header of step-by-step screens outside the usual frame: the brand, and the title or one shortcut. */
export function RegisterHeader({ title, titleFn }: RegisterHeaderProps) {
  const { styles, constants } = useLife();
  const { zoomfactor: zoom, btnActiveBgColor, space, headerHeight, headerTop } = constants;
  const shortcut = title in shortcuts ? shortcuts[title as keyof typeof shortcuts] : undefined;
  return (
    <View
      style={[
        styles.row,
        { justifyContent: 'space-between', height: headerHeight + headerTop, paddingTop: headerTop },
        { paddingHorizontal: space.l, backgroundColor: btnActiveBgColor },
      ]}
    >
      <LogoMenu style={{ width: 78 * zoom, height: 35 * zoom, color: 'white' }} />
      {shortcut ? (
        <Touch label={shortcut.label} onPress={titleFn} style={[styles.centred, { minWidth: constants.touch, gap: 3 }]}>
          <shortcut.Icon style={{ width: shortcut.size * zoom, height: shortcut.size * zoom, color: 'white' }} />
          <Text style={[styles.main_plainheader_title, { fontSize: 12 * zoom, color: 'white' }]}>{shortcut.label}</Text>
        </Touch>
      ) : (
        <PageHeading
          title={title}
          style={[styles.main_plainheader_title, styles.fill, { color: 'white', textAlign: 'right' }]}
        />
      )}
    </View>
  );
}
