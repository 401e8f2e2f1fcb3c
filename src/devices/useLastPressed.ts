import { refresh, send, useIntervalWhileShown, usePolled, useWhileShown } from '../data';
import { deviceSystem, type Row, wallSwitch } from '../protocol';
import { isObject, parseJson } from '../values/parse';

/** The index of the switch pressed last on a hub. */
async function lastSwitchOf(uid: string): Promise<string | undefined> {
  const reply = parseJson(await send(deviceSystem.command('infoLastButton', [uid])));
  const { Sw } = isObject(reply) && isObject(reply.LiLastButton) ? reply.LiLastButton : {};
  return Sw === undefined ? undefined : `${uid}_${Sw}`;
}

/** Tells which wall switch of a list was pressed last on its hub: so people find out which one they stand at. */
export function useLastPressed(switches: readonly Row[]): (row: Row) => boolean {
  const [pressed, setPressed] = usePolled('');
  const uids = [...new Set(switches.map(([uid = '']) => uid))];
  const ask = async () => {
    const found = await Promise.all(uids.map(lastSwitchOf));
    setPressed(() => found.filter(Boolean).join());
  };
  useIntervalWhileShown(() => uids.length > 0 && ask(), 5000, uids.join());

  const unknown = switches.filter((row) => !wallSwitch.read(row).NoBut);
  useWhileShown(() => {
    for (const [uid = '', , idx = ''] of unknown) void refresh(['SwitchX', uid, idx]);
  }, unknown.join());

  return ([uid, , idx]) => pressed.split(',').includes(`${uid}_${idx}`);
}
