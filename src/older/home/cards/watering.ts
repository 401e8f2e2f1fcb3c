/*
 * Describes the irrigation card: watering, test run, water ratio and rain wait, with lists for
 * stations and programs. The rain wait is stepped in place, while the water ratio is set on a page
 * of its own.
 */
import { TAP_PAUSE } from '../../../control/useSettings';
import { isIrrigationOn, nextRainWait, toggleIrrigation, toggleTestRun, waterRatio } from '../../../devices/irrigation';
import { irrigationSystem } from '../../../protocol';
import { about, navigation } from '../../../state/navigation';
import { programs } from '../../lists/favourites';
import { stations } from '../../lists/watering';
import { takesIn } from './buttons';
import type { Card } from './card';

export const irrigation: Card = {
  title: () => 'Irrigation',
  rename: (row, name) => irrigationSystem.command('renameReticSys', row, name),
  buttons: [
    { face: 'power', name: 'Watering', state: (row) => (isIrrigationOn(row) ? 'On' : 'Off'), press: toggleIrrigation },
    {
      face: 'test',
      state: (row) => irrigationSystem.read(row).TestMode ?? 'Test',
      press: toggleTestRun,
    },
    {
      face: 'ratio',
      name: 'Water Ratio',
      caption: waterRatio,
      press: ({ row }) => navigation.navigate('LifeComponentExtra', { ...about(row), extra: 'WaterRatio' }),
    },
    {
      face: 'rainWait',
      name: 'Rain',
      // No rain wait at all counts as Fine, here and in the caption, so both have to keep the same
      // fallback.
      state: (row) => irrigationSystem.read(row).RainWait ?? 'Fine',
      // Shortens the caption to what follows 'Wait ': 'Wait X' becomes 'X', and Fine stays as it
      // is.
      caption: (row) => (irrigationSystem.read(row).RainWait ?? 'Fine').replace('Wait ', ''),
      // The pause lets a run of taps through the waits end in one command, with the last value.
      press: ({ row, change }) =>
        change(irrigationSystem.command('toggleReticRainwait', row, nextRainWait(row, 1)), { pause: TAP_PAUSE }),
    },
    { face: 'stations', caption: 'Stations', list: stations },
    { face: 'favourite', caption: 'Program', list: programs },
    takesIn(
      (row) => irrigationSystem.command('pair', row),
      (system) => navigation.navigate('LifeAdds', { category: 'Irrigation', ...about(system) }),
    ),
  ],
};
