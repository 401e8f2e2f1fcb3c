/** Who lives in the simulated home: one household a scenario. */
import type { Household, Scenario } from '../household';
import { reachable, user } from './account';
import { family } from './family';
import { farm } from './farm';
import { installer } from './installer';
import { large } from './large';
import { neglected } from './neglected';
import { NEW_HUB, newHub } from './newHub';
import { wall } from './wall';

/** A hub has been plugged in; nobody has linked it to an account yet. */
const unpacked = (account: Household['user']): Household => ({
  rows: newHub(),
  user: account,
  systems: [reachable(NEW_HUB, '', 'none')],
});

export const households: Readonly<Record<Scenario, () => Household>> = {
  family,
  new: () => unpacked(user({})),
  installer,
  wall,
  farm,
  neglected,
  large,
  empty: () =>
    unpacked(
      user({ email: 'rosa@example.org', token: 'simulated', stored: true, firstName: 'Rosa', lastName: 'Mello' }),
    ),
};
