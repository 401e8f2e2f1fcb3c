import type { Row } from '../family';
import { ACCOUNT } from '../places';

const manage = (index: string, operation: string, record: Row) => [
  'manageRecipe',
  'X',
  ACCOUNT,
  index,
  operation,
  JSON.stringify(record),
];

/** Commands for the account's recipes. A recipe's index is field 2 of its row. */
export const manageRecipe = {
  add: (recipe: Row) => manage('-1', 'Add', recipe),
  update: (index: string, recipe: Row) => manage(index, 'Updt', recipe),
  enable: (index: string, enabled: boolean) => manage(index, 'En', [enabled ? '1' : '0']),
  remove: (index: string) => manage(index, 'Del', []),
};
