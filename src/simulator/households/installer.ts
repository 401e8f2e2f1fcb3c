import { site } from '../../protocol';
import type { Household } from '../household';
import { reachable, user } from './account';
import { NEW_HUB, newHub } from './newHub';
import { FLAT, flat, POOL_HOUSE, poolHouse } from './otherHubs';

/** Ines at a client's house: two systems that she looks after, and a new hub to set up. */
export const installer = (): Household => ({
  rows: [
    ...newHub(),
    ...flat(),
    ...poolHouse(),
    site.write({ name: 'Installer', systems: [NEW_HUB, FLAT, POOL_HOUSE] }, ['9', '0', '0', '0']),
  ],
  user: user({
    email: 'ines@example.org',
    token: 'simulated',
    stored: true,
    installerCode: '204817',
    firstName: 'Ines',
    lastName: 'Ferro',
    address: '8 Foundry Rd',
    suburb: 'Fremantle',
    state: 'WA',
    country: 'Australia',
  }),
  systems: [
    reachable(NEW_HUB, '', 'none'),
    reachable(FLAT, 'Granny Flat', 'installer'),
    reachable(POOL_HOUSE, 'Pool House', 'installer'),
  ],
});
