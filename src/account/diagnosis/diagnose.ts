/** Finds out, check by check, why a hub can't be reached: from this device's own network to the cloud and back. */
import { cloudLink, dataSync, remoteCommand } from './cloudSteps';
import { localAnswer, network, search, subnet } from './networkSteps';
import type { Hub, Result, Step, Tools } from './step';

export const steps: readonly Step[] = [network, search, subnet, localAnswer, cloudLink, remoteCommand, dataSync];

export interface Diagnosis {
  /** What the checks have found so far. */
  results: readonly Result[];
  /** The one that is looked into; missing while there are several to choose from. */
  hub?: Hub;
}

export const beginning: Diagnosis = { results: [] };

export const hubsIn = ({ results }: Diagnosis): readonly Hub[] => results.flatMap(([, , hubs = []]) => hubs);
export const awaitsChoice = (diagnosis: Diagnosis): boolean => !diagnosis.hub && hubsIn(diagnosis).length > 0;
export const isOver = ({ results }: Diagnosis): boolean =>
  results.length === steps.length || results.at(-1)?.[0] === 'failed';

/** Titles are written letter by letter, so that people can follow. */
export const LETTER = 100;

const nobody: Hub = { uid: '', ip: '', services: [], name: '' };

/**
 * Goes on from where a diagnosis stands until it's over, somebody has to choose a hub, or nobody looks any more. `show`
 * gets it after each check.
 */
export async function diagnose(
  tools: Tools,
  from: Diagnosis,
  show: (diagnosis: Diagnosis) => void,
  signal: AbortSignal,
): Promise<void> {
  let diagnosis = from;
  while (!isOver(diagnosis) && !awaitsChoice(diagnosis)) {
    const { results, hub = nobody } = diagnosis;
    const { title, run } = steps[results.length] as Step;
    await tools.sleep(title.length * LETTER);
    if (signal.aborted) return;
    const result = await run({ ...tools, hub, signal });
    if (signal.aborted) return;
    const [, , hubs = []] = result;
    diagnosis = { ...diagnosis, results: [...results, result], ...(hubs.length === 1 && { hub: hubs[0] }) };
    show(diagnosis);
  }
}
