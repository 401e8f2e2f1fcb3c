import { Text, View } from 'react-native';

import type { Message } from '../control/infoMessage';
import { IconLight, IconWarningWithColor } from '../icons/life';
import { useLife, useScreenInsets } from '../theme/LifeTheme';
import { TapArea } from './TapArea';
import { Touch } from './Touch';

interface Props {
  /** Empty hides the bar. A line before the last one is a heading. */
  message: Message | '';
  onDismiss: () => void;
}

/**
 * A notice across the top of the screen that stays until people dismiss it. It takes only the touches on itself: what is
 * on its way can still be stopped.
 */
export function MessageBar({ message, onDismiss }: Props) {
  const { styles, constants } = useLife();
  const { top, right, left } = useScreenInsets();
  if (!message) return null;
  const isWarning = message.startsWith('warning|');
  const lines = message.slice(message.indexOf('|') + 1).split('\n');
  const Icon = isWarning ? IconWarningWithColor : IconLight;
  return (
    <TapArea
      onTap={onDismiss}
      style={{
        paddingTop: top,
        paddingRight: right,
        paddingLeft: left,
        backgroundColor: isWarning ? constants.btnErrColor : constants.elegantColor,
      }}
    >
      <View role="alert" style={[styles.row, { width: '100%', minHeight: Math.round(56 * constants.zoomfactor) }]}>
        <View style={styles.main_plainheader_icon}>
          <Icon style={[styles.icon, { color: 'white' }]} />
        </View>
        <View style={[styles.fill, { paddingVertical: constants.space.s }]}>
          {lines.map((line, place) => (
            <Text
              key={line}
              style={[styles.text, { color: 'white' }, place < lines.length - 1 && { fontWeight: '600' }]}
            >
              {line}
            </Text>
          ))}
        </View>
        <Touch label="Dismiss" onPress={onDismiss} style={styles.main_plainheader_icon}>
          <Text style={[styles.main_plainheader_title, { color: 'lightgrey' }]}>X</Text>
        </Touch>
      </View>
    </TapArea>
  );
}
