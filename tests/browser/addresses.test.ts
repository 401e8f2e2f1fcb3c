/** Every page that has an address, opened by it: as after a reload, or from a bookmark. */
import { routes } from '../../src/life/screens/routes';
import { button, walk } from './walk';

const subjects: Readonly<Record<string, string>> = {
  component: 'a1b2c3d4e_0_0_2_Aircon',
  room: '91_1',
  recipe: 'r1041_25_0',
  category: 'Lights',
  topic: 'AIRCON_PairSplit',
};
const addresses = Object.values(routes).flatMap(({ address }) =>
  address === false ? [] : [`/${address.replace(/:(\w+)(\(.*\))?/, (_, name) => subjects[name] ?? '')}`],
);

walk.for(addresses)('%s opens its page in both interfaces, and leads home', async (address, { openApp, expect }) => {
  const { page } = await openApp({ path: address });
  const isThere = async () => {
    await page.getByRole('heading').filter({ visible: true }).first().waitFor();
    expect(new URL(page.url()).pathname).toBe(address);
    expect(await page.getByText("can't be shown").count()).toBe(0);
  };
  await isThere();
  await page.addInitScript(() => sessionStorage.setItem('theme', 'older'));
  await page.reload();
  await isThere();

  // A phone may have no other key: in the older interface each page leads back, and at last home.
  const menu = button(page, 'Menu');
  while (!(await menu.isVisible())) {
    const before = page.url();
    const goBack = async () => {
      await button(page, 'Back').first().click();
      await page.waitForURL((url) => url.href !== before, { timeout: 3000 });
    };
    // A press is lost in the moment in which the page takes the place of the frame that it was awaited in.
    await goBack().catch(goBack);
  }
});

walk('an address that no page has says so and leads home', async ({ openApp, expect }) => {
  const { page } = await openApp({ path: 'nonsense' });
  await page.getByText("This page doesn't exist.").waitFor();
  await button(page, 'Go to Home').click();
  await page.waitForURL((url) => url.pathname === '/');
  await page.goto(new URL('/device/a1b2c3d4e_9_0_25_PROG', page.url()).href);
  await page.getByRole('heading', { name: 'Scene Setting' }).waitFor();
  expect(new URL(page.url()).pathname).toBe('/scene/a1b2c3d4e_9_0_25_PROG');
});
