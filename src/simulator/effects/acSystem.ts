/*
 * Carries out what commands to an air conditioner's hub change in the simulated home. Each effect
 * gets the home, a row and the command's arguments as texts; it patches rows, remembers keys or
 * sets a task on the home's clock. A returned text is an answer, with 'ERR' for a refusal, and
 * undefined means there is nothing to say. The row passed in can be older than the stored one, so
 * effects that need the present state fetch it with `home.rows.now`.
 */
import { acSystem, hub, type Row, zone } from '../../protocol';
import { acBrands } from '../../protocol/words/acBrands';
import { isCooler, isVentilation } from '../../protocol/words/acNames';
import type { Effect, Home } from '../home';
import { extra, usualFor } from '../households/brands';
import * as make from '../households/parts';
import { linkOf } from '../queries/hubs';
import { addAll, pairAccessory, pairSensor, pairUnitSensor } from './pairing';
import { acSleepTimer, vrfSleepTimer } from './sleepTimer';
import { showMaster } from './zone';

const DAY = 86_400_000;
const DETECTION = 4000;
/** What a controller finds when it looks for the unit itself. */
const DETECTED = 'Fujitsu';

/** A field that only the settings layout has. */
export const setting =
  (field: string): Effect =>
  (home, row, value = '') =>
    void home.rows.patch(row, { [field]: value });

export const setPassword: Effect = (home, row, password) => void home.rows.patch(row, { passwords: `|${password}|` });

/** Answered without an AC controller too. */
export const firmwareList: Effect = (home, [uid = '']) =>
  JSON.stringify({ Fmw: home.rows.find(uid, hub.group)?.[hub.at.firmware] ?? '' });

/** Another make has settings of its own. */
function changeMake(home: Home, row: Row, unitBrand: string) {
  const before = acSystem.read(row);
  // Looked up with the same cpuType, so that only the make can cause a difference.
  const its = usualFor({ unitBrand, cpuType: before.cpuType });
  // The second comparison is by identity: two makes that lead to the same entry count as alike,
  // and the settings in the row survive the change.
  const hasSameSettings = before.unitBrand === unitBrand || its === usualFor(before);
  const { gasHeatType, staticPressure, Extra = extra({}) } = its;
  home.rows.add(acSystem.write({ unitBrand, ...(!hasSameSettings && { gasHeatType, staticPressure, Extra }) }, row));
}

/** Zones close with the system, and open as they were. */
function switchZones(home: Home, uid: string, on: boolean): void {
  for (const row of home.rows.list(zone.group, uid)) {
    const { Mode, resumeMode = 'Open' } = zone.read(row);
    if (on) home.rows.patch(row, { Mode: resumeMode });
    else if (Mode && Mode !== 'Off') home.rows.patch(row, { Mode: 'Off', resumeMode: Mode });
  }
}

function lock(home: Home, row: Row, on: string, code: string, days: string) {
  if (on === '0') {
    // Unlocking takes the code that was stored with the lock; a wrong one changes nothing.
    if (home.rows.get(row, 'lockCode') !== code) return 'ERR';
    home.rows.patch(row, { locked: 'false' });
    // An empty task under the name of the timed lock, to take the place of one that is still
    // waiting. That depends on the clock keeping one task for each name.
    home.clock.after(0, () => {}, `lock ${row[0]}`);
    return;
  }
  home.rows.patch(row, { lockCode: code });
  // Locks only when the days have passed: 30 means 30 * 86,400,000 ms from now. Until then just
  // the code is stored.
  home.clock.after(Number(days) * DAY, () => home.rows.patch(row, { locked: 'true' }), `lock ${row[0]}`);
}

export const acSystemEffects = {
  infoHwlist: firmwareList,
  csrf2pair: pairSensor,
  // Without a slot it is an accessory that pairs, with one it is a sensor.
  pair: (home, row, slot) => (slot === undefined ? pairAccessory(home, row) : pairSensor(home, row, slot)),

  toggleAirconPower: (home, [uid = ''], power) => switchZones(home, uid, power === 'On'),
  toggleAirconSleepTimer: acSleepTimer,
  // Enabling does not start it: '1' gives the state that is available but off.
  enableWendex: (home, row, on) => void home.rows.patch(row, { wendex: on === '1' ? 'WendexOff' : 'WendexDisabled' }),

  /** The phone must be in the hub's network, and both need internet. */
  setHomeKitUnpaired: (home, [uid = '']) => (linkOf(home, uid) === '12' ? undefined : 'ERR'),
  setACSysLock: lock,
  setACUnitBrandSet(home, row, key) {
    // A key without a known brand leaves `unitBrand` empty, and the controller then searches for
    // four seconds. The row is fetched again when the task runs, so changes made in the meantime
    // are not lost.
    const { unitBrand } = acBrands[Number(key)] ?? {};
    home.clock.after(
      unitBrand ? 0 : DETECTION,
      () => changeMake(home, home.rows.now(row), unitBrand || DETECTED),
      `brand ${row[0]}`,
    );
  },
  setAirconMasterZone(home, row, on, idx = '') {
    // Patched before showMaster, which gets only the uid and has to find the choice in the rows.
    home.rows.patch(row, { masterZone: on === 'true' ? idx : '15' });
    showMaster(home, row[0] ?? '');
  },
  setRASType: (home, [uid = '']) => showMaster(home, uid),
  /** The controller remembers the type while its automatic fan is off. */
  setFanAutoEn(home, row, on) {
    const { uid, fanType } = acSystem.read(row);
    const remembered = `fan_${uid}`;
    // 'disabled' is never remembered, so switching off twice still brings the earlier type back.
    // With nothing remembered it becomes '3-speed'.
    if (fanType && fanType !== 'disabled') home.keys.set(remembered, fanType);
    home.rows.patch(row, { fanType: on === '1' ? (home.keys.get(remembered) ?? '3-speed') : 'disabled' });
  },
  setNoOfZones(home, row, count) {
    // An evaporative cooler has its own two, whatever it is told.
    if (isCooler(acSystem.read(row))) return;
    const [uid = '', , , proto = ''] = row;
    const zones = home.rows.list(zone.group, uid);
    // Going from 6 zones to 4 removes indexes 4 and 5. The loop below then adds only the missing
    // indexes, so zones that stay keep their names and settings.
    for (const row of zones) if (Number(row[2]) >= Number(count)) home.rows.remove(row);
    for (let idx = 0; idx < Number(count); idx++) {
      if (home.rows.find(uid, zone.group, String(idx))) continue;
      addAll(home, make.zone(uid, { idx: String(idx), proto, name: `Zone ${idx + 1}` }));
    }
  },
  /** Ventilation has settings of its own, and no stages. */
  setUniversalCtrlType(home, row, ...[, , , , delay]) {
    // The row passed in still holds the type from before the command, the stored one the new type;
    // comparing them shows whether the unit crossed over to or from ventilation.
    const before = acSystem.read(row);
    const now = acSystem.read(home.rows.now(row));
    const { Extra = extra({}) } = usualFor(now);
    const { StageDelay = 5 } = before.Extra;
    // Without a crossing, a delay outside 5 to 15 is undone: with 8 before, a 20 goes back to 8.
    // An absent delay is NaN, fails both comparisons and changes nothing.
    if (isVentilation(before) !== isVentilation(now)) home.rows.add(acSystem.write({ Extra }, now.row));
    else if (Number(delay) < 5 || Number(delay) > 15) home.rows.patch(row, { 'Extra.StageDelay': String(StageDelay) });
  },

  setConfigPassword: setPassword,
} satisfies Record<string, Effect>;

export const vrfUnitEffects = {
  toggleVrfUnitSleepTimer: vrfSleepTimer,
} satisfies Record<string, Effect>;

export const vrfSystemEffects = {
  rfpair: pairUnitSensor,
} satisfies Record<string, Effect>;
