/*
 * Brings new things into a home: single devices and sensors are paired, and whole systems are set
 * up in the wizard, by hand or from a job's code. Through home the walks decide whether a device
 * is found, refused or out of reach, and page.clock moves the page's time on where it has to wait
 * for a hub. Several walks let a step fail first and repeat it without loading the page again, so
 * what was entered before has to survive the failure.
 */
import type { Page } from 'playwright-core';

import { answer, button, walk } from './walk';

/**
 * The name must be followed by a comma and a space or by the end: Home finds “Home” and “Home, …”,
 * but not “Homestead”. It goes into the pattern as it is, so a name with brackets or dots would
 * need escaping.
 */
const option = (page: Page, name: string) =>
  page.getByRole('radio', { name: new RegExp(`^${name}(, |$)`) }).filter({ visible: true });

walk('a smart plug goes from the box to the home', async ({ openApp, expect }) => {
  const { page, home, shoot } = await openApp({ path: 'devices' });
  // Decides what the next search finds, so it has to come before the pairing starts.
  await home.pairNext('CGPO');
  await button(page, 'Add').click();
  await button(page, 'Smart Power').click();
  await button(page, 'Smart Plug').click();
  await button(page, 'System, Choose').waitFor();
  // No system has been chosen, so the button asks for one first. After the choice the search goes
  // on by itself, without a second press.
  await button(page, 'Start Pairing').click();
  await option(page, 'Home').click();
  await page.getByText('Looking for the device').waitFor();
  await shoot('add-searching');
  await page.getByText('Smart Plug has been paired.').waitFor();
  await shoot('add-done');
  await answer(page, 'Set It Up');
  await page.getByText('New Device', { exact: true }).filter({ visible: true }).first().waitFor();
  // The exact list also rules out that asking for the system in between has sent the order twice.
  await expect
    .poll(async () => (await home.calls()).filter(([name]) => name === 'pair'))
    .toEqual([['pair', 'a1b2c3d4e', '3', '0', '5']]);
});

walk('a sensor that nobody finds can be looked for again', async ({ openApp }) => {
  const { page, home, shoot } = await openApp({ path: 'add/AIRCON_PairWirelessTempSensor', scheme: 'dark' });
  await button(page, 'Zone or AC Unit, Choose').waitFor();
  await button(page, 'Start Pairing').click();
  // Without a zone the search doesn't start; the page says which step is missing.
  await page.getByText('Please select a zone in step one').waitFor();
  await answer(page, 'OK');
  await button(page, 'Zone or AC Unit').click();
  await option(page, 'Study').click();
  await home.behave('*', { answer: 'ERR' });
  await button(page, 'Start Pairing').click();
  await page.getByText('Nothing has been found.').waitFor();
  await shoot('add-failed');
  await answer(page, 'Close');
  await home.behave('*', {});
  // The zone that was chosen before the failure still counts, so nothing is asked again.
  await button(page, 'Start Pairing').click();
  await page.getByText('Temperature Sensor has been paired.').waitFor();
});

const NEW_HUB = 'e5a7702bc';

walk('an installer sets up a new system by hand, and pairs its sensors', async ({ openApp, expect }) => {
  const { page, home, shoot } = await openApp({ home: 'installer' });
  const next = () => button(page, 'Next').click();
  await button(page, 'Setup Wizard').click();
  await button(page, "I'll start from scratch").click();
  await page.getByRole('textbox', { name: 'Name' }).filter({ visible: true }).fill('Hill St');
  await next();
  await button(page, 'Yes, Next').click();
  await button(page, 'Number of Zones').click();
  const wheel = page.getByRole('slider', { name: 'Number of Zones' });
  // Home turns the wheel to its first value, so one ArrowDown leads to the second one whatever was
  // set before.
  await wheel.press('Home');
  await wheel.press('ArrowDown');
  await answer(page, 'Set');
  await next();
  await button(page, 'Living').click();
  await shoot('wizard-zone');
  await next();
  await page.getByText('Configuration Summary').waitFor();
  await button(page, 'Step 5 of 5').click();
  // From the summary the steps open as a menu. Two times Next leads from the climate settings back
  // to the summary, with the entries kept.
  await answer(page, 'Climate Settings');
  await next();
  await next();
  await shoot('wizard-summary');

  // The hub goes missing only at the end, when everything has been entered, so the failure strikes
  // while the configuration is being sent.
  await home.behave(NEW_HUB, { reach: 'none' });
  await button(page, 'Confirm').click();
  await page.clock.runFor(20_000);
  await page.getByText('Local communication with Halvio hub is lost.').waitFor();
  await shoot('wizard-failed');
  await home.behave(NEW_HUB, {});
  await button(page, 'Back to Summary').click();
  // The same summary is confirmed again with nothing typed anew; a wizard that had dropped its
  // entries would fail in the rows checked below.
  await button(page, 'Confirm').click();
  await page.clock.runFor(20_000);
  await page.getByText('Congratulations').waitFor();
  // Looks into the hub itself, as the congratulations alone don't prove what was stored. The slice
  // takes columns 7 to 13, and arrayContaining asks only that both values are among them, not
  // where.
  await expect
    .poll(async () => (await home.row(NEW_HUB, '0'))?.slice(7, 14))
    .toEqual(expect.arrayContaining(['Hill St', '1']));
  await expect.poll(async () => (await home.row(NEW_HUB, '1'))?.[7]).toBe('Living');

  await button(page, 'Pair Sensors').click();
  await button(page, 'Pair, Living').click();
  await page.clock.runFor(10_000);
  // The button changes its own label from Pair to Paired, which ties the result to this very zone.
  await button(page, 'Paired, Living').waitFor();
  await shoot('wizard-sensors');
  await button(page, 'Done').click();
  await page.getByText('Leave the customer welcome card to home owner.').waitFor();
  await button(page, 'Done').click();
  await page.getByText('Systems Found').waitFor();
});

walk('a wheel that has just opened stays where a key has turned it', async ({ openApp, expect }) => {
  const { page } = await openApp({ home: 'installer', path: `setup/${NEW_HUB}_0_0_2_Aircon` });
  await button(page, "I'll start from scratch").click();
  await button(page, 'Next').click();
  await button(page, 'Yes, Next').click();
  await button(page, 'Number of Zones').waitFor();
  // Between the opening and the key nothing happens that would take a moment.
  await page.clock.pauseAt(new Date('2027-01-12T12:00'));
  await button(page, 'Number of Zones').click();
  const wheel = page.getByRole('slider', { name: 'Number of Zones' });
  // Taken from the page, so the walk doesn't depend on the number that the wizard proposes: from 4
  // the key has to lead to 5.
  const before = Number(await wheel.getAttribute('aria-valuetext'));
  await wheel.press('ArrowDown');
  // Anything the opening still had to do, such as turning the wheel to its first position, happens
  // within these 2 seconds and must not undo the key.
  await page.clock.runFor(2000);
  expect(await wheel.getAttribute('aria-valuetext')).toBe(String(before + 1));
});

walk('who registers as an installer sets up a system, and is told to leave it to its owner', async ({ openApp }) => {
  const { page, home, shoot } = await openApp({ home: 'new', size: 'tablet' });
  // Labels have to match in full, and where several visible fields share one, the last in the
  // document is taken.
  const field = (name: string) => page.getByLabel(name, { exact: true }).filter({ visible: true }).last();
  const next = () => button(page, 'Next').click();
  await button(page, 'Register an account').click();
  await field('First Name').fill('Ivo');
  await field('Last Name').fill('Marsh');
  await field('Username').fill('ivo@example.org');
  await field('Password').fill('Garden-77');
  await page.keyboard.press('Enter');
  await button(page, 'No, I’m a Certified Installer').click();
  const code = field('Installer Code');
  await code.press('Enter'); // without a code nothing leads on
  // The placeholder carries an example of a code: “Code, e.g. 123” would give “123”. Without “e.g.
  // ” the example is empty and the step below can't go on.
  const [, example = ''] = (await code.getAttribute('placeholder'))?.split('e.g. ') ?? [];
  await code.fill(example);
  await button(page, 'Continue').click();
  await page.getByRole('checkbox', { name: 'I have read and accept the terms' }).click();
  await button(page, 'Register').click();
  await answer(page, 'OK');
  await home.advance(30_000); // the link in the e-mail is followed by then
  await button(page, 'I have verified my e-mail').click();

  await button(page, 'Setup Wizard').click();
  await button(page, "I'll start from scratch").click();
  await next();
  await button(page, 'Yes, Next').click();
  await button(page, 'Number of Zones').click();
  // Has no name on purpose of reuse: it finds whichever wheel is open, first that of the zones and
  // then that of the type.
  const wheel = page.getByRole('slider');
  await wheel.press('Home');
  // This time a value is chosen by a click on its figure instead of a key, and the label of the
  // field has to show it afterwards.
  await wheel.getByText('1', { exact: true }).click();
  await answer(page, 'Set');
  await button(page, 'Number of Zones, 1').waitFor();
  await next();
  await button(page, 'Type').click();
  await wheel.press('Home');
  await wheel.press('ArrowDown');
  await answer(page, 'Set');
  await next();
  await button(page, 'Confirm').click();
  await page.clock.runFor(60_000);
  // Sensors can be left for later, but the wizard then has to remind people of them before its
  // last page.
  await button(page, 'Skip').click();
  await page.getByText("Don't forget to empower zone control").waitFor();
  await next();
  await page.getByText('Leave the customer welcome card to home owner.').waitFor();
  await shoot('wizard-last-word');
  await button(page, 'Done').click();
  await page.getByText('Systems Found').waitFor();
});

walk('a wizard that misses the AC controller looks again', async ({ openApp }) => {
  const { page } = await openApp({ home: 'installer', path: `setup/${NEW_HUB}_3_0_5_Devices` });
  // The address names a hub without an AC system, so the wizard can't begin until a new look has
  // found the controller.
  await button(page, 'Refresh').click();
  await button(page, 'Start').click();
  await page.getByText('Quick import configurations').waitFor();
});

/** What the family has one of, and what a second one is called. */
const seconds = [
  ['DOOR_PairGainsborough', 'Gainsborough Freestyle Lock has been paired.', 'Front Door Lock is linked already.'],
  ['GARAGE_LinkCenturion', 'Centurion Garage Door has been paired.', 'Carport Door is linked already.'],
  ['SPEAKER_LinkSonos', 'New Speaker has been paired.', 'Living Room, Kitchen, Patio are linked already.'],
] as const;

// Makes one walk of each row. What is linked already must not pass for the new device: the first
// search brings nothing and has to end with the known names, and only the second may report a
// pairing.
for (const [topic, paired, known] of seconds) {
  walk(`${topic}: a second one is paired once it has come, and not before`, async ({ openApp }) => {
    const { page, home } = await openApp({ path: `add/${topic}` });
    await button(page, 'System, Choose').click();
    await option(page, 'Home').click();
    await home.pairNext('nothing');
    await button(page, 'Start Pairing').click();
    // Lets the first search run out completely; the message about known devices is its result.
    await page.clock.runFor(80_000);
    await page.getByText(known).waitFor();
    await button(page, 'OK').click();
    await page.clock.runFor(2000);
    await home.pairNext('');
    await button(page, 'Start Pairing').click();
    await page.clock.runFor(20_000);
    await page.getByText(paired).waitFor();
  });
}

walk('a camera that refuses a new sensor says so, and takes it at the next try', async ({ openApp }) => {
  const { page, home } = await openApp({ path: 'add/SENSOR_PairBosmaReed' });
  await button(page, 'Camera, Playroom').waitFor();
  // Only the hub in question rejects, and only from here on, since the camera has to be listed
  // first.
  await home.behave('a1b2c3d4e', { answer: 'reject' });
  await button(page, 'Start Pairing').click();
  await page.getByText('The camera “Playroom” does not answer.').waitFor();
  await home.behave('a1b2c3d4e', {});
  await answer(page, 'Close');
  await button(page, 'Start Pairing').click();
  await page.getByText('Window/Door Reed Switch has been paired.').waitFor();
});

walk('the code of a job sets up a whole system', async ({ openApp }) => {
  const { page, shoot } = await openApp({ home: 'installer', size: 'wall', scheme: 'dark' });
  await button(page, 'Setup Wizard').click();
  await button(page, 'I have a job QR Code').click();
  // Readable as JSON but without the fields of a job, so the complaint must be about the content,
  // beginning with the name.
  await page.getByRole('textbox', { name: 'Text of the code' }).fill('{"id": 7}');
  await page.getByText('Use this text').click();
  await page.getByText('Invalid AC Name').waitFor();
  await answer(page, 'Try Again');
  await page.getByText('House with five zones').click();
  await page.getByText('Configuration Summary').waitFor();
  await shoot('wizard-code');
  await button(page, 'HOME').click();
  // HOME doesn't leave at once: a wizard with entries asks first, and only Leave gives them up.
  await page.getByText('Exit Wizard').waitFor();
  await answer(page, 'Leave');
  await page.getByText('Systems Found').waitFor();
});

walk('at a wall controller only an installer gets into the wizard', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ home: 'wall', size: 'wall', path: 'settings/a1b2c3d4e_0_0_2_Aircon' });
  await button(page, 'Setup Wizard').click();
  const code = page.getByRole('textbox', { name: 'Installer Code' }).filter({ visible: true });
  await code.fill('000001');
  await button(page, 'Submit').click();
  // A wrong code keeps the wizard shut and the field open, so the right one can be typed in the
  // same place.
  await page.getByText('This installer code has not been accepted.').waitFor();
  await answer(page, 'Close');
  await code.fill('204817');
  await button(page, 'Submit').click();
  await page.getByText('Quick import configurations').waitFor();
  // Searches all recorded calls as one text, so the code would be found in whichever argument it
  // had slipped into.
  expect(JSON.stringify(await home.calls())).not.toContain('204817');
});
