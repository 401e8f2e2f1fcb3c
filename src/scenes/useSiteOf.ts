import { isLocation, type Row, site, siteIdOf } from '../protocol';
import { useApp } from '../state/app';

/** The location of the scene's hub. A hub that stands in none shows in the older home of each. */
export const useSiteOf = ([uid = '']: Row = []): string =>
  useApp(({ sitelist, selectedsiteid }) => {
    const holder = sitelist.find((row) => isLocation(row) && site.read(row).systems.includes(uid));
    return holder ? siteIdOf(holder) : selectedsiteid;
  });
