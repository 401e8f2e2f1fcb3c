/** The older interface for people without an account, and for those who load the page again. */
import { answer, button, walk } from './walk';

walk('who has signed out still uses the hubs in reach, and signs in for the rest', async ({ openApp, expect }) => {
  const { page } = await openApp({ home: 'family', path: 'account' });
  // Goes through the menu afresh each time, so the page that is open must have a Menu button.
  const open = async (name: string) => {
    await button(page, 'Menu').click();
    await button(page, name).click();
  };
  await button(page, 'Switch to Old UI').click();
  await answer(page, 'Yes');
  await open('Account');
  await button(page, 'Log Out').click();
  await answer(page, 'Yes');

  await button(page, 'Summary').first().click();
  await button(page, 'Open Living Lamp').click();
  const light = page.getByRole('heading', { name: 'Light' });
  await light.waitFor();
  await page.reload();
  await light.waitFor();
  // The heading was back right after the reload. Five more seconds on the page's clock show that
  // no timer within them takes it away again.
  await page.clock.runFor(5000);
  await expect.poll(() => light.isVisible()).toBe(true);

  await button(page, 'Back').click();
  await open('Recipes');
  await button(page, 'Log in').waitFor();
  await page.reload();
  // Recipes asked for an account before the reload, and has to ask again after it.
  await button(page, 'Log in').waitFor();
});
