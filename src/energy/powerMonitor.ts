/** Power monitors and what each of their channels measures. */

import { kind } from '../control/kind';
import { powerChannel } from '../protocol';
import { isMeterFlat, powerChannelSettings, powerMonitorSettings } from './powerSettings';

export const powerMonitorKind = kind({
  types: ['Monitor'],
  category: 'Power',
  isSystem: true,
  title: 'Power Monitor System',
  settings: () => powerMonitorSettings,
});

export const powerChannelKind = kind({
  types: ['PWRCH'],
  category: 'Power',
  title: 'Power Monitor Channel',
  subtitle: '',
  answers(row) {
    const { Pwr, Enabled, battery } = powerChannel.read(row);
    // False only for an enabled channel that has a Pwr value while its battery is 0 or not known.
    return Pwr === undefined || !Enabled || !!battery;
  },
  // Only a battery of exactly 0 is a fault; a channel whose battery isn't known gets the empty
  // text.
  fault: (row) => (isMeterFlat(row) ? 'Device battery critical' : ''),
  settings: () => powerChannelSettings,
});
