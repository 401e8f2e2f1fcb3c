/** What a home tells of itself; how it is watered and guarded, and what works together. */
import { answer, button, failure, walk } from './walk';

walk('a home that was left alone: warnings by topic, and the way to mend them', async ({ openApp, expect }) => {
  const { page, home, shoot } = await openApp({ home: 'neglected', path: 'notifications' });
  await page.getByRole('radio', { name: 'Aircon' }).click();
  // A unit can have more than one warning under the same name, so the text picks out the one about
  // the filter.
  const reminder = button(page, 'AC Unit: Ducted Air').filter({ hasText: 'Filter service reminder' });
  await shoot('notices');

  await home.behave('*', { answer: 'ERR' });
  await reminder.click();
  await answer(page, 'Yes');
  await failure(page).waitFor();
  // A refused reset must leave the reminder in the list, or a filter that still needs service
  // would be forgotten.
  await expect.poll(() => reminder.count()).toBe(1);

  await home.behave('*', {});
  await reminder.click();
  await answer(page, 'Yes');
  await reminder.waitFor({ state: 'detached' });
  // Resetting one reminder doesn't empty the list; the warning about the kitchen is there
  // afterwards.
  await expect.poll(() => button(page, 'Zone: Kitchen').isVisible()).toBe(true);
});

walk(
  'what has gone wrong since is told within a minute, and a reset reminder goes, also from afar',
  async ({ openApp, expect }) => {
    const { page, home } = await openApp({ path: 'notifications' });
    const reminder = button(page, 'AC Unit: Ducted Air').filter({ hasText: 'Filter service reminder' });
    await reminder.waitFor();
    await home.behave('*', { reach: 'cloud' });
    // Time for the page to find out that the hubs can now be reached through the cloud only,
    // before the reset is sent that way.
    await page.clock.runFor(10_000);
    await reminder.click();
    await answer(page, 'Yes');
    await reminder.waitFor({ state: 'detached' });

    for (const [uid, name] of [
      ['a1b2c3d4e', 'Ducted Air'],
      ['b7c9d0e1f', 'Flat Air'],
    ] as const) {
      await home.patch(uid, '0', '0', { status: 'F3' });
      // Just over the minute that is promised, so the fault has to appear without anybody
      // reloading the page.
      await page.clock.runFor(65_000);
      await button(page, `AC Unit: ${name}`).filter({ hasText: 'F3' }).waitFor();
    }
    // Not again for each answer.
    const asked = (await home.calls()).filter(([name, , newest]) => name === 'SecurityEvents' && newest !== undefined);
    // The clock was run for 10 + 65 + 65 = 140 seconds, with two faults in them. Asking after
    // every answer of a hub would soon go beyond 14 calls.
    expect(asked.length).toBeLessThan(15);
  },
);

walk('a sprinkler by hand, while its program runs', async ({ openApp, expect }) => {
  const { page, home, shoot } = await openApp({ path: 'categories', scheme: 'dark', time: '2027-01-12T06:40' });
  // From 06:40 this leads to 06:46, when the daily program is under way; the steps below need it
  // running.
  await home.advance(6 * 60_000);
  await button(page, 'Irrigation').click();
  await button(page, 'System').click();
  await page.getByText('Veggies Daily').filter({ visible: true }).waitFor();
  await shoot('irrigation');
  await page.goBack();

  // The program doesn't water this one, and would be over all the same.
  await page.getByRole('switch', { name: /^Rose Bed/ }).click();
  await answer(page, 'Cancel');
  await button(page, 'Veggie Patch').click();
  await page.getByText('Watering', { exact: true }).filter({ visible: true }).waitFor();
  await button(page, 'Run by hand').click();
  await answer(page, 'Cancel');
  // Covers both refusals at once: neither the switch of the rose bed nor the button of the veggie
  // patch may have sent anything before the Yes.
  expect((await home.calls()).some(([name]) => name === 'setReticStationMode')).toBe(false);
  await button(page, 'Run by hand').click();
  await answer(page, 'Yes');
  await page.getByText('Manual', { exact: true }).filter({ visible: true }).waitFor();
  await shoot('station');
});

walk(
  'of two sprinklers that are pressed the second one waters, and nobody complains about the first',
  async ({ openApp, expect }) => {
    const { page, home } = await openApp({ path: 'category/Irrigation' });
    const sprinkler = (name: string) => page.getByRole('switch', { name });
    await sprinkler('Rose Bed').waitFor();
    // The second press has to come while the first is still unanswered, and 4 seconds leave room
    // for that.
    await home.behave('*', { delay: 4000 });
    await sprinkler('Rose Bed').click();
    await sprinkler('Back Lawn').click();
    // Long enough for both answers and for a late complaint about the first sprinkler, which the
    // count at the end would find.
    await page.clock.runFor(45_000);
    await expect.poll(() => sprinkler('Back Lawn').isChecked()).toBe(true);
    expect(await sprinkler('Rose Bed').isChecked()).toBe(false);
    expect(await page.getByText("didn't take effect").count()).toBe(0);
  },
);

walk('a house that refuses to be armed is not shown as armed', async ({ openApp, expect }) => {
  const { page, home, shoot } = await openApp({ path: 'categories' });
  await button(page, 'Security').click();
  await button(page, 'System').click();
  // The refusal starts only now, as the pages on the way here need proper answers.
  await home.behave('*', { answer: 'ERR' });
  await button(page, 'Arm').click();
  await failure(page).waitFor();
  await shoot('security-refused');
  // Read after the failure has shown, so the hub's answer is in and the page has had its chance to
  // get it wrong.
  expect(await page.getByText('Armed', { exact: true }).count()).toBe(0);
  await expect.poll(() => button(page, 'Arm').isVisible()).toBe(true);

  // The category of faces doesn't take the place of the one that led here.
  await button(page, 'Faces').click();
  await button(page, 'Nora').waitFor();
  // One step back must lead from the faces to the security page, with Arm still on offer.
  await page.goBack();
  await button(page, 'Arm').waitFor();
});

walk('a light joins a group, and leaves it; a hub that refuses keeps it', async ({ openApp, expect }) => {
  const { page, home, shoot } = await openApp({ path: 'categories', size: 'wall' });
  await button(page, 'Lights').click();
  await button(page, 'Living Lamp').click();
  await button(page, 'Settings').click();
  await button(page, 'Group').click();
  // Used twice, first with a hub that accepts and later with one that refuses. Two buttons have
  // the same name, the one that opens the choice and the one that confirms it, hence the last.
  const add = async () => {
    await button(page, 'Add to Group').click();
    await page.getByRole('radio', { name: 'Study Downlight' }).click();
    await button(page, 'Add to Group').last().click();
  };
  await add();
  const member = button(page, 'Study Downlight');
  await member.waitFor();
  await shoot('group');
  await home.behave('*', { answer: 'ERR' });
  await member.press('Delete');
  await failure(page).waitFor();
  // The hub has refused, so the light still belongs to the group and has to stay in the list or
  // return to it.
  await expect.poll(() => member.isVisible()).toBe(true);
  await home.behave('*', {});
  await member.press('Delete');
  await member.waitFor({ state: 'detached' });
  await home.behave('*', { answer: 'ERR' });
  await add();
  await button(page, 'Living Lamp').waitFor();
  await failure(page).waitFor();
});
