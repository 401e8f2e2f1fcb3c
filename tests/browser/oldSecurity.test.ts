/** Under the security card of the older interface: cameras, what was noticed, faces, and all garage doors. */
import { type App, button, walk } from './walk';

const HUB = 'a1b2c3d4e';

/** The security card, after the interface has changed. */
async function cardOf({ page, home }: App) {
  // What is returned is a locator, which looks the card up again at each use. It therefore stays
  // good after pages have been opened and left.
  await home.switchTheme('modern');
  return page.getByRole('group', { name: 'Security', exact: true });
}

walk('events by day lead to what was recorded; faces can be added', async ({ openApp, expect }) => {
  const app = await openApp({ size: 'small' });
  const { page, shoot } = app;
  const card = await cardOf(app);
  await card.getByRole('button', { name: 'Event, new' }).click();
  await page.getByRole('heading', { name: 'Yesterday' }).waitFor();
  // Opening the list takes the "new" off its label. Without exact, "Event" would also match
  // "Event, new", and the wait would prove nothing.
  await card.getByRole('button', { name: 'Event', exact: true }).waitFor();
  await shoot('old-events');
  await page.getByRole('button', { name: /^Detected Kim, Driveway/ }).click();
  await page.getByRole('img', { name: 'Picture of Driveway' }).waitFor();
  await page.goBack();

  // Two cameras have seen what the garage door did.
  await page.getByRole('button', { name: /^Opened, Garage Door/ }).click();
  await page.getByRole('img', { name: 'Picture of Driveway' }).waitFor();
  await shoot('old-door-event');
  await button(page, 'Previous camera').click();
  await page.getByRole('img', { name: 'Picture of Front Door' }).waitFor();
  await button(page, 'Garage Door').click();
  await button(page, 'Close').waitFor();
  // One step back from the door's own page, one from the event.
  await page.goBack();
  await page.goBack();

  await card.getByRole('button', { name: 'Faces' }).click();
  await button(page, 'Add Face').click();
  await button(page, 'Take Picture').waitFor();
  await page.goBack();
  await card.getByRole('button', { name: 'Pair' }).click();
  await button(page, 'Centurion Garage').click();
  await page.getByRole('heading', { name: 'Link Centurion Garage Door' }).waitFor();
  // Looked at only after the heading is there; before that it could still be the address of the
  // page before.
  expect(page.url()).not.toContain('Token');
});

walk(
  'the hub’s garage door and the vendor’s stand in one list; one without a link says so',
  async ({ openApp, expect }) => {
    const app = await openApp();
    const { page, home, shoot } = app;
    const card = await cardOf(app);
    await card.getByRole('button', { name: 'Garage Doors, Closed' }).click();
    // A row has two controls: this switch moves the door, while the button leads to its page. In
    // "Open Carport Door, Closing" the first word belongs to the button, and the state follows the
    // comma.
    const carport = page.getByRole('switch', { name: 'Carport Door' });
    await button(page, 'Open Garage Door, Closed').waitFor();
    await carport.click();
    await button(page, 'Open Carport Door, Opening').waitFor();
    // "Opening" has to be seen before the time is moved on, as 20 seconds bring the door to its
    // end.
    await home.advance(20_000);
    await button(page, 'Open Carport Door, Open').waitFor();
    // One open door is enough for the list to say "Open": the other was closed and hasn't been
    // touched.
    await card.getByRole('button', { name: 'Garage Doors, Open' }).waitFor();

    // It loses its link on the way.
    await carport.click();
    await button(page, 'Open Carport Door, Closing').waitFor();
    await home.patch(HUB, '31', '0', { online: '0' });
    await button(page, 'Open Carport Door, Offline').waitFor();
    await expect.poll(() => carport.isDisabled()).toBe(true);
    await shoot('old-garage');
    // Only the switch is disabled. The page still opens, and there each of the three buttons is
    // disabled as well.
    await button(page, 'Open Carport Door, Offline').click();
    for (const way of ['Open', 'Stop', 'Close']) {
      await button(page, way).waitFor();
      await expect.poll(() => button(page, way).isDisabled()).toBe(true);
    }
    await shoot('old-garage-offline');
  },
);

walk('a doorbell call takes the whole tablet, whatever camera was watched', async ({ openApp, expect }) => {
  const app = await openApp({ size: 'tablet' });
  const { page, home, shoot } = app;
  const card = await cardOf(app);
  await card.getByRole('button', { name: 'Camera' }).click();
  await button(page, 'Backyard').click();
  await page.getByRole('img', { name: 'Picture of Backyard' }).waitFor();
  // Rings while another camera is open, so the picture has to change from Backyard to Front Door.
  await home.ring();
  await button(page, 'Answer').click();
  const picture = page.getByRole('img', { name: 'Picture of Front Door, somebody speaks' });
  await picture.waitFor();
  // The width tells the two layouts apart: above 1200 the picture fills the tablet, below 700 it
  // stands beside something else. It is polled because the layout follows the press; a picture
  // without a box gives undefined, which fits neither.
  await expect.poll(async () => (await picture.boundingBox())?.width).toBeGreaterThan(1200);
  await shoot('old-call');
  // Leaves the full screen but not the call: the same picture, with somebody speaking, is measured
  // again.
  await button(page, 'Close').click();
  await expect.poll(async () => (await picture.boundingBox())?.width).toBeLessThan(700);
  await button(page, 'Full Screen').click();
  await button(page, 'Hang Up').last().click();
  // After the call the camera that was watched before is back.
  await page.getByRole('img', { name: 'Picture of Backyard' }).waitFor();
});
