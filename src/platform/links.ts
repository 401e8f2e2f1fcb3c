import { Linking } from 'react-native';

/** Opens a page, or another app by its scheme. False when nothing on this device takes the address. */
export async function openLink(address: string): Promise<boolean> {
  try {
    await Linking.openURL(address);
    return true;
  } catch {
    return false;
  }
}
