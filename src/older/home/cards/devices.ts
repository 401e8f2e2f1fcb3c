/*
 * Describes the card for a system of devices. On and Off for all devices share one description,
 * `allDevices`, which also tells which devices follow. The garage doors have a button of their
 * own, told from the doors found for the system's row.
 */
import { isGarageDoorAjar } from '../../../devices/garageDoor';
import { systemLists } from '../../../kinds/systemLists';
import { device, deviceSystem } from '../../../protocol';
import { deviceKind } from '../../../protocol/words/deviceKinds';
import { about, navigation } from '../../../state/navigation';
import { garageDoorsOf, onlyOne } from '../../doors';
import { devices as deviceList, garageDoors as garageList } from '../../lists/devices';
import { deviceFavourites } from '../../lists/favourites';
import { layoutPages } from '../../lists/layoutPages';
import { everything, type Together, takesIn } from './buttons';
import type { Card, CardButton } from './card';

const garageDoors: CardButton = {
  face: 'garageDoor',
  name: 'Garage Doors',
  // One door ajar is enough: of three doors with one ajar, the face shows Open. No doors at all
  // would give Closed, but then the condition below takes the button away.
  state: (row) => (garageDoorsOf(row).some(isGarageDoorAjar) ? 'Open' : 'Closed'),
  if: (row) => garageDoorsOf(row).length > 0,
  only: (row) => onlyOne(garageDoorsOf(row)),
  list: garageList,
};

const allDevices: Together = {
  what: 'devices',
  command: (row, on) => deviceSystem.command('executeAllOnOff', row, on),
  list: systemLists.devices,
  // Only lights and switched devices follow, for On and Off alike. A type without a known kind
  // becomes '' and stays out.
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
      (system) => navigation.navigate('LifeAdds', about(system)),
    ),
  ],
};
