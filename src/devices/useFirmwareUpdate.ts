import { useEffect, useRef, useState } from 'react';

import { send, sleep, useNativeEvent } from '../data';
import { appCommand, deviceSystem, type Row } from '../protocol';
import { object, text } from '../protocol/codecs';
import { loadFirmware } from './firmware';
import { follow, isThere, notBegun, type updatesFor, versionOf } from './firmwareUpdates';

const ending = object({ WRITE: text, C_VER: text, ERROR: text });

const UNTIL_RESTARTED = 5000;
const PAUSE = 2000;
const MOST_QUESTIONS = 12;

export type UpdateState =
  | { is: 'offered' }
  | { is: 'downloading' | 'uploading'; percent: number }
  | { is: 'checking' }
  | { is: 'done'; version: number }
  | { is: 'failed'; why: string };

/** Brings new firmware to a hub: first to this device, from here to the hub, which must then tell a newer version. */
export function useFirmwareUpdate(row: Row, { board, file, size }: ReturnType<typeof updatesFor>[number]) {
  const [state, setState] = useState<UpdateState>({ is: 'offered' });
  const download = useRef(notBegun);
  const upload = useRef(notBegun);
  const isGone = useRef(false);
  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
    };
  }, []);
  const fail = (why: string) => setState({ is: 'failed', why });

  /** What ran before the update counts, as the hub has told it. */
  async function check(before: number): Promise<void> {
    setState({ is: 'checking' });
    await sleep(UNTIL_RESTARTED);
    for (let question = 0; question < MOST_QUESTIONS; question++) {
      if (question > 0) await sleep(PAUSE);
      if (isGone.current) return;
      const version = versionOf(await loadFirmware(row));
      if (version > before) return setState({ is: 'done', version });
      if (version > 0) return fail('The hub still has its old firmware.');
    }
    fail(`Could not get ${board} info`);
  }

  useNativeEvent('onDownloadFile', (report) => {
    if (state.is !== 'downloading') return;
    const now = follow(download.current, report);
    if (now === download.current) return;
    download.current = now;
    if (now.percent === -1) return fail(now.report);
    if (!isThere(now)) return setState({ is: 'downloading', percent: now.percent });
    setState({ is: 'uploading', percent: 0 });
    void send(deviceSystem.command('otaUpload', row, board)).then((reply) => reply === 'ERR' && fail(''));
  });
  useNativeEvent('onOTAUpload', (report) => {
    if (state.is !== 'uploading') return;
    const now = follow(upload.current, report);
    if (now === upload.current) return;
    upload.current = now;
    if (now.percent === -1) return fail(now.report);
    if (!isThere(now)) return setState({ is: 'uploading', percent: now.percent });
    const { WRITE, C_VER, ERROR } = ending.read(now.report);
    if (WRITE === 'OK') void check(versionOf(C_VER));
    else fail(ERROR || (now.report.startsWith('{') ? '' : now.report));
  });

  return {
    state,
    async start(): Promise<void> {
      download.current = notBegun;
      upload.current = notBegun;
      setState({ is: 'downloading', percent: 0 });
      if ((await send(appCommand('downloadFile', file, size))) === 'ERR') fail('');
    },
  };
}
