/*
 * Edits rooms, locations, scenes, diverters and pictures through the app's own pages, then reads
 * the rows behind them to see what was really stored. Through home a test also acts behind the
 * page's back: patch changes a row as somebody else would, and behave makes one system refuse,
 * lose or delay commands. An empty object given to behave ends that, so it comes before a step
 * that has to succeed. What is stored some time after a press is polled for, not read once.
 */
import { answer, button, walk } from './walk';

/**
 * HOUSE and POOL begin the keys of their devices, as in a1b2c3d4e_4_0. CLOUD is the id under which
 * the account is addressed: its room and site rows are patched there, and its commands are made to
 * fail there.
 */
const HOUSE = 'a1b2c3d4e';
const POOL = 'c30fa58b1';
const CLOUD = '999999999';

walk(
  'a room is made, filled and put first; what the account refuses stays to be saved',
  async ({ openApp, expect }) => {
    const { page, home } = await openApp({ path: 'rooms' });
    // The first row of the answer is left out, so "first" in this test means the first of the rows
    // after it. Field 4 is the name.
    const names = async () => (await home.query(['PinnedRooms', '91'])).slice(1).map((row) => row[4]);
    const before = await names();
    await button(page, 'Create Room').click();
    await button(page, 'Choose devices').click();
    await page.getByRole('checkbox', { name: /^Living Lamp/ }).click();
    await button(page, 'Done').click();
    await page.getByRole('textbox', { name: 'Name' }).fill('Snug');
    // Set only when the form is filled, so that the refusal meets nothing but the save.
    await home.behave(CLOUD, { answer: 'ERR' });
    await button(page, 'Save Room').click();
    await page.getByText('The room was not saved', { exact: false }).waitFor();
    expect(await names()).toEqual(before);

    await home.behave(CLOUD, {});
    // The same form is sent again without being filled anew: name and device must have outlived
    // the refusal.
    await button(page, 'Save Room').click();
    await button(page, 'Snug').waitFor();
    await expect.poll(names).toEqual([...before, 'Snug']);
    // A new room is the last row, and field 6 holds its device keys. An exact match shows that the
    // lamp alone went in.
    await expect.poll(async () => (await home.query(['PinnedRooms', '91'])).at(-1)?.[6]).toBe(`${HOUSE}_4_0`);

    await button(page, 'Change order').click();
    // One press moves the room up by one place, so it takes as many presses as there were rooms:
    // with three before it, the fourth needs three.
    for (const _ of before) await button(page, 'Move Snug up').click();
    // Leaving with an unsaved order raises a question. After "Stay" the new order must still be
    // there for the save that follows.
    await button(page, 'Back').click();
    await answer(page, 'Stay');
    await button(page, 'Save Changes').click();
    await button(page, 'Create Room').waitFor();
    await expect.poll(names).toEqual(['Snug', ...before]);
  },
);

walk('a location changes its name and loses a system; all else stays where it was', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: 'locations' });
  const name = async () => (await home.query(['Sites']))[0]?.[4];
  // Joins the first three fields into a key, such as a1b2c3d4e_4_0, and drops those of the system
  // that is taken away. What is left must be equal before and after, in the same order.
  const pins = async () => {
    const all = [await home.query(['PinnedComps', '91']), await home.query(['PinnedScenes', '91'])];
    return all.map((rows) => rows.map((row) => row.slice(0, 3).join('_')).filter((key) => !key.startsWith(POOL)));
  };
  const pinned = await pins();
  const rooms = await home.query(['PinnedRooms', '91']);
  // The same for a room, whose keys stand in one field with commas between them.
  const remains = (keys = '') => keys.split(',').filter((key) => !key.startsWith(POOL));
  await button(page, 'Home').click();
  await page.getByRole('textbox', { name: 'Name' }).fill('Cottage');
  await page.getByRole('switch', { name: 'Pool House' }).click();
  await button(page, 'Save Location').click();
  await page.getByText('All devices of Pool House are taken out of the rooms').waitFor();
  await answer(page, 'Yes');
  await expect.poll(name).toBe('Cottage');
  await expect.poll(pins).toEqual(pinned);
  await expect
    .poll(async () => (await home.query(['PinnedRooms', '91'])).slice(1).map((row) => remains(row[6])))
    .toEqual(rooms.slice(1).map((row) => remains(row[6])));
});

walk('who changes only a name leaves what others have changed meanwhile', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: 'rooms' });
  // The save button goes when the form closes. Waiting for that lets the callers read the stored
  // row once, without polling.
  const save = async (name: string, what: string) => {
    await page.getByRole('textbox', { name: 'Name' }).fill(name);
    await button(page, `Save ${what}`).click();
    await button(page, `Save ${what}`).waitFor({ state: 'hidden' });
  };
  // Found by its number, as the name is what this test changes.
  const kitchen = async () => (await home.query(['PinnedRooms', '91'])).find((row) => row[1] === '2') ?? [];
  await button(page, 'Kitchen').click();
  await button(page, 'Room settings').click();
  // The form must have been filled from the old row before the row is patched. Otherwise it would
  // read the new devices, and saving them would prove nothing.
  await page.getByRole('textbox', { name: 'Name' }).waitFor();
  const devices = `${(await kitchen())[6]},${HOUSE}_4_12`;
  // A device and its room point at each other, so both rows are changed: the device gets the
  // room's id, and the room gets the device's key at the end of its list.
  await home.patch(HOUSE, '4', '12', { roomId: '9102' });
  await home.patch(CLOUD, 'room', '9102', { devices });
  await save('Cookery', 'Room');
  // Only the fields named by their index are compared: 4 is the new name, 6 the list as the patch
  // left it.
  expect(await kitchen()).toMatchObject({ 4: 'Cookery', 6: devices });

  // Loads the page anew, but keeps the query string that the test was opened with.
  const open = (path: string) => page.goto(new URL(`/${path}${new URL(page.url()).search}`, page.url()).href);
  await open('scenes');
  await button(page, 'Dinner').click();
  await page.getByRole('textbox', { name: 'Name' }).waitFor();
  const dinner = async () => (await home.row(HOUSE, '6', '1')) ?? [];
  // Only the first "1,30," becomes "1,7,"; the rest of the scene's settings stays as it is, so
  // that the whole text can be compared after the save.
  const dimmed = (await dinner())[11]?.replace('1,30,', '1,7,') ?? '';
  await home.patch(HOUSE, '6', '1', { deviceSettings: dimmed });
  await save('Supper', 'Scene');
  expect(await dinner()).toMatchObject({ 7: 'Supper', 11: dimmed });

  await open('locations');
  await button(page, 'Home').click();
  await page.getByRole('textbox', { name: 'Name' }).waitFor();
  const site = async () => (await home.query(['Sites']))[0] ?? [];
  // As with the room: one more system is added while the form is open, and must still be there
  // after the name is saved.
  const systems = `${(await site())[6]},d94b6e2a7`;
  await home.patch(CLOUD, 'site', '91', { systems });
  await save('Cottage', 'Location');
  expect(await site()).toMatchObject({ 4: 'Cottage', 6: systems });
});

walk('a system that moves to another location leaves no button behind', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: 'locations' });
  const pins = () => home.query(['PinnedComps', '92']);
  // Without buttons at the start, the empty list at the end would show nothing.
  expect(await pins()).not.toEqual([]);
  await button(page, 'Home').click();
  await page.getByRole('switch', { name: 'Beach House' }).click();
  await button(page, 'Save Location').click();
  await answer(page, 'Yes');
  // Location 92 is the one that loses the system, though the form that was saved belongs to the
  // other.
  await expect.poll(pins, { timeout: 15_000 }).toEqual([]);
});

walk(
  'a diverter sends each value by itself, and shows again what the hub has not taken',
  async ({ openApp, expect }) => {
    const { page, home } = await openApp({ path: 'category/Power' });
    await button(page, 'System').click();
    await button(page, 'Solar Diverters').click();
    await button(page, 'Pool From Sun').click();
    await button(page, 'Load, 1 kW').waitFor();
    // Forgets the calls made so far, so that the list below holds only what the three presses
    // cause.
    await home.clearCalls();
    // One after the other, quicker than any of them is sent.
    for (const value of ['load', 'start margin', 'stop delay']) await button(page, `Increase ${value}`).click();
    // Keeps the command's name and its value, field 5, in the order of sending. Other calls to the
    // hub don't count.
    const sent = async () =>
      (await home.calls()).filter(([name = '']) => name.startsWith('setSolar')).map((call) => [call[0], call[5]]);
    // Each value must go out once and in the order of the presses; a later press may not replace
    // an earlier one. The load went from 1 to 2.
    await expect.poll(sent).toEqual([
      ['setSolarDiverterLoadPower', '2'],
      ['setSolarDiverterStartMargin', '2'],
      ['setSolarDiverterStopDelay', '6'],
    ]);

    // The load stands at 2 and its command is among those that get lost, so the hub reaches 1 only
    // if the app sends it again.
    await home.behave(HOUSE, { loses: ['setSolarDiverterLoadPower'] });
    await button(page, 'Decrease load').click();
    // Each reading moves the page's clock on by a second, so polling also makes the app's own
    // waiting pass.
    const load = async () => {
      await page.clock.runFor(1000);
      return (await home.row(HOUSE, '11', '0'))?.[9];
    };
    await expect.poll(load).toBe('1');
    // Back to 2, the value that must show again when the next step, to 3, is refused.
    await button(page, 'Increase load').click();
    await expect.poll(load).toBe('2');

    await home.behave(HOUSE, { answer: 'ERR' });
    await button(page, 'Increase load').click();
    await page.getByText('The hub did not take the value.').waitFor();
    await button(page, 'Load, 2 kW').waitFor();

    await home.behave(HOUSE, {});
    // Slot 0 holds the diverter used above. With 1 to 8 named too, none is left for the one that
    // is added below.
    for (let slot = 1; slot < 9; slot++) await home.patch(HOUSE, '11', String(slot), { Name: `Load ${slot}.` });
    await page.goBack();
    await page.clock.runFor(20_000); // the list asks the hub what has changed
    await button(page, 'Add Diverter').click();
    await page.getByRole('checkbox', { name: /^Lawns/ }).click();
    await button(page, 'Done').click();
    await page.getByRole('textbox', { name: 'Name' }).fill('Hot Water');
    await button(page, 'Save Diverter').click();
    await page.getByText('Can not add more diverter.').waitFor();
  },
);

walk('what the hub or the account has forgotten is sent once more', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: 'category/Power' });
  await home.behave(HOUSE, { lag: 4000, loses: ['renameSolarDiverter'] });
  await button(page, 'System').click();
  await button(page, 'Solar Diverters').click();
  // Each new button must carry the chosen name, although the command that renames a diverter is
  // among those that get lost.
  for (const name of ['Sunny', 'Sunnier']) {
    await button(page, 'Add Diverter').click();
    await page.getByRole('checkbox', { name: /^Lawns/ }).click();
    await button(page, 'Done').click();
    await page.getByRole('textbox', { name: 'Name' }).fill(name);
    await button(page, 'Save Diverter').click();
    await button(page, name).waitFor();
  }

  await page.goto(new URL(`/locations${new URL(page.url()).search}`, page.url()).href);
  await button(page, 'Home').click();
  await page.getByRole('textbox', { name: 'Name' }).fill('Cottage');
  // Set once the form is open and filled, so that it is the saving command that gets lost. The
  // name is then read from the account, not from the page.
  await home.behave(CLOUD, { loses: ['manageSite'] });
  await button(page, 'Save Location').click();
  await button(page, 'Save Location').waitFor({ state: 'hidden' });
  await expect.poll(async () => (await home.query(['Sites']))[0]?.[4]).toBe('Cottage');
});

walk('a new picture shows at once, and is sent again if it was forgotten', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: 'rooms' });
  // The last visible picture in document order; those of hidden pages are passed over. It is
  // undefined while there is none.
  const shown = () =>
    page.evaluate(() =>
      [...document.images]
        .filter((image) => image.checkVisibility())
        .at(-1)
        ?.getAttribute('src'),
    );
  const choose = async (picture: string) => {
    const before = await shown();
    // The waiting has to begin before the click that opens the chooser, or the event could be
    // missed. So the promise is kept here and awaited after the click.
    const chooser = page.waitForEvent('filechooser');
    await button(page, 'Change photo').click();
    await (await chooser).setFiles(`assets/${picture}`);
    await expect.poll(shown).not.toBe(before);
    return shown();
  };
  // Empty in the first round. In the second, the form must show the picture of the first before
  // another is chosen: if it came later, that would pass for the change that choose waits for.
  let chosen: string | null | undefined;
  await button(page, 'Kitchen').click();
  for (const [picture, loses] of [['icon.png', ['manageRoom']] as const, ['icon_foreground.png', []] as const]) {
    await button(page, 'Room settings').click();
    if (chosen) await expect.poll(shown).toBe(chosen); // it's read by itself
    chosen = await choose(picture);
    await home.behave(CLOUD, { loses });
    await button(page, 'Save Room').click();
    await button(page, 'Room settings').waitFor();
    // The room's page must show the very source that the form showed, in the first round even
    // though manageRoom was lost.
    await expect.poll(shown).toBe(chosen);
  }

  await button(page, 'HOME').click();
  await button(page, 'MENU').click();
  await button(page, 'Location').click();
  await button(page, 'Settings').click();
  await button(page, 'Home').click();
  // The same for a location, this time with no command set to be lost.
  chosen = await choose('icon.png');
  await button(page, 'Save Location').click();
  await button(page, 'Save Location').waitFor({ state: 'hidden' });
  await expect.poll(shown).toBe(chosen);
});

walk('what a wall tablet has of its own stands in a room, and is taken out again', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ home: 'wall', size: 'wall', path: 'rooms' });
  const names = ['FM Radio', 'Hallway Tablet'];
  // Goes from the room to its device keys and from these to the devices' rows. A row whose field 7
  // is empty gives field 9 as its name.
  const inStudy = async () => {
    const study = (await home.query(['PinnedRooms', '91'])).find((row) => row[4] === 'Study');
    return (await home.query(['RoomComps', '91', '6', study?.[6] ?? ''])).map((row) => row[7] || row[9]);
  };
  const before = await inStudy();
  await button(page, 'Study').click();
  // Both rounds press the same boxes: the first ticks them, the second unticks them. So the room
  // first has both names more, then what it had before.
  for (const expected of [[...before, ...names], before]) {
    await button(page, 'Room settings').click();
    await button(page, 'Choose devices').click();
    for (const name of names) await page.getByRole('checkbox', { name: new RegExp(`^${name}`) }).click();
    // It is a face of the air conditioner, and stands where that does.
    expect(await page.getByRole('checkbox', { name: /^Wendex/ }).count()).toBe(0);
    await button(page, 'Done').click();
    await button(page, 'Save Room').click();
    await button(page, 'Room settings').waitFor();
    // Both sides are sorted, since it matters what is in the room and not in which order. The copy
    // keeps the sorting from changing the list it was made from.
    expect((await inStudy()).sort()).toEqual([...expected].sort());
  }
});
