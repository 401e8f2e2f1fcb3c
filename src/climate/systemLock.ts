/** An installer can lock an AC system: until its code is entered nobody changes it, nor what belongs to it. */
import { acSystem, type Row } from '../protocol';

const LOCKED =
  'warning|The AC system is locked. Enter the code under "System Lock" in its settings, or ask your installer.';

/** Why a locked system can't be changed. Also asked for what has its row under another address. */
export const acUnitRefusal = (row?: Row) => (acSystem.read(row).locked ? LOCKED : undefined);

/** The address of the AC system that a zone or another part belongs to. */
export const acUnitOf = ([uid = '']: Row): Row => [uid, acSystem.group, '0'];

/** For kinds of such parts: what their system refuses, they refuse. */
export const lockedWithUnit = {
  system: acUnitOf,
  refusal: (_row: Row, system?: Row) => acUnitRefusal(system),
};
