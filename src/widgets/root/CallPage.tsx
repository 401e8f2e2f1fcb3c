/*
 * Draws an incoming call over the whole screen and hands the user's choice to the two functions it
 * is given. It keeps no state and doesn't close itself: its modal is open as long as the page is
 * rendered, so whoever renders it must take it away after an answer. Going back counts as
 * declining. The colours are fixed and don't follow the app's theme.
 */
import { mdiPhone, mdiPhoneHangup } from '@mdi/js';
import { Modal, Pressable, StyleSheet, Text, View } from 'react-native';

import { useEscape } from '../../platform/escape';
import { Path, Svg } from '../../platform/svg';

interface CallPageProps {
  name: string;
  /**
   * Changes nothing but the words under the name.
   */
  isAppClosed: boolean;
  answer: () => void;
  decline: () => void;
}

/** As the phone shows a call: made anew by each, it lies over whatever cards are open. */
export function CallPage({ name, isAppClosed, answer, decline }: CallPageProps) {
  // Escape has to decline just as the system's back action does through `onRequestClose`;
  // otherwise a keyboard's way out would differ from the phone's.
  useEscape(true, decline);
  return (
    <Modal visible animationType="fade" onRequestClose={decline} aria-label={`Doorbell, ${name} is calling`}>
      <View style={styles.screen}>
        <View>
          <Text style={styles.quiet}>Doorbell</Text>
          <Text style={styles.name}>{name}</Text>
          <Text style={styles.quiet}>{isAppClosed ? 'is calling. The app is closed.' : 'is calling'}</Text>
        </View>
        <View style={styles.buttons}>
          <Choice name="Decline" icon={mdiPhoneHangup} colour="#d93a30" onPress={decline} />
          <Choice name="Answer" icon={mdiPhone} colour="#1f8a3d" onPress={answer} />
        </View>
      </View>
    </Modal>
  );
}

interface ChoiceProps {
  name: string;
  /**
   * Path data drawn in a box of 24 by 24, as Material Design icons are; another box would need
   * another `viewBox`.
   */
  icon: string;
  colour: string;
  onPress: () => void;
}

function Choice({ name, icon, colour, onPress }: ChoiceProps) {
  return (
    <Pressable role="button" aria-label={name} onPress={onPress} style={styles.choice}>
      <View style={[styles.round, { backgroundColor: colour }]}>
        <Svg style={{ width: 32, height: 32 }} viewBox="0 0 24 24">
          <Path d={icon} fill="white" />
        </Svg>
      </View>
      <Text style={styles.quiet}>{name}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'space-around', padding: 24, backgroundColor: '#16181d' },
  quiet: { color: '#d7dae0', fontSize: 18, textAlign: 'center' },
  name: { color: 'white', fontSize: 34, textAlign: 'center', marginVertical: 8 },
  buttons: { flexDirection: 'row', justifyContent: 'space-evenly' },
  choice: { alignItems: 'center', gap: 8 },
  round: { width: 72, height: 72, borderRadius: 36, alignItems: 'center', justifyContent: 'center' },
});
