/*
 * Takes a hub through new firmware, once to the end while people move between pages, and once
 * through a refusal and a break midway. Both walks start in the neglected home and get to the page
 * by openUpdates; home then moves time on, refuses calls or sends an event in the hub's name.
 */
import type { Page } from 'playwright-core';

import { answer, button, walk } from './walk';

const HOME = 'a1b2c3d4e';

async function openUpdates(page: Page) {
  await button(page, 'MENU').click();
  await button(page, 'Account').click();
  await button(page, 'Home').click();
  await button(page, 'Hub Settings').click();
  await button(page, 'Firmware').click();
}

walk('a hub gets new firmware, whatever page is open', async ({ openApp }) => {
  const { page, home, shoot } = await openApp({ home: 'neglected' });
  await openUpdates(page);
  await button(page, 'Update').click();
  // The digit must be 1 to 9, so a progress that stays at 0 doesn't pass.
  await page.getByText(/Downloading … [1-9]/).waitFor();
  await shoot('firmware');
  await button(page, 'Back').click();
  await button(page, 'Firmware').click();
  await page.getByText(/Updating the hub … [1-9]/).waitFor();
  await button(page, 'HOME').click();
  await home.advance(10_000);
  await page.getByText('Your hub has firmware 4.28 now.').waitFor();
});

walk('a hub that refuses its firmware keeps the old one, and can be asked again', async ({ openApp }) => {
  const { page, home } = await openApp({ home: 'neglected', size: 'small', scheme: 'dark' });
  await openUpdates(page);
  await button(page, 'Update').waitFor();
  // Set only once the button is there, so that the refusal meets the update and not the loading of
  // the page.
  await home.behave(HOME, { answer: 'ERR' });
  await button(page, 'Update').click();
  await home.advance(5000);
  await page.getByText('The hub has not been updated.').waitFor();
  await answer(page, 'Close');

  await home.behave(HOME, {});
  await button(page, 'Try Again').click();
  await page.getByText(/Updating the hub … [1-9]/).waitFor();
  // The break comes as an event during the update, and the page has to show the words in its last
  // part.
  await home.emit('onOTAUpload', '|-1|The hub has lost its connection.');
  await page.getByText('The hub has lost its connection.').waitFor();
});
