/**
 * Compares dotted versions number by number from the left; missing parts, and parts without
 * leading digits, count as 0.
 */
const partsOf = (version: string) => version.split('.').map((part) => Number.parseInt(part, 10) || 0);

/** "3.0.21" comes after "3.0.3". */
export function isNewer(version: string, than: string): boolean {
  const [a, b] = [partsOf(version), partsOf(than)];
  const place = a.findIndex((part, index) => part !== (b[index] ?? 0));
  return place >= 0 && (a[place] ?? 0) > (b[place] ?? 0);
}
