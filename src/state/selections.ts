/**
 * Pages on which one value is chosen. A route can't carry the function that gets the value: it carries the name under
 * which the choice is kept. After a reload there is none any more.
 */
import { navigation } from './navigation';

export interface Selection {
  /** Which picker: a key of the table in `screens/selections.ts`. */
  typ: string;
  title: string;
  /** The values offered, where the picker doesn't know them by itself. */
  selectionlist?: readonly (readonly string[])[];
  currentid: string;
  selectionfn: (id: string) => void;
}

const selections = new Map<string, Selection>();
let count = 0;

export function openSelection(selection: Selection): void {
  const name = `selection${++count}`;
  selections.set(name, selection);
  if (navigation.isReady()) navigation.navigate('LifeSelection', { name });
}

export const forgetSelections = (): void => selections.clear();

export const selectionOf = (name: string | undefined): Selection | undefined => selections.get(name ?? '');
