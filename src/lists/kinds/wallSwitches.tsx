/** Wall switches and switch sensors: what they work on decides what they show. */
import { IconBright, IconMotion, IconReedSensor, IconWallSwitch } from '../../icons/life';
import { wallSwitch } from '../../protocol';
import { listCell } from '../cell';

export const CategoryCellWallSwitch = listCell({
  icon: IconWallSwitch,
  name: () => 'Wall Switch',
  answers: (row) => wallSwitch.read(row).Att,
  opensSettings: () => true,
});

const sensors = {
  OccWS: { Icon: IconMotion, name: 'Occupancy' },
  LiWS: { Icon: IconBright, name: 'Ambient Light' },
  Reed: { Icon: IconReedSensor, name: 'Reed' },
};
const sensorOf = (type = '') => sensors[type as keyof typeof sensors] ?? sensors.Reed;

export const CategoryCellSensorSwitch = listCell({
  icon({ row, style }) {
    const { Icon } = sensorOf(row[6]);
    return <Icon style={style} />;
  },
  name: (row) => sensorOf(row[6]).name,
  opensSettings: () => true,
});
