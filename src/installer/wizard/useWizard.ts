/** What the setup wizard holds: the system as it is, what the installer wants of it, and where he is. */
import { useRef, useState } from 'react';

import { useAtFirst } from '../../control/useAtFirst';
import { useBusy } from '../../control/useBusy';
import { useIsOpen } from '../../control/useIsOpen';
import { findLocalServices, send } from '../../data';
import { IsWallController } from '../../platform/device';
import { acSystem, manageTemp, type Row } from '../../protocol';
import { appState, isInstallerCode, useApp } from '../../state/app';
import { hubWorld } from './hubWorld';
import { readJobCode } from './jobCode';
import { commit, type Result } from './jobs';
import { isWritten, type PageName, pageAfter, pageBefore } from './pages';
import {
  isChanged,
  type Plan,
  planFor,
  readSystem,
  type System,
  type UnitPlan,
  unreadZone,
  type Values,
  type ZonePlan,
} from './plan';

interface Held {
  system: System;
  plan: Plan;
}

/** What nobody has touched is still the same object: it gives way to what is read anew. */
const fresh = <T>(wanted: readonly T[], before: readonly T[], now: readonly T[]): readonly T[] =>
  wanted === before ? now : wanted.map((each, place) => (each === before[place] ? (now[place] ?? each) : each));

const merged = (held: Held | undefined, system: System): Held => {
  if (!held) return { system, plan: planFor(system) };
  const { plan, system: before } = held;
  return {
    system,
    plan: {
      ...plan,
      zones: fresh(plan.zones, before.zones, system.zones),
      units: fresh(plan.units, before.units, system.units),
    },
  };
};

/** Installers log what they have set up; the maker's own number tells where, and with which job. */
const logCommit = (row: Row, { job }: Plan) =>
  send(manageTemp.addInstallerLog(row, appState().installerCode, [String(10 * job + Number(IsWallController))]));

export function useWizard(args: Row) {
  const [uid = ''] = args;
  const hasSystem = args[1] === acSystem.group;
  const isInstaller = useApp((app) => isInstallerCode(app.installerCode));
  const [held, setHeld] = useState<Held>();
  const [hasFailed, setFailed] = useState(false);
  const [step, setPage] = useState<PageName>('Login');
  // After a reload it takes a moment until an installer is known.
  const page = step === 'Login' && hasSystem && isInstaller ? 'Quick' : step;
  /** The make has been chosen, or found right. */
  const [isBrandKnown, setBrandKnown] = useState(false);
  const [results, setResults] = useState<readonly Result[]>([]);
  const [[label, percent], setProgress] = useState<readonly [label: string, percent?: number]>(['']);
  const isRunning = useRef(false);
  const isOpen = useIsOpen();
  const [isReading, during] = useBusy();

  /** Resolves to whether it is there. */
  const read = async (): Promise<boolean> => {
    setFailed(false);
    const system = await during(readSystem(uid));
    if (!isOpen()) return false;
    if (system) setHeld((before) => merged(before, system));
    else setFailed(true);
    return !!system;
  };
  useAtFirst(() => {
    // Hubs on this network are woken before a command goes to them.
    void findLocalServices();
    if (hasSystem) void read();
  });

  const change = (changes: (plan: Plan) => Partial<Plan>) =>
    setHeld((now) => now && { ...now, plan: { ...now.plan, ...changes(now.plan) } });

  const run = async ({ plan, system }: Held) => {
    if (isRunning.current) return;
    isRunning.current = true;
    setResults([]);
    if (isInstaller) void logCommit(system.row, plan);
    const world = hubWorld({ isAwaited: isOpen, report: (...told) => setProgress(told) });
    // What was set in an earlier run needn't be sent again, and what others have set meanwhile stays.
    const now = merged({ plan, system }, (await readSystem(uid)) ?? system);
    const isDone = await commit(now.plan, now.system, world, setResults);
    isRunning.current = false;
    if (isDone && isOpen()) setPage('Congrat');
  };

  /** The system is being written: no way leads back. */
  const isWriting = page === 'Commit' && !results.some(({ failure }) => failure);

  return {
    ...held,
    hasFailed,
    read,
    isReading,
    page,
    goTo: setPage,
    goOn() {
      const next = held && pageAfter(page, held.plan, held.system);
      if (!next) return;
      if (page === 'Brand') setBrandKnown(true);
      setPage(next);
      if (next === 'Commit') void run(held);
    },
    /** Undefined where there is no way back. */
    back: held && pageBefore(page, held.plan, held.system),
    isBrandKnown,
    want: (wanted: Partial<Values>) => {
      if (wanted.brand !== undefined) setBrandKnown(true);
      change((plan) => ({ wanted: { ...plan.wanted, ...wanted } }));
    },
    setZone: (index: number, changes: Partial<ZonePlan>) =>
      change(({ zones }) => ({
        zones: Array.from({ length: Math.max(zones.length, index + 1) }, (_, place) => {
          const zone = zones[place] ?? unreadZone(place);
          return place === index ? { ...zone, ...changes } : zone;
        }),
      })),
    setUnit: (place: number, changes: Partial<UnitPlan>) =>
      change(({ units }) => ({ units: units.map((unit, each) => (each === place ? { ...unit, ...changes } : unit)) })),
    /** Resolves to the first field that holds something else; "" when all is taken over. */
    takeCode(text: string): string {
      if (!held) return 'QR Code';
      const { plan, problem = '' } = readJobCode(text, held.plan, held.system);
      setHeld({ ...held, plan });
      setBrandKnown(plan.wanted.brand !== undefined);
      if (!problem) setPage('Checkpoint');
      return problem;
    },
    results,
    isWriting,
    isUnsaved: isWriting || (!isWritten(page) && !!held && isChanged(held.plan, held.system)),
    label,
    percent,
  };
}

export type Wizard = ReturnType<typeof useWizard>;
