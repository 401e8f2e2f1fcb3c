import { mdiPhone, mdiPhoneHangup } from '@mdi/js';
import { Modal, Pressable, StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useStore } from 'zustand';

import { simulatedModules } from '../simulator';
import { hasModule } from './modules';

const { callScreen } = simulatedModules;

/** Stands in for the phone's own call screen while a doorbell rings. Where the maker's library is, the phone has one. */
export const CallScreen = hasModule('LibHalvio') ? () => null : DrawnCallScreen;

function DrawnCallScreen() {
  const { camKey, name, isAppClosed } = useStore(callScreen.call);
  // Made anew by each call, it lies over whatever cards are open.
  if (!camKey) return null;
  return (
    <Modal visible animationType="fade" onRequestClose={callScreen.decline}>
      <View style={styles.screen}>
        <View>
          <Text style={styles.quiet}>Doorbell</Text>
          <Text style={styles.name}>{name}</Text>
          <Text style={styles.quiet}>{isAppClosed ? 'is calling. The app is closed.' : 'is calling'}</Text>
        </View>
        <View style={styles.buttons}>
          <Choice name="Decline" icon={mdiPhoneHangup} colour="#d93a30" onPress={callScreen.decline} />
          <Choice name="Answer" icon={mdiPhone} colour="#1f8a3d" onPress={callScreen.answer} />
        </View>
      </View>
    </Modal>
  );
}

interface ChoiceProps {
  name: string;
  icon: string;
  colour: string;
  onPress: () => void;
}

function Choice({ name, icon, colour, onPress }: ChoiceProps) {
  return (
    <Pressable role="button" aria-label={name} onPress={onPress} style={styles.choice}>
      <View style={[styles.round, { backgroundColor: colour }]}>
        <Svg width={32} height={32} viewBox="0 0 24 24">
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
