/** Music on speakers, on this device, and in the lamps that dance to it. */
import { speaker } from '../../src/protocol';
import { answer, button, failure, walk } from './walk';

const HUB = 'a1b2c3d4e';

walk('a speaker plays its favourites, late or not; what it doesn’t do is told', async ({ openApp, expect }) => {
  const { page, home, shoot } = await openApp({ path: 'music', size: 'small' });
  // The s flag lets the pattern run across line breaks between the speaker's name and the message.
  const told = page.getByRole('alert').filter({ hasText: /Living Room.*didn't take effect/s });
  await button(page, 'Dinner With Friends').waitFor();
  await shoot('speakers');

  // Each row gives a name, the hub's behaviour and whether the music should be playing in the end.
  // 'forgets it' is the case where the order is lost without a refusal or silence to tell of it.
  for (const [hub, behaviour, isDone] of [
    ['answers at once', {}, true],
    ['answers late', { delay: 4000 }, true],
    ['refuses', { answer: 'ERR' }, false],
    ['stays silent', { answer: 'silent' }, false],
    ['forgets it', { loses: ['play'] }, false],
  ] as const) {
    // Every round starts from the same family home with the speaker paused. The ten seconds give
    // the page time to read this before the hub's behaviour changes.
    await home.reset('family');
    await home.patch(HUB, '19', 'RINCON0101', { playState: 'PAUSED' });
    await page.clock.runFor(10_000);
    await home.behave(HUB, behaviour);
    // Both ids get the same behaviour, so the round doesn't depend on which of them takes the
    // order.
    await home.behave('999999999', behaviour);
    await button(page, 'Sunday Jazz').click();
    await page.clock.runFor(500);
    // Pause appears before the order is confirmed. A refusal may already have undone it within the
    // half second, so that round skips the check.
    if (hub !== 'refuses') await button(page, 'Pause').waitFor(); // shown at once
    // Twelve seconds leave room for the answer that is 4 seconds late. The failing rounds get 40,
    // for the page to give up on the order and turn back to Play.
    await page.clock.runFor(isDone ? 12_000 : 40_000);
    await button(page, isDone ? 'Pause' : 'Play').waitFor();
    // The hub's name is compared along with the state, so a failure in this loop tells which round
    // it was.
    expect([hub, speaker.read(await home.row(HUB, '19', 'RINCON0101')).playState]).toEqual([
      hub,
      isDone ? 'PLAYING' : 'PAUSED',
    ]);
    expect([hub, await told.isVisible()]).toEqual([hub, !isDone]);
    if (isDone) await button(page, 'Sunday Jazz, Radio, playing').waitFor();
    else await button(page, 'Dismiss').click();
  }
});

walk('this device plays on while people look elsewhere, and lamps dance', async ({ openApp, expect }) => {
  const { page, home, shoot } = await openApp();
  await button(page, 'MENU').click();
  await button(page, 'Music').click();
  await page.getByRole('radio', { name: 'This Device' }).click();
  await button(page, 'Salt and Sand').click();
  await page.getByRole('img', { name: 'Cover of the album' }).waitFor();
  await button(page, 'HOME').click();
  // Counts the calls that drive the lamps. More than two must arrive with the home page open, so
  // the music and the lamps go on after the music page is left.
  const danced = async () => (await home.calls()).filter(([name]) => name === 'playMusicLights').length;
  await expect.poll(danced).toBeGreaterThan(2);

  await button(page, 'MENU').click();
  await button(page, 'Music').click();
  await page.getByRole('radio', { name: 'Lights' }).click();
  await button(page, 'Dance to the Room Instead').click();
  await button(page, 'Stop').waitFor();
  await shoot('dancing-lights');
  await button(page, 'Back').click();
  // The third entry of a playLocalMusic call is a track or an order such as EffectPause. As the
  // last one has to be EffectPause, leaving the page must end the dance to the room.
  const lastTrack = async () => (await home.calls()).findLast(([name]) => name === 'playLocalMusic')?.[2];
  await expect.poll(lastTrack).toBe('EffectPause');
});

walk('music is silent while people talk at the door, and then begins anew', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: 'music?entrypage=Play' });
  // Takes the third entry of each playLocalMusic call; the empty list makes flatMap drop all other
  // calls.
  const orders = async () =>
    (await home.calls()).flatMap(([name, , order]) => (name === 'playLocalMusic' ? order : []));
  await button(page, 'Porch Swing').click();
  await button(page, 'Stop').waitFor();
  const [track] = await orders();
  await home.ring();
  await page.getByRole('button', { name: 'Answer' }).click();
  await expect.poll(orders).toEqual([track, 'EffectPause']);
  await button(page, 'Hang Up').click();
  await button(page, 'Stop').waitFor();
  // After the call the same track is ordered again, and nothing else: the full history is track,
  // pause, track.
  expect(await orders()).toEqual([track, 'EffectPause', track]);
});

walk('the playlist is chosen from all tracks; what isn’t saved is asked for', async ({ openApp, expect }) => {
  const { page, home, shoot } = await openApp({ path: 'music?entrypage=Play', size: 'small' });
  const track = (name: string) => page.getByRole('checkbox', { name: new RegExp(`^${name}`) });
  await button(page, 'Choose tracks').click();
  await page.getByRole('searchbox').fill('MARA');
  // The search for MARA leaves Low Tide but not Porch Swing. Neither title contains it, so more
  // than the title is searched.
  await track('Low Tide').click();
  expect(await track('Porch Swing').count()).toBe(0);
  await page.getByRole('searchbox').fill('');
  // Porch Swing is in the playlist already, so this click takes it out, while the one on Low Tide
  // added a track. The check after saving expects both changes.
  await track('Porch Swing').click();
  await shoot('library');
  await home.behave('999999999', { answer: 'ERR' });
  await button(page, 'Save').click();
  // A refused save must keep the changes. Leaving then brings up the question, and after Stay the
  // same selection can be saved once the refusal is lifted.
  await failure(page).waitFor();
  await button(page, 'Dismiss').click();
  await button(page, 'Back').click();
  await answer(page, 'Stay');
  await home.behave('999999999', {});
  await button(page, 'Save').click();
  await button(page, 'Low Tide').waitFor();
  expect(await button(page, 'Porch Swing').count()).toBe(0);

  // What plays goes on, and can be stopped, though the playlist has lost it.
  await button(page, 'Low Tide').click();
  await button(page, 'Stop').waitFor();
  await button(page, 'Choose tracks').click();
  await button(page, 'Clear All').click();
  await button(page, 'Save').click();
  await page.getByText('The playlist is empty.').waitFor();
  // With the playlist empty, Stop is still there for the track that plays. The button to choose
  // tracks appears after it is pressed.
  await button(page, 'Stop').click();
  await button(page, 'Choose Tracks').waitFor();
});

walk('the older interface: speakers and tracks on the card; the system is let go', async ({ openApp, expect }) => {
  const { page, home, shoot } = await openApp({ size: 'tablet' });
  await home.switchTheme('modern');
  const card = page.getByRole('group', { name: 'Entertainment' });
  await card.getByRole('button', { name: 'Speakers' }).click();
  const kitchen = page.getByRole('switch', { name: 'Kitchen' });
  await expect.poll(() => kitchen.getAttribute('aria-busy')).not.toBe('true'); // the speaker has told how it is
  await kitchen.click();
  await expect.poll(async () => speaker.read(await home.row(HUB, '19', 'RINCON0102')).playState).toBe('PLAY');
  // The speaker has a switch and a button of the same name: the switch started it, and the button
  // selects it as the place where music plays.
  await button(page, 'Kitchen').click();
  await page.getByRole('radio', { name: 'Kitchen', checked: true }).waitFor();
  await card.getByRole('button', { name: 'Playlist' }).click();
  await button(page, 'Slow Train Home').first().click();
  await page.getByRole('radio', { name: 'This Device', checked: true }).waitFor();
  await shoot('old-music');

  // The lamps follow what plays, until it's stopped.
  const sent = async (name: string) => (await home.calls()).filter(([command]) => command === name);
  // More than one call shows that the lamps are being driven on and on, not set once.
  await expect.poll(async () => (await sent('playMusicLights')).length).toBeGreaterThan(1);
  await button(page, 'Stop').last().click();
  await expect.poll(async () => (await sent('playLocalMusic')).at(-1)?.[2]).toBe('EffectPause');
  // Asks the home for the lamps that follow music and takes the first row, whose first three
  // values are its address. Setting its Fx to 0 leaves no music light, which the card must then
  // say.
  const [lamp = []] = await home.query(['MusicLights', '']);
  const [uid = '', group = '', idx = ''] = lamp;
  await home.patch(uid, group, idx, { Fx: '0' });
  await card.getByRole('button', { name: 'Lights' }).click();
  await page.getByText('Music light not set').waitFor();
  await button(page, 'Choose Lights').click();
  await page.getByRole('heading', { name: 'Lights' }).waitFor();
  await card.getByRole('button', { name: 'Connect' }).click();
  await button(page, 'SONOS').click();
  await button(page, 'Remove Sonos').click();
  await button(page, 'Yes').click();
  // The removal is checked in the home itself: its query for speakers has to come back empty, not
  // just the card.
  await expect.poll(() => home.query(['Speakers', ''])).toEqual([]);
});
