import { refresh, send, useIntervalWhileShown, usePolled, useWhileShown } from '../data';
import { deviceSystem, type Row, wallSwitch } from '../protocol';
import { isObject, parseJson, readNumber } from '../values/parse';

const PERIOD = 5000;

/** The indexes of the switch pressed last on a hub, and of its button. */
async function lastButtonOf(uid: string) {
  const reply = parseJson(await send(deviceSystem.command('infoLastButton', [uid])));
  const { Sw, But } = isObject(reply) && isObject(reply.LiLastButton) ? reply.LiLastButton : {};
  return { Sw: readNumber(String(Sw)), But: readNumber(String(But)) };
}

async function lastSwitchOf(uid: string): Promise<string | undefined> {
  const { Sw } = await lastButtonOf(uid);
  return Sw === undefined ? undefined : `${uid}_${Sw}`;
}

/** "Switch 2, Button 1": what was pressed last on the component's hub; empty while nothing is known. */
export function useLastButton([uid = '']: Row): string {
  const [pressed, setPressed] = usePolled('');
  useIntervalWhileShown(
    async () => {
      const { Sw, But } = await lastButtonOf(uid);
      setPressed(() => (Sw === undefined || But === undefined ? '' : `Switch ${Sw + 1}, Button ${But + 1}`));
    },
    PERIOD,
    uid,
  );
  return pressed;
}

/** Tells which wall switch of a list was pressed last on its hub: so people find out which one they stand at. */
export function useLastPressed(switches: readonly Row[]): (row: Row) => boolean {
  const [pressed, setPressed] = usePolled('');
  const uids = [...new Set(switches.map(([uid = '']) => uid))];
  const ask = async () => {
    const found = await Promise.all(uids.map(lastSwitchOf));
    setPressed(() => found.filter(Boolean).join());
  };
  useIntervalWhileShown(() => uids.length > 0 && ask(), PERIOD, uids.join());

  const unknown = switches.filter((row) => !wallSwitch.read(row).NoBut);
  useWhileShown(() => {
    for (const [uid = '', , idx = ''] of unknown) void refresh(['SwitchX', uid, idx]);
  }, unknown.join());

  return ([uid, , idx]) => pressed.split(',').includes(`${uid}_${idx}`);
}
