import type { Row } from '../protocol';
import { useLifeNavigation } from '../state/navigation';

/** Opens a component's control panel, or its settings. Its first fields name it there; later ones may be secret. */
export function useOpenComponent() {
  const { push } = useLifeNavigation();
  return (row: Row, isSettings = false) =>
    push(isSettings ? 'LifeSetting' : 'LifeComponent', { args: row.slice(0, 8) });
}
