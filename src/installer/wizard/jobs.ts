/** Writes a plan to its system: job after job, until one fails. */
import { brand } from '../../brand/brand';
import { isRestarting } from '../../climate/acUnitFault';
import { acFavourite, acSystem, deviceSystem, manageSite, type Row, vrfUnit, zone } from '../../protocol';
import { zoneModeCodes } from '../../protocol/texts/sceneRecord';
import { finished, isVrf, type Plan, planned, type System, unitsOf, zonesOf } from './plan';
import { Abandoned, lookFor, PAUSE, percentAt, rest, runSteps, type World as Steps } from './runSteps';
import { coverSteps, finalSteps, systemSteps, unitSteps, zoneSteps } from './steps';

export interface World extends Steps {
  /** How many milliseconds the hub takes to answer; undefined: it doesn't. */
  ping(uid: string): Promise<number | undefined>;
  isWallController: boolean;
}

type JobTitle = 'Check Devices' | 'Set AC System' | 'Set Zones' | 'Set FCUs' | 'Finalising Settings';

interface Job {
  title: JobTitle;
  isNeeded?(plan: Plan, system: System): boolean;
  /** Resolves to why it has failed. */
  run(plan: Plan, system: System, world: World): Promise<string | undefined>;
}

const { brandName } = brand;
const HUB_LOST = `Local communication with ${brandName} hub is lost.`;
const CPU_INTERRUPTED = `Local communication between CPU and ${brandName} hub interrupted.`;
const CPU_LOST = "CPU hasn't been paired or has communication issue.";
const ZONE_LOST = 'A zone does not answer.';

const ATTEMPTS = 3;
const PROMPT = 2000;

async function isHubReachable(uid: string, world: World): Promise<boolean> {
  for (let attempt = 0; attempt < ATTEMPTS; attempt++) {
    const took = await world.ping(uid);
    if (took !== undefined && took < PROMPT) return true;
    await rest(world, PROMPT);
  }
  return false;
}

const systemOf = ({ row: [uid = ''] }: System) => [uid, acSystem.group, '0'] as const;

function linkFailure(row: Row): string | undefined {
  if (acSystem.read(row).linkState === '2') return CPU_INTERRUPTED;
  const links = [acSystem.at.cpuLinkHub, acSystem.at.cpuLinkCtrl];
  return links.some((field) => row[field] === '0') ? CPU_LOST : undefined;
}

async function checkDevices(_: Plan, system: System, world: World) {
  world.report('Check Device Communication', 1);
  let failure = linkFailure(system.row);
  // The installer may just have mended it.
  const look = async () => {
    failure = linkFailure((await world.read(systemOf(system))) ?? system.row);
    return !failure || undefined;
  };
  if (failure) await lookFor(world, ATTEMPTS, look);
  if (failure) return failure;
  if (!(await isHubReachable(system.row[0] ?? '', world))) return HUB_LOST;
  await rest(world, PROMPT);
  return undefined;
}

async function setSystem(plan: Plan, system: System, world: World) {
  if (!(await isHubReachable(system.row[0] ?? '', world))) return HUB_LOST;
  return runSteps(systemSteps(plan, system), world);
}

async function setZones(plan: Plan, system: System, world: World) {
  const [uid = ''] = system.row;
  for (const index of zonesOf(plan, system).keys()) {
    // A zone may have come with the new number of zones.
    const row = await readPatiently([uid, zone.group, String(index)], world);
    const failure = row ? await runSteps(zoneSteps(plan, system, index, row), world) : ZONE_LOST;
    if (failure) return failure;
  }
  return runSteps(coverSteps(plan, system), world);
}

const READS = 10;

const readPatiently = (at: readonly [string, string, string], world: World): Promise<Row | undefined> =>
  lookFor(world, READS, async () => {
    const row = await world.read(at);
    return row?.[zone.at.ZoneType] ? row : undefined;
  });

async function setUnits(plan: Plan, system: System, world: World) {
  const [uid = ''] = system.row;
  if (!(await isHubReachable(uid, world))) return HUB_LOST;
  const first = [uid, vrfUnit.group, '0', '3125'];
  await world.send(vrfUnit.command('renameVrfUnit', first, planned('name', plan, system) ?? ''));
  const hasZones = zonesOf(plan, system).length > 0;
  return runSteps(
    unitsOf(plan, system).flatMap((unit) => unitSteps(unit, system, hasZones)),
    world,
  );
}

const CLOSED = { mode: zoneModeCodes.closed, setpoint: 23 };
const MOST_ZONES = 14;

/** The wall controller's own home: its zones, and a favourite that closes them all. */
async function setUpWall(plan: Plan, system: System, world: World) {
  const [uid = ''] = system.row;
  world.report('Set Wall Controller Screen', 78);
  const zones = zonesOf(plan, system);
  const favourite = await world.read([uid, acFavourite.group, '0']);
  if (favourite && zones.length > 0 && acFavourite.read(favourite).name === 'Favourite 1') {
    await world.send(acFavourite.command('renameAirconSchedule', favourite, 'Close Zones'));
    await rest(world, PAUSE);
    const closed = Array<typeof CLOSED>(MOST_ZONES).fill(CLOSED);
    await world.send(acFavourite.command('setAirconScheduleZoneSettings', favourite, closed));
  }
  // Commas part the texts.
  const texts = zones.map(({ name, type, area }) => [name.replaceAll(',', ' '), String(type), String(area)]);
  await world.send(
    manageSite.setUpFirst(uid, zones.length > 0 ? 'zones' : 'aircon', texts, unitsOf(plan, system).length),
  );
}

const PASSES = 128;

/** Ends without a restart, too: it may have been too short to be seen. */
async function restart(system: System, world: World) {
  const [uid = ''] = system.row;
  const tell = (pass: number) => world.report('System Global Reset', percentAt([85, 15], pass / PASSES));
  tell(0);
  await rest(world, 2 * PAUSE);
  await world.send(deviceSystem.command('resetCPUAndBridge', [uid, deviceSystem.group, '0', '5']));
  let hasBegun = false;
  await lookFor(world, PASSES, async (pass) => {
    tell(pass);
    const row = await world.read(systemOf(system));
    if (!row) return undefined;
    if (hasBegun && !isRestarting(row)) return true;
    hasBegun ||= isRestarting(row);
    return undefined;
  });
}

async function finalise(plan: Plan, system: System, world: World) {
  if (world.isWallController) await setUpWall(plan, system, world);
  const failure = await runSteps(finalSteps(plan, system), world);
  if (failure) return failure;
  await restart(system, world);
  return undefined;
}

const jobs: readonly Job[] = [
  { title: 'Check Devices', run: checkDevices },
  { title: 'Set AC System', run: setSystem },
  { title: 'Set Zones', run: setZones },
  { title: 'Set FCUs', isNeeded: isVrf, run: setUnits },
  { title: 'Finalising Settings', run: finalise },
];

/** How a job that has begun is going. */
export interface Result {
  title: JobTitle;
  /** "": it has succeeded; undefined: it still runs. */
  failure?: string;
}

/** Tells of each job as it begins and as it ends. Resolves to whether all have succeeded; a page that has gone ends it. */
export async function commit(
  given: Plan,
  system: System,
  world: World,
  tell: (results: readonly Result[]) => void,
): Promise<boolean> {
  const plan = finished(given);
  const done: Result[] = [];
  try {
    for (const { title, run } of jobs.filter(({ isNeeded }) => isNeeded?.(plan, system) ?? true)) {
      tell([...done, { title }]);
      world.report(title); // until it says more
      const failure = (await run(plan, system, world)) ?? '';
      done.push({ title, failure });
      tell([...done]);
      if (failure) return false;
    }
  } catch (reason) {
    if (reason instanceof Abandoned) return false;
    throw reason;
  }
  return true;
}
