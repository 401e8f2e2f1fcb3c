/** The pictures on the covers of albums: speakers tell where theirs are, those of this device's tracks are looked up. */
import { fetchFromWeb, life } from '../data';
import { buildSettings } from '../platform/settings';
import { isObject, parseJson } from '../values/parse';
import type { Track } from './playlist';

/** Pictures come from the web alone, and nobody on the way can change them. */
const coverAddress = (address: string): string =>
  /^https?:\/\//i.test(address) ? address.replace(/^http:/i, 'https:') : '';

const SERVED_BY_SPEAKER = '/geta';

/** Speakers have a server for the covers of what they play. */
export const speakerCover = (art: string, speakerAddress: string): string =>
  art.startsWith(SERVED_BY_SPEAKER) ? `http://${speakerAddress}:1400${art}` : coverAddress(art);

async function ask(address: string): Promise<unknown> {
  const response = await fetchFromWeb(address, { headers: { 'User-Agent': life.ua } });
  if (!response.ok) throw new Error(`status ${response.status}`);
  return parseJson(await response.text());
}

const listIn = (reply: unknown, name: string): readonly unknown[] => {
  const list = isObject(reply) ? reply[name] : undefined;
  return Array.isArray(list) ? list : [];
};

/** The releases of an artist; those of one title first, when it is given. */
async function releases(artist: string, title = ''): Promise<readonly string[]> {
  const words: Readonly<Record<string, string>> = { SSARTIST: artist, SSRELEASE: title };
  const address = buildSettings.musicReleaseSearchURL.replace(/SSARTIST|SSRELEASE/g, (word: string) =>
    encodeURIComponent(words[word] ?? ''),
  );
  return listIn(await ask(address), 'releases').map((release) =>
    isObject(release) && typeof release.id === 'string' ? release.id : '',
  );
}

async function coverOf(release: string): Promise<string> {
  const [image] = listIn(await ask(buildSettings.musicCoverArtURL + encodeURIComponent(release)), 'images');
  const thumbnails = isObject(image) && isObject(image.thumbnails) ? image.thumbnails : {};
  return typeof thumbnails.small === 'string' ? coverAddress(thumbnails.small) : '';
}

/** Looks for the cover of a track, and for another one of its artist where it has none; "" when there is nothing. */
export async function findCover({ artist, title }: Track): Promise<string> {
  if (!artist || !title) return '';
  try {
    const [first = '', second = '', third = ''] = await releases(artist, title);
    const [other = '', another = ''] = await releases(artist);
    const candidates = [first || other, other || second, another || other || third];
    if (!candidates[0]) return '';
    for (const release of new Set(candidates.filter(Boolean))) {
      const cover = await coverOf(release).catch(() => undefined);
      if (cover !== undefined) return cover;
    }
  } catch {
    // Without the service there are no covers.
  }
  return '';
}
