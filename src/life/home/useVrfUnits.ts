import {
  type ActionList,
  genToggleVrfUnitPower,
  life,
  load,
  sameRows,
  useIntervalWhileShown,
  usePolled,
} from '../../data';
import { type Row, vrfSystem, vrfUnit } from '../../protocol';

/** The fan-coil units of a hub, kept fresh while the screen is in front. */
export function useVrfUnits(uid: string): readonly Row[] {
  const [held, setHeld] = usePolled<{ uid: string; rows: readonly Row[] }>({ uid, rows: [] });
  const read = async () => {
    const [system] = (await load(['GetCompKV', uid, vrfSystem.group, '0'])) ?? [];
    const found = await Promise.all(
      vrfSystem.read(system).FCUIdxs.map((idx) => load(['GetCompKV', uid, vrfUnit.group, idx])),
    );
    const rows = found.flatMap((each) => each?.slice(0, 1) ?? []);
    setHeld((held) => (held.uid === uid && sameRows(held.rows, rows) ? held : { uid, rows }));
  };
  useIntervalWhileShown(read, life.updtMilliSecs / 7, uid);
  return held.uid === uid ? held.rows : [];
}

export const unitsOn = (units: readonly Row[]): readonly Row[] => units.filter((row) => vrfUnit.read(row).On);

/** Turns off all that run, or all on when none does: one after the other, from the last. */
export function toggleAll(units: readonly Row[]): ActionList {
  const running = unitsOn(units);
  const turned = [...(running.length > 0 ? running : units)].reverse();
  const last = turned.at(-1);
  return {
    Target: last && [last, vrfUnit.at.On, '=', running.length > 0 ? 'Off' : 'On'],
    Actions: turned.map(genToggleVrfUnitPower),
  };
}

/** What the units are about: the last one that cools or heats tells, of those that run where there are any. */
export function modeOfUnits(units: readonly Row[]): string {
  const running = unitsOn(units);
  const modes = (running.length > 0 ? running : units).map((row) => vrfUnit.read(row).mode ?? '');
  return modes.findLast((mode) => ['Cool', 'Heat'].includes(mode)) ?? 'Auto';
}
