/*
 * Puts together the JSON text that goes out with the event of a sign-in. It gathers the user's
 * record, the hubs and the locations from the home's rows, and asks `statusOf` how the account
 * stands. It only reads, so the token and the rows of the account must be in place before it is
 * called.
 */
import { accessibleSystem, defaultUser, type Row } from '../../protocol';
import type { Home } from '../home';
import { storedSite } from '../storedSite';
import { statusOf } from './people';

/**
 * The order counts: each name takes the link at the same position in the user's record.
 */
const linkNames = ['HomeKit', 'GoogleAx', 'Alexa', 'IFTTT', 'SamsungSt'];
const HOME_OWNER = 1;
const INVITED = -1;

function spaceOf(row: Row) {
  const { digit1, digit2, name, systems, pinnedComps, pinnedScenes } = storedSite.read(row);
  return {
    SiteId: digit1 + digit2,
    SiteName: name,
    SiteConfig: {
      Systems: systems.join(),
      PinnedDevs: pinnedComps.join(),
      PinnedScenes: pinnedScenes.join(),
    },
  };
}

/** Each account has its own. */
const idOf = (email: string) =>
  String(Array.from(email.toLowerCase()).reduce((id, sign) => (31 * id + sign.charCodeAt(0)) % 100_003, 0));

/** What the cloud says of the account at each sign-in. */
export function loginProfile(home: Home): string {
  const { email, token, installerCode, firstName, lastName, address, suburb, state, country, links } = defaultUser.read(
    home.user,
  );
  // A hub without access is left out, unless its owner mark says that this account is invited to
  // it.
  const hubs = home.rows
    .list('access')
    .map(accessibleSystem.read)
    .filter(({ access, infoJson }) => access || infoJson.Owner === INVITED);
  const spaces = home.rows.list('site').map(spaceOf);

  // The installer's code doubles as the type: "204817" gives 204817, while "" or "4" gives 1.
  // Without hubs `GetBrgProf` is missing altogether, whereas `GetSpaceProf` is there even without
  // locations, as an empty object.
  return JSON.stringify({
    LoginUsr: {
      AccessToken: token,
      GetUsrProf: {
        Status: statusOf(home, email),
        Type: Number(installerCode) > 100_000 ? Number(installerCode) : HOME_OWNER,
        ID: idOf(email),
        Logo: '',
        Email: email,
        FirstName: firstName,
        LastName: lastName,
        Address: address,
        Suburb: suburb,
        State: state,
        Country: country,
        Links: Object.fromEntries(linkNames.map((name, index) => [name, links[index] ? '1' : '0'])),
      },
      ...(hubs.length > 0 && {
        GetBrgProf: hubs.map(({ uid, name, infoJson }) => ({
          VorInthDeviceUId: uid,
          DeviceName: name,
          Owner: infoJson.Owner ?? 0,
        })),
      }),
      GetSpaceProf: spaces.length > 0 ? { Me: spaces } : {},
    },
  });
}
