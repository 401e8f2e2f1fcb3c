/** Hubs, wall tablets, power monitors, and what runs several devices at once. */
import { IconHub, IconMonitor, IconPowerBoltSolid, IconRadio, IconScene, IconTablet } from '../../icons/life';
import type { Row } from '../../native';
import { fmRadio, powerChannel, tablet } from '../../protocol';
import { listCell } from '../cell';

/** Pickers need nothing more from these than what they are. */
const unchanged = (row: Row) => row;

export const CategoryCellBridge = listCell({
  icon: (_, style) => <IconHub style={style} />,
  name: (row) => row[7] || (row[0] ?? ''),
  picked: unchanged,
});

function tabletName(row: Row): string {
  const { TabletName, deviceIdentity } = tablet.read(row);
  if (TabletName) return TabletName;
  if (deviceIdentity.includes('_pellarmini_')) return 'PellarMini Controller';
  return deviceIdentity.includes('_pellar_') ? 'Pellar Controller' : '';
}

export const CategoryCellTablet = listCell({
  icon: (_, style) => <IconTablet style={style} />,
  name: tabletName,
  picked: unchanged,
});

export const CategoryCellPellarFMRadio = listCell({
  icon: (_, style) => <IconRadio style={style} />,
  name: (row) => fmRadio.read(row).Name || 'FM Radio',
  note: (row, { getRoomNameFn }) => getRoomNameFn?.(row[5] ?? '') ?? '',
});

export const CategoryCellScene = listCell({
  icon: (_, style) => <IconScene style={style} />,
  picked: unchanged,
});

export const CategoryCellPowerMonitorSys = listCell({
  icon: (_, style) => <IconMonitor style={style} />,
  name: (row, { isGrouped }) => (isGrouped ? 'System' : (row[7] ?? '')),
  picked: unchanged,
});

export const CategoryCellPowerMonitorChannel = listCell({
  icon: (_, style) => <IconPowerBoltSolid style={style} />,
  opensSettings: (row) => !powerChannel.read(row).Enabled,
  picked: unchanged,
});
