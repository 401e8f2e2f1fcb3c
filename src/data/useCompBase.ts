import { useEffect, useEffectEvent, useState } from 'react';

import { component, manageRoom, type Query, type Refresh, type Row, roomIdOf } from '../protocol';
import { isComplete, isFast, keepRows, readComponent, refreshTogether, rowKey, useHeld, watch } from './components';
import { load, send } from './library';
import { refreshCompGroup } from './refreshCompGroup';
import { type Later, useTimeout } from './timers';

/**
 * What is known of one component. Its hub is asked for it as well, by a request of its own, or, when it's incomplete, by its
 * group; nobody waits for that, because the hub may be silent.
 */
async function readAndRefresh(query: Query, request: (row: Row) => Refresh | undefined, later?: Later): Promise<Row> {
  const rows = await load(query);
  const [row = []] = keepRows(rows?.slice(0, 1) ?? []);
  const own = request(row);
  if (own) void refreshTogether(own);
  else if (!isComplete(row)) void refreshCompGroup(row, later, refreshTogether);
  return row;
}

/** The component that stands for a group number; an empty row when there is none. */
export async function getCompBaseByGrNo(uid: string, sub: string, groupNo: string, later?: Later): Promise<Row> {
  if (!uid || !sub || !groupNo) return [];
  const request = ([, , idx]: Row): Refresh | undefined => (sub === '4' && idx ? ['DeviceX', uid, idx] : undefined);
  return readAndRefresh(['GetGrCompKV', uid, sub, groupNo], request, later);
}

/** A component by its index; an empty row when there is none. */
export async function getCompBaseByIdx(uid: string, sub: string, idx: string, later?: Later): Promise<Row> {
  const request = (row: Row): Refresh | undefined =>
    sub === '1' && row.length > 0 ? ['AirconZone', uid, idx] : undefined;
  return readAndRefresh(['GetCompKV', uid, sub, idx], request, later);
}

/** Moves a component from one room of a site to another; room "0" is none. */
export async function setToRoom(component: Row, siteid: string, from: string, to: string) {
  if (from === to) return;
  if (from !== '0') await send(manageRoom.takeOut(roomIdOf(siteid, from), component));
  if (to !== '0') await send(manageRoom.putIn(roomIdOf(siteid, to), component));
}

/** Ends copies of rows that carry a scene's settings in place of the component's state. */
const SCENE_COPY = 'FromSetting';
const isSceneCopy = (row: Row) => row.at(-1) === SCENE_COPY;

/**
 * One component that its host follows at will: it chooses the component and switches the polling. Screens and
 * cells that show a component and change it are better off with `useControl`.
 */
export function useCompBase(given: Row) {
  const [named, setCompBaseKey] = useState(given);
  const [polls, setPolls] = useState(false);
  const [fast, setFast] = useState(isFast(given));
  const later = useTimeout();
  const key = rowKey(named);
  const held = useHeld(key);

  useEffect(() => (polls ? watch(key, { fast }) : undefined), [polls, key, fast]);

  const readOnce = useEffectEvent(() => {
    if (!polls && !isSceneCopy(named)) void readComponent(key);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each component
  useEffect(() => readOnce(), [key]);

  return {
    row: isSceneCopy(named) ? named : (held.row ?? named),
    /** Empty until the component has been read. */
    roomId: component.read(held.row).roomId,
    setCompBaseKey,
    reloadCompBase: () => readComponent(key),
    setAutoReloadCompBase(on: boolean) {
      setPolls(on);
      // From now on the component itself is shown.
      if (on) setCompBaseKey((row) => (isSceneCopy(row) ? row.slice(0, -1) : row));
    },
    speedUpRefreshSpeed: () => setFast(true),
    slowDownRefreshSpeed: () => setFast(isFast(given)),
    setToRoom: (siteid: string, from: string, to: string) => setToRoom(given, siteid, from, to),
    async loadCompBaseByGrNo(uid: string, sub: string, groupNo: string) {
      const row = await getCompBaseByGrNo(uid, sub, groupNo, later);
      if (row.length > 0) setCompBaseKey(row);
    },
    getCompBaseByGrNo: (uid: string, sub: string, groupNo: string) => getCompBaseByGrNo(uid, sub, groupNo, later),
    getCompBaseByIdx: (uid: string, sub: string, idx: string) => getCompBaseByIdx(uid, sub, idx, later),
  };
}
