/** Wall tablets, which run the app as wall controllers. */
import { kind } from '../control/kind';
import type { Changeable } from '../data';
import { deviceSystem, type Row, tablet } from '../protocol';

/** "" when neither a name nor the model is known. */
export function tabletTitle(row: Row): string {
  const { TabletName, deviceIdentity } = tablet.read(row);
  if (TabletName) return TabletName;
  if (deviceIdentity.includes('_pellarmini_')) return 'PellarMini Controller';
  return deviceIdentity.includes('_pellar_') ? 'Pellar Controller' : '';
}

const LONGEST_NAME = 15;

/** The hub keeps the names of its tablets. */
export function renameTablet({ row, change }: Changeable, name: string) {
  if (name.length < 1 || name.length > LONGEST_NAME) return;
  change(deviceSystem.command('renameWallController', row, name), { field: tablet.at.TabletName, value: name });
}

export const tabletKind = kind({
  types: ['Tablet'],
  category: 'Tablet',
  title: 'Wall Controller',
  name: tabletTitle,
});
