import { component } from './families/component';
import type { Row } from './family';
import { familyOf } from './familyOf';

/** Sensors have no rows of their own: each shows that of what it is built into, under this group and a type of its own. */
export const SENSORS = '34';

/** The sensor of this type that belongs to a component. */
export const sensorIn = (row: Row, Type: string): Row => component.write({ sub: SENSORS, Type }, row);

/** The group of what such a sensor is built into. */
export const holderGroup = (Type: string): string => familyOf(component.write({ Type }))?.group ?? '';
