import type { Row } from '../family';

const modify = (operation: string, ...args: readonly string[]) => ['manageSite', 'X', 'Modify', operation, ...args];
const target = ([uid = '', sub = '', idx = '']: Row) => [uid, sub, idx];

export interface SiteRecord {
  /** "91" to "99"; one that is free makes a new site. */
  id: string;
  name: string;
  systems: readonly string[];
  /** Keys of the components and scenes on the site's home. */
  pinnedComps: readonly string[];
  pinnedScenes: readonly string[];
}

/** Commands that make and change locations. */
export const manageSite = {
  save: (site: SiteRecord) =>
    modify('Site', site.id, site.name, site.systems.join(','), site.pinnedComps.join(','), site.pinnedScenes.join(',')),
  pinDevice: (siteId: string, component: Row) => modify('AddPinDev', siteId, ...target(component)),
  unpinDevice: (siteId: string, component: Row) => modify('RemovePinDev', siteId, ...target(component)),
  pinScene: (siteId: string, scene: Row) => modify('AddPinScene', siteId, ...target(scene)),
  unpinScene: (siteId: string, scene: Row) => modify('RemovePinScene', siteId, ...target(scene)),
  pinRoom: (siteId: string, roomId: string) => modify('AddPinRoom', siteId, roomId),
  unpinRoom: (siteId: string, roomId: string) => modify('RemovePinRoom', siteId, roomId),
  orderRooms: (siteId: string, roomIds: readonly string[]) => modify('Rooms', siteId, roomIds.join(',')),
  setPhoto: (siteId: string, dataUrl: string) => modify('Photo', siteId, dataUrl),
  /** After commissioning at a wall controller: pins the zones and makes a scene that switches all off. */
  setUpFirst: (uid: string, screen: string, zones: readonly (readonly string[])[], units: number) =>
    modify('InitPinZonesAndAllOffScene', '91', uid, screen, zones.flat().join(','), String(units)),
  unlinkHub: (uid: string) => ['manageSite', 'X', 'UnlinkHub', uid],
  /** Makes locations for an account of the older interface. */
  migrate: () => ['manageSite', 'X', 'MigrateV2AutoAdd'],
  makeDemo: (preset: readonly string[]) => ['manageSite', 'X', 'InstallerDemo', ...preset.slice(0, 6)],
};
