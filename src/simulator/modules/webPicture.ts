import { seedOf } from '../cloud/chance';
import { coverPicture } from '../pictures';

const drawn = new Map<string, string>();

/** What the simulated home's speakers and music services serve at an address. Drawn once: whoever shows it asks each second. */
export function webPicture(address: string): string {
  const held = drawn.get(address) ?? `data:image/png;base64,${coverPicture(seedOf(address))}`;
  drawn.set(address, held);
  return held;
}
