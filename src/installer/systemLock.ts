/** Installers can lock an AC system: from some day on nobody changes anything of it without the code. */
import { loadCompRow, refreshCompGroup, saveAll } from '../data';
import { acSystem, type Row } from '../protocol';
import { type Choice, choice } from '../state/selection';

/** How many days the hub waits. */
export const lockDelay: Choice<number> = choice({
  intro: 'Select when the system will lock',
  options: [
    { value: 0, label: 'Immediately' },
    { value: 2, label: 'After 2 Days' },
    { value: 3, label: 'After 3 Days' },
    { value: 7, label: 'After 7 Days' },
    { value: 21, label: 'After 21 Days' },
    { value: 28, label: 'After 1 Month' },
  ],
});
export const USUAL_DELAY = 3;
export const LONGEST_CODE = 6;

/** Resolves to whether it's so, or will be from that day on: only the right code unlocks. */
export async function setLock(row: Row, isLocked: boolean, code: string, days = 0): Promise<boolean> {
  const order = acSystem.command('setACSysLock', row, isLocked, code, days);
  const missing = await saveAll([order], async () => {
    await refreshCompGroup(row);
    if (days > 0) return [];
    const now = await loadCompRow(row.slice(0, 3));
    return now && (acSystem.read(now).locked === isLocked ? [] : [order]);
  });
  return missing.length === 0;
}
