/*
 * Checks the settings that involve more than one zone: the kind of a zone, the area that the
 * constant zones cover, the master zone and the air balance. The fake home supplies the rows of
 * the system and its zones, which the functions need to find a free slot or add up areas. Kind and
 * master changes are recorded by a stand-alone panel, while the recount sends its commands to the
 * fake home.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { recountConstantArea, setZoneKind, toggleMasterZone } from '../../../src/climate/zoneSettings';
import { masterZone, zoneSettings } from '../../../src/climate/zoneSettingsPage';
import { acSystem, type Call, type ValuesOf, zone } from '../../../src/protocol';
import { fakeHome } from '../data/fakeHome';

type Zone = Partial<ValuesOf<typeof zone>>;
type System = Partial<ValuesOf<typeof acSystem>>;

const uid = 'zonetest1';
/**
 * Const 255 is the default here, so a zone holds no constant slot unless a test gives it one.
 */
const zoneRow = (idx: number, values: Zone) =>
  zone.write({ Type: 'ZONE', ZoneType: 'auto', SensType: 4, Const: 255, ...values }, [uid, '1', String(idx), '2']);
const systemRow = (values: System) => acSystem.write({ Type: 'Aircon', ...values }, [uid, '0', '0', '2']);
const constant = { ZoneType: 'const', SensType: 255 } as const;

/** What a panel is asked for: the commands in turn, and what the user is told. */
function panelOf(row: readonly string[]) {
  // Both fields stay undefined until the panel is used, which is how a test tells that nothing was
  // asked or told. A second change would replace the commands of the first.
  const asked: { commands?: readonly Call[]; told?: string } = {};
  return {
    asked,
    panel: {
      row,
      // The commands in after come before the main one, so the list reads in the order in which
      // the tests expect them to go out.
      change: (command: Call, { after = [] }: { after?: readonly Call[] } = {}) => {
        asked.commands = [...after, command];
      },
      tell: (message: string) => {
        asked.told = message;
      },
    },
  };
}
/**
 * Leaves out the four address items that follow the name: what remains is, for example,
 * "setZoneBypass 1".
 */
const short = (command: Call) => [command[0], ...command.slice(5)].join(' ');

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.restoreAllMocks());

// A zone that becomes constant gets slot 1, the last number in "setZoneType 255 2 1", because slot
// 0 is taken. A zone that is constant already keeps its slot and just has its flags changed, with
// the old flag cleared before the new one is set.
test.each<{ from: Zone; key: string; sends: string[] }>([
  { from: { SensType: 0 }, key: 'auto,3', sends: ['setZoneType 3 3 255'] },
  { from: { SensType: 0 }, key: 'opcl,255', sends: ['setZoneType 255 1 255'] },
  { from: { SensType: 0 }, key: 'const,0', sends: ['setZoneType 255 2 1'] },
  { from: { ZoneType: 'opcl' }, key: 'const,10', sends: ['setZoneType 255 2 1', 'setConstClimate 1'] },
  { from: constant, key: 'const,1', sends: ['setZoneBypass 1'] },
  { from: { ...constant, ConstClimate: true }, key: 'const,1', sends: ['setConstClimate 0', 'setZoneBypass 1'] },
  { from: { ...constant, Bypass: true }, key: 'const,10', sends: ['setZoneBypass 0', 'setConstClimate 1'] },
  { from: { ...constant, ConstClimate: true }, key: 'const,0', sends: ['setConstClimate 0'] },
])('$from becomes $key by $sends', async ({ from, key, sends }) => {
  const row = zoneRow(1, from);
  // The slot below the free one belongs to another zone.
  fakeHome(systemRow({ NoOfZones: 2, NoOfConstants: 2 }), zoneRow(0, { ...constant, Const: 0 }), row);
  const { asked, panel } = panelOf(row);
  await setZoneKind(panel, key);
  expect(asked.commands?.map(short)).toEqual(sends);
  expect(asked.told).toBeUndefined();
});

// In the first case the single constant slot is in use. In the second a slot would be free, but
// one of three zones can't be read, so it isn't known whether that zone holds it.
test.each([
  { NoOfZones: 2, NoOfConstants: 1, told: 'Exceed number of constant' },
  { NoOfZones: 3, NoOfConstants: 2, told: 'communication issue' },
])('of $NoOfZones zones two can be read, $NoOfConstants may be constant: no third one is made', async (given) => {
  const row = zoneRow(1, {});
  fakeHome(systemRow(given), zoneRow(0, { ...constant, Const: 0 }), row);
  const { asked, panel } = panelOf(row);
  await setZoneKind(panel, 'const,1');
  expect(asked.commands).toBeUndefined();
  expect(asked.told).toContain(given.told);
});

// The areas are added up and sent if the sum differs from what is covered: 20 + 30 = 50 replaces
// 40. A zone on bypass counts as 1, so its area of 12 is first set to 1 and the sum becomes 1 + 60
// = 61. With the area control off nothing is sent, and with a zone missing the result is false.
test.each([
  { zones: [{ Area: 20 }, { Area: 30 }], covered: 40, sends: ['setCnstCtrlArea 50'] },
  { zones: [{ Bypass: true, Area: 1 }, { Area: 49 }], covered: 50, sends: [] },
  { zones: [{ Bypass: true, Area: 12 }, { Area: 60 }], covered: 50, sends: ['setZoneArea 1', 'setCnstCtrlArea 61'] },
  { zones: [{ Area: 20 }, { Area: 30 }], covered: 40, cnstCtrlAreaEn: false, sends: [] },
  { zones: [{ Area: 20 }, { Area: 30 }], covered: 40, NoOfZones: 3, sends: [], isWhole: false },
])('$zones in $covered m²: $sends', async ({ zones, covered, sends, isWhole = true, ...system }) => {
  const home = fakeHome(
    systemRow({ NoOfZones: 2, cnstCtrlAreaEn: true, CnstCtrlArea: covered, ...system }),
    ...zones.map((values, idx) => zoneRow(idx, { ...constant, ...values })),
  );
  // The promise is kept and awaited later, since waits inside it can't end until the fake timers
  // have run.
  const done = recountConstantArea(uid);
  await vi.runAllTimersAsync();
  expect(await done).toBe(isWhole);
  expect(home.commands.map(short)).toEqual(sends);
});

// The command goes to the address of the system, not of the zone. Its last two values are the new
// state and the zone: zone 1 is switched on while 15 is stored, and off while it is the master
// itself.
test.each([
  [15, 'true'],
  [1, 'false'],
])('where zone %i is the master, zone 1 sends %s', (masterZone, sent) => {
  const { asked, panel } = panelOf(zone.write({ masterZone }, [uid, '1', '1', '2']));
  toggleMasterZone(panel);
  expect(asked.commands?.[0]).toEqual(['setAirconMasterZone', uid, '0', '0', '2', sent, '1']);
});

test('a controller of the first generation has no master zone, and its switch says so', () => {
  // The last item of the address is 1 here, where the other rows in these tests have 2.
  const old = zone.write({ ZoneType: 'auto', masterZone: 15, temperature: 21 }, [uid, '1', '1', '1']);
  expect(masterZone.refuses(old)).toContain('does not support');
});

test('the least air of a zone is never set above the most', () => {
  const row = zoneRow(0, { balanceMin: 20, balanceMax: 60 });
  const lines = zoneSettings.sections?.flatMap((section) => section.lines) ?? [];
  // Lines that aren't about air balance give an empty array and vanish from the result. The line
  // for the most air comes first, starting at balanceMin 20; the one for the least ends at
  // balanceMax 60.
  const ranges = lines.flatMap((line) =>
    / Air Balance$/.test(line.title) && 'range' in line ? [line.range(row, [])] : [],
  );
  expect(ranges).toEqual([
    [20, 100],
    [0, 60],
  ]);
});
