import { acSystem, type Row, vrfUnit } from '../protocol';
import { sameTexts } from '../values/lists';
import type { Rows } from './home';
import { layoutOf, type Place, placeOf, settingsFields } from './layouts';

type Texts = Readonly<Record<string, string>>;

/** What a component's settings layout shows besides its row, unless it was set. */
const usualSettings: Texts = { visible: '1', passwords: '||', lockCode: '', manualRunOrEnabled: '1' };

export class Store implements Rows {
  /** Grows with every change, so that whatever was worked out from the rows can be used until then. */
  version = 0;
  /** Hears of each change to a hub's rows before it happens. */
  beforeChange: (uid: string) => void = () => {};
  /** Hears of each row that was put in its place. */
  onPut: (place: Place, row: Row) => void = () => {};
  /** Hears of rows that come or go with whoever moves in, and with hubs: nobody needs to ask for these. */
  onMoved: (uid?: string) => void = () => {};

  private readonly groups = new Map<string, Map<string, Row>>();
  private readonly places = new WeakMap<Row, Place>();
  private readonly settings = new Map<string, Texts>();
  private readonly hubs = new Set<string>();

  /** Hears of each place where something changed; "" for stored keys. */
  onChange: (place: string) => void = () => {};
  watch: Rows['watch'] = (hear) => {
    this.hear = hear;
  };
  private hear = () => {};

  /** What stands in the house when somebody has just moved in, by place. */
  readonly furniture = new Map<string, Row>();
  private isMovingIn = false;

  uids = (): Iterable<string> => this.hubs;
  groupsOf = (uid: string): string[] =>
    [...this.groups.keys()].flatMap((key) => (key.startsWith(`${uid}_`) ? key.slice(uid.length + 1) : []));
  indexes = (uid: string, sub: string): string[] => [...(this.groups.get(`${uid}_${sub}`)?.keys() ?? [])];

  find = (uid: string, sub: string, idx = '0'): Row | undefined => this.groups.get(`${uid}_${sub}`)?.get(idx);

  list = (sub: string, uid?: string): readonly Row[] => {
    if (uid === undefined) return [...this.hubs].flatMap((hub) => this.list(sub, hub));
    return [...(this.groups.get(`${uid}_${sub}`)?.values() ?? [])];
  };

  now = (row: Row): Row => this.find(...this.placeOf(row)) ?? row;

  get = (row: Row, field: string): string => {
    const place = this.placeOf(row);
    const [index] = layoutOf(place, row).fields[field] ?? [];
    return (index === undefined ? this.setting(place, field) : row[index]) ?? '';
  };

  patch = (row: Row, fields: Texts): Row => {
    const place = this.placeOf(row);
    const held = this.find(...place);
    if (!held) return row;
    const layout = layoutOf(place, held);
    const changed = [...held];
    for (const [name, text] of Object.entries(fields)) {
      const [field = '', part] = name.split('.');
      const [index, codec] = layout.fields[field] ?? [];
      if (index === undefined) this.set(place, field, text);
      else changed[index] = part === undefined ? text : (codec?.replace?.(changed[index], part, text) ?? text);
    }
    return this.put(place, changed);
  };

  add = (row: Row): Row => this.put(placeOf(row), row);

  remove = (row: Row): void => {
    const place = this.placeOf(row);
    this.tellBefore(place);
    if (this.groups.get(`${place[0]}_${place[1]}`)?.delete(place[2])) this.changed(place);
  };

  removeHub = (uid: string): void => {
    for (const [key, group] of this.groups)
      if (key.startsWith(`${uid}_`)) for (const row of [...group.values()]) this.remove(row);
    this.onMoved(uid);
  };

  moveIn(furnish: () => void): void {
    this.isMovingIn = true;
    furnish();
    this.isMovingIn = false;
    this.onMoved();
  }

  /** What `change` gives, and the rows as they were before it replaced them, by place. */
  replacing<T>(change: () => T): readonly [result: T, before: ReadonlyMap<string, Row>] {
    const before = new Map<string, Row>();
    const outer = this.replaced;
    this.replaced = before;
    const result = change();
    this.replaced = outer;
    return [result, before];
  }
  private replaced: Map<string, Row> | undefined;

  /** Whether this very array stands in the store. */
  holds = (row: Row): boolean => {
    const place = this.places.get(row);
    return place !== undefined && this.find(...place) === row;
  };

  placeOf(row: Row): Place {
    return this.places.get(row) ?? placeOf(row);
  }

  private setting([uid, sub, idx]: Place, field: string): string {
    if (!(field in settingsFields)) throw new Error(`Rows of group ${sub} have no field ${field}`);
    return this.settings.get(`${uid}_${sub}_${idx}`)?.[field] ?? usualSettings[field] ?? '0';
  }

  settingsAt = (key: string): Texts | undefined => this.settings.get(key);

  setSettings(key: string, texts: Texts): void {
    this.settings.set(key, texts);
    this.touch(key);
  }

  private tellBefore([uid]: Place): void {
    if (!this.isMovingIn) this.beforeChange(uid);
  }

  touch(place = ''): void {
    this.version++;
    this.onChange(place);
    this.hear();
  }

  put(place: Place, row: Row): Row {
    const held = this.find(...place);
    const kept = this.keep(place, row);
    if (kept === held) return kept;
    this.onPut(place, row);
    this.mirror(place, row, !held);
    return row;
  }

  /** As `put`, for this row alone. */
  keep(place: Place, row: Row): Row {
    const [uid, sub, idx] = place;
    const held = this.find(...place);
    if (held && sameTexts(held, row)) return held;
    this.tellBefore(place);
    if (held && !this.replaced?.has(place.join('_'))) this.replaced?.set(place.join('_'), held);
    const group = this.groups.get(`${uid}_${sub}`) ?? new Map<string, Row>();
    this.groups.set(`${uid}_${sub}`, group);
    this.hubs.add(uid);
    group.set(idx, row);
    if (!held) this.sort(group, idx);
    this.places.set(row, place);
    this.changed(place);
    return row;
  }

  private set([uid, sub, idx]: Place, field: string, text: string): void {
    const key = `${uid}_${sub}_${idx}`;
    if (this.setting([uid, sub, idx], field) === text) return;
    this.tellBefore([uid, sub, idx]);
    this.setSettings(key, { ...this.settings.get(key), [field]: text });
  }

  private changed(place: Place): void {
    const key = place.join('_');
    if (this.isMovingIn) {
      const row = this.find(...place);
      if (row) this.furniture.set(key, row);
      else this.furniture.delete(key);
    }
    this.touch(key);
  }

  /** Keeps a group in the order of its indexes. */
  private sort(group: Map<string, Row>, added: string): void {
    const indexes = [...group.keys()];
    const before = indexes.at(-2);
    if (before === undefined || Number(before) <= Number(added)) return;
    const sorted = [...group].sort(([one], [other]) => Number(one) - Number(other));
    group.clear();
    for (const [idx, row] of sorted) group.set(idx, row);
  }

  /** Fan-coil unit 0 is the indoor unit that the AC system's row stands for: each shows what the other does. */
  private mirror([uid, sub, idx]: Place, row: Row, isNew: boolean): void {
    const isUnit = sub === vrfUnit.group;
    if (idx !== '0' || !(isUnit || sub === acSystem.group)) return;
    const twinGroup = isUnit ? acSystem.group : vrfUnit.group;
    const twin = this.find(uid, twinGroup);
    if (!twin) return;
    if (isUnit && isNew) {
      this.mirror([uid, twinGroup, idx], twin, false);
      return;
    }
    const shown = [...twin];
    for (const [unitField, systemField] of shared) {
      if (isUnit) shown[systemField] = row[unitField] ?? '';
      else shown[unitField] = row[systemField] ?? '';
    }
    this.put([uid, twinGroup, idx], shown);
  }
}

const shared: readonly (readonly [unit: number, system: number])[] = [
  [vrfUnit.at.On, acSystem.at.power],
  [vrfUnit.at.mode, acSystem.at.mode],
  [vrfUnit.at.fanSpeed, acSystem.at.fanSpeed],
  [vrfUnit.at.FCUSetpoint, acSystem.at.setpoint],
  [vrfUnit.at.temperature, acSystem.at.returnAirTemp],
  [vrfUnit.at.sleepTimer, acSystem.at.sleepTimer],
];
