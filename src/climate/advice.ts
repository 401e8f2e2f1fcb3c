/** What the air conditioners of the neighbourhood suggest to this one. Temperatures are tenths of a degree. */
import { isObject } from '../values/parse';

type Mode = 'Cool' | 'Heat';

interface Neighbours {
  /** The share that runs this mode, in tenths of a percent. */
  on: number;
  /** Their setpoints, each with the share of them that uses it. */
  setpoints: readonly (readonly [setpoint: number, share: number])[];
}

export interface Neighbourhood {
  /** 0: not known. */
  outdoor: number;
  modes: Partial<Record<Mode, Neighbours>>;
}

const numberOf = (value: unknown) => Number(value) || 0;

function readNeighbours(entry: unknown): Neighbours | undefined {
  if (!isObject(entry)) return undefined;
  const setpoints = Object.entries(isObject(entry.sp) ? entry.sp : {});
  return { on: numberOf(entry.on), setpoints: setpoints.map(([key, share]) => [numberOf(key), numberOf(share)]) };
}

/** Reads the neighbourhood from the log's datasets, whatever they hold. */
export function readNeighbourhood(datasets: unknown): Neighbourhood | undefined {
  if (!isObject(datasets)) return undefined;
  const modes = Object(datasets.md) as Record<number, unknown>; // by code, in an object or in a list
  return { outdoor: numberOf(datasets.at), modes: { Cool: readNeighbours(modes[1]), Heat: readNeighbours(modes[2]) } };
}

export interface AdvisedUnit {
  mode?: string;
  setpoint: number;
  wendex?: string;
  /** Another component decides the setpoint, or there is none. */
  hasNoSetpoint: boolean;
  /** The economy lock's limits, where it is on. */
  limits?: { min: number; max: number };
}

export type Advice =
  | { kind: 'OutIsCoolerEnableWendex'; outdoor: number }
  | { kind: 'MajorityMode'; mode: Mode; present: Mode; share: number }
  | {
      kind: 'AjudtSetpointToSave';
      /** Where most neighbours are, or a step of one degree that most of them have made. */
      to: 'OutMajority' | 'InMajority';
      mode: Mode;
      setpoint: number;
      /** Percent, whole. */
      saving: number;
      share: number;
    };

const MAJORITY = 618;

/** The setpoints that together most neighbours use, the most frequent ones first. */
export function majoritySetpoints({ setpoints }: Neighbours): number[] {
  const byShare = [...setpoints].sort(([a, aShare], [b, bShare]) => bShare - aShare || a - b);
  let sum = 0;
  const enough = byShare.findIndex(([, share]) => {
    sum += share;
    return sum >= MAJORITY;
  });
  return byShare.slice(0, enough < 0 ? undefined : enough + 1).map(([setpoint]) => setpoint);
}

/** Which way a setpoint saves energy, and what a step that way is called. */
const savings = { Cool: { way: 1, step: 'InMajority' }, Heat: { way: -1, step: 'OutMajority' } } as const;

/** Sun and people warm a house as two degrees more outside would. */
const GAINS = 20;

/** A unit works against the difference to the outdoor air. */
const energy = (setpoint: number, outdoor: number) => GAINS + Math.abs(outdoor - setpoint);

/** The part of the energy, in percent, that another setpoint would save. */
const savingOf = (target: number, setpoint: number, outdoor: number): number =>
  Math.round(100 - (energy(target, outdoor) * 100) / energy(setpoint, outdoor));

const WORTH_IT = 0.9;

function setpointAdvice(mode: Mode, neighbours: Neighbours, outdoor: number, unit: AdvisedUnit): Advice | undefined {
  const { setpoint, limits } = unit;
  const { way, step } = savings[mode];
  const majority = majoritySetpoints(neighbours).map((each) => each * way);
  const isAllowed = (target: number) => !limits || (way > 0 ? target <= limits.max : target >= limits.min);

  const nearest = Math.min(...majority) * way;
  const furthest = Math.max(...majority) * way;
  const next = setpoint + 10 * way;
  const joins = (nearest - setpoint) * way > 0 && isAllowed(nearest);
  const follows = (furthest - setpoint) * way > 5 && isAllowed(next);
  const target = joins ? nearest : next;
  if (!(joins || follows) || energy(target, outdoor) / energy(setpoint, outdoor) >= WORTH_IT) return undefined;

  const beyond = neighbours.setpoints.filter(([each]) => (each - target) * way >= 0);
  return {
    kind: 'AjudtSetpointToSave',
    to: joins ? 'OutMajority' : step,
    mode,
    setpoint: target,
    saving: savingOf(target, setpoint, outdoor),
    share: Math.round(beyond.reduce((sum, [, share]) => sum + share, 0) / 10),
  };
}

/** The first advice that applies. */
export function adviceFor({ outdoor, modes }: Neighbourhood, unit: AdvisedUnit): Advice | undefined {
  const { mode, setpoint, wendex, hasNoSetpoint } = unit;
  const { Cool, Heat } = modes;
  const isMild = outdoor > 150 && outdoor < 200;
  if (mode === 'Cool' && wendex === 'WendexOff' && setpoint - outdoor > 20 && isMild) {
    return { kind: 'OutIsCoolerEnableWendex', outdoor };
  }
  if (mode === 'Cool' && Heat && Heat.on > 500 && outdoor > 0 && outdoor < 150) {
    return { kind: 'MajorityMode', mode: 'Heat', present: 'Cool', share: Heat.on };
  }
  if (mode === 'Heat' && Cool && Cool.on > 800 && outdoor > 250) {
    return { kind: 'MajorityMode', mode: 'Cool', present: 'Heat', share: Cool.on };
  }
  if (hasNoSetpoint || !(setpoint > 0)) return undefined;
  if (mode === 'Cool' && Cool && Cool.on > 500 && outdoor - setpoint > 10) {
    return setpointAdvice('Cool', Cool, outdoor, unit);
  }
  if (mode === 'Heat' && Heat && Heat.on > 500 && setpoint - outdoor > 10) {
    return setpointAdvice('Heat', Heat, outdoor, unit);
  }
  return undefined;
}

/** Percent that the unit saves against most neighbours' setpoint; undefined when it's hardly any. */
export function savingAgainstNeighbours({ outdoor, modes }: Neighbourhood, unit: AdvisedUnit): number | undefined {
  const { mode, setpoint, hasNoSetpoint } = unit;
  if (hasNoSetpoint) return undefined;
  const neighbours = mode === 'Cool' || mode === 'Heat' ? modes[mode] : undefined;
  const [usual = 0] = neighbours ? majoritySetpoints(neighbours) : [];
  const isNeeded = mode === 'Cool' ? outdoor > usual : outdoor < usual;
  const saving = savingOf(setpoint, usual, outdoor);
  return usual > 0 && outdoor > 0 && isNeeded && saving >= 5 ? saving : undefined;
}
