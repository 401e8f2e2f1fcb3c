import { loadDevices } from '../native';
import { INSTALLER_SITE } from '../protocol';

/** The picture stored for a site or room, as a data address; nothing when there is none. */
export async function loadPhoto(groupid: string): Promise<string | undefined> {
  const place = groupid === '090' ? INSTALLER_SITE : groupid;
  const rows = await loadDevices(['GetMMKV', `SiteInf_${place}_photo`]);
  const stored = rows?.[0]?.[0];
  if (!stored) return undefined;
  return stored.startsWith('data:') ? stored : `data:image/jpeg;base64,${stored}`;
}
