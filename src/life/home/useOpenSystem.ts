import { acSystem, component, hub, type Row } from '../../protocol';
import { useOpenComponent } from '../../state/navigation';
import { isACSystem } from './headerSystem';

/** The hub itself, which has a panel of its own. */
const hubOf = (row: Row): Row => [
  row[0] ?? '',
  hub.group,
  '0',
  '0',
  '',
  '',
  hub.types[0] ?? '',
  component.read(row).name,
];

/** The hub knows its AC system. Otherwise what stands in the row is no longer true. */
export const hasAir = (row: Row | undefined): row is Row => isACSystem(row) && row[acSystem.at.cpuLinkHub] !== '0';

/** Opens the AC system of a hub, or the hub where there is none. */
export function useOpenSystem() {
  const open = useOpenComponent();
  return (row: Row, what: 'system' | 'hub' = 'system') => open(what === 'system' && hasAir(row) ? row : hubOf(row));
}
