/*
 * Checks which place placeOf names for a component's row, given the selected site, the list of
 * sites and the installer's code. Small helpers build the rows and the partial states, and each
 * case is laid over the initial app state before placeOf reads it.
 */
import { expect, test } from 'vitest';

import { ACCOUNT, DEMO_HUB, DEMO_SITE, INSTALLER_SITE, type Row, START_SITE, site } from '../../../src/protocol';
import { initialAppState } from '../../../src/state/app';
import { placeOf } from '../../../src/state/site';

const HUB = 'a1b2c3d4e';
const OTHER = 'b7c9d0e1f';
/**
 * The first two parts of the row are the digits of the id: '91' becomes '9' and '1'.
 */
const siteRow = (id: string, ...systems: string[]) => site.write({ systems }, [id[0] ?? '', id[1] ?? '', '0', '0']);
const at = (selectedsiteid: string, ...sitelist: Row[]) => ({ selectedsiteid, lastSite: selectedsiteid, sitelist });
const installer = (...systems: string[]) => ({
  ...at(INSTALLER_SITE, siteRow(INSTALLER_SITE, ...systems)),
  installerCode: '204817',
});
const lamp = [HUB, '4', '0'];

// The hub's own location comes before the chosen one: the lamp's hub stands in 91, so 91 is found
// although 92 is selected. An installer's site without hubs takes the lamp in, one that names
// another hub does not.
test.each([
  ['at its location, whichever is chosen', lamp, at('92', siteRow('91', HUB), siteRow('92', OTHER)), '91'],
  ['at its hub, which stands in none', lamp, at('92', siteRow('92', OTHER)), HUB],
  ['at its hub where nobody is signed in', lamp, at(START_SITE), HUB],
  ['nowhere until the locations are known', lamp, at(''), ''],
  ['with the installer who works on it', lamp, installer(HUB), INSTALLER_SITE],
  ['with an installer whose site names no hub', lamp, installer(), INSTALLER_SITE],
  ['at its hub, beside those an installer works on', lamp, installer(OTHER), HUB],
  ['of a scene of the account', [ACCOUNT, '33', '0'], at('91', siteRow('91', HUB)), '91'],
  ['of a recipe', ['r1041', '25', '0'], at('91', siteRow('91', HUB)), '91'],
  ['in the demo', [DEMO_HUB, '1', '0'], at(DEMO_SITE, siteRow('91', HUB)), DEMO_SITE],
])('where the neighbours of a component are found: %s', (_, row, app, place) => {
  expect(placeOf(row)({ ...initialAppState, ...app })).toBe(place);
});
