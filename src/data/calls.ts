/** Calls to the native library for callers that go on without an answer: none of these rejects. */
import { refreshDevices, sendCommand } from '../native';
import { logFailure } from '../native/log';
import type { Call, Refresh } from '../protocol';
import { createLater, sleep } from './timers';

export async function unlessItFails<T>(call: Call, answer: Promise<T>): Promise<T | undefined> {
  try {
    return await answer;
  } catch (error) {
    logFailure(call, error);
    return undefined;
  }
}

/** Some hubs tell their rows a moment after they have replied, in milliseconds. */
export const MOMENT = 400;

/** Resolves to the reply; "ERR" when the command was refused or failed. */
export async function send(command: Call): Promise<string> {
  return (await unlessItFails(command, sendCommand(command))) ?? 'ERR';
}

/** Sends a command. Resolves to whether it was taken. */
export const succeeds = async (command: Call): Promise<boolean> => (await send(command)) !== 'ERR';

/** Has hubs or the cloud read anew. Once it resolves, reads show what they have told; of quick ones already `onReply`. */
export async function askHubs(request: Refresh, onReply?: () => unknown): Promise<void> {
  await unlessItFails(request, refreshDevices(request));
  onReply?.();
  await sleep(MOMENT);
}

/** How long hubs take to tell what they were asked for, and the account its scenes and recipes; in milliseconds. */
export const TOLD_AFTER = 3500;

/** Some rows take seconds: who shows a list looks again. */
const LOOKS = [0, 1000, TOLD_AFTER, 8000];
const later = createLater();
const lookers = new Set<() => unknown>();

/** Runs `look` whenever rows may have come that were asked for, until the result is called. */
export function onRenewed(look: () => unknown): () => void {
  lookers.add(look);
  return () => void lookers.delete(look);
}

/** As `askHubs`, and all lists that are shown are read then. */
export async function refresh(request: Refresh, onReply?: () => unknown): Promise<void> {
  await askHubs(request, onReply);
  for (const ms of LOOKS) {
    later(String(ms), ms, () => {
      for (const look of lookers) look();
    });
  }
}
