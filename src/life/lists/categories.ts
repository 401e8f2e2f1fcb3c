/** The categories of devices: what each is called, which components belong to it, and how its page lists them. */
import { brand } from '../../brand/brand';
import { isRestarting } from '../../climate/acUnit';
import { isBypass } from '../../climate/zone';
import { IconNoFaceAndPlus } from '../../icons/life';
import { IsWallController } from '../../platform/device';
import { camera, component, face, INSTALLER_SITE, type Row, splitUnit, zone } from '../../protocol';
import type { EmptyPageProps } from '../../widgets/EmptyPage';
import type { Grouping } from './sections';

export interface Category {
  /** In the list of categories. */
  title: string;
  /** Over its page, where that isn't the key. */
  header?: string;
  types: readonly string[];
  /** Types of the rows that name a hub's part of the page. */
  systems?: readonly string[];
  /** The systems also have a line of their own. */
  listsSystems?: boolean;
  /** One of these makes the category one of the site's; by default, one of `types`. */
  marks?: readonly string[];
  /** False for a row that stands for nothing: a free place. */
  isThere?(row: Row): boolean;
  /** False for a row without a line of its own. */
  hasCell?(row: Row): boolean;
  /** Over all lines, in place of the systems' names. */
  heading?: string;
  searched?(row: Row): string;
  empty?: EmptyPageProps;
}

const hasClimateCell: Readonly<Record<string, (row: Row) => boolean>> = {
  Aircon: (row) => !isRestarting(row),
  ZONE: (row) => !isBypass(row) || zone.read(row).roomId === INSTALLER_SITE,
  VRFFCU: ([, , idx]) => Number(idx) !== 0, // the AC system's own line stands for the first unit
};

const typeOf = (row: Row) => component.read(row).Type;
const securityName = (row: Row) => (typeOf(row) === 'Security' ? component : camera).read(row).name;

const sensors = [
  ...['SupplyTemp', 'AQTS', 'RHTS', 'ZoneTempTS', 'ZoneTempQelsor', 'ZoneTempCRFS', 'ZoneTempCS', 'ZoneRHCRFS'],
  ...['SPLITUnitTemp', 'VRFFCUTemp', 'Reed', 'OccWS', 'LiWS'],
];
const temperatureControllers = ['CGPO', 'CACR', 'CVFC'].flatMap((relay) => [`${relay}TC H`, `${relay}TC C`]);
const devices = { systems: ['Devices'] };

/** In the order of the list. */
export const categories: Readonly<Record<string, Category>> = {
  Airconditioning: {
    title: 'Airconditioning',
    systems: ['Aircon'],
    listsSystems: true,
    types: ['ZONE', 'Wendex', 'VRFFCU', 'SPLITUNIT'],
    marks: ['Aircon', 'ZONE', 'VRFFCU', 'SPLITUNIT'],
    isThere: (row) => typeOf(row) !== 'SPLITUNIT' || splitUnit.read(row).present,
    hasCell: (row) => hasClimateCell[typeOf(row)]?.(row) ?? true,
  },
  HotWater: { title: 'Hot Water', types: ['HOTWATERHEATER'], heading: 'Hot Water' },
  Lights: { ...devices, title: 'Lights', types: ['CL5', 'CACD', 'CACDSW'] },
  Irrigation: {
    title: 'Irrigation',
    systems: ['Irrigation'],
    listsSystems: true,
    types: ['STATION'],
  },
  Garage: { ...devices, title: 'Garage Door', types: ['CGDO', 'CACRGD', 'CVFCGD', 'SECGDS'] },
  Plugs: { ...devices, title: 'Smart Power', types: ['CGPO', 'CACR', 'CACRSW', 'CVFC'] },
  Blinds: { ...devices, title: 'Blinds & Curtains', types: ['CACRB'] },
  Doors: { ...devices, title: 'Door Locks', types: ['CACRDS', 'CVFCDS', 'SECLOK'] },
  TempCtrl: {
    ...devices,
    title: 'Temp Controller',
    header: 'Temp Controller',
    types: temperatureControllers,
  },
  Security: {
    title: 'Security',
    systems: ['Security'],
    listsSystems: true,
    types: ['SECCAMS', 'SECSENSORS', 'PELLARCAMS'],
    marks: ['SECCAMS', 'PELLARCAMS'],
    searched: securityName,
  },
  Power: {
    title: 'Power Monitor',
    systems: ['Monitor'],
    listsSystems: true,
    types: ['PWRCH'],
  },
  Switch: { ...devices, title: 'Wall Switch', types: ['SWITCH'] },
  Sensor: {
    title: 'Sensors',
    systems: ['Aircon', 'Devices'],
    types: [...sensors, 'RetAirTemp', 'ReedBosma'],
    marks: [...sensors, 'SECSENSORS'],
  },
  Bridge: {
    title: `${brand.brandName} Hub`,
    header: 'Hub',
    types: ['Bridge'],
    heading: `${brand.brandName} Hub`,
  },
  Tablet: { title: 'Wall Controller', types: ['Tablet'], marks: [], heading: '' },
  FMRadio: { title: 'FM Radio', header: 'FM Radio', types: ['PELLARFM'], searched: securityName },
};

/** Pages that other pages lead to. */
const inner: Readonly<Record<string, Category>> = {
  SecurityFace: {
    title: 'Faces',
    header: 'Faces',
    types: ['FACES'],
    heading: 'Profile',
    searched: (row) => face.read(row).searchName,
    empty: { icon: IconNoFaceAndPlus, text: 'No face profile is created.' },
  },
};

export const categoryOf = (key: string): Category | undefined => categories[key] ?? inner[key];

/** The keys of the categories that the site has something of. A radio can only be heard at the wall. */
export function checkListCategories(rows: readonly Row[]): ReadonlySet<string> {
  const present = Object.entries(categories).filter(([, { types, marks = types, isThere = () => true }]) =>
    rows.some((row) => marks.includes(typeOf(row)) && isThere(row)),
  );
  return new Set(present.map(([key]) => key));
}

export const listedCategories = Object.keys(categories).filter((key) => key !== 'FMRadio' || IsWallController);

/** The rows that a category's page is about. */
export function rowsOf({ types, systems = [], isThere = () => true }: Category, rows: readonly Row[]): readonly Row[] {
  const wanted = [...systems, ...types];
  return rows.filter((row) => wanted.includes(typeOf(row)) && isThere(row));
}

/** Wall tablets have ids of their own range, and no name. */
const nameOfHub = (uid: string) => (Number(uid) > 900_000_000 ? 'Pellar Controller' : uid);

/** How its page is divided: by hub under the system's name, unless it has headings of its own. */
export function groupingOf(category: Category, rows: readonly Row[]): Grouping {
  const { systems = [], listsSystems, hasCell = () => true, heading, searched } = category;
  const isSystem = (row: Row) => systems.includes(typeOf(row));
  const names = new Map(rows.filter(isSystem).map((row) => [row[0], component.read(row).name]));
  return {
    groupOf: ([uid = '']) => heading ?? uid,
    titleOf: (group) => heading ?? (names.get(group) || nameOfHub(group)),
    hasCell: (row) => (listsSystems || !isSystem(row)) && hasCell(row),
    searched,
  };
}
