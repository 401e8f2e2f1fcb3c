/**
 * Hubs of two generations say some things in different forms. Homes with several hubs have both, so that whatever works
 * there doesn't work by the words of one of them alone.
 */
export const generationOf = (uid: string): 1 | 2 => (uid.charCodeAt(0) % 2 === 1 ? 1 : 2);
