import { family } from '../family';

/** Stands before the heaters of a hub. */
export const hotWaterSystem = family({
  group: '38',
  types: ['HotWater'],
  groups: ['40'],
  refresh: { system: 'HotWaterSys' },
  fields: {},
});
