import { systemLists } from '../../../kinds/systemLists';
import { device, deviceSystem, type Row } from '../../../protocol';
import { deviceKind } from '../../../protocol/words/deviceKinds';
import { navigation } from '../../../state/navigation';
import { devices as deviceList, garageDoors as garageList } from '../../lists/devices';
import { deviceFavourites } from '../../lists/favourites';
import { layoutPages } from '../../lists/layoutPages';
import { everything, onlyDoor, type Together, takesIn } from './buttons';
import type { Card, CardButton } from './card';

const garagesOf = (row: Row) => deviceSystem.read(row).garageSummary;

const garageDoors: CardButton = {
  face: 'garageDoor',
  name: 'Garage Doors',
  state: (row) => (garagesOf(row).some(({ open }) => open) ? 'Open' : 'Closed'),
  if: (row) => garagesOf(row).length > 0,
  only: (row) =>
    onlyDoor(row, garagesOf(row), ({ idx, open, relay }) => ({
      idx,
      Type: 'CGDO',
      name: 'Garage Door',
      On: relay,
      Reed: open ? 'Open' : 'Closed',
    })),
  list: garageList,
};

const allDevices: Together = {
  what: 'devices',
  command: (row, on) => deviceSystem.command('executeAllOnOff', row, on),
  list: systemLists.devices,
  follows: (row) => ['colourLight', 'dimmer', 'switched'].includes(deviceKind(device.read(row).Type) ?? ''),
};

export const devices: Card = {
  title: () => 'Devices',
  rename: (row, name) => deviceSystem.command('renameLightingSys', row, name),
  buttons: [
    everything('On', allDevices),
    everything('Off', allDevices),
    { face: 'summary', caption: 'Summary', list: deviceList },
    { face: 'favourite', caption: 'Favourite', list: deviceFavourites },
    { face: 'layout', caption: 'Layout', list: layoutPages },
    garageDoors,
    takesIn(
      (row) => deviceSystem.command('pair', row),
      () => navigation.navigate('LifeAdds'),
    ),
  ],
};
