import { Share } from 'react-native';

export type Shared = 'shared' | 'copied' | 'dismissed';

/** Offers a text, such as a link with a few words, to other apps. */
export async function shareText(text: string, title?: string): Promise<Shared> {
  try {
    const { action } = await Share.share({ message: text, title }, { subject: title });
    return action === Share.sharedAction ? 'shared' : 'dismissed';
  } catch {
    return 'dismissed';
  }
}
