import { succeeds } from '../data';
import type { Call } from '../protocol';
import { NOT_CONFIRMED, tell } from './infoMessage';

/** Sends a command. When it isn't taken, people are told; the result says whether it was. */
export async function sendOrTell(command: Call, refusal = NOT_CONFIRMED): Promise<boolean> {
  const isTaken = await succeeds(command);
  if (!isTaken) tell(refusal);
  return isTaken;
}
