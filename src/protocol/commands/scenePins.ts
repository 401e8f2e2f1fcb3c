import type { Call, Row } from '../family';
import { manageRoom } from './manageRoom';
import { manageSite } from './manageSite';

/** A scene's button stands at a site (an id of two digits) or in a room (four). Any other text is no place. */
const managerOf = (place: string) => ({ 2: manageSite, 4: manageRoom })[place.length];

const optional = (command: Call | undefined): Call[] => (command ? [command] : []);

export const pinScene = (place: string, scene: Row): Call[] => optional(managerOf(place)?.pinScene(place, scene));
export const unpinScene = (place: string, scene: Row): Call[] => optional(managerOf(place)?.unpinScene(place, scene));
