/** What has happened in the house lately: the system log tells of it. */
import { keyOf, type Row } from '../../protocol';
import { acunitFanIntMap, acunitModeIntMap } from '../../protocol/words/acNames';
import { parseJson } from '../../values/parse';
import type { Home, Source } from '../home';

interface Entry {
  /**
   * Milliseconds of the home's clock.
   */
  at: number;
  /** The component's. */
  key: string;
  kind: string;
  value: number;
}

const JOURNAL = 'journal';
const TWO_DAYS = 2 * 24 * 3_600_000;
/**
 * The limit holds for all components together, so a busy one can push out the entries of others.
 */
const MOST = 400;

/**
 * Whatever is kept that isn't a list counts as an empty journal.
 */
const all = ({ keys }: Source): Entry[] => {
  const entries = parseJson(keys.get(JOURNAL));
  return Array.isArray(entries) ? entries : [];
};

/** What is noted of one component, the latest last. */
export const entriesOf = (home: Source, row: Row): Entry[] => all(home).filter(({ key }) => key === keyOf(row));

/**
 * Old entries are dropped only here, when something new is noted; `entriesOf` may still return
 * some that are older than two days. The new entry goes last, so the cut from the end loses the
 * oldest: with 400 kept, the 401st pushes out the first.
 */
export function note(home: Home, row: Row, kind: string, value: number): void {
  const at = home.clock.now();
  const kept = all(home).filter((entry) => at - entry.at < TWO_DAYS);
  home.keys.set(JOURNAL, JSON.stringify([...kept, { at, key: keyOf(row), kind, value }].slice(-MOST)));
}

type Meaning = readonly [kind: string, value: (text: string) => number];
/**
 * A name without a code becomes 0.
 */
const codeIn = (codes: Readonly<Record<string, string>>) => (name: string) => Number(codes[name] ?? 0);
const isWord = (word: string) => (text: string) => Number(text === word);
const power: Meaning = ['SysOn', isWord('On')];
/**
 * Kept in tenths of a degree, as a whole number: "22.5" becomes 225.
 */
const setpoint: Meaning = ['Setpoint', (degrees) => Math.round(10 * Number(degrees))];

/** Commands that the log knows, and what it makes of them. */
const meanings: Readonly<Record<string, Meaning>> = {
  toggleAirconPower: power,
  toggleSplitUnitPower: power,
  toggleVrfUnitPower: power,
  toggleAirconMode: ['SysMode', codeIn(acunitModeIntMap)],
  toggleAirconFanspeed: ['SysFan', codeIn(acunitFanIntMap)],
  setAirconSetpoint: setpoint,
  setSplitUnitSetpoint: setpoint,
  setVrfUnitSetpoint: setpoint,
  toggleAirconWendexOnOff: ['WendexOn', isWord('WendexOn')],
  setZoneMode: ['Mode', codeIn({ Open: '1', Closed: '2', Climate: '3' })],
  setAirconZoneMaxAir: ['MaxAir', Number],
  setAirconZoneMinAir: ['MinAir', Number],
  toggleLightPower: ['On', Number],
};

export function noteCommand(home: Home, row: Row, name: string, text = ''): void {
  // A command that isn't in the table leaves both parts undefined, and nothing is noted.
  const [kind, value] = meanings[name] ?? [];
  if (kind && value) note(home, row, kind, value(text));
}
