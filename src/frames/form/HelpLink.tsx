import { Text, View } from 'react-native';

import { brand } from '../../brand/brand';
import { IconInfo } from '../../icons/life';
import { openLink } from '../../platform/links';
import { useLife } from '../../theme/LifeTheme';
import { Touch } from '../../widgets/Touch';

interface Props {
  title: string;
  /** A section of the maker's page on how AC systems work; without one, all questions that people ask. */
  topic?: string;
}

/** Stands below a page, always in sight. */
export function HelpLink({ title, topic }: Props) {
  const { styles, constants } = useLife();
  const color = constants.activeInkColor;
  return (
    <Touch
      role="link"
      label={title}
      onPress={() => void openLink(`${brand.brandWebsite}/faqs${topic ? `/ac-system#${topic}` : ''}`)}
      style={{ backgroundColor: constants.panelBgColor }}
    >
      <View
        style={[
          styles.row,
          styles.column,
          { minHeight: constants.touch, gap: constants.space.s, padding: constants.space.m },
        ]}
      >
        <IconInfo style={[styles.icon, { color }]} />
        <Text style={[styles.text, styles.fill, { color }]}>{title}</Text>
      </View>
    </Touch>
  );
}
