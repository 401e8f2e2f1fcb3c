import { forgetFailure, reportFailure, shownNow, succeeds } from '../data';
import type { Call, Row } from '../protocol';

/** What a command is about. The account's own ones only have a name. */
function subjectOf([name = '', uid = '', ...place]: Call): Row {
  return uid === 'X' ? [uid, name] : shownNow([uid, ...place.slice(0, 3)]).reported;
}

/** Sends a command. When it isn't taken, people are told; the result says whether it was. */
export async function sendOrTell(command: Call): Promise<boolean> {
  const about = subjectOf(command);
  forgetFailure(about);
  const isTaken = await succeeds(command);
  if (!isTaken) reportFailure(about);
  return isTaken;
}
