import { brand } from '../brand/brand';
import { acSystem, splitSystem } from '../protocol';

/** The name of a home in which an edition for air conditioning shows everything. */
const WHOLE_HOME = 'Smart Home';

/** Whether this edition of the app has systems of the group. */
export const hasSystem = (sub: string, homeName: string): boolean =>
  !brand.acOnlyOEM || homeName === WHOLE_HOME || sub === acSystem.group || sub === splitSystem.group;
