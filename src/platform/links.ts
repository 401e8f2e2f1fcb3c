import { Linking } from 'react-native';

/** Pages, mails, calls and the app stores. An address may come from outside: it must start nothing else. */
const OPENED = /^(https?|mailto|tel|itms-apps|market):/i;

/** False when nothing on this device takes the address. */
export async function openLink(address: string): Promise<boolean> {
  if (!OPENED.test(address)) return false;
  try {
    await Linking.openURL(address);
    return true;
  } catch {
    return false;
  }
}
