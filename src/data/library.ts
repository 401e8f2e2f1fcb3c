/** Calls to the native library for callers that go on without an answer: none of these rejects. */
import { loadDevices, refreshDevices, sendCommand } from '../native';
import { logFailure } from '../native/log';
import { type Call, familyOf, type Query, type Refresh, type Row } from '../protocol';

async function unlessItFails<T>(call: Call, answer: Promise<T>): Promise<T | undefined> {
  try {
    return await answer;
  } catch (error) {
    logFailure(call, error);
    return undefined;
  }
}

/** Undefined when the library had nothing to say; an empty list when nothing matched. */
export async function load(query: Query): Promise<readonly Row[] | undefined> {
  const rows = await unlessItFails(query, loadDevices(query));
  return Array.isArray(rows) ? rows.map((row) => familyOf(row)?.whole(row) ?? row) : undefined;
}

/** Resolves to the reply; "ERR" when the command was refused or failed. */
export async function send(command: Call): Promise<string> {
  return (await unlessItFails(command, sendCommand(command))) ?? 'ERR';
}

/** Sends a command. Resolves to whether it was taken. */
export const succeeds = async (command: Call): Promise<boolean> => (await send(command)) !== 'ERR';

/** Has hubs or the cloud read anew; later reads show it. */
export async function refresh(request: Refresh): Promise<void> {
  await unlessItFails(request, refreshDevices(request));
}
