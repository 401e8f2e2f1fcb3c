/** Sends settings one after the other, and waits until each stands in the row of its component. */
import { isShown, pollUntil, sleep } from '../../data';
import { type Call, keyOf, type Row } from '../../protocol';
import { expectationOf } from '../../protocol/outcome';

/** Where something begins in the whole run, and how much of that it takes; in percent. */
export type Span = readonly [start: number, share: number];

export interface Step {
  /** What people read meanwhile; by default that of the step before. */
  label?: string;
  /** Goes with its label. Without it nobody can tell how much has been done. */
  span?: Span;
  /** Whose row confirms it. */
  at: readonly [uid: string, group: string, idx: string];
  commands: readonly Call[];
  /** Why the job has ended, when nothing confirms it. Without one nobody waits for that. */
  failure?: string;
  /** By default what all its commands set. */
  isDone?(row: Row): boolean;
}

/** The hubs, and whoever waits for them. */
export interface World {
  /** Once the hub is awake. */
  send(command: Call): Promise<unknown>;
  read(address: Step['at']): Promise<Row | undefined>;
  /** False when there is nobody left to see the end. */
  isAwaited(): boolean;
  report(label: string, percent?: number): void;
}

const ATTEMPTS = 3;
const POLLS = 32;
export const PAUSE = 1500;

/** Breaks a run off. */
export class Abandoned extends Error {}

function expectPage({ isAwaited }: World): void {
  if (!isAwaited()) throw new Abandoned();
}

export async function rest(world: World, ms: number): Promise<void> {
  await sleep(ms);
  expectPage(world);
}

/** What `probe` finds within so many looks. */
export const lookFor = <Found>(world: World, times: number, probe: (before: number) => Promise<Found | undefined>) =>
  pollUntil({
    every: PAUSE,
    times,
    probe(before) {
      expectPage(world);
      return probe(before);
    },
  });

function isSet(command: Call, row: Row): boolean {
  const expected = expectationOf(command);
  return !!expected && isShown(expected, row);
}

/** How much of all has been done once this much of a part has, from 0 to 1. */
export const percentAt = ([start, share]: Span, done: number): number => Math.floor(start + share * done);

async function isConfirmed({ at, commands, isDone, label = '', span }: Step, world: World): Promise<boolean> {
  const isAllSet = (row: Row) => commands.every((command) => isSet(command, row));
  const isFound = await lookFor(world, POLLS, async (poll) => {
    world.report(label, span && percentAt(span, poll / POLLS));
    const row = await world.read(at);
    // A row of another component may show the same value.
    return (row && keyOf(row) === at.join('_') && (isDone ?? isAllSet)(row)) || undefined;
  });
  return !!isFound;
}

async function run(step: Step, world: World): Promise<boolean> {
  // There is no such setting: no waiting will bring it.
  if (step.commands.length === 0) return false;
  for (let attempt = 0; attempt < ATTEMPTS; attempt++) {
    for (const command of step.commands) await world.send(command);
    expectPage(world);
    if (step.failure === undefined || (await isConfirmed(step, world))) return true;
  }
  return false;
}

/** Resolves to why it has ended early, or to undefined. */
export async function runSteps(steps: readonly Step[], world: World): Promise<string | undefined> {
  let told: Pick<Step, 'label' | 'span'> = {};
  for (const step of steps) {
    if (step.label !== undefined) told = { label: step.label, span: step.span };
    if (!(await run({ ...step, ...told }, world))) return step.failure;
  }
  return undefined;
}
