/** The older interface, list by list: each row leads to its pages, and each of its switches can be refused or be late. */
import type { Page } from 'playwright-core';

import { type App, failure, walk } from './walk';

interface List {
  /** What leads on from a row. */
  ways: RegExp;
  /** What is read on its pages, where that isn't the row's name. */
  page?: string;
  /** What changes a row. */
  acts?: RegExp;
}

/** Free places, such as "Favourite 3" or "Page 3", are like those that people use. */
const scenes = { ways: /^(?!\w+ \d).*, (what it does|when it runs)$/, acts: /, schedule on/ };
/** A latch is only released for a moment. */
const devices = { ways: /^Open |, settings$/, acts: /^(?!Open |Side Gate)[^,]+$/ };
const all = /./;

const cards: Readonly<Record<string, Readonly<Record<string, List>>>> = {
  'Ducted Air': {
    // The AC system itself opens and closes the laundry.
    Zones: { ways: /, (Setpoint|Airflow) /, acts: /^(?!Laundry).*, (Open|Closed|Climate)$/ },
    Favourite: scenes,
  },
  'Split Units': {
    Splits: { ways: /, (Setpoint|Temperature) /, acts: /, (On|Off)$/ },
    Favourite: { ways: scenes.ways },
  },
  Home: { Summary: devices, Favourite: scenes, Layout: { ways: /^(?!\w+ \d).*, devices$/ } },
  // Stations take turns: a second one that is told to run stops the first.
  Garden: { Stations: { ways: /, details$/, acts: /^Run Rose Bed, Auto$|, soak$/ }, Program: scenes },
  Power: {
    Channel: { ways: /, (meter|charts|settings)/ },
    'Use Solar': scenes,
    'Air Quality': { ways: all, page: 'Air Quality' },
  },
  Security: {
    Camera: { ways: all },
    'Garage Doors': devices,
    Event: { ways: all, page: 'Records' },
    Sensors: { ways: all },
    Faces: { ways: /, Face$/ },
  },
  Entertainment: { Speakers: { ways: /, what it plays$/, acts: /^[^,]+$/ } },
};

/** Opens a list of the card, and gives its lines once they are there. */
async function open({ page }: App, card: string, [list, { ways }]: [string, List]) {
  const group = page.getByRole('group', { name: card, exact: true });
  await group.getByRole('button', { name: list }).first().click();
  const lines = group.getByRole('listitem');
  await lines.getByRole('button', { name: ways }).first().waitFor();
  return lines;
}

/** In front of the cards or beside them. Names that can be changed stand in fields. */
const onPage = (page: Page, text: string) =>
  page
    .locator('header, main')
    .filter({ hasText: text })
    .or(page.locator(`input[value="${text}"]`))
    .filter({ visible: true })
    .first();

for (const [card, lists] of Object.entries(cards)) {
  walk.for(['phone', 'tablet'] as const)(
    `${card}: each row leads to its pages and back on a %s`,
    async (size, { openApp, expect }) => {
      const app = await openApp({ size });
      const { height = 0 } = app.page.viewportSize() ?? {};
      await app.home.switchTheme('modern');
      for (const list of Object.entries(lists)) {
        const [, { ways, page }] = list;
        const lines = await open(app, card, list);
        const cells = await lines.getByRole('button', { name: ways }).elementHandles();
        for (const cell of cells) {
          const label = (await cell.getAttribute('aria-label')) ?? '';
          const [name = ''] = label.replace(/^Open /, '').split(', ');
          await cell.click();
          const opened = onPage(app.page, page ?? name);
          await opened.waitFor();
          await app.page.goBack();
          await opened.waitFor({ state: 'hidden' });
          // The list is where it was.
          await expect.poll(async () => (await cell.boundingBox())?.y, { message: label }).toBeLessThan(height);
        }
      }
    },
  );

  walk(`${card}: a row shows at once what it is told, unless its hub refuses`, async ({ openApp, expect }) => {
    const app = await openApp();
    const { page, home } = app;
    await app.home.switchTheme('modern');
    for (const list of Object.entries(lists)) {
      const [, { acts }] = list;
      if (!acts) continue;
      const lines = await open(app, card, list);
      const which = { name: acts, disabled: false };
      const cells = await lines.getByRole('switch', which).or(lines.getByRole('button', which)).elementHandles();
      const shown = () =>
        Promise.all(
          cells.map(async (cell) => [await cell.getAttribute('aria-label'), await cell.getAttribute('aria-checked')]),
        );
      const sent = async () =>
        (await home.calls()).filter(([call = '']) => /^(set|toggle|play|pause)/.test(call)).length;
      const pressAll = async () => {
        await home.clearCalls();
        for (const cell of cells) await cell.press('Enter');
      };

      await expect.poll(() => lines.locator('[aria-busy=true]').count()).toBe(0);
      const before = await shown();
      await home.behave('*', { answer: 'ERR' });
      await pressAll();
      await expect.poll(sent).toBe(cells.length);
      await failure(page).waitFor();
      await expect.poll(shown).toEqual(before);

      await home.behave('*', { delay: 3000 });
      await pressAll();
      const asked = await shown();
      for (const [place, cell] of asked.entries()) expect(cell).not.toEqual(before[place]);
      await expect.poll(sent).toBe(cells.length);
      await home.advance(30_000); // doors and blinds take their time
      await expect.poll(() => lines.locator('[aria-busy=true]').count()).toBe(0);
      expect(await shown()).toEqual(asked);
    }
  });
}
