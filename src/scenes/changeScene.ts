/**
 * What can be done with a scene, whatever its kind. Most give a list of actions for `useActionCheckReload`, which
 * sends them and waits for the difference they make; lists without actions have been sent already.
 */
import { type ActionList, doWhenReady, life, loadCompRow, refresh, send, sleep } from '../data';
import {
  acFavourite,
  appCommand,
  type Call,
  component,
  deviceFavourite,
  deviceSystem,
  type Expectation,
  globalScene,
  manageScene,
  type Row,
  sceneExpects,
  solarDiverter,
} from '../protocol';
import { expectationOf } from '../protocol/outcome';
import type { Times } from '../protocol/texts/schedule';
import { validatorInputName15 } from '../values/validators';
import { familyOfScene, freeNameOf } from './families';
import { firstDifference } from './firstDifference';
import { membersOf } from './members';

const isGlobal = (row: Row) => row[1] === globalScene.group;

function confirmedBy(row: Row, expected: Expectation | undefined, command?: Call): ActionList {
  return {
    ...(expected && { Target: [row, expected.field, expected.operator, expected.value] }),
    ...(command && { Actions: [command] }),
  };
}

/** Runs the scene. */
export async function getActivateSceneActionMapFn(row: Row): Promise<ActionList> {
  const family = familyOfScene(row);
  return family ? { Target: await firstDifference(row), Actions: [family.run(row)] } : {};
}

/** Switches its schedule on or off. */
export async function getScheduleSceneActionMapFn(row: Row): Promise<ActionList> {
  const family = familyOfScene(row);
  if (!family) return {};
  // Hubs tell more than one kind of "on" there, and one of "off".
  const on = isGlobal(row) ? !family.schedule(row).enabled : row[acFavourite.at.enabled] === '0';
  const command = family.enableSchedule(row, on);
  return confirmedBy(row, isGlobal(row) ? sceneExpects.enableSchedule(on) : expectationOf(command), command);
}

/** Sets when it runs. */
export async function getScheduleSettingActionMapFn(row: Row, times: Times, days: number): Promise<ActionList> {
  const family = familyOfScene(row);
  if (!family) return {};
  const command = family.setSchedule(row, times, days);
  return confirmedBy(row, isGlobal(row) ? sceneExpects.schedule(times, days) : expectationOf(command), command);
}

/** Old controllers lose settings while they are asleep. */
async function sendAwake(row: Row, command: Call) {
  const [uid = '', , , proto = ''] = row;
  const system = familyOfScene(row)?.wakes;
  if (!system) return void (await send(command));
  await doWhenReady(() => send(command), [uid, system, '0', proto], Date.now(), life.timeoutMsecLong).catch(() => {});
}

const stored = (row: Row) => loadCompRow(row.slice(0, 3));

export async function renameSceneFn(row: Row, name: string): Promise<ActionList> {
  const cleaned = validatorInputName15(name, '').trim();
  const now = await stored(row);
  if (!now || cleaned === '' || cleaned === component.read(now).name) return {};
  const command = familyOfScene(row)?.rename(row, cleaned);
  if (!command) return {};
  await sendAwake(row, command);
  await sleep(1000);
  return { Target: [row, 7, '=', cleaned] };
}

/** Gives a slot back to its hub: no schedule, no members, no pins, and the name that free slots have. */
async function resetSlot(row: Row): Promise<ActionList> {
  const family = familyOfScene(row);
  const now = await stored(row);
  if (!family || !now) return {};
  if (family.schedule(now).enabled) {
    await sendAwake(row, family.enableSchedule(row, false));
    await sleep(500);
    if (row[1] === acFavourite.group) {
      await sendAwake(row, family.setSchedule(row, {}, 0));
      await sleep(500);
    }
  }
  if (family.clear) {
    // A diverter only feeds its members; a scene owns them.
    if (row[1] !== solarDiverter.group) for (const member of membersOf(now)) void resetSlot(member);
    await send(family.clear(row));
    await sleep(3000);
  }
  const free = freeNameOf(row);
  await renameSceneFn(row, free);
  if (row[1] !== solarDiverter.group) unpin(row);
  return { Target: [row, 7, '=', free] };
}

const unpin = ([uid = '', group = '', slot = '']: Row) => void send(appCommand('cleanPinned', uid, group, slot));

export async function deleteSceneFn(row: Row): Promise<ActionList> {
  if (!isGlobal(row)) return resetSlot(row);
  let last: ActionList = {};
  for (const member of membersOf(row)) last = await resetSlot(member);
  void send(manageScene.remove(row[2] ?? ''));
  unpin(row);
  return last;
}

/** The highest index of a hub's devices, of which a favourite keeps the settings. */
export const lastDeviceOf = async (uid: string): Promise<string | undefined> =>
  (await loadCompRow([uid, deviceSystem.group, '0']))?.[deviceSystem.at.LiLast] || undefined;

/** Has the hubs read the scene anew, and what it runs. */
export async function refreshSceneFn(row: Row): Promise<void> {
  const [uid = '', group, slot = ''] = row;
  const family = familyOfScene(row);
  if (!family) return;
  if (isGlobal(row)) void refresh([family.refresh]);
  else {
    await sleep(1000);
    const last = group === deviceFavourite.group ? [(await lastDeviceOf(uid)) ?? '120'] : [];
    void refresh([family.refresh, uid, slot, ...last]);
  }
  for (const member of group === solarDiverter.group ? [] : membersOf(row)) {
    const now = await stored(member);
    if (now) void refreshSceneFn(now);
  }
}
