/*
 * Renders the body of the home and compares the labels of its buttons with what a case expects.
 * Two devices on two hubs and a scene on the first are built once for all cases. Each case fills
 * the home's lists and the app's state before it renders, so that the body finds them from the
 * start.
 */
import { screen } from '@testing-library/react';
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';

import { MainBody } from '../../../../src/life/home/MainBody';
import { type Row, room, site, usableSystem } from '../../../../src/protocol';
import * as part from '../../../../src/simulator/households/parts';
import { initialAppState, useApp } from '../../../../src/state/app';
import { fakeHome } from '../../data/fakeHome';
import { newHub, only, showComponent } from '../../frames/lists/showComponent';
import { phone, resizeWindow, settle } from '../../widgets/show';

beforeAll(() => resizeWindow(phone));
afterAll(() => resizeWindow());
afterEach(() => {
  vi.restoreAllMocks();
  // The app's state is shared between tests, so the chosen site has to be cleared after each.
  useApp.setState(initialAppState);
});

const [house, flat] = [newHub(), newHub()];
const lamp = only(part.device(house, { name: 'Lamp', Type: 'CACD' }));
const heater = only(part.device(flat, { name: 'Heater', Type: 'CGPO' }));
const dinner = only(part.deviceFavourites(house, { name: 'Dinner' }));
/**
 * A room's number is its place in this list, so Study is number 2 of site 91, which the first case
 * pins as '9102'.
 */
const rooms = ['', 'Kitchen', 'Study'].map((name, number) => room.write({ name }, ['91', String(number), '0', '0']));
const system = usableSystem.write({ siteId: '91' });

interface Case {
  what: string;
  site?: Parameters<typeof site.write>[0];
  selectedSys?: Row;
  pinned?: Row[];
  scenes?: Row[];
  shown: string[];
}

// With onlySelected the lamp goes, being on the other hub, yet the scene Dinner stays although it
// isn't on the selected hub either. Without a selected system nothing is held back.
test.each<Case>([
  {
    what: 'scenes, devices and the pinned rooms',
    site: { pinnedRooms: ['9102'] },
    shown: ['Pin a scene', 'Dinner', 'Pin a device', 'Lamp, Light', 'Heater, Smart Plug', 'Study'],
  },
  { what: 'no scenes', site: { hideScenes: true }, shown: ['Pin a device', 'Lamp, Light', 'Heater, Smart Plug'] },
  {
    what: 'only what belongs to the shown system',
    site: { onlySelected: true },
    selectedSys: heater,
    shown: ['Pin a scene', 'Dinner', 'Pin a device', 'Heater, Smart Plug'],
  },
  {
    what: 'everything while no system is shown',
    site: { onlySelected: true },
    shown: ['Pin a scene', 'Dinner', 'Pin a device', 'Lamp, Light', 'Heater, Smart Plug'],
  },
  { what: 'how to begin', pinned: [], scenes: [], shown: ['Pin a scene', 'Pin a device'] },
])(
  'the home shows $what',
  async ({ site: values = {}, selectedSys, pinned = [lamp, heater], scenes = [dinner], shown }) => {
    const home = fakeHome(lamp, heater, dinner);
    home.lists = { PinnedComps: pinned, PinnedScenes: scenes, PinnedRooms: rooms, SiteUsableSys: [system] };
    // The address parts '9' and '1' together make the selected id '91'.
    useApp.setState({ selectedsiteid: '91', sitelist: [site.write({ name: 'Home', ...values }, ['9', '1'])] });
    showComponent(<MainBody selectedSys={selectedSys} />);
    await settle();
    // The whole list is compared in order, so a button too many fails as well.
    expect(screen.getAllByRole('button').map((button) => button.getAttribute('aria-label'))).toEqual(shown);
  },
);
