/** Pictures that only the rest of the life theme's icons show, on the same grid as the others. */
import {
  mdiAccountCancelOutline,
  mdiAccountMultipleOutline,
  mdiCamera,
  mdiDownloadOutline,
  mdiElectricSwitch,
  mdiEmoticonHappyOutline,
  mdiEmoticonSadOutline,
  mdiGrain,
  mdiLinkVariant,
  mdiRefresh,
  mdiWeatherNight,
  mdiWeatherPartlyCloudy,
} from '@mdi/js';

import type { VectorImage } from '../../drawing/Picture';
import { disc, outlines } from '../../drawing/shapes';

const vb = '0 0 24 24';
const picture = (d: string) => ({ vb, d });

export const kitImages = {
  camerasolid: picture(mdiCamera),
  circlearrow: picture(mdiRefresh),
  clear: picture(mdiWeatherNight),
  download: picture(mdiDownloadOutline),
  dust: picture(mdiGrain),
  /** Three bars, the lowest in `d2`. */
  fanspeed: { vb, d0: 'M17 5h3v15h-3z', d1: 'M10.5 10h3v10h-3z', d2: 'M4 15h3v5H4z' },
  frown: picture(mdiEmoticonSadOutline),
  /** Two of its people: a third would lie under the plus. */
  group: picture(outlines(mdiAccountMultipleOutline, 0, 1, 2, 3, 4)),
  link: picture(mdiLinkVariant),
  nothanks: picture(mdiAccountCancelOutline),
  relay: picture(mdiElectricSwitch),
  smile: picture(mdiEmoticonHappyOutline),
  stopwatch: { vb, line: '2', d: `${disc(12, 13.5, 8.5)}M9 2h6M18.5 7L20 5.5` },
  suncloud: {
    vb,
    d: `M19 16a3 3 0 0 1 0 6H6a4 4 0 0 1 0-8h.35A6 6 0 0 1 18 16v.17a3 3 0 0 1 1-.17z${outlines(mdiWeatherPartlyCloudy, 6)}`,
    dsun: `M15.92 11.46A5.4 5.4 0 1 0 6.27 14l1.14-1.87A3.4 3.4 0 1 1 14 10.34z${outlines(mdiWeatherPartlyCloudy, 2, 3, 4, 5)}`,
  },
} satisfies Record<string, VectorImage>;
