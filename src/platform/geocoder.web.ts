/*
 * Answers lookups of addresses and positions from a fixed table of towns; the browser is asked
 * only for the device's own position and the permission for it. Texts find their town by name,
 * coordinates by distance. Positions travel as "latitude,longitude" strings, which are split into
 * numbers again to measure distances.
 */
import type { FoundAddress } from './geocoder';

export type { FoundAddress };

const places = [
  ['Perth', 'WA', 'Australia', '-31.95224,115.86140'],
  ['Fremantle', 'WA', 'Australia', '-32.05690,115.74390'],
  ['Sydney', 'NSW', 'Australia', '-33.86880,151.20930'],
  ['Melbourne', 'VIC', 'Australia', '-37.81360,144.96310'],
  ['Brisbane', 'QLD', 'Australia', '-27.46980,153.02510'],
  ['Adelaide', 'SA', 'Australia', '-34.92850,138.60070'],
  ['Hobart', 'TAS', 'Australia', '-42.88210,147.32720'],
  ['Auckland', 'Auckland', 'New Zealand', '-36.84850,174.76330'],
  ['London', 'England', 'United Kingdom', '51.50740,-0.12780'],
] as const;

/**
 * The first row that the text names wins; a text that names none gets the top row, Perth.
 */
const townIn = (text: string) => places.find(([town]) => text.toLowerCase().includes(town.toLowerCase())) ?? places[0];

/** As geocoder.ts. Browsers have no geocoder: the street is taken as it was typed, in a town that the text names. */
export async function findAddress(text: string): Promise<FoundAddress | undefined> {
  const street = (text.split(',')[0] ?? '').trim();
  if (street.length < 4) return undefined;
  const [suburb, state, country] = townIn(text);
  return { formatted: `${street}, ${suburb}, ${state}, ${country}`, street, suburb, state, country };
}

/** The middle of the town. */
export const positionOf = async (address: string): Promise<string | undefined> => townIn(address)[3];

const KM_PER_DEGREE = 111;
const degreesOf = (position: string) => position.split(',').map(Number);
/** Roughly, in kilometres. */
function distance(a: string, b: string): number {
  const [[north = 0, east = 0], [otherNorth = 0, otherEast = 0]] = [degreesOf(a), degreesOf(b)];
  // Degrees of longitude shrink with the cosine of the latitude: at -31.95 one spans about 94 km,
  // not 111.
  return KM_PER_DEGREE * Math.hypot(north - otherNorth, (east - otherEast) * Math.cos((north * Math.PI) / 180));
}

/** The town, where one is near. */
export const addressAt = async (position: string): Promise<string | undefined> =>
  places.find(([, , , middle]) => distance(middle, position) < 15)?.[0];

/**
 * "prompt" counts as yes, and so does a browser without the permissions API, where the state is
 * undefined.
 */
export const mayLocate = async (): Promise<boolean> =>
  (await navigator.permissions?.query({ name: 'geolocation' }))?.state !== 'denied';

export const positionHere = (): Promise<string | undefined> =>
  new Promise((resolve) => {
    // A refusal or a timeout arrives as undefined, not as a rejection.
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve(`${coords.latitude.toFixed(5)},${coords.longitude.toFixed(5)}`),
      () => resolve(undefined),
      { timeout: 10_000 },
    );
  });
