import { isLocation, type Row, site, siteIdOf } from '../protocol';
import { useApp } from '../state/app';

/** The location of the scene's hub. The older home shows the hubs of all locations. */
export const useSiteOf = ([uid = '']: Row = []): string =>
  useApp(({ sitelist, selectedsiteid }) => {
    const holder = sitelist.find((row) => isLocation(row) && site.read(row).systems.includes(uid));
    return holder ? siteIdOf(holder) : selectedsiteid;
  });
