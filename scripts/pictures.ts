/** Takes the README's pictures of the app anew: `npm run pictures`. The home, the hour and the screens are always the same. */
import { writeFileSync } from 'node:fs';

import { button, walk } from '../tests/browser/walk';

walk.for([
  { name: 'phone', look: { size: 'phone' }, panel: '' },
  { name: 'wall', look: { home: 'wall', size: 'wall' }, panel: 'Ducted Air' },
  { name: 'dark', look: { size: 'phone', scheme: 'dark' }, panel: 'Living Lamp' },
] as const)('$name', async ({ name, look, panel }, { openApp }) => {
  const { page } = await openApp(look);
  await button(page, 'CATEGORY').click({ trial: true }); // the home has come out from under its cover
  if (panel) {
    await button(page, panel).press('ContextMenu');
    await button(page, 'Power').waitFor();
  }
  const take = async () => {
    await page.clock.runFor(2000);
    return page.screenshot({ type: 'jpeg', quality: 85 });
  };
  // Until nothing is on its way any more, be it an answer or a switch that slides.
  let [before, picture] = [await take(), await take()];
  while (!picture.equals(before)) [before, picture] = [picture, await take()];
  writeFileSync(`docs/${name}.jpg`, picture);
});
