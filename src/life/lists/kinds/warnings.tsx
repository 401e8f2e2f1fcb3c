/** Components that need somebody's attention. */
import { IconWarning } from '../../../icons/life';
import { listCell } from '../cell';

export const CategoryCellWarning = listCell({
  icon: IconWarning,
  opensSettings: () => true,
});
