import { Text, View } from 'react-native';
import { useLastOf } from '../control/shownValue';
import { IconLight, IconWarningWithColor } from '../icons/life';
import { useLife } from '../theme/LifeTheme';
import { Layer } from './layers';
import { TapArea } from './TapArea';
import { Touch } from './Touch';

interface ModalInfoBarProps {
  /** "info|…" or "warning|…"; empty hides the bar. */
  info?: string;
  /** The user dismisses the bar; it goes when the owner then empties `info`. */
  resetInfoFn: () => void;
}

/** A notice across the top of the screen that stays until the user dismisses it. `useInfoMessage` holds its text. */
export function ModalInfoBar({ info, resetInfoFn }: ModalInfoBarProps) {
  const { styles, constants } = useLife();
  const [kind, message = ''] = (useLastOf(info || undefined) ?? '').split('|');
  const isWarning = kind === 'warning';
  const Icon = isWarning ? IconWarningWithColor : IconLight;

  return (
    <Layer visible={!!info} label={isWarning ? 'Warning' : 'Information'} onBack={resetInfoFn}>
      <TapArea
        onTap={resetInfoFn}
        style={{ backgroundColor: isWarning ? constants.dangerColor : constants.elegantColor }}
      >
        <View style={styles.modal_topmsg_block} />
        <View role="alert" style={styles.main_inforbar_block}>
          <View style={styles.main_plainheader_icon}>
            <Icon style={styles.main_infobar_icon} />
          </View>
          <View style={styles.main_plainheader_title_block}>
            <Text style={styles.main_infobar_info}>{message}</Text>
          </View>
          <Touch label="Dismiss" onPress={resetInfoFn} style={styles.main_plainheader_icon}>
            <Text style={[styles.main_plainheader_title, { color: 'lightgrey' }]}>X</Text>
          </Touch>
        </View>
      </TapArea>
    </Layer>
  );
}
