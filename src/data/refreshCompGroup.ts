import type { Refresh, RefreshName } from '../protocol';
import { refresh } from './library';
import { createLater, type Later } from './timers';

/** In groups "31" and "36" an index above 100 names a part of the component with a hundredth of it. */
export const parentIndex = (idx: string): string => String(Math.floor(Number(idx) / 100));

interface Plan {
  atOnce: readonly Refresh[];
  /** Its system, half a second after the member. */
  system?: Refresh;
}

const member =
  (request: RefreshName, system?: RefreshName) =>
  (uid: string, idx: string): Plan => ({
    atOnce: [[request, uid, idx]],
    system: system === undefined ? undefined : [system, uid, '0'],
  });
const wholeSystem =
  (request: RefreshName) =>
  (uid: string): Plan => ({ atOnce: [[request, uid, '0']] });

/** What to ask of the hubs to have the rows of a group read anew, by group code. */
const plans: Readonly<Record<string, (uid: string, idx: string) => Plan>> = {
  0: member('AirconSys'),
  1: member('AirconZone', 'AirconSys'),
  2: member('AirconSchedules'),
  3: wholeSystem('DevicesSys'),
  4: member('DeviceX', 'DevicesSys'),
  6: (uid, idx) => ({ atOnce: [['DevicesFavs', uid, idx, '0']], system: ['DevicesSys', uid, '0'] }),
  7: member('ReticSys'),
  8: (uid, idx) => ({
    atOnce: [
      ['StationX', uid, idx],
      ['ReticPrograms', uid, '0', '1', '2', '3', '4', '5', '6', '7', '8'],
    ],
    system: ['ReticSys', uid, '0'],
  }),
  9: member('ReticPrograms'),
  10: wholeSystem('PowerSys'),
  15: wholeSystem('PowerSys'),
  20: wholeSystem('SecuritySys'),
  21: (uid) => ({ atOnce: [['Cameras', uid, '245']], system: ['SecuritySys', uid, '0'] }),
  28: wholeSystem('SplitSys'),
  30: wholeSystem('SplitSys'),
  31: member('SecurityGarageDoors'),
  32: member('AirconSys'),
  33: () => ({ atOnce: [['GlobauxScenes']] }),
  35: wholeSystem('DevicesSys'),
  36: (uid, idx) => ({ atOnce: [['SecurityLocks', uid, Number(idx) > 100 ? parentIndex(idx) : idx]] }),
  37: (uid) => ({ atOnce: [['ControllerTablets', uid]] }),
  38: wholeSystem('HotWaterSys'),
  39: wholeSystem('HotWaterSys'),
  40: wholeSystem('HotWaterSys'),
  42: wholeSystem('VrfSys'),
  43: wholeSystem('VrfSys'),
  44: member('VrfFavor'),
};

/**
 * Has the rows of a component's group read anew from its hub. Callers that refresh several components hand
 * in one `later`: of the systems to follow only the last is asked then.
 */
export async function refreshCompGroup(
  address: readonly string[],
  later: Later = createLater(),
  ask: (request: Refresh) => Promise<void> = refresh,
): Promise<void> {
  const [uid = '', sub = '', idx = ''] = address;
  const plan = address.length < 3 ? undefined : plans[sub]?.(uid, idx);
  if (!plan) return;
  const { atOnce, system } = plan;
  if (system) later('system', 500, () => void ask(system));
  await Promise.all(atOnce.filter((request) => !request.includes('')).map(ask));
}
