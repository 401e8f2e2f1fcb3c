/** What a zone can be set up as. */
import { type Row, zone } from '../protocol';
import { getDevFwVer } from '../protocol/texts/firmware';
import { VirtualVRFCpuTyp } from '../protocol/words/acNames';
import { zoneSensor } from '../protocol/words/zoneSensors';

/** None of the places for constant zones. */
export const NO_SLOT = 255;

export interface ZoneKind {
  label: string;
  ZoneType: 'opcl' | 'const' | 'auto';
  SensType: number;
  /** Only constant zones have these. */
  Bypass?: boolean;
  ConstClimate?: boolean;
}

const constant = { ZoneType: 'const', SensType: zoneSensor.none } as const;

/** The kinds by a zone's type and a code: its sensor's, or for constant zones 1 for the bypass and 10 for a sensor. */
export const zoneCtrlTypeMap: Readonly<Record<string, ZoneKind>> = {
  'const,0': { label: 'Constant without temp sensor', ...constant },
  'const,10': { label: 'Constant with temp sensor', ...constant, ConstClimate: true },
  'const,1': { label: 'Constant bypass', ...constant, Bypass: true },
  'opcl,255': { label: 'Open/Close', ZoneType: 'opcl', SensType: zoneSensor.none },
  'auto,3': { label: 'Wireless sensor', ZoneType: 'auto', SensType: zoneSensor.wireless },
  'auto,0': { label: 'Touch screen', ZoneType: 'auto', SensType: zoneSensor.touchScreen },
  'auto,4': { label: 'Wired sensor', ZoneType: 'auto', SensType: zoneSensor.wired },
  'auto,2': { label: 'Qelsor controller', ZoneType: 'auto', SensType: zoneSensor.qelsor },
};

/** The zone's own key in `zoneCtrlTypeMap`. */
export function zoneKindOf(row: Row): string {
  const { ZoneType, SensType, Bypass, ConstClimate } = zone.read(row);
  if (ZoneType === 'const') return `const,${Number(ConstClimate) * 10 + Number(Bypass)}`;
  return `${ZoneType},${ZoneType === 'opcl' ? zoneSensor.none : SensType}`;
}

/** Whether the zones of a controller of this type can have sensors. */
export const takesSensors = (cpuType: string | number): boolean =>
  ['', '0', '1', VirtualVRFCpuTyp].includes(String(cpuType));

/** Whether boards of these versions know constant zones with a sensor. */
export function sensesConstants(firmware: string): boolean {
  const controller = Math.max(getDevFwVer(firmware, 'Q418'), getDevFwVer(firmware, 'Q306'));
  return getDevFwVer(firmware, 'QMVT') >= 4028 && controller >= 3067;
}
