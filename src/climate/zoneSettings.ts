/** Settings of a zone that concern its whole AC system. The others are plain: see `useSettings(zone)`. */

import { NO_ANSWER } from '../control/infoMessage';
import type { Panel } from '../control/panel';
import { loadCompRow, send, sleep } from '../data';
import { acSystem, type Call, manageSite, type Row, zone } from '../protocol';
import { appState } from '../state/app';
import { siteOf } from '../state/site';
import { loadZones } from './acUnitCommands';
import { NO_SLOT, type ZoneKind, zoneCtrlTypeMap, zoneKindOf } from './zoneKinds';

type Changing = Pick<Panel, 'row' | 'change' | 'tell'>;

const NO_MASTER = '15';

/** Makes this zone the one that the system follows; the master zone itself gives that up. */
export function toggleMasterZone({ row, change }: Pick<Changing, 'row' | 'change'>) {
  const { idx, masterZone } = zone.read(row);
  const isMaster = String(masterZone) === idx;
  change(acSystem.command('setAirconMasterZone', row, !isMaster, Number(idx)), {
    field: zone.at.masterZone,
    value: isMaster ? NO_MASTER : idx,
  });
}

/** Undefined unless all zones can be read: a constant one among the missing must never count as none. */
async function loadSystem(uid: string) {
  const row = await loadCompRow([uid, acSystem.group, '0']);
  const zones = (row && (await loadZones(row))) ?? [];
  const system = acSystem.read(row);
  const isWhole = zones.length === system.NoOfZones && zones.every((each) => each.length > zone.at.Area);
  return isWhole ? { system, zones: zones.map(zone.read) } : undefined;
}

const FULL = 'warning|Exceed number of constant, please change number of constant first.';

/** The lowest slot for constant zones that none has. Without one the user is told why. */
async function findFreeSlot(uid: string, tell: Panel['tell']): Promise<number | undefined> {
  const found = await loadSystem(uid);
  const taken = found?.zones.flatMap(({ ZoneType, Const }) => (ZoneType === 'const' ? Const : []));
  const slots = Array.from({ length: found?.system.NoOfConstants ?? 0 }, (_, slot) => slot);
  const free = slots.find((slot) => !taken?.includes(slot));
  if (free === undefined) tell(found ? FULL : NO_ANSWER);
  return free;
}

/** What remains to be set once the zone is a constant one; what it no longer is comes first. */
export function constantOptions(row: Row, { Bypass = false, ConstClimate = false }: ZoneKind): readonly Call[] {
  const now = zone.read(row);
  const bypass = now.Bypass === Bypass ? [] : [zone.command('setZoneBypass', row, Bypass)];
  const climate = now.ConstClimate === ConstClimate ? [] : [zone.command('setConstClimate', row, ConstClimate)];
  return Bypass ? [...climate, ...bypass] : [...bypass, ...climate];
}

/** Sets a zone up as another kind: a key of `zoneCtrlTypeMap`. */
export async function setZoneKind({ row, change, tell }: Changing, key: string): Promise<void> {
  const kind = zoneCtrlTypeMap[key];
  if (!kind || key === zoneKindOf(row)) return;
  const { ZoneType, SensType } = kind;
  const { uid, ZoneType: typeNow } = zone.read(row);
  const isConstant = ZoneType === 'const';
  const isNewType = ZoneType !== typeNow;

  const slot = isConstant && isNewType ? await findFreeSlot(uid, tell) : NO_SLOT;
  if (slot === undefined) return;
  const setType = zone.command('setZoneType', row, SensType, ZoneType, slot);
  const options = isConstant ? constantOptions(row, kind) : [];
  const orders = isNewType || !isConstant ? [setType, ...options] : options;
  change(orders.at(-1) ?? setType, {
    after: orders.slice(0, -1),
    // Nobody switches the bypass.
    onDone: () => kind.Bypass && void send(manageSite.unpinDevice(siteOf(row)(appState()), row)),
  });
}

/**
 * Keeps the area that the system's constant zones cover in step with those zones. False, and nothing is written, when one
 * of them can't be read.
 */
export async function recountConstantArea(uid: string): Promise<boolean> {
  const found = await loadSystem(uid);
  if (!found) return false;
  const { system, zones } = found;
  const constants = zones.filter(({ ZoneType }) => ZoneType === 'const');
  const bypasses = constants.filter(({ Bypass }) => Bypass);
  for (const { row, Area } of bypasses) if (Area !== 1) await send(zone.command('setZoneArea', row, 1));

  const others = constants.filter(({ Bypass }) => !Bypass).reduce((sum, { Area = 0 }) => sum + Area, 0);
  const area = bypasses.length + others;
  const covered = system.CnstCtrlArea ?? 0;
  const isWrong = bypasses.length > 0 ? area > covered : others > 0 && others !== covered;
  if (system.cnstCtrlAreaEn && isWrong) {
    await sleep(1000);
    await send(acSystem.command('setCnstCtrlArea', system.row, area));
  }
  return true;
}
