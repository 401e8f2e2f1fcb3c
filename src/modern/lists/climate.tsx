/** The zones and units of air conditioners. */
import { systemLists } from '../../kinds/systemLists';
import { ComponentLine } from './ComponentLine';
import type { CardList } from './list';

export const zones: CardList = { ...systemLists.zones, Line: ComponentLine };
export const splitUnits: CardList = { ...systemLists.splitUnits, Line: ComponentLine };
