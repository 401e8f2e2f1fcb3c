/** All cards, a file for each kind of system. */
import type { Card } from './card';
import { aircon, split } from './climate';
import { devices } from './devices';
import { entertainment } from './music';
import { power } from './power';
import { security } from './security';
import { irrigation } from './watering';

/** The cards by the kind word of the main list. */
export const cards: Readonly<Record<string, Card>> = {
  Aircon: aircon,
  Split: split,
  Devices: devices,
  Irrigation: irrigation,
  Monitor: power,
  Security: security,
  Entertainment: entertainment,
};
