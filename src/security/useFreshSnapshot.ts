import { useAtFirst } from '../control/useAtFirst';
import { refresh } from '../data';
import type { Row } from '../protocol';

const KEY_LENGTH = 9;

/** Has the camera take a new picture, once, for the screens that show it. */
export function useFreshSnapshot(row: Row) {
  useAtFirst(() => {
    const [uid = '', , idx = ''] = row;
    const last = row.at(-1);
    if (last) void refresh(['CamSnapshot', uid, idx, last.length === KEY_LENGTH ? last : '']);
  });
}
