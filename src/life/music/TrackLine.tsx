/*
 * Draws one pressable line for a track or favourite, with an icon, a title and a note that is left
 * out when empty. The spoken label joins the same words and adds "playing" for the current line
 * while it plays.
 */
import { Text, View } from 'react-native';

import { IconMusic, IconMusicEqualizer } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import { Touch } from '../../widgets/Touch';

interface Props {
  title: string;
  /** Who plays it, or how long it is. */
  note: string;
  /** It was chosen last. */
  isCurrent?: boolean;
  /**
   * Tells of the player as a whole: the lists give every line the same value. It shows only
   * together with isCurrent, so a paused current line keeps its colour but has the plain icon.
   */
  isPlaying?: boolean;
  onPress: () => void;
}

/** Something that can be played. */
export function TrackLine({ title, note, isCurrent = false, isPlaying = false, onPress }: Props) {
  const { styles, constants } = useLife();
  const Icon = isCurrent && isPlaying ? IconMusicEqualizer : IconMusic;
  return (
    <Touch
      label={[title, note, isCurrent && isPlaying && 'playing'].filter(Boolean).join(', ')}
      aria-current={isCurrent}
      onPress={onPress}
      style={[styles.listRow, { width: '100%', gap: constants.space.m }]}
    >
      <Icon style={[styles.icon, isCurrent && { color: constants.activeTextColor }]} />
      <View style={styles.fill}>
        <Text numberOfLines={1} style={[styles.strong, isCurrent && { fontWeight: '700' }]}>
          {title}
        </Text>
        {note !== '' && (
          <Text numberOfLines={1} style={styles.note}>
            {note}
          </Text>
        )}
      </View>
    </Touch>
  );
}
