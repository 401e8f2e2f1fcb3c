/** What can be set of units that stand alone, or belong to a VRF system. */
import { settings } from '../control/settings';
import { type Row, splitUnit, vrfUnit } from '../protocol';
import { splitBrands } from '../protocol/words/acBrands';
import { unitSensor, unitSwing } from './choices';

export const splitBrand = (row: Row): string => splitBrands[splitUnit.read(row).brand ?? 0] ?? '';

export const splitUnitSettings = settings(splitUnit, {
  name: 'renameSplitUnit',
  about: { Category: 'Airconditioning', Type: 'Split Unit', Brand: splitBrand },
  sections: [
    {
      lines: [
        { kind: 'switch', set: 'toggleSplitUnitAllOnEn', title: 'On with All On' },
        { kind: 'switch', set: 'toggleSplitUnitAllOffEn', title: 'Off with All Off' },
      ],
    },
  ],
  remove: { command: (row) => splitUnit.command('delSplitUnit', row) },
});

export const vrfUnitSettings = settings(vrfUnit, {
  name: 'renameVrfUnit',
  about: {
    Category: 'Airconditioning',
    Type: 'Fan Coil Unit',
    Status: (row) => vrfUnit.read(row).status,
  },
  sections: [
    {
      changedBy: 'installer',
      lines: [
        { kind: 'picker', set: 'confVrfUnitSwingMode', title: 'Available Swing', choice: unitSwing },
        { kind: 'picker', set: 'setRemoteSensor', title: 'Control Sensor', choice: unitSensor },
      ],
    },
  ],
});
