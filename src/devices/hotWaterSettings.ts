import { settings } from '../control/settings';
import { hotWater } from '../protocol';

export const hotWaterSettings = settings(hotWater, {
  name: 'renameHotWaterHeater',
  about: { Category: 'Hot Water' },
  sections: [
    {
      lines: [{ kind: 'switch', set: 'toggleHotWaterHeaterPreheat', title: 'Preheat Function' }],
    },
  ],
});
