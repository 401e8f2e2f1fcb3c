/**
 * What the app's library holds of the hubs, and of the account's scenes and recipes: each row as it was last read, until a
 * request has it read anew. What else belongs to the account, or to this device, it always has as it is.
 */

import { entertainmentSystem, globalScene, type Row } from '../protocol';
import { common } from '../protocol/family';
import { CLOUD, type ReadRows } from './home';
import type { Place } from './layouts';
import { Store } from './store';

const RECIPES = 'recipe';
const [ROOM] = common.roomId;

/** Whether the app shows a system is kept by the phone. */
const OF_PHONE = 'visible';

/** The account's own scenes and recipes come from the cloud, and are asked for as well; so is what played last. */
const ofCloud = [globalScene.group, entertainmentSystem.group, RECIPES];
const isAskedFor = (uid: string, group: string) => (uid === CLOUD ? ofCloud.includes(group) : /^\d/.test(group));

export class HeldRows implements ReadRows {
  private readonly copies = new Store();
  /** The hubs of which there are copies: those where something has changed since all of it was read. */
  private readonly copied = new Set<string>();

  /** `told` gives a row as its hub tells it now. */
  constructor(
    private readonly hubs: Store,
    private readonly told: (place: Place, row: Row) => Row,
  ) {
    hubs.beforeChange = (uid) => this.copy(uid);
    hubs.onPut = (place, row) => this.follow(place, row);
    hubs.onMoved = (uid) => {
      for (const each of uid === undefined ? [...this.copied] : [uid]) {
        this.copied.delete(each);
        this.copies.removeHub(each);
      }
    };
  }

  get version(): number {
    return this.hubs.version + this.copies.version;
  }

  find = (uid: string, sub: string, idx = '0'): Row | undefined => this.at(uid, sub).find(uid, sub, idx);
  list = (sub: string, uid?: string): readonly Row[] =>
    uid === undefined
      ? [...this.hubs.uids()].flatMap((each) => this.list(sub, each))
      : this.at(uid, sub).list(sub, uid);
  get = (row: Row, field: string): string => (field === OF_PHONE ? this.hubs : this.storeOf(row)).get(row, field);

  /** Has the rows of a group read anew from their hub, or one of them. */
  renew = (uid: string, group: string, idx?: string): void => {
    if (!this.copied.has(uid) || !isAskedFor(uid, group)) return;
    const indexes = idx === undefined ? [this.copies, this.hubs].flatMap((store) => store.indexes(uid, group)) : [idx];
    for (const each of new Set(indexes)) this.read([uid, group, each]);
  };

  private read(place: Place): void {
    const row = this.hubs.find(...place);
    const held = this.copies.find(...place);
    if (row) this.copies.keep(place, this.told(place, row));
    else if (held) this.copies.remove(held);
    const key = place.join('_');
    const settings = this.hubs.settingsAt(key);
    if (settings !== this.copies.settingsAt(key)) this.copies.setSettings(key, settings ?? {});
  }

  /** Before a hub changes for the first time. */
  private copy(uid: string): void {
    if (this.copied.has(uid)) return;
    this.copied.add(uid);
    for (const group of this.hubs.groupsOf(uid)) this.renew(uid, group);
  }

  /** Rooms belong to the account: where something stands is known at once. */
  private follow(place: Place, row: Row): void {
    const held = this.copies.find(...place);
    if (held && place[1] !== RECIPES && held[ROOM] !== row[ROOM])
      this.copies.keep(place, [...held.slice(0, ROOM), row[ROOM] ?? '', ...held.slice(ROOM + 1)]);
  }

  /** Whether the row is as its hub has told it, and not as it is there. */
  isCopy = (row: Row): boolean => this.copies.holds(row);
  placeOf = (row: Row): Place => this.storeOf(row).placeOf(row);

  private storeOf = (row: Row): Store => (this.copies.holds(row) ? this.copies : this.hubs);
  private at = (uid: string, group: string): Store =>
    this.copied.has(uid) && isAskedFor(uid, group) ? this.copies : this.hubs;
}
