/** Every page that has an address, opened by it: as after a reload, or from a bookmark. */
import { routes } from '../../src/life/screens/routes';
import { walk } from './walk';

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

walk.for(addresses)('%s opens its page in both interfaces', async (address, { openApp, expect }) => {
  const { page } = await openApp({ path: address });
  const isThere = async () => {
    await page.getByRole('heading').filter({ visible: true }).first().waitFor();
    expect(new URL(page.url()).pathname).toBe(address);
    expect(await page.getByText("can't be shown").count()).toBe(0);
  };
  await isThere();
  await page.evaluate(() => sessionStorage.setItem('theme', 'older'));
  await page.reload();
  await isThere();
});
