import { fmRadio, wallTabletCamera } from '../../protocol';
import type { Household } from '../household';
import { entertainment, reachable, user, weatherAt } from './account';
import { atHome } from './family';
import { HOME, homeRooms, leeHome } from './leeHome';
import { place } from './places';

/** Ids of wall tablets are above 900000000. */
const TABLET = '900000021';

/** The family's house, seen by the tablet on its wall, which has a camera and a radio of its own. */
export function wall(): Household {
  const rows = leeHome();
  return {
    rows: [
      ...rows,
      wallTabletCamera.write({ Name: 'Hallway Tablet', deviceId: 'PT0021', credential: 'simulated', NotifEn: true }, [
        TABLET,
        '21',
        '0',
        '0',
        '12',
        '0',
        'PELLARCAMS',
      ]),
      fmRadio.write({ Name: 'FM Radio', FavFreq: 961 }, [TABLET, '37', '0', '0', '12', '0', 'PELLARFM']),
      entertainment([`${HOME}||RINCON0101||1`]),
      ...weatherAt([HOME], {
        placeKey: 'perth6000',
        place: 'Perth',
        Icon: 1,
        Temp: 27.2,
        MinTemp: 17,
        MaxTemp: 30,
        RH: 44,
        AQI: 18,
        UV: 7,
        F1Icon: 0,
        F1MinTemp: 18,
        F1MaxTemp: 33,
        Sunrise: 512,
        Sunset: 1924,
        Available: Math.floor(Date.now() / 1000),
      }),
      ...place(rows, {
        id: '91',
        name: 'Home',
        systems: [HOME],
        rooms: homeRooms,
        pinnedRooms: ['Living', 'Kitchen'],
        pinned: ['Ducted Air', 'Living', 'Kitchen Bench', 'Living Blinds', 'Garage Door', 'Front Door'],
      }),
    ],
    user: user({ email: 'halvio_pellarmini_21@HWC', token: 'simulated', stored: true, firstName: 'Hallway Tablet' }),
    systems: [reachable(HOME, 'Home', 'guest')],
    keys: atHome,
  };
}
