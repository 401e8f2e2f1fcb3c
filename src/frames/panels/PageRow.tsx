/*
 * Draws one pressable line with the caller's icon, the title and an arrow; where it leads is left
 * to `onPress`.
 */
import { Text } from 'react-native';

import { type Icon, IconRight, styled } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import { Touch } from '../../widgets/Touch';

interface Props {
  title: string;
  icon: Icon;
  onPress: () => void;
}

/** The way from a panel to a further page about its component. */
export function PageRow({ title, icon, onPress }: Props) {
  const { styles, constants } = useLife();
  // Borrowed from another row's style, so the two change width together; `maxWidth` below keeps
  // the line within a narrower parent.
  const { width } = styles.main_controlpanel_sliderow;
  return (
    <Touch
      label={title}
      onPress={onPress}
      style={[styles.listRow, { width, maxWidth: '100%', borderBottomWidth: 0, borderRadius: constants.space.m }]}
    >
      {styled(icon, styles.icon)}
      <Text style={[styles.strong, styles.fill]}>{title}</Text>
      <IconRight style={styles.icon_small} />
    </Touch>
  );
}
