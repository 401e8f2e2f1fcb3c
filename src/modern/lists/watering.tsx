/*
 * Takes the shared list of stations and adds this theme's line.
 */
import { systemLists } from '../../kinds/systemLists';
import { ComponentLine } from './ComponentLine';
import type { CardList } from './list';

export const stations: CardList = { ...systemLists.stations, Line: ComponentLine };
