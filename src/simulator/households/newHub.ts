import type { Row } from '../../protocol';
import * as part from './parts';

export const NEW_HUB = 'e5a7702bc';

/** A hub as it leaves the box, wired to an air conditioner: nothing has a name of its own yet. */
export const newHub = (): Row[] => [
  ...part.hub(NEW_HUB, { IP: '192.168.1.44' }),
  ...part.ducted(
    NEW_HUB,
    { name: 'Aircon', unitBrand: 'Unknown', power: false, controllerId: '418213378' },
    ...[1, 2, 3, 4].map((number) => ({ name: `Zone ${number}`, Mode: 'Off' as const, temperature: 21 + number / 2 })),
  ),
  ...part.acFavourites(NEW_HUB),
  ...part.deviceSystem(NEW_HUB, { name: '', cpuId: '418213378', hotspot: true }),
  ...part.deviceFavourites(NEW_HUB),
];
