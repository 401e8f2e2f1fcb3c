/** What happened on a day, hour by hour, in words. */
import { component, type Row } from '../protocol';
import { componentOf } from '../rules/members';
import { isObject, numberIn } from '../values/parse';

export interface DayEvent {
  /** When it was, counted from midnight. */
  second: number;
  kind: string;
  text: string;
}

const named =
  (names: Readonly<Record<string, string>>, otherwise: string) =>
  (value: string): string =>
    names[value] ?? otherwise;

const isOn = (value: string) => value === '1' || value === 'On';

const degrees = (tenths: string) => `Set ${(Number(tenths) / 10).toFixed(1)}°C`;

/** What people read of an event, by its kind. The log has codes, older entries names. */
const texts: Readonly<Record<string, (value: string, name: string) => string>> = {
  SysOn: (value, name) => [isOn(value) ? 'AC On' : 'AC Off', name].filter(Boolean).join(', '),
  SysMode: named(
    {
      ...{ 1: 'Mode Cool', 2: 'Mode Heat', 3: 'Mode Vent', 4: 'Mode Dry', 5: 'Mode Auto' },
      ...{ Cool: 'Mode Cool', Heat: 'Mode Heat', Vent: 'Mode Vent', Dry: 'Mode Dry', Auto: 'Mode Auto' },
    },
    'Mode Change',
  ),
  SysFan: named(
    {
      ...{ 1: 'Fan Low', 2: 'Fan Med', 3: 'Fan High', 4: 'Fan Auto' },
      ...{ Low: 'Fan Low', Med: 'Fan Med', Medium: 'Fan Med', High: 'Fan High', Auto: 'Fan Auto' },
    },
    'Fan Change',
  ),
  Mode: named(
    {
      1: 'Zone Open',
      Open: 'Zone Open',
      2: 'Zone Closed',
      Closed: 'Zone Closed',
      3: 'Zone Climate',
      Climate: 'Zone Climate',
    },
    'Zone Mode',
  ),
  Setpoint: degrees,
  MaxAir: (value) => `MaxAir ${value}%`,
  MinAir: (value) => `MinAir ${value}%`,
  WendexOn: named({ 1: 'Wendex On', On: 'Wendex On' }, 'Wendex Off'),
  On: (value, name) => `${name} turn ${isOn(value) ? 'on' : 'off'}`,
};

const DAY = 86_400;

export const inOrder = (events: readonly (DayEvent | undefined)[]): readonly DayEvent[] =>
  events.filter((event) => event !== undefined).sort((a, b) => a.second - b.second);

/** The events of one component, earliest first. Of those in the same second the first kind counts. */
export function eventsOf(entry: unknown, kinds: readonly string[], name = ''): readonly DayEvent[] {
  const found = new Map<number, DayEvent>();
  for (const kind of kinds) {
    const values = isObject(entry) ? entry[kind] : undefined;
    for (const [value, seconds] of Object.entries(isObject(values) ? values : {})) {
      for (const time of Array.isArray(seconds) ? seconds : []) {
        const second = numberIn(time);
        if (second === undefined || second < 0 || second >= DAY || found.has(second)) continue;
        found.set(second, { second, kind, text: texts[kind]?.(value, name) ?? kind });
      }
    }
  }
  return inOrder([...found.values()]);
}

/** What was switched on and off on a day. The log counts components, the rows know their names. */
export function switchedOn(datasets: unknown, components: readonly Row[]): readonly DayEvent[] {
  const entries = Object.entries(isObject(datasets) ? datasets : {});
  const systems = entries.filter(([, entry]) => isObject(entry) && 'SysOn' in entry);
  return inOrder(
    entries.flatMap(([key, entry]) => {
      const [, group, idx] = componentOf(['', ...key.split('_')]) ?? [];
      const row = components.find((each) => each[1] === group && each[2] === idx);
      const { name } = component.read(row);
      return [
        ...eventsOf(entry, ['SysOn'], systems.length > 1 ? name : ''),
        ...eventsOf(entry, row ? ['On'] : [], name),
      ];
    }),
  );
}

const twoDigits = (number: number) => String(number).padStart(2, '0');
export const timeOf = (second: number): string =>
  `${twoDigits(Math.floor(second / 3600))}:${twoDigits(Math.floor((second % 3600) / 60))}`;

/** Sunrise or sunset in a weather log, which has it as hours and minutes: 614. */
export function sunEvent(weather: unknown, kind: 'Sunrise' | 'Sunset'): DayEvent | undefined {
  const times = isObject(weather) ? weather[kind] : undefined;
  const time = numberIn(Array.isArray(times) ? times[0] : undefined);
  if (time === undefined) return undefined;
  return { second: Math.floor(time / 100) * 3600 + (time % 100) * 60, kind, text: kind };
}
