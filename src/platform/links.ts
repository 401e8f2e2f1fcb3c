import { Linking } from 'react-native';

/** Pages, mails, calls and the app stores. An address may come from outside: it must start nothing else. */
const OPENED = /^(https?|mailto|tel|itms-apps|market):/i;

async function open(address: string): Promise<boolean> {
  try {
    await Linking.openURL(address);
    return true;
  } catch {
    return false;
  }
}

/** False when nothing on this device takes the address. */
export const openLink = async (address: string) => OPENED.test(address) && open(address);

/** Opens another app by an address that this build knows. */
export const openApp = async (address: string) => address !== '' && open(address);
