import { acSystem, type Row } from '../protocol';

/** Why the unit isn't well, in words; undefined when it is. */
export function acUnitFault(row: Row): string | undefined {
  const { CpuComm, status } = acSystem.read(row);
  if (CpuComm === '0') return 'No Comms';
  return status === '' || status.includes('OK') ? undefined : `Fault ${status.trim()}`;
}

export const RESTARTING = 210;
export const isRestarting = (row: Row): boolean => acSystem.read(row).controllerState === RESTARTING;
