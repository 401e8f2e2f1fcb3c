import {
  geocodeAsync,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  PermissionStatus,
  requestForegroundPermissionsAsync,
  reverseGeocodeAsync,
} from 'expo-location';

import { IS_ANDROID_DEVICE } from './device';

export interface FoundAddress {
  /** All in one line, the street before the first comma. */
  formatted: string;
  street: string;
  suburb: string;
  state: string;
  country: string;
}

/** Whether the app may know where this device is. Android also looks up addresses only then. */
export const mayLocate = async (): Promise<boolean> => (await getForegroundPermissionsAsync()).granted;

/** Asks once: who has said no isn't asked again at the next letter. */
async function askForAddresses(): Promise<void> {
  if (!IS_ANDROID_DEVICE) return;
  const { status } = await getForegroundPermissionsAsync();
  if (status === PermissionStatus.UNDETERMINED) await requestForegroundPermissionsAsync();
}

/** The first place that a text could mean. */
export async function findAddress(text: string): Promise<FoundAddress | undefined> {
  try {
    await askForAddresses();
    const [position] = await geocodeAsync(text);
    const [found] = position ? await reverseGeocodeAsync(position) : [];
    if (!found) return undefined;
    const street = [found.streetNumber, found.street].filter(Boolean).join(' ') || (found.name ?? '');
    const suburb = found.city ?? found.district ?? '';
    const state = found.region ?? '';
    const country = found.country ?? '';
    const formatted = found.formattedAddress ?? [street, suburb, state, country].filter(Boolean).join(', ');
    return { formatted, street, suburb, state, country };
  } catch {
    return undefined;
  }
}

const written = ({ latitude, longitude }: { latitude: number; longitude: number }) =>
  `${latitude.toFixed(5)},${longitude.toFixed(5)}`;

/** "-31.95000,115.86000" for an address; undefined when nobody knows it. */
export async function positionOf(address: string): Promise<string | undefined> {
  try {
    const [position] = await geocodeAsync(address);
    return position && written(position);
  } catch {
    return undefined;
  }
}

/** The street and the town at "-31.95000,115.86000"; undefined when nobody knows them. */
export async function addressAt(position: string): Promise<string | undefined> {
  try {
    const [latitude = Number.NaN, longitude = Number.NaN] = position.split(',').map(Number);
    const [found] = await reverseGeocodeAsync({ latitude, longitude });
    const street = [found?.streetNumber, found?.street].filter(Boolean).join(' ');
    return [street, found?.city ?? found?.district].filter(Boolean).join(', ') || undefined;
  } catch {
    return undefined;
  }
}

/** Where this device is; undefined when that can't be had, or mustn't. */
export async function positionHere(): Promise<string | undefined> {
  try {
    const { granted } = await requestForegroundPermissionsAsync();
    return granted ? written((await getCurrentPositionAsync()).coords) : undefined;
  } catch {
    return undefined;
  }
}
