import { vi } from 'vitest';
import { forgetAnswers } from '../../../src/data/load';
import { library } from '../../../src/native';
import { type Call, familyOf, type Row } from '../../../src/protocol';

/** A native library with a few rows. It notes every call and does nothing with commands unless told. */
export function fakeHome(...rows: Row[]) {
  forgetAnswers();
  const home = {
    rows,
    commands: [] as Call[],
    queries: [] as Call[],
    refreshes: [] as Call[],
    /** Answers to queries other than those for one component. */
    lists: {} as Record<string, Row[]>,
    /** Where the answer depends on what is asked for. */
    answers: {} as Record<string, (...words: readonly string[]) => Row[]>,
    reply: (_command: Call): string | Promise<string> => 'OK',
    set(row: Row) {
      home.rows = [...home.rows.filter((other) => other.slice(0, 3).join() !== row.slice(0, 3).join()), row];
    },
  };
  vi.spyOn(library, 'loadDevices').mockImplementation(async (query) => {
    home.queries.push(query);
    const [name = '', uid, sub] = query;
    const idx = name === 'GetNestedCompKV' ? query[4] : query[3];
    const found = home.rows.filter((row) => row[0] === uid && row[1] === sub && row[2] === idx);
    return home.answers[name]?.(...query.slice(1)) ?? home.lists[name] ?? found.map((row) => [...row]);
  });
  vi.spyOn(library, 'refreshDevices').mockImplementation(async (request) => void home.refreshes.push(request));
  vi.spyOn(library, 'sendCommand').mockImplementation(async (command) => {
    home.commands.push(command);
    return home.reply(command);
  });
  return home;
}

/** A row of a group and type, as long as its fields need: these by their names, with the texts that hubs write. */
export function rowOf(
  uid: string,
  sub: string,
  idx: string,
  type: string,
  fields: Readonly<Record<string, string>> = {},
): string[] {
  const row = [uid, sub, idx, '5', '12', '0', type, type];
  const { at = {} }: { at?: Readonly<Record<string, number>> } = familyOf(row) ?? {};
  for (const [name, text] of Object.entries(fields)) {
    const index = at[name];
    if (index === undefined) throw new Error(`Rows of type ${type} have no field ${name}`);
    row[index] = text;
  }
  return Array.from(row, (text) => text ?? '');
}
