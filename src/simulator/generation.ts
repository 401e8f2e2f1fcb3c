/**
 * Hubs of two generations say some things in different forms. Homes with several hubs have both, so that whatever works
 * there doesn't work by the words of one of them alone.
 */
export const generationOf = (uid: string): 1 | 2 => (uid.charCodeAt(0) % 2 === 1 ? 1 : 2);

/** A measured temperature: in degrees, or in hundredths of one. */
export const measuredBy = (uid: string, degrees: number): string =>
  generationOf(uid) === 1 ? degrees.toFixed(1) : (degrees * 100).toFixed(0);
