/** The picture stored for a site or room, as a data address; nothing when there is none. */
export async function loadPhoto(_groupid: string): Promise<string | undefined> {
  return undefined;
}
