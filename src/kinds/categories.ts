/** The categories of devices: what each is called, and how its page lists the kinds that belong to it. */
import { brand } from '../brand/brand';
import type { CategoryKey } from '../control/kind';
import { IsWallController } from '../platform/device';
import { camera, component, face, type Row, type TypeCode } from '../protocol';
import { kindOf, kinds } from '.';

interface Category {
  /** In the list of categories. */
  title: string;
  /** Over its page, where that is shorter. */
  header?: string;
  /** Types of the rows that name a hub's part of the page: by default its device system. */
  systems?: readonly TypeCode[];
  /** What every system has: it doesn't make the category one of the site's. */
  unmarked?: readonly TypeCode[];
  /** A system without members is enough. */
  countsSystems?: true;
  /** Nothing of it can be pinned to the home. */
  staysOff?: true;
  /** Over all lines, in place of the systems' names. */
  heading?: string;
  /** What a search looks at; by default the name. */
  searched?(row: Row): string;
}

const typeOf = (row: Row) => component.read(row).Type;
const isOfType = (row: Row, types: readonly string[]) => types.includes(typeOf(row));
const securityName = (row: Row) => (typeOf(row) === 'Security' ? component : camera).read(row).name;

const DEVICES: readonly TypeCode[] = ['Devices'];

/** Categories that the list leaves out: only other pages lead there. */
type Unlisted = 'SecurityFace';

/** The categories that people choose from, in the order of the list. */
const listed = {
  Airconditioning: {
    title: 'Airconditioning',
    systems: ['Aircon'],
    unmarked: ['Wendex'],
    countsSystems: true,
  },
  HotWater: { title: 'Hot Water', header: 'HotWater', heading: 'Hot Water' },
  Lights: { title: 'Lights' },
  Irrigation: { title: 'Irrigation', systems: ['Irrigation'] },
  Garage: { title: 'Garage Door', header: 'Garage' },
  Plugs: { title: 'Smart Power', header: 'Plugs' },
  Blinds: { title: 'Blinds & Curtains', header: 'Blinds' },
  Doors: { title: 'Door Locks', header: 'Doors' },
  TempCtrl: { title: 'Temp Controller' },
  Security: {
    title: 'Security',
    systems: ['Security'],
    unmarked: ['SECSENSORS'],
    searched: securityName,
  },
  Power: { title: 'Power Monitor', header: 'Power', systems: ['Monitor'] },
  Switch: { title: 'Wall Switch', header: 'Switch', staysOff: true },
  Sensor: {
    title: 'Sensors',
    header: 'Sensor',
    systems: ['Aircon', 'Devices'],
    unmarked: ['RetAirTemp'],
    staysOff: true,
  },
  Bridge: { title: `${brand.brandName} Hub`, header: 'Hub', heading: `${brand.brandName} Hub`, staysOff: true },
  Tablet: { title: 'Wall Controller', header: 'Tablet', heading: '', staysOff: true },
  FMRadio: { title: 'FM Radio', searched: securityName, staysOff: true },
} satisfies Record<Exclude<CategoryKey, Unlisted>, Category>;

const all: Readonly<Record<CategoryKey, Category>> = {
  ...listed,
  SecurityFace: {
    title: 'Faces',
    heading: 'Profile',
    searched: (row) => face.read(row).searchName,
  },
};

const isKey = (key: string): key is CategoryKey => Object.hasOwn(all, key);
export const categoryOf = (key: string): Category | undefined => (isKey(key) ? all[key] : undefined);

const typesOf = (key: string) =>
  kinds.flatMap(({ category, isSystem, types }) => (category === key && !isSystem ? types : []));
const isThere = (row: Row): boolean => kindOf(row)?.isThere?.(row) ?? true;

/** Wall tablets are no devices of the home, and a camera's door contact has two rows. */
const unlisted: readonly TypeCode[] = ['Tablet', 'ReedBosma'];
/** Whether the list of all devices has it. */
export const isDevice = (row: Row): boolean => isThere(row) && !isOfType(row, unlisted);

/** The keys of the categories that the site has something of. */
export function checkListCategories(rows: readonly Row[]): ReadonlySet<string> {
  const present = Object.entries<Category>(listed).filter(([key, { systems = [], countsSystems, unmarked = [] }]) => {
    const marks = [
      ...typesOf(key).filter((type) => !unmarked.some((each) => each === type)),
      ...(countsSystems ? systems : []),
    ];
    return rows.some((row) => isOfType(row, marks) && isThere(row));
  });
  return new Set(present.map(([key]) => key));
}

/** A radio can only be heard at the wall. */
export const listedCategories = Object.keys(listed)
  .filter(isKey)
  .filter((key) => key !== 'FMRadio' || IsWallController);

/** The rows that a category's page is about. */
export function rowsOf(key: string, rows: readonly Row[]): readonly Row[] {
  const { systems = DEVICES } = categoryOf(key) ?? {};
  const wanted = [...systems, ...typesOf(key)];
  return rows.filter((row) => isOfType(row, wanted) && isThere(row));
}

/** Wall tablets have ids of their own range, and no name. */
const nameOfHub = (uid: string) => (Number(uid) > 900_000_000 ? 'Pellar Controller' : uid);

/** How its page is divided: by hub under the system's name, unless it has headings of its own. */
export function groupingOf(key: string, rows: readonly Row[]) {
  const { systems = DEVICES, heading, searched } = categoryOf(key) ?? {};
  const names = new Map(rows.filter((row) => isOfType(row, systems)).map((row) => [row[0], row]));
  const nameOfSystem = (uid: string) => component.read(names.get(uid)).name;
  return {
    groupOf: ([uid = '']: Row) => heading ?? uid,
    titleOf: (group: string) => heading ?? (nameOfSystem(group) || nameOfHub(group)),
    /** Systems that belong to other categories only give their names. */
    hasCell: (row: Row) => kindOf(row)?.category === key && (kindOf(row)?.isListed?.(row) ?? true),
    searched,
  };
}
