/*
 * Checks how a cover is found for a track, and how the cover that a speaker names becomes an
 * address to load. The search goes by artist and title, then by artist with an empty title, and
 * the images of a release are asked for by its id. The services function answers these requests in
 * place of cloudFetch, and a search that fails gives an empty string.
 */
import { afterEach, expect, test, vi } from 'vitest';

import { findCover, speakerCover } from '../../../src/music/covers';
import * as http from '../../../src/native/http';

afterEach(() => vi.restoreAllMocks());

/**
 * In a replacement string of String.replace, $& stands for the matched text. Here it has to come
 * through literally, as %24%26.
 */
const track = { title: 'Rain & Wind?', artist: 'A/B $& SSRELEASE' };
const cover = (small: string) => ({ images: [{ thumbnails: { small } }] });
const found = (...ids: string[]) => ({ releases: ids.map((id) => ({ id })) });

/** Answers by what the address contains; nobody answers elsewhere. */
function services(replies: Record<string, unknown>) {
  return vi.spyOn(http, 'cloudFetch').mockImplementation(async (address) => {
    // Matching the end keeps the two searches apart: ofArtist fits only an address whose release
    // is left empty. A reply of null is still sent with 200; only a missing one gives 404.
    const [, reply] = Object.entries(replies).find(([part]) => address.endsWith(part)) ?? [];
    return new Response(JSON.stringify(reply), { status: reply === undefined ? 404 : 200 });
  });
}

const ofTitle = 'release=Rain%20%26%20Wind%3F';
const ofArtist = 'release=';

test('names are encoded before they enter an address', async () => {
  const ask = services({});
  await findCover(track);
  expect(ask.mock.calls[0]?.[0]).toBe(`/music/releases?artist=A%2FB%20%24%26%20SSRELEASE&${ofTitle}`);
});

// A release that answers with no images ends the search, though b of the same title has a cover.
// One that gives 404 lets it go on to the other releases of the artist.
test.each([
  [
    'of its own release',
    { [ofTitle]: found('a'), [ofArtist]: found(), '/a': cover('http://x.org/a') },
    'https://x.org/a',
  ],
  [
    'of another one of the artist',
    { [ofTitle]: found('a'), [ofArtist]: found('b'), '/b': cover('https://x.org/b') },
    'https://x.org/b',
  ],
  [
    'of no one, when its release has none',
    { [ofTitle]: found('a', 'b'), [ofArtist]: found(), '/a': { images: [] }, '/b': cover('https://x.org/b') },
    '',
  ],
  [
    'of no one, when it leads out of the web',
    { [ofTitle]: found('a'), [ofArtist]: found(), '/a': cover('file:///etc/x') },
    '',
  ],
  ['of no one, when the service makes no sense', { [ofTitle]: { releases: 7 }, [ofArtist]: null }, ''],
  ['of no one, without the service', {}, ''],
])('the cover is that %s', async (_, replies, address) => {
  services(replies);
  expect(await findCover(track)).toBe(address);
});

// A bare path gets the speaker's own address with port 1400 and stays on http, while a cover from
// elsewhere is raised to https.
test.each([
  ['/getaa?s=1&u=x%20y', 'http://192.168.1.61:1400/getaa?s=1&u=x%20y'],
  ['http://covers.example.org/1.jpg', 'https://covers.example.org/1.jpg'],
  ['javascript:alert(1)', ''],
  ['', ''],
])('a speaker’s cover "%s" is loaded from "%s"', (art, address) => {
  expect(speakerCover(art, '192.168.1.61')).toBe(address);
});
