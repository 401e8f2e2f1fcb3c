/** The views of the smaller native modules, with what stands in for them where there is no such hardware. */
import { useState } from 'react';
import { Image, Pressable, StyleSheet, Text, TextInput, View } from 'react-native';

import { simulatedModules as standIns } from '../simulator';
import { CameraSurface } from './CameraSurface';
import type { Surface } from './makersPackage';
import { nativeView } from './nativeView';

/** What `securityCameras` plays. */
export const SecurityCamera = nativeView('RNSecurityCamera', CameraSurface, 'RNSecurityCameraManager');
export const OlderSecurityCamera = nativeView('RNSecurityCamera1', CameraSurface, 'RNSecurityCameraManager');

/** What the camera of a garage door sees, while `garageDoorCamera` plays it. */
export const GarageDoorCamera = nativeView('RNCenturionCamera', CameraSurface, 'RNCenturionCameraManager');

/** What `tabletCamera` plays. */
export const TabletCamera = nativeView('RNPellarCamera', CameraSurface, 'RNPellarCameraManager');

function DrawnFace({ style }: Surface) {
  return (
    <View role="img" aria-label="Picture of the front camera" style={[styles.dark, style]}>
      <Image source={{ uri: `data:image/png;base64,${standIns.frontCameraPicture()}` }} style={styles.face} />
    </View>
  );
}

/** What the front camera sees. */
export const FaceCamera = nativeView('RNFaceCamera', DrawnFace, 'RNFaceCameraManager');
export const OlderFaceCamera = nativeView('RNFaceCamera1', DrawnFace, 'RNFaceCameraManager');

function CodeInput({ style }: Surface) {
  const [code, setCode] = useState('');
  return (
    <View style={[styles.dark, styles.form, style]}>
      <Text style={styles.text}>There is no scanner here. Paste the text of a code, or take a sample.</Text>
      <TextInput
        aria-label="Text of the code"
        value={code}
        onChangeText={setCode}
        onSubmitEditing={() => standIns.holdCode(code)}
        autoCapitalize="none"
        style={styles.input}
      />
      <Choice name="Use this text" onPress={() => standIns.holdCode(code)} />
      {Object.entries(standIns.sampleCodes).map(([name, sample]) => (
        <Choice key={name} name={name} onPress={() => standIns.holdCode(sample)} />
      ))}
    </View>
  );
}

/** Reads a code once `qrCapture.captureqrcode` has armed it. */
export const QRCapture = nativeView('RNQRCapture', CodeInput, 'RNQRCaptureManager');

const NoMap = () => null;

/** Picks a place. Where there is no map, people type the address. */
export const PlaceMap = nativeView('RNMapView', NoMap);

function Choice({ name, onPress }: { name: string; onPress: () => void }) {
  return (
    <Pressable role="button" onPress={onPress} style={styles.choice}>
      <Text style={styles.text}>{name}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  dark: { backgroundColor: '#16181d', overflow: 'hidden' },
  form: { padding: 16, gap: 12, justifyContent: 'center' },
  face: { width: '100%', height: '100%', resizeMode: 'cover' },
  text: { color: 'white', fontSize: 16, textAlign: 'center' },
  input: {
    minHeight: 44,
    paddingHorizontal: 12,
    borderRadius: 8,
    fontSize: 16,
    color: 'black',
    backgroundColor: 'white',
  },
  choice: { minHeight: 44, justifyContent: 'center', borderRadius: 8, backgroundColor: '#363c4a' },
});
