import { vi } from 'vitest';
import { forgetAnswers } from '../../../src/data/calls';
import { library } from '../../../src/native';
import type { Call, Row } from '../../../src/protocol';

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

/** A row of a group and type: fields by their index. */
export function rowOf(uid: string, sub: string, idx: string, type: string, fields: Record<number, string> = {}): Row {
  const row = [uid, sub, idx, '5', '12', '0', type, type];
  const length = Math.max(row.length, ...Object.keys(fields).map((index) => Number(index) + 1));
  return Array.from({ length }, (_, index) => fields[index] ?? row[index] ?? '');
}
