import { HOME } from './leeHome';
import { BEACH_HOUSE, FLAT, POOL_HOUSE } from './otherHubs';

export const ownerNames: Readonly<Record<string, string>> = {
  'kim@example.org': 'Kim Lee',
  'sam@example.org': 'Sam Okafor',
};

/** Who owned a hub at first; nobody the others. */
export const owners: Readonly<Record<string, string>> = {
  [HOME]: 'kim@example.org',
  [FLAT]: 'kim@example.org',
  [POOL_HOUSE]: 'kim@example.org',
  [BEACH_HOUSE]: 'sam@example.org',
};
