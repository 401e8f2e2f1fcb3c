/** What the lines of an AC system's settings go by, and what several of them have in common. */
import type { Message } from '../../control/infoMessage';
import type { GivenLine } from '../../control/settings';
import { type Control, life, useControl, useFreshRows } from '../../data';
import { useFirmware } from '../../devices/firmware';
import { acSystem, type Row, zone } from '../../protocol';
import { memberQueries } from '../../protocol/memberQueries';
import { isCooler, isVentilation, VirtualVRFCpuTyp } from '../../protocol/words/acNames';
import { type ExtraPageName, openExtra, openWizard } from '../../state/navigation';
import { useFirstUnit } from '../firstUnit';
import { isNewController } from '../oldControllers';
import { acUnitRefusal } from '../systemLock';

const { read } = acSystem;

interface Facts {
  /** See `getDevFwVer`. */
  firmware: string;
  /** Only a virtual VRF system has one. */
  firstUnit?: Control;
  zones: readonly Row[];
  /** The two that an evaporative cooler has. */
  coolerZones: readonly Control[];
}

function useCoolerZone([uid = '']: Row, idx: string, polls: boolean): Control {
  return useControl([uid, zone.group, idx, '2'], { polls });
}

export function useFacts(row: Row): Facts {
  return {
    zones: useFreshRows(memberQueries.zones(row), { period: life.updtMilliSecs }).rows ?? [],
    firmware: useFirmware(row),
    firstUnit: useFirstUnit(row),
    coolerZones: [useCoolerZone(row, '11', cools(row)), useCoolerZone(row, '12', cools(row))],
  };
}
export type Line = GivenLine<typeof acSystem, Facts>;

export const isVrf = (row: Row) => read(row).cpuType === VirtualVRFCpuTyp;
export const cools = (row: Row) => isCooler(read(row));
export const hasBrand = (brand: string) => (row: Row) => read(row).unitBrand === brand;
export const isUniversal = hasBrand('Gas Heat');
export const ventilates = (row: Row) => isVentilation(read(row));
export const hasZones = (row: Row) => !ventilates(row) && !cools(row);
/** A unit of its own, with air ducts to the rooms. */
export const isDucted = (row: Row) => isNewController(row) && hasZones(row) && !isVrf(row);

export const needsReset = (what: string): Message => `info|After changing ${what}, please reset CPU to take effect.`;

/** A page with all zones. */
export const zonePage = (title: string, extra: ExtraPageName, more: Pick<Line, 'warns'> = {}): Line => ({
  ...more,
  kind: 'fact',
  title,
  if: (row) => isNewController(row) && hasZones(row),
  open: ({ row }) => openExtra(row, extra),
});

export const setupWizard: Line = {
  kind: 'fact',
  title: 'Setup Wizard',
  refuses: acUnitRefusal,
  open: ({ row }) => openWizard(row),
};
