import { degrees, int, text } from '../codecs';
import { type Row, record } from '../family';

const told = record({
  uid: [0, text],
  group: [1, text],
  idx: [2, text],
  proto: [3, text],
  placeKey: [4, text],
  place: [5, text], // suburb
  Type: [6, text],
  Icon: [7, int(0, 7)], // 0 sunny, 1 cloudy, 2 rainy, 3 storm, 4 windy, 5 snow, 6 hail, 7 tornado
  Temp: [8, degrees()],
  MinTemp: [9, degrees()],
  MaxTemp: [10, degrees()],
  RH: [11, int(0, 100)],
  AQI: [12, int()],
  UV: [13, int()],
  F1Icon: [14, int(0, 7)], // tomorrow
  F1MinTemp: [15, degrees()],
  F1MaxTemp: [16, degrees()],
  Sunrise: [17, int()], // hour × 100 + minute
  Sunset: [18, int()],
  Available: [19, int()], // Unix seconds of the reading; 1: no weather for this place
});

const temperatures = ['Temp', 'MinTemp', 'MaxTemp', 'F1MinTemp', 'F1MaxTemp'] as const;
type Temperatures = { readonly [Name in (typeof temperatures)[number]]?: number | undefined };

/** Some write hundredths. One of them alone doesn't tell: outdoors 80 may be less than a degree. */
const areHundredths = (now: Temperatures) => temperatures.some((name) => Math.abs(now[name] ?? 0) > 100);

/** The temperatures that must be read otherwise than they are written. */
function corrected(now: Temperatures): Temperatures {
  if (!areHundredths(now)) return {};
  const known = temperatures.filter((name) => now[name] !== undefined);
  return Object.fromEntries(known.map((name) => [name, Number(now[name]) / 100]));
}

const inDegrees = new WeakMap<Row, Row>();

/** The weather at a system's place. */
export const weather = {
  ...told,
  group: '12',
  corrected,
  read(row: Row | undefined): ReturnType<typeof told.read> {
    const now = told.read(row);
    if (!areHundredths(now)) return now;
    const written = inDegrees.get(now.row) ?? told.write(corrected(now), now.row);
    inDegrees.set(now.row, written);
    return told.read(written);
  },
};
