/** Cameras with their accessories, and garage doors of another maker. */
import { ComponentLine } from './ComponentLine';
import type { CardList } from './list';

/**
 * Like the lists below, it asks by the system's uid and leaves the drawing to ComponentLine.
 */
export const cameras: CardList = {
  title: 'Cameras',
  query: ([uid = '']) => ['Cameras', uid, '245'],
  empty: 'No camera has been added.',
  Line: ComponentLine,
};
/**
 * Kept apart from other garage doors because these have a query of their own.
 */
export const vendorDoors: CardList = {
  title: 'Centurion doors',
  query: ([uid = '']) => ['CenturionGarageDoor', uid, '2'],
  empty: 'There is no garage door.',
  Line: ComponentLine,
};
export const sensors: CardList = {
  title: 'Sensors',
  query: ([uid = '']) => ['SecuritySensors', uid],
  empty: 'No sensor has been added.',
  Line: ComponentLine,
};
