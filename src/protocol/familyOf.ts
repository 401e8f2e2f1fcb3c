/** Finds the kind of component that a row describes. */
import * as layouts from './families';
import type { Family, Row } from './family';

const isFamily = (layout: object): layout is Family => 'types' in layout;
const all: readonly object[] = Object.values(layouts);
export const families = all.filter(isFamily);

type Layouts = typeof layouts;
type TypesOf<L> = L extends { types: readonly (infer T)[]; copies?: readonly (infer S)[] } ? T | S : never;
/** Every type code that a component's row can have. */
export type TypeCode = { [Name in keyof Layouts]: TypesOf<Layouts[Name]> }[keyof Layouts] & string;

const byType = new Map(
  families.flatMap((family) => [...family.types, ...(family.copies ?? [])].map((type) => [type, family] as const)),
);
const byGroupCode = new Map(
  families.flatMap((family) => [family.group, ...(family.groups ?? [])].map((group) => [group, family] as const)),
);

export const byGroup = (group: string): Family | undefined => byGroupCode.get(group);

export const familyOf = (row: Row): Family | undefined => byType.get(row[6] ?? '') ?? byGroup(row[1] ?? '');
