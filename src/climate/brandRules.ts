/** Which modes and fan speeds an AC unit offers, by its brand, and in which order a tap steps through them. */
import { type AcFanSpeed, type AcMode, isCooler } from '../protocol/words/acNames';

/** What the offer depends on. Rows of AC systems have all of it, those of fan-coil units the first three. */
export interface Unit {
  readonly unitBrand: string;
  readonly mode?: string;
  readonly fanType?: string;
  readonly cpuType?: string;
  /** By brand: the type of the universal controller, the configuration mode, whether there is a fourth fan speed. */
  readonly gasHeatType?: number;
  readonly Extra?: { readonly ExhEn?: boolean; readonly ConfigMode?: number; readonly Fan4Speeds?: boolean };
}

/** `gasHeatType`, or what newer controllers of this make tell in its place. */
export function configurationOf({ unitBrand, gasHeatType, Extra = {} }: Unit): number | undefined {
  const { ConfigMode, Fan4Speeds } = Extra;
  const newer = { Brivis: ConfigMode, 'Mitsubishi Electric': Fan4Speeds }[unitBrand];
  return newer === undefined ? gasHeatType : Number(newer);
}

type Modes = readonly AcMode[];
type Speeds = readonly AcFanSpeed[];

/** Lists that differ by `configurationOf`; "other" is for all types that aren't named. */
type ByType<List> = Readonly<Record<number, List>> & { readonly other: List };

const allModes: Modes = ['Cool', 'Heat', 'Vent', 'Dry', 'Auto'];

const modes: Readonly<Record<string, ByType<Modes>>> = {
  Fujitsu: { other: ['Cool', 'Heat', 'Vent', 'Dry'] },
  Brivis: { 0: allModes, 2: ['Cool', 'Vent', 'Dry', 'Auto', 'Exhaust', 'Pump'], other: ['Heat', 'Vent'] },
  'Gas Heat': {
    0: ['Heat', 'Vent'],
    1: ['Cool', 'Vent'],
    2: ['Cool', 'Heat', 'Vent'],
    5: allModes,
    8: ['Heat'],
    10: ['Vent'],
    12: allModes,
    other: ['Cool', 'Heat', 'Vent', 'Auto'],
  },
};

const three: Speeds = ['Low', 'Medium', 'High'];
const four: Speeds = ['Quiet', ...three];
const six: Speeds = [...four, 'Boost', 'Turbo'];

interface FanRule {
  speeds: ByType<Speeds>;
  /** In mode "Vent". */
  vent?: Speeds;
  /** Its two-speed fans have other names for their speeds than "Low" and "High", or there are none. */
  ignoresFanType?: true;
  /** A tap steps through all speeds, not only through the three usual ones. */
  stepsThroughAll?: true;
}

const evaporativeFan: FanRule = { speeds: { other: four }, ignoresFanType: true, stepsThroughAll: true };
const usualFan: FanRule = { speeds: { other: three } };

const fans: Readonly<Record<string, FanRule>> = {
  Braemer: { speeds: { other: six }, vent: [...four, 'Boost'], stepsThroughAll: true },
  'Mitsubishi Electric': { speeds: { 1: four, other: three } },
  'Mitsubishi Heavy Industries': { speeds: { other: [...three, 'Boost'] }, stepsThroughAll: true },
  Gree: { speeds: { other: six }, vent: four },
  Haier2: { speeds: { other: [...four, 'Turbo'] }, vent: four },
  'Gas Heat': { speeds: { 5: three, 11: three, 12: three, other: ['Low'] }, ignoresFanType: true },
  Brivis: { speeds: { other: six }, ignoresFanType: true },
  Gree3: { speeds: { other: [...four, 'Turbo'] }, ignoresFanType: true },
};

const fanRule = (unit: Unit) => (isCooler(unit) ? evaporativeFan : (fans[unit.unitBrand] ?? usualFan));

/** The modes in the order of display. */
export function getACUnitModeWithUnitBrand(unit: Unit): Modes {
  const { unitBrand, Extra } = unit;
  const byType = modes[unitBrand];
  if (isCooler(unit)) return ['Cool', 'Vent', 'Auto', ...(Extra?.ExhEn ? (['Exhaust'] as const) : []), 'Pump'];
  return byType?.[configurationOf(unit) ?? 0] ?? byType?.other ?? allModes;
}

/** The fan speeds from slow to fast, without "Auto", which isn't one. */
export function getACUnitFanArrayWithUnitBrand(unit: Unit): Speeds {
  const { mode, fanType } = unit;
  const { speeds, vent, ignoresFanType } = fanRule(unit);
  const ofType = speeds[configurationOf(unit) ?? 0];
  const isTwoSpeed = fanType === '2-speed' && !ignoresFanType && !ofType;
  return isTwoSpeed ? ['Low', 'High'] : (mode === 'Vent' && vent) || ofType || speeds.other;
}

/** The fan can be left to the unit. */
const hasAutoFan = (unit: Unit): boolean =>
  !isCooler(unit) && unit.fanType !== 'disabled' && getACUnitFanArrayWithUnitBrand(unit).length > 1;

/** The next one round the circle; `first` when the present one isn't in it. */
function step<Name extends string>(circle: readonly Name[], current: string, first: Name): Name {
  const place = (circle as readonly string[]).indexOf(current);
  return place < 0 ? first : (circle[(place + 1) % circle.length] ?? first);
}

const modeCircles = {
  evaporative: ['Vent', 'Cool', 'Auto', 'Exhaust', 'Pump'],
  Fujitsu: ['Vent', 'Dry', 'Cool', 'Heat'],
  other: ['Auto', 'Exhaust', 'Pump', 'Cool', 'Heat', 'Vent', 'Dry'],
} satisfies Record<string, Modes>;

/** The mode that one tap leads to: only those that the unit offers. */
export function toggleACUnitModeWithUnitBrandAndCurrentMode(unit: Unit): AcMode {
  const circle = isCooler(unit) ? 'evaporative' : unit.unitBrand === 'Fujitsu' ? 'Fujitsu' : 'other';
  const offered = getACUnitModeWithUnitBrand(unit);
  const inTurn = modeCircles[circle].filter((mode) => offered.includes(mode));
  return step(inTurn, unit.mode ?? '', inTurn[0] ?? 'Auto');
}

/** The fan speed that one tap leads to: only those that the unit offers, and "Auto". */
export function toggleACUnitFanWithUnitBrandAndCurrentFan(unit: Unit, fanSpeed: string): AcFanSpeed {
  if (isCooler(unit) && fanSpeed === 'Auto') return 'Auto';
  const { stepsThroughAll } = fanRule(unit);
  const speeds = getACUnitFanArrayWithUnitBrand(unit).filter((speed) => stepsThroughAll || three.includes(speed));
  return step(hasAutoFan(unit) ? [...speeds, 'Auto'] : speeds, fanSpeed, 'Low');
}

/** All that a panel wants to know of a unit's modes, and of its fan speeds. */
export const modeChoices = (unit: Unit) => ({
  choices: getACUnitModeWithUnitBrand(unit),
  next: toggleACUnitModeWithUnitBrandAndCurrentMode(unit),
});
export const fanChoices = (unit: Unit & { readonly fanSpeed?: string }) => ({
  choices: getACUnitFanArrayWithUnitBrand(unit),
  hasAuto: hasAutoFan(unit),
  next: toggleACUnitFanWithUnitBrandAndCurrentFan(unit, unit.fanSpeed ?? ''),
});

/** Units of one brand are also sold under a shorter name. */
export const displayUnitBrandWithOEM = (unitBrand: string, oemCode: string): string =>
  oemCode === '8' && unitBrand === 'Fennow/Midea' ? 'Fennow' : unitBrand;
