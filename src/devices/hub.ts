/** How the app reaches a hub, and what hangs behind it. */

import { brand } from '../brand/brand';
import { kind } from '../control/kind';
import { acSystem, hub, type Row } from '../protocol';
import { hubSettings } from './hubSettings';

/** What it says in large letters, and the line under it. */
type Caption = readonly [value: string, caption: string];

/** The hub has no contact with the controller of its AC system. */
function isACSilent(system: Row | undefined): boolean {
  const { controllerState = 0, CpuComm } = acSystem.read(system);
  return controllerState > 300 && CpuComm === '0';
}

const INTERRUPTED = 'Communication Interrupted';
const ONLY_LOCAL = '2';

/**
 * The first line that holds. `system` is the row of the hub's AC system, if it has one. The hub's own row stays as it was when
 * it was last reached: others tell whether it's lost.
 */
export function hubLink(row: Row, system?: Row, isLost = false): Caption {
  const { IP, serverLink = 0, linkState, roomId } = hub.read(row);
  // A hub that hasn't told them both has no such link.
  const isCpuCut = ['01', '10'].includes(`${row[hub.at.CpuDetected]}${row[hub.at.cpuLinked]}`);
  const isLinked = serverLink > 0;
  const elsewhere: Caption = [Number(roomId) > 90 ? 'Offline' : 'Not Linked', 'Status'];
  const lines: readonly (Caption | false)[] = IP
    ? [
        isACSilent(system) && ['Local', 'AC No Comms'],
        linkState === ONLY_LOCAL && ['Local', INTERRUPTED],
        isCpuCut && ['CPU', INTERRUPTED],
        isLinked && ['Excellent', 'Status'],
      ]
    : [
        isLost && ['Offline', 'Status'],
        isLinked && isCpuCut && ['Online, but CPU', INTERRUPTED],
        isLinked && isACSilent(system) && ['Online, but AC', 'No Comms'],
        isLinked && ['Online', 'Status'],
      ];
  return lines.find((line) => line !== false) ?? elsewhere;
}

export function hubAddress(row: Row): Caption {
  const { IP, hotspot } = hub.read(row);
  const isOwnNetwork = hotspot && IP.split('.')[3] === '1';
  return [IP || 'Unknown', isOwnNetwork ? 'HotSpot' : 'IP Address'];
}

/** A hub's row, as far as it is known before it has been read. */
export const hubAt = (uid: string, siteid: string): Row =>
  hub.write({ uid, sub: hub.group, proto: '0', roomId: siteid, Type: 'Bridge' });

export const hubKind = kind({
  types: ['Bridge'],
  category: 'Bridge',
  title: `${brand.brandName} Hub`,
  subtitle: '',
  name: (row) => hub.read(row).DeviceName || (row[0] ?? ''),
  settings: () => hubSettings,
});
