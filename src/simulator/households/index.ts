/** Who lives in the simulated home: one household a scenario. */
import type { Household, Scenario } from '../household';
import { user } from './account';
import { family } from './family';

const nobody = (): Household => ({ rows: [], user: user({}), systems: [] });

export const households: Readonly<Record<Scenario, () => Household>> = {
  family,
  new: nobody,
  installer: family,
  wall: family,
  large: family,
  empty: nobody,
};
