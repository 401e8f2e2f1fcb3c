const OPENED = ['http:', 'https:', 'mailto:', 'tel:'];

/** As links.ts. Other apps can't be opened from a page. */
export async function openLink(address: string): Promise<boolean> {
  if (!URL.canParse(address) || !OPENED.includes(new URL(address).protocol)) return false;
  window.open(address, '_blank', 'noopener');
  return true;
}

export const openApp = async (_address: string): Promise<boolean> => false;
