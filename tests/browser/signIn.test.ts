/*
 * Walks through getting into the app and out of it: signing in and out, refusals, sessions that
 * end, lost networks, and where going back and forward leads. The simulated home plays hubs and
 * cloud alike. A walk names the home it starts from, acts on the page, and where needed changes
 * stored data or emits events as the cloud would. Many walks end with the home being usable again
 * or with the Log in button, which tell the two sides apart.
 */
import type { Page } from 'playwright-core';

import { type App, answer, button, putAway, still, walk } from './walk';

const heading = (page: Page, name: string) =>
  page.getByRole('heading', { name, exact: true }).filter({ visible: true });

/**
 * fill replaces what a field holds, so this also works on a form that was filled in before. Enter
 * sends it.
 */
async function signIn(page: Page, email: string, password: string) {
  await page.getByLabel('Email', { exact: true }).fill(email);
  await page.getByLabel('Password', { exact: true }).fill(password);
  await page.keyboard.press('Enter');
}

/** As by the cloud. */
async function endSession(home: App['home']) {
  // The stored session is emptied before the event, so that whatever the app reads on hearing it
  // already fits.
  await home.patch('999999999', 'user', '0', { token: '', stored: '0' });
  await home.emit('onLogout');
}

/** The home has come out from under its cover. */
const atHome = (page: Page) => button(page, 'CATEGORY').click({ trial: true });

walk.for([
  ['family', 'phone', 'light'],
  ['family', 'tablet', 'dark'],
  ['installer', 'phone', 'dark'],
  ['wall', 'wall', 'light'],
] as const)('%s opens on the home: %s, %s', async ([home, size, scheme], { openApp, expect }) => {
  const { page, home: simulated, shoot } = await openApp({ home, size, scheme });
  // A trial click does not press the button. It waits until the button is visible, at rest and not
  // covered by anything, which a plain wait for visibility would not tell.
  await atHome(page);
  // Polled, because the app may report its loaded screen a little after the home can be used.
  await expect.poll(async () => (await simulated.calls()).map(([name]) => name)).toContain('setMainScreenLoaded');
  await shoot(`start-${home}`);
});

walk.for([
  ['family', 'silent'],
  ['wall', 'none'],
] as const)(
  'without internet the home of %s opens, and its hubs answer: cloud %s',
  async ([home, cloud], { openApp, expect }) => {
    // The cloud's behaviour goes in by the address, so it is in force from the very start of the
    // app.
    const { page, home: simulated } = await openApp({ home, path: `?cloud=${cloud}` });
    const lamp = button(page, 'Kitchen Bench');
    await atHome(page);
    await lamp.click();
    // Read from the hub's row and not from the page, which could show a change that never arrived.
    await expect.poll(async () => (await simulated.row('a1b2c3d4e', '4', '3'))?.[8]).toBe('0');
  },
);

walk('an account without hubs is offered to link one, and can be left', async ({ openApp }) => {
  const { page, shoot } = await openApp({ home: 'empty' });
  await heading(page, 'No hub yet').waitFor();
  await shoot('start-empty');
  await button(page, 'Link a Hub').click();
  await heading(page, 'Link Device To Account').waitFor();
  // Going back from linking must lead to the same offer, from where the account can still be left.
  await page.goBack();
  await button(page, 'Log Out').click();
  await button(page, 'Log in').waitFor();
});

walk.for([
  ['phone', 'light'],
  ['phone', 'dark'],
  ['wall', 'light'],
  ['tablet', 'dark'],
] as const)('nobody signed in: %s, %s', async ([size, scheme], { openApp, expect }) => {
  const { page, home, shoot } = await openApp({ home: 'new', size, scheme });
  await button(page, 'Log in').waitFor();
  await shoot('start-new');

  // Both fields are empty, and both problems must show at once instead of one after the other.
  await button(page, 'Log in').click();
  await page.getByText('Please input a valid email.').waitFor();
  await page.getByText('Please input a password.').waitFor();
  await shoot('sign-in-problems');

  const password = page.getByLabel('Password', { exact: true });
  await password.fill('Sunny-Day-7');
  await button(page, 'Show password').click();
  expect(await password.getAttribute('type')).not.toBe('password');
  // A password that is shown is an ordinary text field. The autocomplete hint has to survive the
  // change, or password managers would no longer know it.
  await expect.poll(() => password.getAttribute('autocomplete')).toBe('current-password');

  await signIn(page, 'kim@example.org', 'Sunny-Day-7');
  // She has a doorbell, and this phone is new to it.
  await answer(page, 'Allow');
  await atHome(page);
  // The doorbell rings only after permission was given and the home is open, so the call comes to
  // an app that is ready for it.
  await home.ring();
  await button(page, 'Answer').click();
  await button(page, 'Hang Up').waitFor();
});

walk.for([
  ['nobody@example.org', 'Any-Word-1', 'Incorrect Email'],
  ['kim@example.org', 'Rainy-Day-8', 'Incorrect Password'],
  ['max@example.org', 'Padlock-4', 'Account Locked'],
] as const)('%s with %s is refused: %s', async ([email, password, reason], { openApp, expect }) => {
  const { page, shoot } = await openApp({ home: 'new' });
  await signIn(page, email, password);
  // The reason is told twice: first in a dialog over the page, then, once that is closed, in an
  // alert on the page itself.
  const sheet = page.getByRole('dialog').filter({ hasText: reason });
  await sheet.waitFor();
  await shoot(`refused-${reason}`);
  await button(page, 'Close').click();
  await sheet.waitFor({ state: 'hidden' });
  await page.getByRole('alert').filter({ hasText: reason }).waitFor();
  // After a refusal people must be able to try again.
  await expect.poll(() => button(page, 'Log in').isEnabled()).toBe(true);
});

walk('a cloud that tells a refusal by two events is heard once', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ home: 'new' });
  // The cloud's own answer is held back, so the two events emitted below are the only ones.
  await home.behave('999999999', { answer: 'silent' });
  await signIn(page, 'kim@example.org', 'Rainy-Day-8');
  await home.emit('onIncorrectPassword', '');
  // The same refusal under another event name. It must not open a second dialog.
  await home.emit('onInvalidLoginAccount', 'IncorrectPassword');
  await answer(page, 'Close');
  expect(await page.getByRole('dialog').count()).toBe(0);
  // The click also shows that nothing covers the form any more and that it does not wait for an
  // answer still.
  await button(page, 'Log in').click();
});

walk('who forgot the password gets an e-mail', async ({ openApp }) => {
  const { page } = await openApp({ home: 'new' });
  // The address field is still empty here, so the first press must only ask for one.
  await button(page, 'Forgot password?').click();
  await page.getByText('Please input a valid email.').waitFor();
  await page.getByLabel('Email', { exact: true }).fill('kim@example.org');
  await button(page, 'Forgot password?').click();
  await page.getByText('A reset email is on the way, please check your mailbox.').waitFor();
});

walk('an account that is not verified yet goes on to its verification', async ({ openApp }) => {
  const { page } = await openApp({ home: 'new' });
  await signIn(page, 'noa@example.org', 'Postbox-3');
  await heading(page, 'Check your mailbox').waitFor();
});

walk('signing out leads to the sign-in, and that back to the home', async ({ openApp, expect }) => {
  const { page, shoot } = await openApp({ home: 'family' });
  await button(page, 'MENU').click();
  await button(page, 'Location').click();
  // Moves away from the first location on purpose. Only then can the end of the walk show that the
  // choice did not outlive the sign-out.
  await page.getByRole('radio', { name: 'Beach House' }).click();
  await button(page, 'Deck Lights').waitFor();
  await button(page, 'MENU').click();
  await button(page, 'Account').click();
  await page.getByText('kim@example.org').waitFor();
  await shoot('account');
  await button(page, 'Log Out').click();
  await answer(page, 'Yes');
  await button(page, 'Log in').waitFor();
  // Opens an account page directly by its address. Without a session it must lead to the sign-in
  // and never show what belongs to the account.
  await page.goto(new URL('/account?entrypage=AccountInfo', page.url()).href);
  await button(page, 'Log in').waitFor();
  expect(await button(page, 'Delete Account').count()).toBe(0);
  // The e-mail address is remembered after signing out, unlike the password and the location.
  await expect.poll(() => page.getByLabel('Email', { exact: true }).inputValue()).toBe('kim@example.org');
  await page.getByLabel('Email', { exact: true }).fill('');
  await signIn(page, 'kim@example.org', 'Sunny-Day-7');
  // Neither the password stays on the page, nor the location that the last person was at.
  await expect
    .poll(() =>
      page
        .locator('input[type=password]')
        .evaluateAll((all) => all.map((field) => (field as HTMLInputElement).value).join('')),
    )
    .toBe('');
  await atHome(page);
  // Kitchen Bench stands at the first location, while Beach House would show Deck Lights.
  await button(page, 'Kitchen Bench').waitFor();
});

walk('a wall controller signs in again by itself', async ({ openApp }) => {
  const { page, home } = await openApp({ home: 'wall', size: 'wall' });
  await atHome(page);
  await endSession(home);
  // Awaited before the home is checked, since otherwise the home that has not closed yet would
  // pass for the new one.
  await heading(page, 'Not signed in').waitFor();
  await atHome(page);
});

walk('a session that the cloud ends leads from any page to the sign-in, and not on from there', async ({ openApp }) => {
  const { page, home } = await openApp({ home: 'family' });
  await button(page, 'CATEGORY').click();
  await endSession(home);
  await button(page, 'Log in').waitFor();
  // The page that was left is still ahead in the browser's history. Going forward to it must end
  // at the sign-in again.
  await page.goForward();
  await still(page);
  await button(page, 'Log in').waitFor();
});

walk('who comes from the old interface is welcomed, and goes on to the home', async ({ openApp }) => {
  const { page, home, shoot } = await openApp({ home: 'family' });
  await atHome(page);
  // The welcome comes by an event while the home is already open, so it has to cover it and give
  // it back afterwards.
  await home.emit('needShowWelcomeScreen', 'UpdtToV3');
  await heading(page, 'Welcome to the new Halvio').waitFor();
  await shoot('welcome');
  await button(page, 'Continue').click();
  await atHome(page);
});

walk('without a network the app says so, and goes on when there is one again', async ({ openApp }) => {
  const { page, shoot } = await openApp({ home: 'family' });
  await atHome(page);
  // Playwright cuts the whole browser context off, and the page learns of it as it would from a
  // real loss of network.
  await page.context().setOffline(true);
  await heading(page, 'No network').waitFor();
  await shoot('no-network');
  await page.context().setOffline(false);
  await atHome(page);
});

walk(
  'a break of the network, or a session that is renewed, leaves people where they are',
  async ({ openApp, expect }) => {
    const { page, home } = await openApp({ home: 'family' });
    await button(page, 'CATEGORY').click();
    await page.context().setOffline(true);
    // Waits until the page itself knows of the break. Without this the network could be back
    // before the app noticed anything, and nothing would be tested.
    await page.waitForFunction(() => !navigator.onLine);
    await page.context().setOffline(false);
    // A successful sign-in normally leads to the home. Coming in the middle of a session, it must
    // not.
    await home.emit('onLoginSuccessfully', '{"LoginUsr":{"GetUsrProf":{"Status":1,"Type":1,"ID":"3715"}}}');
    await page.clock.runFor(5000);
    await button(page, 'Lights').click({ trial: true });
    expect(page.url()).toContain('/categories');
    // The same event is sent twice in this walk. While people are using the app it must leave them
    // on their page; after the app was put away and brought back it opens the notifications.
    await home.emit('onRecvMsgNotification');
    await page.clock.runFor(5000);
    expect(page.url()).toContain('/categories');
    // Who opens one comes back to the app by it.
    await putAway(page, true);
    await putAway(page, false);
    await home.emit('onRecvMsgNotification');
    await heading(page, 'Notifications').waitFor();
    await page.goBack();
    await atHome(page);
  },
);

walk('a network that is lost at the sign-in leaves what was typed', async ({ openApp, expect }) => {
  const { page } = await openApp({ home: 'new' });
  const email = page.getByLabel('Email', { exact: true });
  // An address that no earlier sign-in has filled in, so finding it again means that the typed
  // text was kept.
  await email.fill('noa@example.org');
  await page.context().setOffline(true);
  await heading(page, 'No network').waitFor();
  await page.context().setOffline(false);
  await button(page, 'Log in').waitFor();
  await expect.poll(() => email.inputValue()).toBe('noa@example.org');
});

walk('a reload keeps the place, and the browser goes back as the header does', async ({ openApp, expect }) => {
  const { page } = await openApp({ home: 'family', path: 'notifications' });
  await heading(page, 'Notifications').waitFor();
  // Gives the app time to move away by itself after opening on an inner page, which it must not
  // do.
  await page.clock.runFor(5000);
  await heading(page, 'Notifications').waitFor();
  // The walk began on this page, with no earlier page of the app to return to, so Back has to lead
  // to the home.
  await button(page, 'Back').click();
  await atHome(page);
  await button(page, 'CATEGORY').click();
  // The address is polled because it may change after the click. Its query must come along, as the
  // reload below starts from it.
  await expect.poll(() => page.url()).toContain('categories?home=family');
  await page.reload();
  await heading(page, 'Category').waitFor();
  // The history has to survive the reload, so that going back still finds the home.
  await page.goBack();
  await atHome(page);
  expect(page.url()).toContain('?home=family');
});

walk(
  'an answered call opens over what people look at, and the browser goes back to it',
  async ({ openApp, expect }) => {
    const { page, home } = await openApp({ home: 'family' });
    await atHome(page);
    await button(page, 'CATEGORY').click();
    await home.emit('onIncomingCallAnswered', 'DBL7F20A11');
    await heading(page, 'Video Doorbell').waitFor();
    // The call is not part of the address, so a reload or a copied address would not name it.
    expect(page.url()).not.toContain('call');
    await page.goBack();
    await heading(page, 'Category').waitFor();
    // Compares the whole path, so that being on the page below Category, or on one beside it,
    // would not do.
    expect(new URL(page.url()).pathname).toBe('/categories');
  },
);
