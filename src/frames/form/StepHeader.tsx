import { Text, View } from 'react-native';

import { type Icon, IconLeft, LogoMenu, styled } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import { PageHeading } from '../../widgets/PageHeading';
import { Touch } from '../../widgets/Touch';

interface Props {
  title: string;
  /** Stands in the title's place: a way past some of the steps. */
  shortcut?: { label: string; icon: Icon; size: number; onPress: () => void };
  /** Stands in the brand's place, where neither a bar nor a button leads away. */
  back?: () => void;
}

/** The header of what is done step by step: the brand, and the title or one shortcut. */
export function StepHeader({ title, shortcut, back }: Props) {
  const { styles, constants } = useLife();
  const { zoomfactor: zoom, onActiveColor: color, space, headerHeight, headerTop, touch } = constants;
  const side = (shortcut?.size ?? 0) * zoom;
  return (
    <View
      style={[
        styles.row,
        { justifyContent: 'space-between', height: headerHeight + headerTop, paddingTop: headerTop },
        { ...styles.active, paddingHorizontal: space.l },
      ]}
    >
      {back ? (
        <Touch label="Back" onPress={back} style={styles.touch}>
          <IconLeft style={[styles.icon, { color }]} />
        </Touch>
      ) : (
        <LogoMenu style={{ width: 78 * zoom, height: 35 * zoom, color }} />
      )}
      {shortcut ? (
        <Touch
          label={shortcut.label}
          onPress={shortcut.onPress}
          style={[styles.centred, { minWidth: touch, minHeight: touch, gap: 3 }]}
        >
          {styled(shortcut.icon, { width: side, height: side, color })}
          <Text style={[styles.main_plainheader_title, { fontSize: 12 * zoom, color }]}>{shortcut.label}</Text>
        </Touch>
      ) : (
        <PageHeading title={title} style={[styles.main_plainheader_title, { color }]} />
      )}
    </View>
  );
}
