/** What can be set of an AC system. Makes and types of units have settings of their own: a row has only those of its unit. */
import { configPassword, type PagePart, settings } from '../../control/settings';
import { IsWallController } from '../../platform/device';
import { acSystem } from '../../protocol';
import { openExtra } from '../../state/navigation';
import { isNewController } from '../oldControllers';
import { controllers } from './controllers';
import { general } from './general';
import { cools, type Line, setupWizard, useFacts } from './line';
import { washing } from './makes';
import { airConditioner } from './unit';
import { zones } from './zones';

const { read } = acSystem;

const systemLock: Line = {
  kind: 'fact',
  title: 'System Lock',
  open: ({ row }) => openExtra(row, 'SystemLock'),
};
/** Only installers lock. Whoever has the code may open, from anywhere. */
const opensLock: Line = { ...systemLock, if: (row) => read(row).locked, fromAfar: true, says: () => 'Locked' };

const service: readonly Line[] = [
  { ...setupWizard, if: (row) => isNewController(row) && !IsWallController },
  { ...systemLock, if: (row) => isNewController(row) && !read(row).locked },
  configPassword,
  { kind: 'fact', title: 'Fault History', open: ({ row }) => openExtra(row, 'FaultHistory') },
];

const under = (heading: string, part: PagePart, lines: readonly Line[]): readonly Line[] =>
  lines.map((line) => ({ ...line, heading, part }));

export const acUnitSettings = settings(acSystem, {
  name: 'renameAirconSys',
  about: { Category: 'Airconditioning' },
  isLocal: true,
  useFacts,
  sections: [
    { lines: [opensLock, ...general] },
    { title: 'Pad Washing', part: 'washing', if: cools, lines: washing },
    {
      changedBy: 'installer',
      lines: [
        ...under('All Zones', 'zones', zones),
        ...under('AC Unit', 'unit', airConditioner),
        ...under('Controllers', 'controllers', controllers),
        ...under('Service', 'service', service),
      ],
    },
  ],
});
