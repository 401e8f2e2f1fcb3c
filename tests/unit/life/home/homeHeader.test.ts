/*
 * Tests the functions behind the home's header: what a system's row says about connection, name
 * and weather, and what the power button does to a set of air conditioning units. The rows come
 * from the simulator's parts, with the status and weather texts put in by row(). Results are
 * compared directly, without a screen.
 */
import { expect, test } from 'vitest';

import { isWeatherOld, readHeaderSystem } from '../../../../src/life/home/headerSystem';
import { modeOfUnits, toggleAll } from '../../../../src/life/home/useVrfUnits';
import type { Row } from '../../../../src/protocol';
import * as part from '../../../../src/simulator/households/parts';

const HUB = 'header001';

interface Status {
  local?: number;
  online?: number;
  brandnew?: number;
  installercode?: string;
  name?: string;
}

/** A system's row as the header gets it. */
function row(status: Status, system: readonly Row[] = part.acSystem(HUB, { name: 'Air' }), wx = {}): Row {
  const [first = []] = system;
  // Field 4 becomes the status and field 5 the weather, both as JSON text; the others keep their
  // place. The hub counts as local and online unless a case says otherwise.
  return [
    ...first.slice(0, 4),
    JSON.stringify({ local: 1, online: 1, ...status }),
    JSON.stringify({ wx }),
    ...first.slice(6),
  ];
}
const air = (values: Parameters<typeof part.acSystem>[1]) => part.acSystem(HUB, values);
const devices = (values: Parameters<typeof part.deviceSystem>[1]) => part.deviceSystem(HUB, values);

// One side missing the other is a fault, but both missing each other is not. linkState 1 shows as
// a hiccup while the hub is local and as 'comok' from afar, and a status that can't be parsed must
// give 'comok' instead of throwing.
test.each([
  ['all is well', row({}), 'comok'],
  ['the hub misses its controller', row({}, air({ cpuLinkHub: false })), 'cpucomerr'],
  ['the controller misses its hub', row({}, air({ cpuLinkCtrl: false })), 'cpucomerr'],
  ['both are content without each other', row({}, air({ cpuLinkHub: false, cpuLinkCtrl: false })), 'comok'],
  ['the controller is silent', row({}, air({ CpuComm: '0' })), 'cpucomerr'],
  ['a hiccup on the local network', row({}, air({ linkState: '1' })), 'lochiccup'],
  ['the same seen from afar', row({ local: 0 }, air({ linkState: '1' })), 'comok'],
  ['a broken link', row({}, devices({ linkState: '2' })), 'cpucomerr'],
  ['an old hub that knows of no controller', row({}, devices({ cpuLinked: true })), 'comok'],
  ['a text that makes no sense', [HUB, '0', '0', '2', '{', '', 'Aircon', 'Air'], 'comok'],
])('connection: %s', (_, system, comstatus) => {
  expect(readHeaderSystem(system).comstatus).toBe(comstatus);
});

// An empty name gives way to the status's name, or else to the hub's id, which also replaces
// '(type name here)'. In these cases isNew takes brandnew, an installercode that isn't empty, and
// a local hub.
test.each([
  { status: { brandnew: 1, installercode: '4' }, name: 'Air', isNew: true },
  { status: { brandnew: 1, installercode: '204817' }, name: '(type name here)', isNew: true, shown: HUB },
  { status: { brandnew: 1, installercode: '204817', local: 0 }, name: 'Air', isNew: false },
  { status: { brandnew: 1, installercode: '' }, name: 'Air', isNew: false },
  { status: { name: 'Hub' }, name: '', isNew: false, shown: 'Hub' },
  { status: {}, name: '', isNew: false, shown: HUB },
])('$status, "$name": shown as "$shown"', ({ status, name, isNew, shown = name }) => {
  expect(readHeaderSystem(row(status, air({ name })))).toMatchObject({ name: shown, isNew });
});

const NOW = new Date(2025, 2, 9, 8, 0, 45).getTime();
const MINUTE = 60_000;

test.each([
  { minutes: 29, status: {}, old: false },
  { minutes: 31, status: {}, old: true },
  { minutes: 31, status: { local: 0, online: 0 }, old: false },
  { minutes: (NOW - 1000) / MINUTE, status: {}, old: false }, // "1": no weather for this place
])('weather of $minutes minutes ago, $status: old $old', ({ minutes, status, old }) => {
  // Available holds seconds as text. In the last case NOW - (NOW - 1000) leaves 1000 ms, hence
  // "1"; rounding removes what the division by MINUTE may have lost.
  const wx = { Available: String(Math.round((NOW - minutes * MINUTE) / 1000)) };
  expect(isWeatherOld(row(status, undefined, wx), NOW)).toBe(old);
});

const units = (...on: boolean[]) => part.vrfUnit(HUB, ...on.map((On) => ({ On })));
const turned = (rows: readonly Row[]) => toggleAll(rows).Actions?.map(([, , , idx, , to]) => `${idx} ${to}`);

test('the power button turns off the units that run, or all on, from the last', () => {
  // Units 0 and 2 run, so both go off, the higher index first, and unit 1 is left alone.
  expect(turned(units(true, false, true))).toEqual(['2 Off', '0 Off']);
  expect(turned(units(false, false))).toEqual(['1 On', '0 On']);
  expect(toggleAll(units(false, true)).Target).toEqual([units(false, true)[1], 8, '=', 'Off']);
  expect(toggleAll([])).toEqual({ Target: undefined, Actions: [] });
  const inModes = (on: readonly boolean[]) =>
    modeOfUnits(
      part.vrfUnit(HUB, ...(['Heat', 'Cool', 'Dry'] as const).map((mode, place) => ({ mode, On: on[place] }))),
    );
  // With all three on, Cool comes out, as it does when On is left undefined; with Heat alone on,
  // it is Heat.
  expect([inModes([true, true, true]), inModes([true, false, false]), inModes([])]).toEqual(['Cool', 'Heat', 'Cool']);
  expect(modeOfUnits(part.vrfUnit(HUB, { mode: 'Dry' }))).toBe('Auto');
});
