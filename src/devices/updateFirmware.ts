/** Brings new firmware to a hub: first to this device, from here to the hub, which must then tell a newer version. */
import { create } from 'zustand';

import { showSheet } from '../control/sheetMessages';
import { pollUntil, send, sleep } from '../data';
import { onNativeEvent } from '../native';
import { appCommand, type Call, deviceSystem, type Row } from '../protocol';
import { object, text } from '../protocol/codecs';
import { loadFirmware } from './firmware';
import {
  type FirmwareUpdate,
  follow,
  isThere,
  notBegun,
  type Transfer,
  versionOf,
  versionText,
} from './firmwareUpdates';

export type UpdateState =
  { is: 'downloading' | 'uploading'; percent: number } | { is: 'checking' } | { is: 'done' } | { is: 'failed' };

interface Running {
  uid: string;
  update: FirmwareUpdate;
  state: UpdateState;
}

/** The last one that was begun. It goes on, whatever page is open. */
export const useLastUpdate = create<{ last?: Running }>(() => ({}));

export const isUnderWay = ({ is }: UpdateState): boolean => is !== 'done' && is !== 'failed';

/** The library tells of one transfer, and not whose it is. */
let stopListening = () => {};

/** Resolves to the last report once all has arrived. One that has failed may still go on by itself. */
function transfer(event: 'onDownloadFile' | 'onOTAUpload', command: Call, show: (now: Transfer) => void) {
  stopListening();
  return new Promise<string>((resolve) => {
    let now = notBegun;
    stopListening = onNativeEvent(event, (told) => {
      const next = follow(now, told);
      if (next === now) return;
      now = next;
      if (!isThere(now)) return show(now);
      stopListening();
      resolve(now.report);
    });
    // What has begun tells by its reports how it goes on.
    void send(command).then((reply) => reply === 'ERR' && now === notBegun && show({ ...notBegun, percent: -1 }));
  });
}

const ending = object({ WRITE: text, C_VER: text, ERROR: text });

const UNTIL_RESTARTED = 5000;
const PAUSE = 2000;
const MOST_QUESTIONS = 12;
const LONGEST = 180_000;

/** The version that the hub tells; 0 when it tells none. */
async function versionNow(row: Row): Promise<number> {
  const version = await pollUntil({
    every: PAUSE,
    timeout: LONGEST,
    times: MOST_QUESTIONS,
    probe: async () => versionOf(await loadFirmware(row)) || undefined,
  });
  return version ?? 0;
}

export async function updateFirmware(row: Row, update: FirmwareUpdate): Promise<void> {
  const { board, file, size } = update;
  const show = (state: UpdateState) => useLastUpdate.setState({ last: { uid: row[0] ?? '', update, state } });
  const fail = (why: string) => {
    show({ is: 'failed' });
    void showSheet('warning', ['The hub has not been updated.', why].filter(Boolean).join('\n\n'), 'hub');
  };
  const showAs = (is: 'downloading' | 'uploading') => (now: Transfer) =>
    now.percent === -1 ? fail(now.report) : show({ is, percent: now.percent });

  show({ is: 'downloading', percent: 0 });
  await transfer('onDownloadFile', appCommand('downloadFile', file, size), showAs('downloading'));
  show({ is: 'uploading', percent: 0 });
  const report = await transfer('onOTAUpload', deviceSystem.command('otaUpload', row, board), showAs('uploading'));
  const { WRITE, C_VER, ERROR } = ending.read(report);
  if (WRITE !== 'OK') return fail(ERROR || (report.startsWith('{') ? '' : report));

  show({ is: 'checking' });
  await sleep(UNTIL_RESTARTED);
  const version = await versionNow(row);
  if (version === 0) return fail(`Could not get ${board} info`);
  // What ran before the update counts, as the hub has told it.
  if (version <= versionOf(C_VER)) return fail('The hub still has its old firmware.');
  show({ is: 'done' });
  void showSheet('success', `Your hub has firmware ${versionText(version)} now.`, 'hub');
}
