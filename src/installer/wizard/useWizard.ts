/** What the setup wizard holds: the system as it is, what the installer wants of it, and where he is. */
import { useRef, useState } from 'react';

import { useAtFirst } from '../../control/useAtFirst';
import { useBusy } from '../../control/useBusy';
import { useIsOpen } from '../../control/useIsOpen';
import { findLocalServices, onRenewed, pollUntil, send, useWhileShown } from '../../data';
import { IsWallController } from '../../platform/device';
import { acSystem, manageTemp, type Row } from '../../protocol';
import { appState, isInstallerCode, useApp } from '../../state/app';
import { hubWorld } from './hubWorld';
import { readJobCode } from './jobCode';
import { commit, type Result } from './jobs';
import { isWritten, type PageName, pageAfter, pageBefore } from './pages';
import {
  askSystem,
  isChanged,
  noPlan,
  type Plan,
  readSystem,
  type System,
  type UnitPlan,
  type Values,
  type ZonePlan,
} from './plan';

interface Held {
  system: System;
  plan: Plan;
}

/** How often a hub is looked at that hasn't told of its system yet, a second apart. */
const PATIENCE = 4;

/** Installers log what they have set up; the maker's own number tells where, and with which job. */
const logCommit = (row: Row, { job }: Plan) =>
  send(manageTemp.addInstallerLog(row, appState().installerCode, [String(10 * job + Number(IsWallController))]));

export function useWizard(row: Row) {
  const [uid = '', group] = row;
  const hasSystem = group === acSystem.group;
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

  const look = async (): Promise<System | undefined> => {
    const system = await readSystem(uid);
    if (!system || !isOpen()) return undefined;
    setHeld((held) => ({ plan: noPlan, ...held, system }));
    setFailed(false);
    return system;
  };
  /** Resolves to whether it is there. */
  const read = async (): Promise<boolean> => {
    setFailed(false);
    const asked = askSystem(uid).then(() => pollUntil({ every: 1000, times: PATIENCE, probe: look }));
    const isThere = !!(await during(asked));
    if (!isThere && isOpen()) setFailed(true);
    return isThere;
  };
  // A hub that tells it late is heard, too.
  useWhileShown(() => (hasSystem ? onRenewed(look) : undefined));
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
    try {
      // What was set in an earlier run needn't be sent again.
      await askSystem(uid);
      const isDone = await commit(plan, (await readSystem(uid)) ?? system, world, setResults);
      if (isDone && isOpen()) setPage('Congrat');
    } finally {
      isRunning.current = false;
    }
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
      change(({ zones }) => ({ zones: { ...zones, [index]: { ...zones[index], ...changes } } })),
    setUnit: (idx: string, changes: Partial<UnitPlan>) =>
      change(({ units }) => ({ units: { ...units, [idx]: { ...units[idx], ...changes } } })),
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
    isUnsaved: isWriting || (!isWritten(page) && !!held && isChanged(held.plan)),
    label,
    percent,
  };
}

export type Wizard = ReturnType<typeof useWizard>;
