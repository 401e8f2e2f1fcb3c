import type { FoundAddress } from './geocoder';

export type { FoundAddress };

const places = [
  ['Perth', 'WA', 'Australia'],
  ['Fremantle', 'WA', 'Australia'],
  ['Sydney', 'NSW', 'Australia'],
  ['Melbourne', 'VIC', 'Australia'],
  ['Brisbane', 'QLD', 'Australia'],
  ['Adelaide', 'SA', 'Australia'],
  ['Hobart', 'TAS', 'Australia'],
  ['Auckland', 'Auckland', 'New Zealand'],
  ['London', 'England', 'United Kingdom'],
] as const;

/** As geocoder.ts. Browsers have no geocoder: the street is taken as it was typed, in a town that the text names. */
export async function findAddress(text: string): Promise<FoundAddress | undefined> {
  const street = (text.split(',')[0] ?? '').trim();
  if (street.length < 4) return undefined;
  const words = text.toLowerCase();
  const [suburb, state, country] = places.find(([town]) => words.includes(town.toLowerCase())) ?? places[0];
  return { formatted: `${street}, ${suburb}, ${state}, ${country}`, street, suburb, state, country };
}
