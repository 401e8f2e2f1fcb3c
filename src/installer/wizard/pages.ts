/** The way through the wizard: which pages a system needs, and what follows on each. */
import { acSystem } from '../../protocol';
import { acBrands } from '../../protocol/words/acBrands';
import { isCooler, isVentilation } from '../../protocol/words/acNames';
import { isVrf, type Plan, SENSOR, type System, unitsOf, zonesOf } from './plan';

/** "Zone,2" is the third zone, "FCU,1" the second entry of the units. */
export type PageName =
  | 'Login'
  | 'Quick'
  | 'QRCamera'
  | 'Start'
  | 'Brand'
  | 'VRF'
  | 'Climate'
  | `Zone,${number}`
  | `FCU,${number}`
  | 'Checkpoint'
  | 'Commit'
  | 'Congrat'
  | 'PairTempSensBatch'
  | `Felicite,${number}`;

/** Nothing but the make can be set of evaporative coolers and of plain ventilation. */
function isBrandOnly({ wanted }: Plan, { row }: System): boolean {
  const unit = acSystem.read(row);
  const hasBrand = wanted.brand !== undefined && wanted.brand in acBrands;
  return isCooler(unit) || (!hasBrand && isVentilation(unit));
}

/** The pages on which something is set, in their order. */
export function pagesOf(plan: Plan, system: System): readonly PageName[] {
  if (isBrandOnly(plan, system)) return ['Start', 'Brand', 'Checkpoint'];
  const isOfUnits = isVrf(plan, system);
  const units = isOfUnits
    ? unitsOf(plan, system).flatMap(({ idx }, place) => (Number(idx) > 0 ? [`FCU,${place}` as const] : []))
    : [];
  return [
    'Start',
    'Brand',
    ...(isOfUnits ? ['VRF' as const] : []),
    'Climate',
    ...[...zonesOf(plan, system).keys()].map((index) => `Zone,${index}` as const),
    ...units,
    'Checkpoint',
  ];
}

/** Undefined where only something else than a button leads on. */
export function pageAfter(page: PageName, plan: Plan, system: System): PageName | undefined {
  if (page === 'Checkpoint') return 'Commit';
  const pages = pagesOf(plan, system);
  return pages.includes(page) ? pages[pages.indexOf(page) + 1] : undefined;
}

export function pageBefore(page: PageName, plan: Plan, system: System): PageName | undefined {
  if (page === 'QRCamera') return 'Start';
  if (page === 'Commit') return 'Checkpoint';
  const pages = pagesOf(plan, system);
  return pages[pages.indexOf(page) - 1];
}

/** Whether the system is as its installer wants it when this page comes. */
export const isWritten = (page: PageName): boolean => /^(Congrat|PairTempSensBatch|Felicite)/.test(page);

/** The last word: first of the sensors, where a zone goes by one that isn't paired, and then of the owner. */
export const lastWord = (plan: Plan, system: System, arePaired = false): PageName =>
  `Felicite,${!arePaired && zonesOf(plan, system).some(({ type }) => type === SENSOR) ? 0 : 1}`;

/** The number in the name of a page. */
export const placeIn = (page: PageName): number => Number(page.split(',')[1]);
