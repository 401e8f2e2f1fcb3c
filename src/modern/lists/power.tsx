/** What a power monitor measures: currents, and the air. */
import { systemLists } from '../../kinds/systemLists';
import { AirQualityCell } from '../../life/climate/AirQualityCell';
import { ComponentLine } from './ComponentLine';
import type { CardList } from './list';

export const channels: CardList = { ...systemLists.channels, Line: ComponentLine };
export const airQuality: CardList = {
  title: 'Air quality',
  query: ([uid = '']) => ['AirQuality', uid],
  empty: 'No sensor measures the air.',
  Line: AirQualityCell,
  isLoose: true,
};
