/** Every kind of component as the life theme draws it. A kind that has been forgotten here doesn't compile. */
import type { KnownType } from '../kinds';
import type { Row } from '../protocol';
import { sceneKind } from '../scenes/kind';
import { addPages } from '../state/navigation';
import * as climate from './climate';
import * as devices from './devices';
import type { Drawn } from './drawn';
import * as security from './security';
import * as systems from './systems';
import * as wallSwitches from './wallSwitches';
import * as watering from './watering';

const looks = { ...climate, ...devices, ...security, ...systems, ...wallSwitches, ...watering };

type Looks = typeof looks;
type Look = Drawn<string, Looks[keyof Looks]['panel']>;
export type PanelName = Exclude<Look['panel'], false>;
type Forgotten = Exclude<KnownType, Looks[keyof Looks]['kind']['types'][number]>;
({}) satisfies Record<Forgotten, Look>; // a type code that is missing here has no look above
const everyLook = Object.values(looks) as readonly Look[];

const byType = new Map(everyLook.flatMap((look) => look.kind.types.map((type) => [type, look] as const)));

for (const { kind, panel } of everyLook) {
  if (panel) addPages('LifeComponent', kind.types);
  if (kind.settings) addPages('LifeSetting', kind.types);
}
addPages('LifeScene', sceneKind.types);

/** For whoever may ask before a look was needed, as the older interface does: by now the pages of every kind are known. */
export { pageOf, useWayTo } from '../state/navigation';

/** By the row's type code. */
export const lookOf = (row: Row = []): Look | undefined => byType.get(row[6] ?? '');
