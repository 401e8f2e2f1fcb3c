import { copyText } from './clipboard';
import type { Shared } from './share';

/** As share.ts. A browser that has no way to share gets the text on its clipboard. */
export async function shareText(text: string, title?: string): Promise<Shared> {
  if (!navigator.share) return (await copyText(text)) ? 'copied' : 'dismissed';
  try {
    await navigator.share({ text, title });
    return 'shared';
  } catch {
    return 'dismissed';
  }
}
