import { nameOf } from '../control/kind';
import { componentKey, life, onOrder, pollUntil, shownNow, watch } from '../data';
import { spoken } from '../frames/lists/spoken';
import { kindOf } from '../kinds';
import { announce } from '../platform/announce';

/**
 * Lets screen readers say how what people have opened, closed or locked stands once it has arrived, wherever they are by then.
 * What came to nothing a message tells. Until the result is called.
 */
export function tellArrivals(): () => void {
  const newest = new Map<string, unknown>();
  return onOrder(async (row, ending) => {
    const key = componentKey(row);
    const kind = kindOf(row);
    const motion = () => kind?.motion?.(shownNow(row));
    if (!motion()?.heading) return; // it was only given another name
    newest.set(key, ending);
    if ((await ending) !== 'confirmed') return;

    // Some tell that they have set off long before they are there.
    const endWatching = watch(key, { fast: true });
    const arrived = await pollUntil({
      every: 1000,
      timeout: life.timeoutMsecLong,
      probe: async () => {
        const now = motion();
        return now?.heading ? undefined : now;
      },
    });
    endWatching();
    if (newest.get(key) !== ending) return;
    newest.delete(key);
    if (arrived?.openness !== undefined) announce(spoken(nameOf(shownNow(row).row, kind), arrived.state));
  });
}
