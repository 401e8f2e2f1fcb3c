/*
 * Describes the card of a power monitor: lists for channels, solar diverters and air quality, and
 * three buttons that open the same chart page at different places.
 */
import type { Control } from '../../../data';
import { powerMonitor } from '../../../protocol';
import { about, navigation } from '../../../state/navigation';
import { solarDiverters } from '../../lists/favourites';
import { airQuality, channels } from '../../lists/power';
import { takesIn } from './buttons';
import type { Card } from './card';

/**
 * Called once for each button while the card is built, it gives back the press handler. The row is
 * read only at the press, so `openCharts('loads')` serves whichever system the card stands for.
 */
const openCharts =
  (entrypage: string) =>
  ({ row }: Control) =>
    navigation.navigate('LifeChart', { ...about(row), entrypage });

export const power: Card = {
  title: () => 'Power Monitor',
  rename: (row, name) => powerMonitor.command('renamePowerSys', row, name),
  buttons: [
    { face: 'channels', caption: 'Channel', list: channels },
    { face: 'graph', caption: 'Graph', press: openCharts('minutes') },
    { face: 'chart', caption: 'Chart', press: openCharts('shares') },
    { face: 'load', caption: 'Load', press: openCharts('loads') },
    { face: 'diverter', caption: 'Use Solar', list: solarDiverters },
    { face: 'airQuality', caption: 'Air Quality', list: airQuality },
    takesIn(
      (row) => powerMonitor.command('pair', row),
      (system) => navigation.navigate('LifeAdds', { category: 'Power', ...about(system) }),
    ),
  ],
};
