import { loadCompRow } from '../data';
import type { Row } from '../protocol';
import { tell } from './infoMessage';
import type { Kind } from './kind';

/** Does what is wanted of a component, or tells why it may not be done. */
export function unlessRefused(known: Pick<Kind, 'system' | 'refusal'>, row: Row, action: () => unknown): void {
  const answer = (system?: Row) => {
    const reason = known.refusal?.(row, system);
    if (reason) tell(reason);
    else void action();
  };
  if (known.system) void loadCompRow(known.system(row)).then(answer);
  else answer(); // at once: of a run of taps each counts on from what is shown
}
