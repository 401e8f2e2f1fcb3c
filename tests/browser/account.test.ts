/*
 * Walks through the account screens in a browser: registering, linking and sharing hubs, changing
 * a profile, leaving and deleting. Each walk opens the app on a named home of its own, so none
 * builds on what another left behind. It acts through visible labels, then checks the screen and
 * often also what the home has stored or been asked, through home.query and home.calls. Faults are
 * switched on with home.behave and lifted by calling it again with an empty object, so the order
 * of these calls and the clicks around them matters. Time is moved by hand, with home.advance or
 * the page's clock.
 */
import type { Page } from 'playwright-core';

import { answer, button, walk } from './walk';

/**
 * Without exact, a name would also match as part of a longer heading. Headings that are in the
 * document but hidden are dropped, since Playwright refuses to act on a locator with two matches.
 * It only describes the heading; the caller has to wait for it.
 */
const heading = (page: Page, name: string) =>
  page.getByRole('heading', { name, exact: true }).filter({ visible: true });

/**
 * A trial click makes all the checks of a real one (visible, enabled, not covered) but does not
 * press. It therefore waits until nothing lies over the home screen, and leaves that screen as it
 * was.
 */
const atHome = (page: Page) => button(page, 'CATEGORY').click({ trial: true });
/**
 * Where several visible fields share a label, the last in document order is taken; otherwise
 * Playwright would reject the double match.
 */
const field = (page: Page, name: string) => page.getByLabel(name, { exact: true }).filter({ visible: true }).last();
/**
 * The name may be just a part of the label, so the opening words of a long text are enough. It is
 * a click and not a set state: a second call would take the tick away again.
 */
const tick = (page: Page, name: string) => page.getByRole('checkbox', { name }).filter({ visible: true }).click();

/**
 * Starts where 'Register an account' is offered and ends after the choice of a home user, with the
 * address step next. Enter sends the form, so the password must be filled in last. Callers pass
 * another e-mail to meet an account that exists.
 */
async function tellWho(page: Page, email = 'mia@example.org') {
  await button(page, 'Register an account').click();
  await field(page, 'First Name').fill('Mia');
  await field(page, 'Last Name').fill('Stone');
  await field(page, 'Username').fill(email);
  await field(page, 'Password').fill('Garden-77');
  await page.keyboard.press('Enter');
  await button(page, 'Yes, I’m a Home User').click();
}

walk('from nothing to an account with a hub, in a location', async ({ openApp, expect }) => {
  const { page, home, shoot } = await openApp({ home: 'new' });
  await tellWho(page);
  await field(page, 'Address').fill('7 Lake Road');
  await button(page, 'Take 7 Lake Road, Perth, WA, Australia').click();
  await button(page, 'Continue').click();
  await tick(page, 'I have read and accept the terms');
  await button(page, 'Register').click();
  await answer(page, 'OK');
  await heading(page, 'Check your mailbox').waitFor();
  await page.getByText('mia@example.org').waitFor();
  // Pressed too early on purpose: the refusal has to come first, and its notice must be closed
  // before the next press.
  await button(page, 'I have verified my e-mail').click();
  await page.getByText('Your e-mail has not been verified yet.').waitFor();
  await answer(page, 'Close');

  // Half a minute later the same button leads on, as the address counts as verified by then.
  await home.advance(30_000);
  await button(page, 'I have verified my e-mail').click();
  await heading(page, 'Plug in your Halvio Hub').waitFor();
  await shoot('register-hub');
  await button(page, 'Continue').click();
  await button(page, 'Continue').click();
  await tick(page, 'The global LED is on');
  await button(page, 'Scan for Hub').click();
  await button(page, 'Link').click();
  await answer(page, 'Done');
  await heading(page, 'Create Location').waitFor();
  await button(page, 'Home').click();
  await button(page, 'Save Location').click();
  await atHome(page);
  // Columns 4 to 6 of the first site: its name comes first and the id of the newly linked hub
  // last. Polled, because the screen may be ready before the site is stored.
  await expect.poll(async () => (await home.query(['Sites']))[0]?.slice(4, 7)).toEqual(['Home', '', 'e5a7702bc']);
});

// Kim's address already belongs to an account, which the app reports only after 'Register', at the
// end of the steps. That leaves several steps to go back through.
walk('back leads through the steps, and nothing is typed twice', async ({ openApp, expect }) => {
  const { page } = await openApp({ home: 'new' });
  await tellWho(page, 'kim@example.org');
  // No address is filled in here, so this step can be passed without one.
  await button(page, 'Continue').click();
  await tick(page, 'I have read and accept the terms');
  await button(page, 'Register').click();
  await page.getByText('Account already exists').waitFor();
  await answer(page, 'Close');
  await button(page, 'Back').click();
  // The app's own Back and the browser's are mixed, and both have to move through the same steps.
  // After three steps back the form must still hold what tellWho typed, password included.
  await page.goBack();
  await page.goBack();
  await heading(page, 'Account Information').waitFor();
  await expect.poll(() => field(page, 'Username').inputValue()).toBe('kim@example.org');
  await expect.poll(() => field(page, 'Password').inputValue()).toBe('Garden-77');
});

/**
 * Needs a screen with the 'MENU' button. The older interface writes 'Menu', so the last walk finds
 * its own way.
 */
async function openAccount(page: Page) {
  await button(page, 'MENU').click();
  await button(page, 'Account').click();
}

walk('the second person of a household has an account before there is a hub for it', async ({ openApp, expect }) => {
  const { page, home, shoot } = await openApp({ home: 'family' });
  // The family home opens with somebody signed in, who has to log out before a second person can
  // register.
  await openAccount(page);
  await button(page, 'Log Out').click();
  await answer(page, 'Yes');
  await tellWho(page);
  await button(page, 'Continue').click();
  await tick(page, 'I have read and accept the terms');
  await button(page, 'Register').click();
  await answer(page, 'OK');
  await heading(page, 'Check your mailbox').waitFor();
  // Once the account is registered, going back must not return to the form: the mailbox screen
  // stays.
  await page.goBack();
  await heading(page, 'Check your mailbox').waitFor();
  await home.advance(30_000);
  await button(page, 'I have verified my e-mail').click();
  // Passing over the hub leaves an account without one; the steps up to 'No hub yet' check that
  // this is a usable state, with profile and diagnosis within reach.
  await button(page, "Skip, I'll link it later").click();
  await button(page, 'OK, I understand.').click();
  await heading(page, 'No hub yet').waitFor();
  await shoot('no-hub');

  await button(page, 'Account').click();
  await button(page, 'Mia Stone').click();
  await field(page, 'First Name').fill('Maja');
  await button(page, 'Save Changes').click();
  await button(page, 'Maja Stone').waitFor();
  await button(page, 'Diagnosis').click();
  await heading(page, 'Diagnosis').waitFor();
  await page.goBack();

  // The hub is listed by its id, as this person has no access yet. The request then waits for the
  // owner.
  await button(page, 'a1b2c3d4e').click();
  await button(page, 'Request Access').click();
  await page.getByText('waiting for the bridge owner').waitFor();
  await answer(page, 'OK');
  await button(page, 'HOME').click();
  await heading(page, 'No hub yet').waitFor();
  // The approval arrives in these 20 seconds. The heading changes from 'No hub yet' to 'No
  // location yet' without a press, so the screen must notice the new access by itself.
  await home.advance(20_000);
  await heading(page, 'No location yet').waitFor();

  await button(page, 'Account').click();
  await button(page, 'a1b2c3d4e, USER').waitFor();
  await button(page, 'Maja Stone').click();
  await button(page, 'Delete Account').click();
  // Looked up inside the dialog, because the page behind has a button of the same name.
  await page.getByRole('dialog').getByRole('button', { name: 'Delete Account' }).click();
  await button(page, 'Log in').waitFor();
  // The first item of a recorded call is its name. This proves that the deletion was really sent,
  // and not just that the login screen appeared.
  await expect.poll(async () => (await home.calls()).some(([name]) => name === 'deleteUserAccount')).toBe(true);
});

walk('a hub that is not found leads to the diagnosis, and is found on the way back', async ({ openApp }) => {
  const { page, home, shoot } = await openApp({ home: 'empty', size: 'small', scheme: 'dark' });
  // Must be set before the scan: with the hubs reachable through the cloud only, the search finds
  // nothing.
  await home.behave('*', { reach: 'cloud' });
  await button(page, 'Link a Hub').click();
  await button(page, 'Continue').click();
  await button(page, 'Continue').click();
  await tick(page, 'The global LED is on');
  await button(page, 'Scan for Hub').click();
  await heading(page, 'Looking for your hub').waitFor();
  // Runs the page's own timers through 30 seconds, so the search reaches its 'not found' message
  // without real waiting.
  await page.clock.runFor(30_000);
  await page.getByText('No hub has been found yet.').waitFor();
  await shoot('hub-missing');
  await button(page, 'Diagnosis').click();
  await heading(page, 'Diagnosis').waitFor();
  // The hub becomes reachable while the diagnosis is open. Back on the search screen, ten more
  // seconds must bring up 'Link' without a new press on 'Scan for Hub'.
  await home.behave('*', {});
  await page.goBack();
  await page.clock.runFor(10_000);
  await button(page, 'Link').waitFor();
});

walk('a hub is shared, and no longer', async ({ openApp, expect }) => {
  const { page, home, shoot } = await openApp({ home: 'family' });
  await openAccount(page);
  await button(page, 'Granny Flat').click();
  await button(page, 'Invite').click();
  // No complete address, so the form must refuse it and stay open for the next attempt.
  await field(page, 'Email Address').fill('robin');
  await page.keyboard.press('Enter');
  await page.getByText('Please input a valid email.').waitFor();
  await field(page, 'Email Address').fill('Robin@example.org');
  await page.keyboard.press('Enter');
  // Typed with a capital R, but expected in small letters. The pattern is looked up anew at each
  // use, so the same locator serves for the click and for the wait until the entry has gone.
  const guest = page.getByRole('button', { name: /robin@example\.org, PEND/ });
  await guest.click();
  await shoot('sharing');
  await answer(page, 'Revoke');
  await guest.waitFor({ state: 'detached' });

  await page.goBack();
  // The failure is in place before the page opens, so the list of people cannot load and a retry
  // button stands in for it. The failure is lifted before the retry is pressed.
  await home.behave('999999999', { answer: 'ERR' });
  await button(page, 'Home').click();
  await button(page, 'The cloud has not answered. Try again').waitFor();
  await home.behave('999999999', {});
  await button(page, 'The cloud has not answered. Try again').click();
  await button(page, 'Alex Lee').waitFor();
  // Now the removal itself fails: a message appears and Alex Lee must still be listed. isVisible
  // answers at once without waiting, hence the poll.
  await home.behave('999999999', { answer: 'ERR' });
  await button(page, 'Alex Lee').click();
  await answer(page, 'Yes');
  await page.getByText('That has not worked.').waitFor();
  await answer(page, 'Close');
  await expect.poll(() => button(page, 'Alex Lee').isVisible()).toBe(true);
  // This time the request is lost instead of refused. The app has to give up by itself within the
  // 12 seconds that are run below, and ends with the same message.
  await home.behave('999999999', { loses: ['manageShareAccounts'] });
  await button(page, 'Alex Lee').click();
  await answer(page, 'Yes');
  await page.clock.runFor(12_000);
  await page.getByText('That has not worked.').waitFor();
  await answer(page, 'Close');

  await page.goBack();
  await button(page, 'Pool House').click();
  const asks = button(page, 'Sam Okafor');
  await asks.click();
  await shoot('sharing-asked');
  await answer(page, 'Turn Down');
  await asks.waitFor({ state: 'detached' });
  // The refusal has to reach the hub that was asked: one recorded call must contain both the
  // command and this id, at whatever position.
  await expect.poll(() => home.calls()).toContainEqual(expect.arrayContaining(['Rej', 'c30fa58b1']));
});

// Robin signs in with an existing account that has an invitation waiting, so the invitation comes
// before any search for a hub. Once it is accepted, the path joins the usual one, where a location
// is created.
walk('who is invited accepts, and gives the hub a place', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ home: 'new' });
  await field(page, 'Email').fill('robin@example.org');
  await field(page, 'Password').fill('Lantern-6');
  await page.keyboard.press('Enter');
  await heading(page, 'You are invited').waitFor();
  await button(page, 'Accept').click();
  await answer(page, 'Done');
  await heading(page, 'Create Location').waitFor();
  await button(page, 'Office').click();
  await button(page, 'Save Location').click();
  await atHome(page);
  await expect.poll(async () => (await home.query(['Sites']))[0]?.slice(4, 7)).toEqual(['Office', '', 'b7c9d0e1f']);
});

walk('a profile is changed, and the account deleted', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ home: 'family' });
  await openAccount(page);
  await button(page, 'Kim Lee').click();
  await field(page, 'First Name').fill('Kimberly');
  await home.behave('999999999', { answer: 'ERR' });
  await button(page, 'Save Changes').click();
  await page.getByText('Your changes have not been saved.').waitFor();
  await answer(page, 'Close');
  await home.behave('999999999', {});
  // The name is not typed again: the form must have kept 'Kimberly' through the failed attempt.
  await button(page, 'Save Changes').click();
  await button(page, 'Kimberly Lee').click();

  await button(page, 'Delete Account').click();
  await answer(page, 'Close');
  // Checked once and not polled, since it states that nothing has been sent up to now. Closing the
  // dialog must not delete; only the button inside it does.
  expect((await home.calls()).some(([name]) => name === 'deleteUserAccount')).toBe(false);
  await button(page, 'Delete Account').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Delete Account' }).click();
  await button(page, 'Log in').waitFor();
});

walk('an installer makes the demo system new, and shows the demo home', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ home: 'installer' });
  await openAccount(page);
  await button(page, 'Installer').click();
  await button(page, 'Installer Training').click();
  await answer(page, 'Yes');
  await page.getByText('The demo system is as new.').waitFor();
  // Reduces each site to columns 1, 4 and 6 and looks for the demo one among them, so other sites
  // and their order do not matter.
  await expect
    .poll(async () => (await home.query(['Sites'])).map((row) => [row[1], row[4], row[6]]))
    .toContainEqual(['1', 'Demo', '000000001']);
  await button(page, 'Demo Mode').click();
  await button(page, 'DEMO MODE').waitFor();
  await button(page, 'Showroom').waitFor();
});

walk('a hub that was unlinked is linked again, and stands among its neighbours', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ home: 'family' });
  // Column 6 holds the ids of the location's hubs, joined by commas, so their order is part of
  // what is compared.
  const systemsAtHome = async () => (await home.query(['Sites']))[0]?.[6];
  const pinned = async () => (await home.query(['PinnedComps', '91'])).map((row) => row[7]);
  await openAccount(page);
  await button(page, 'Pool House').click();
  await button(page, 'Hub Settings').click();
  await button(page, 'Unlink').click();
  await answer(page, 'Yes');
  await button(page, 'Request Access').waitFor();
  await expect.poll(systemsAtHome).toBe('a1b2c3d4e,b7c9d0e1f');
  // Read after the unlinking, so the comparison at the end shows that linking the hub again leaves
  // the pinned devices and their order alone.
  const before = await pinned();

  await button(page, 'Back').click();
  await button(page, 'Link A New System').click();
  await button(page, 'Continue').click();
  await button(page, 'Continue').click();
  await tick(page, 'The global LED is on');
  await button(page, 'Scan for Hub').click();
  const found = page.getByRole('checkbox', { name: /c30fa58b1/ });
  // The hub that was found is already ticked. The first click clears it, which must disable
  // 'Link'; the second ticks it again.
  await found.click();
  await expect.poll(() => button(page, 'Link').isDisabled()).toBe(true);
  await found.click();
  await home.behave('999999999', { answer: 'ERR' });
  await button(page, 'Link').click();
  await page.getByText('Your Halvio Hub has not been linked.').waitFor();
  await answer(page, 'Close');
  await home.behave('999999999', {});
  // After the refusal the choice is still there, so pressing 'Link' again is enough.
  await button(page, 'Link').click();
  await answer(page, 'Done');
  await atHome(page);
  await expect.poll(systemsAtHome).toBe('a1b2c3d4e,b7c9d0e1f,c30fa58b1');
  expect(before).toContain('Living Lamp');
  expect(await pinned()).toEqual(before);
});

walk('a wall controller tells its network, and rings a phone that is lost', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ home: 'wall', size: 'wall' });
  await button(page, 'MENU').click();
  await button(page, 'Settings').click();
  await page.getByText('Lee Home', { exact: true }).waitFor();
  await button(page, 'Home').click();
  await button(page, 'Alex Lee').click();
  await answer(page, 'Yes');
  // Until the call has been made, find gives undefined and the poll goes on. Item 4 is JSON text
  // and is compared as a string, so spacing counts too.
  await expect
    .poll(async () => (await home.calls()).find(([name]) => name === 'buzzUserPhoneToFindIt')?.[4])
    .toBe('{"Email":"alex@example.org"}');
});

walk('who leaves a shared hub finds its location without it, and the way to another', async ({ openApp }) => {
  const { page } = await openApp({ home: 'family', path: 'account' });
  await button(page, 'Beach House').click();
  await page.getByText('sam@example.org').waitFor();
  // Kim removes her own entry from a hub that belongs to someone else. Only the hub goes from her
  // list; the location of the same name remains and is opened below, empty.
  await button(page, 'Kim Lee').click();
  await answer(page, 'Yes');
  await button(page, 'Link A New System').waitFor();
  await button(page, 'Beach House').waitFor({ state: 'detached' });
  await button(page, 'MENU').click();
  await button(page, 'Location').click();
  await page.getByRole('radio', { name: 'Beach House' }).click();
  await page.getByText('No system belongs to this location.').waitFor();
  await button(page, 'Select systems').click();
  await page.getByRole('switch', { name: 'Pool House' }).click();
  await button(page, 'Save Location').click();
  await answer(page, 'Yes');
  await button(page, 'Pin a device').waitFor();
});

walk(
  'the older interface: a refusal tells why, and who signs in finds hubs to pair and people to let in',
  async ({ openApp }) => {
    const { page, home, shoot } = await openApp({ home: 'new' });
    // The login screen has to be there before the theme is switched, so that the switch meets an
    // app that has finished starting.
    await field(page, 'Email').waitFor();
    await home.switchTheme('modern');
    // Starts from a screen with 'Menu', which is why the walk goes back after the refused attempt
    // before calling it again.
    const signIn = async (email: string, password: string) => {
      await button(page, 'Menu').click();
      await button(page, 'Account').click();
      await field(page, 'Email').fill(email);
      await field(page, 'Password').fill(password);
      await page.keyboard.press('Enter');
    };
    await signIn('max@example.org', 'Padlock-4');
    await page.getByText('Please contact support desk for details.').waitFor();
    await answer(page, 'Close');
    await page.goBack();
    await signIn('kim@example.org', 'Sunny-Day-7');
    await answer(page, 'Allow'); // she has a doorbell
    await button(page, 'Menu').click();
    await button(page, 'Account').click();
    await button(page, 'Pool House').click();
    await button(page, 'HomeKit Code').click();
    await page.getByText('482-91-736').waitFor();
    await button(page, 'HomeKit Pair').click();
    await answer(page, 'OK');
    await button(page, 'Sam Okafor').click();
    await answer(page, 'Let In');
    // Once let in, Sam is listed with name and e-mail together; the longer label tells the member
    // from the request.
    await page.getByRole('button', { name: 'Sam Okafor, sam@example.org' }).waitFor();
    await shoot('old-account');

    await page.goBack();
    await button(page, 'Log Out').click();
    await answer(page, 'Yes');
    await button(page, 'Menu').click();
    await button(page, 'Account').click();
    // Logging out must outlast a reload: the page has to come back asking for a password.
    await page.reload();
    await field(page, 'Password').waitFor();
  },
);
