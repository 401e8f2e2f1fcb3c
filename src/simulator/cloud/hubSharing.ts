/** Who may use which hub: links, invitations, people who share. */
import { accessibleSystem, defaultUser } from '../../protocol';
import { texts } from '../../protocol/codecs';
import { events } from '../../protocol/events';
import { shareEntry } from '../../protocol/texts/shareEntry';
import type { Home, Service } from '../home';
import { isLocal, linkOf } from '../queries/hubs';
import { isOthers, ownerName, ownerOf, setOwner } from './ownership';

type Entry = ReturnType<typeof shareEntry.read>;

/** The owner reads the message, and agrees. */
const APPROVAL = 20_000;

/** The key under which a hub's share list is kept. */
export const sharingKey = (uid: string) => `sharing_${uid}`;
/**
 * The counterpart of the reading in `entriesOf`; both must use the same codecs, or a kept list
 * can't be read back.
 */
export const writeSharing = (entries: readonly Entry[]) => texts.write(entries.map(shareEntry.write));

/**
 * Nothing is found for a hub that this home doesn't know; most callers take that as a reason to
 * stop.
 */
const accessTo = ({ rows }: Home, uid: string) => rows.find(uid, 'access');
const isLinked = (home: Home, uid: string) => accessibleSystem.read(accessTo(home, uid) ?? []).access !== 0;

/**
 * Capitals don't count. It asks for no more than an e-mail, so it also fits the user's own record,
 * as in `shutOut`.
 */
const isOf = (email: string) => (entry: Pick<Entry, 'email'>) => entry.email.toLowerCase() === email.toLowerCase();

/** The owner comes first, and whoever looks at the list shares the hub. */
function entriesOf(home: Home, uid: string): Entry[] {
  // This only reads: the list made up here is kept once `share` writes it. A kept list wins, with
  // the present account put at its end if it isn't in it. Without one, another's hub gives the
  // owner and this account, and any other hub this account alone.
  const { firstName, lastName, email } = defaultUser.read(home.user);
  const me: Entry = { firstName, lastName, id: `me ${email}`, status: '2', email };
  const kept = texts.read(home.keys.get(sharingKey(uid))).map(shareEntry.read);
  if (kept.length > 0) return kept.some(isOf(email)) ? kept : [...kept, me];
  const owner: Entry = { firstName: '', lastName: '', id: 'owner', status: '2', email: ownerOf(home, uid) };
  return isOthers(home, uid) ? [owner, me] : [me];
}

function share(home: Home, uid: string, entries: readonly Entry[]) {
  home.keys.set(sharingKey(uid), writeSharing(entries));
  // Status "1" is somebody who still waits, "2" somebody who is in. One waiting guest among three
  // people gives "1", three people who are all in give "2", and a single person gives "0".
  const somebodyWaits = entries.some(({ status }) => status === '1');
  const waiting = somebodyWaits ? '1' : entries.length > 1 ? '2' : '0';
  const row = accessTo(home, uid);
  if (row) home.rows.patch(row, { 'infoJson.HasWaitinglist': waiting });
}

/** Whoever has asked for it is let in; others are invited. */
const invite = (home: Home, uid = '', email = ''): void => {
  const entries = entriesOf(home, uid);
  // A known e-mail gets status "2" and the list keeps its length; an unknown one is added with
  // status "1". Inviting the same guest a second time therefore lets them in.
  const known = entries.some(isOf(email));
  const guest: Entry = { firstName: '', lastName: '', id: `${home.clock.now()}`, status: '1', email };
  const letIn = entries.map((entry) => (isOf(email)(entry) ? { ...entry, status: '2' as const } : entry));
  share(home, uid, known ? letIn : [...entries, guest]);
};

/** What is in the house stays to be found. */
function loseAccess(home: Home, uid: string) {
  // A local hub keeps its row with access and ownership set to 0, so it can be linked again;
  // others are removed altogether.
  const row = accessTo(home, uid);
  if (!row) return;
  if (isLocal(linkOf(home, uid))) home.rows.patch(row, { access: '0', owned: '0', 'infoJson.Owner': '0' });
  else home.rows.removeHub(uid);
}

/** People may take themselves off the list. */
const shutOut: Service = (home, uid = '', email = '') => {
  const others = entriesOf(home, uid).filter((entry) => !isOf(email)(entry));
  // The list is written first because `share` also patches the hub's row, which `loseAccess` may
  // remove.
  share(home, uid, others);
  if (isOf(email)(defaultUser.read(home.user))) loseAccess(home, uid);
};

const view: Service = (home, uid = '') =>
  home.emit(
    'onRecvSharedDevicesSuccessfully',
    events.onRecvSharedDevicesSuccessfully.write({ DevShareAcct: entriesOf(home, uid) }),
  );

/**
 * Taking somebody off and rejecting a request are the same step: the entry goes, whatever its
 * status.
 */
const shareOperations: Readonly<Record<string, Service>> = { View: view, Add: invite, Del: shutOut, Rej: shutOut };

/**
 * Writes the ownership in two places: the row, which the login profile reads, and the owner's key,
 * which `ownerOf` asks first. It doesn't ask whose the hub was.
 */
function link(home: Home, uid: string) {
  const row = accessTo(home, uid);
  if (!row) return;
  home.rows.patch(row, { access: '1', owned: '1', 'infoJson.Owner': '1' });
  setOwner(home, uid, defaultUser.read(home.user).email);
}

/**
 * Gives access without ownership; the owner's key stays as it is. The row is looked up anew, since
 * the hub may have gone while the approval was under way.
 */
function letIn(home: Home, uid: string) {
  const row = accessTo(home, uid);
  if (row) home.rows.patch(row, { access: '1', 'infoJson.Owner': '0' });
}

/** Tells of hubs found whether they are free, this account's own, unknown, or else who owns them. */
const check: Service = (home, uids = '') => {
  // The order of the tests matters. A guest's hub belongs to somebody else but is linked, so it
  // must give "Me" before the owner is asked for. Only for another's hub that isn't linked does
  // the status hold the owner's e-mail.
  const found = uids.split('|').map((uid) => {
    const row = accessTo(home, uid);
    if (!row) return { uid, status: 'NotExist', name: '' };
    if (isLinked(home, uid)) return { uid, status: 'Me', name: '' };
    if (!isOthers(home, uid)) return { uid, status: 'OK', name: '' };
    const owner = ownerOf(home, uid);
    return { uid, status: owner, name: ownerName(owner) };
  });
  home.emit('onRecvVerifiedScanDevices', events.onRecvVerifiedScanDevices.write({ VeriScanDev: found }));
};

const linkOperations: Readonly<Record<string, Service>> = {
  Link(home, uids = '') {
    const wanted = uids.split(',');
    // All are tested before any is linked, so one hub of somebody else's leaves the whole request
    // without effect. The uids are parted by commas here, but by "|" in `check`.
    if (wanted.some((uid) => isOthers(home, uid))) return 'ERR';
    for (const uid of wanted) link(home, uid);
    home.emit('onLinkDevicesSuccessfully', 'Link Successfully');
  },
  Unlink(home, uid = '') {
    if (!accessTo(home, uid)) return 'ERR';
    // Only an owner who leaves sets the hub free; when a guest leaves, it stays with its owner.
    if (!isOthers(home, uid)) setOwner(home, uid, '');
    loseAccess(home, uid);
    home.emit('onUnlinkDeviceSuccessfully', uid);
  },
  Check: check,
  Query: check,
  Invite(home, uidsAndEmail = '') {
    // The comma parts the hubs from the e-mail, and "|" parts the hubs: "a|b,mail" invites the
    // same person to a and to b.
    const [uids = '', email = ''] = uidsAndEmail.split(',');
    for (const uid of uids.split('|')) invite(home, uid, email);
  },
  Accept: letIn,
  // The two parts become the uid and the e-mail of `shutOut`, so this takes one hub at a time.
  Revoke: (home, uidAndEmail = '') => shutOut(home, ...uidAndEmail.split(',')),
  UpdtHwList: () => {},
};

/**
 * The first argument picks the operation; one that isn't in the table does nothing and gives no
 * answer.
 */
export const hubSharing: Readonly<Record<string, Service>> = {
  manageShareAccounts: (home, operation = '', ...args) => shareOperations[operation]?.(home, ...args),
  manageLinkedDevices: (home, operation = '', ...args) => linkOperations[operation]?.(home, ...args),

  queryHomeKitCode(home, _email, uid = '') {
    const row = accessTo(home, uid);
    if (row) home.rows.patch(row, { 'infoJson.HomeKitCode': '482-91-736' });
  },
  reqDeviceAccess(home, uid = '') {
    if (!accessTo(home, uid)) return home.emit('onBridgeNeverConnectedServer');
    // Another's hub has to wait for its owner: the event tells so at once, and access follows
    // after 20 seconds. A hub that belongs to nobody is taken straight away.
    if (isOthers(home, uid) && !isLinked(home, uid)) {
      // The uid in the name tells the requests for different hubs apart.
      home.clock.after(APPROVAL, () => letIn(home, uid), `approval ${uid}`);
      return home.emit('onWaitOwnerApproval');
    }
    link(home, uid);
    home.emit('onTakeBridgeOwnership');
  },
};
