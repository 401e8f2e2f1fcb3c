/**
 * Hubs of two generations say some things in different forms. Homes with several hubs have both, so that whatever works
 * there doesn't work by the words of one of them alone. With "hubs=swapped" in the page's address each is of the other one.
 */
import {
  ACCOUNT,
  acSystem,
  component,
  device,
  hub,
  localScene,
  type Row,
  solarDiverter,
  station,
  tablet,
  wallSwitch,
  weather,
  zone,
} from '../protocol';
import { deviceKind } from '../protocol/words/deviceKinds';
import type { Place } from './layouts';
import { wordOfPage } from './page';

type Generation = 1 | 2;

const areSwapped = wordOfPage('hubs') === 'swapped';

export const generationOf = (uid: string): Generation => ((uid.charCodeAt(0) % 2 === 1) === areSwapped ? 2 : 1);

const isAccount = (target: string) => target === 'X' || target === ACCOUNT;
/** The account does as the hubs of the second one. */
const isOfSecond = (target: string) => isAccount(target) || generationOf(target) === 2;

const FIRST_ROWS = 1000;
const LAST_ROWS = 3000;
let asked = 0;

/** Milliseconds from a request for news until the library shows them: none, or one to three seconds. */
export const tellsAfter = (target: string): number =>
  isOfSecond(target) ? FIRST_ROWS + ((++asked * 677) % (LAST_ROWS - FIRST_ROWS)) : 0;

/** What is meant for a hub out of reach fails, or is answered: with "ERR", and with nothing where somebody asks whether it is there. */
export const failsOutOfReach = isOfSecond;

/** A measured temperature: in degrees, or in hundredths of one. */
export const measuredBy = (uid: string, degrees: number): string =>
  generationOf(uid) === 1 ? degrees.toFixed(1) : (degrees * 100).toFixed(0);

/** A measured number in the cloud's log: some hubs write texts. */
export const loggedBy = (uid: string, value: number): number | string =>
  generationOf(uid) === 1 ? value : String(value);

/** Whether a blind tells where it is going, whatever has sent it there: some only know the position that they were given. */
export const tellsWayOfBlinds = (uid: string): boolean => generationOf(uid) === 1;

/** Whether a hub with an air conditioner and devices stands in the home's header twice. */
export const headsEachSystem = (uid: string): boolean => generationOf(uid) === 2;

/** The setpoint of a favourite that nobody has made, in degrees. */
export const freeSetpoint = (uid: string): number | undefined => (generationOf(uid) === 2 ? 23 : undefined);

type Form = (row: Row) => Row;

/** Some hubs have more to say than is known of. The last field stays the last. */
const longer: Form = (row) => [...row.slice(0, -1), '0', '', '7', row.at(-1) ?? ''];

const changed =
  (change: (text: string, row: Row) => string, ...fields: readonly number[]): Form =>
  (row) =>
    row.map((text, index) => (fields.includes(index) ? change(text, row) : text));

const empty = () => '';
const inHundredths = (text: string) => (text === '' ? '' : String(Math.round(Number(text) * 100)));
const free = (slots: string) => slots.replaceAll('15', '9');

/** The rest only the settings of its hub tell. */
const ofAcSystem: Form = (row) => row.slice(0, acSystem.at.showActTemps);

/** What rows of a group look like that one of the generations tells in a form of its own. */
const forms: Readonly<Record<Generation, Readonly<Record<string, Form>>>> = {
  1: {
    [acSystem.group]: ofAcSystem,
    [station.group]: longer,
    [localScene.group]: changed(free, localScene.at.members),
    [solarDiverter.group]: changed(free, solarDiverter.at.loads),
  },
  2: {
    [zone.group]: longer,
    [acSystem.group]: ofAcSystem,
    [weather.group]: changed(
      inHundredths,
      ...[weather.at.Temp, weather.at.MinTemp, weather.at.MaxTemp, weather.at.F1MinTemp, weather.at.F1MaxTemp],
    ),
  },
};

/** Groups in whose rows the way to the hub has another meaning; of lamps it tells whether they can follow music. */
const otherLinks: readonly string[] = [wallSwitch.group, hub.group, tablet.group, weather.group];
const isLamp = (row: Row) =>
  row[1] === device.group && ['colourLight', 'dimmer'].includes(deviceKind(row[device.at.Type] ?? '') ?? '');

const withoutLink: Form = (row) =>
  otherLinks.includes(row[1] ?? '') || isLamp(row) ? row : changed(empty, component.at.linkCode)(row);

/** Rows may end with the last field that has something to say. */
export function ended(row: Row): Row {
  const last = row.findLastIndex((text) => text !== '');
  return last === row.length - 1 ? row : row.slice(0, last + 1);
}

/** The row of a component in the form that its hub gives it. */
export function toldBy([uid, group]: Place, row: Row): Row {
  if (uid === ACCOUNT || !/^\d/.test(group)) return row;
  const generation = generationOf(uid);
  const told = forms[generation][group]?.(row) ?? row;
  return generation === 2 ? ended(withoutLink(told)) : told;
}
