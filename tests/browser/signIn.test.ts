import { walk } from './walk';

walk.for(['family', 'new', 'installer', 'wall', 'empty'])('opens %s', async (home, { openApp }) => {
  const { page, shoot } = await openApp({ home, size: home === 'wall' ? 'wall' : 'phone' });
  await page.waitForTimeout(4000);
  await shoot(`start-${home}`);
});
