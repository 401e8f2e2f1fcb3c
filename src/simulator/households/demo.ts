/*
 * Puts together the rows of a single hub by spreading the results of the part builders into one
 * flat list. Climate comes first, then devices, power channels and solar diverters, all under the
 * same hub id. The list is built anew on each call, so one caller's changes to it don't reach the
 * next.
 */
import type { Row } from '../../protocol';
import * as part from './parts';

/**
 * Passed to each builder below; a part given another id would no longer belong to this hub.
 */
export const DEMO = '000000001';

/** A small home for training and showrooms. */
export const demoHome = (): Row[] => [
  ...part.ducted(
    DEMO,
    { name: 'Demo Air', unitBrand: 'Fujitsu', brandSet: 3, cpuType: '0', eco2: 540, voc: 90, humidity: 44 },
    { name: 'Zone 1', temperature: 23.2 },
    { name: 'Zone 2', temperature: 22.6 },
    { name: 'Zone 3', temperature: 24.1, Mode: 'Closed', resumeMode: 'Closed' },
    { name: 'Zone 4', temperature: 23.5 },
  ),
  ...part.acFavourites(DEMO),
  ...part.deviceSystem(DEMO, { name: 'Demo Lights' }),
  ...part.device(
    DEMO,
    { name: 'Showroom', Type: 'CL5', On: true },
    { name: 'Counter', Type: 'CACD', On: true, Brig: 70 },
    { name: 'Shop Window', Type: 'CACRB', Pos: 100 },
    { name: 'Roller Door', Type: 'CGDO' },
  ),
  ...part.deviceFavourites(DEMO),
  ...part.powerMonitor(DEMO, { name: 'Demo Power' }),
  ...part.powerChannel(
    DEMO,
    { name: 'Grid', Pwr: 1120 },
    { name: 'Solar', Pwr: 2650, Generate: true },
    { name: 'Air Conditioner', Pwr: 1980, AddToTotal: false },
    { name: 'Lighting', Pwr: 240, AddToTotal: false },
  ),
  ...part.solarDiverters(DEMO),
];
