import type { FoundHub } from '../../protocol/texts/discovery';

/** What hubs can carry: the word with which they say so, what is told then, and what where it's missing. */
const modules: readonly (readonly [title: string, service: string, there: string, missing?: string])[] = [
  ['Aircon CPU', 'Halvio', 'Paired', 'Not Paired'],
  ['Device Module', 'Lumbrel', 'Support', 'Not Support'],
  ['Irrigation Module', 'Sprell', 'Support'],
  ['PowerMonitor Module', 'Voltrin', 'Support'],
  ['Split Module', 'Split', 'Support'],
  ['HotWater Module', 'HotWater', 'Support'],
  ['VRF Module', 'VRF', 'Support'],
];

const has = ({ services }: FoundHub, service: string) => services.some((each) => each.includes(service));

/** "Aircon CPU: Paired", "Device Module: Support" … */
export const modulesOf = (hub: FoundHub): string[] =>
  modules.flatMap(([title, service, there, missing]) => {
    const word = has(hub, service) ? there : missing;
    return word ? [`${title}: ${word}`] : [];
  });

export const hasAircon = (hub: FoundHub): boolean => has(hub, 'Halvio');
