/** Evaporative coolers move air by percent, and the air of a room out of it with another fan. */
import { acSystem, type Call, type Row } from '../protocol';

const steps = [25, 50, 75, 100] as const;

interface CoolerFan {
  percent?: number;
  /** What one tap leads to. */
  next: number;
  set(percent: number): Call;
}

/** The fan of the cooler's present mode. */
export function coolerFan(row: Row): CoolerFan {
  const { mode, Extra } = acSystem.read(row);
  const isExhaust = mode === 'Exhaust';
  const [percent, max = 100] = isExhaust ? [Extra.ExhSpeed, Extra.ExhMax] : [Extra.FanSpeed, Extra.FanMax];
  return {
    percent,
    next: steps.find((step) => step > (percent ?? 0) && step <= max) ?? steps[0],
    set: (wanted) => acSystem.command(isExhaust ? 'setYlmrExhuastSpeed' : 'setYlmrFanspeed', row, wanted),
  };
}

/** Whether the fan can be set: in the other modes the cooler itself decides. */
export const canSetCoolerFan = (row: Row): boolean =>
  ['Cool', 'Vent', 'Exhaust'].includes(acSystem.read(row).mode ?? '');
