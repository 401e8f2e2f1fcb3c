/*
 * Lays out what can be set on a power monitor and on a single channel, as two tables that name
 * their commands and turn stored whole numbers into text. Channels are numbered through all
 * meters, so the meter of a channel follows from its number. Removal works on that whole meter,
 * and the battery shown is the meter's, too.
 */
import { members, settings } from '../control/settings';
import { powerChannelType } from '../devices/choices';
import { groupLine } from '../devices/groups';
import { powerChannel, powerMonitor, type Row } from '../protocol';
import { CIRCUITS, meterOf } from '../protocol/words/meters';

export const powerMonitorSettings = settings(powerMonitor, {
  name: 'renamePowerSys',
  about: { Category: 'Power Monitor' },
  isLocal: true,
  sections: [
    {
      lines: [
        members('Channels'),
        { kind: 'stepper', set: 'setPowerVoltage', title: 'Voltage', unit: 'V' },
        {
          kind: 'stepper',
          set: 'setPowerFactor',
          title: 'Power Factor',
          // Stored in hundredths: 95 reads as 0.95.
          text: (hundredths) => (hundredths / 100).toFixed(2),
        },
        {
          kind: 'stepper',
          set: 'setPowerUnitCost',
          title: 'Unit Cost',
          step: 10,
          // Stored in hundredths of a cent: 2500 reads as 25.0 c/kWh, and a step of 10 moves the
          // text by 0.1.
          text: (hundredths) => `${(hundredths / 100).toFixed(1)} c/kWh`,
        },
        { kind: 'stepper', set: 'setPowerUnitEmission', title: 'Emissions', step: 10, unit: 'g/kWh' },
      ],
    },
  ],
});

/** The battery of the device that measures it. */
export const isMeterFlat = (row: Row): boolean => powerChannel.read(row).battery === 0;

/** All that its meter measures. */
const metered = (row: Row) =>
  Array.from({ length: CIRCUITS }, (_, place) =>
    powerChannel.write({ idx: String(meterOf(row[2]) * CIRCUITS + place) }, row),
  );

export const powerChannelSettings = settings(powerChannel, {
  name: 'renamePowerChannel',
  about: { Category: 'Power Monitor', Type: 'Channel' },
  sections: [
    {
      lines: [
        { kind: 'fact', title: 'Battery', if: isMeterFlat, says: () => 'Critical', warns: isMeterFlat },
        { kind: 'picker', set: 'togglePowerChannelGenerate', title: 'Measures', choice: powerChannelType },
        groupLine,
        { kind: 'switch', set: 'togglePowerChannelEnable', title: 'Enabled' },
        { kind: 'switch', set: 'togglePowerChannelAddToTotal', title: 'Add to Total' },
        { kind: 'stepper', set: 'setPowerChannelCalibration', title: 'Calibration', unit: '%' },
      ],
    },
  ],
  remove: {
    // The monitor's command takes the number of the meter, not of the channel. With three channels
    // a meter, removing channel 7 deletes meter 2, and channels 6 to 8 are gone.
    command: (row) => powerMonitor.command('deleteDevice', row, meterOf(row[2])),
    gone: metered,
    note: 'All three channels of its meter go with it.',
  },
});
