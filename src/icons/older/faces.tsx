/** The faces of the home's function buttons: a picture on a white tile, which may follow a state. */
import type { Paint } from '../drawing/Picture';
import { Circle, SvgText } from '../drawing/svg';
import { sheet } from './backs';
import { type Back, type Inset, Tile, type TileLook } from './kinds';
import { airconModes, garageDoor, lock } from './looks';
import { vectorImages as images } from './vectorImages';

/**
 * Bundles any number of insets into a look on one white sheet. `false` and `undefined` may be
 * passed and are skipped when the tile is drawn, so an entry whose lookup finds nothing for a
 * state yields a blank white tile instead of failing. Later pictures lie over earlier ones.
 */
const face = (...pictures: TileLook['pictures'] & object): TileLook => ({ back: sheet('white', 5), pictures });

/** A letter on the tile; places are shares of its sides. */
const sign =
  (...letters: readonly (readonly [text: string, color: string, x: number, y: number])[]): Back =>
  (width, height) =>
    letters.map(([text, color, x, y]) => (
      <SvgText
        key={text}
        x={width * x}
        y={height * y}
        fill={color}
        fontSize={height * 0.24}
        fontWeight="bold"
        textAnchor="middle"
      >
        {text}
      </SvgText>
    ));

/** The light in the middle of the sun. */
const paleDisc: Back = (width, height) => <Circle cx={width / 2} cy={height / 2} r={height * 0.1} fill="cornsilk" />;

/**
 * Only the exact text "On" turns it green; a missing or different state counts as off.
 */
const power = (state = ''): TileLook =>
  face({ image: images.power, paint: state === 'On' ? 'mediumseagreen' : 'orangered', size: 60 });

/**
 * With size 25 at 0.64 it covers 0.64 to 0.89 of the tile both ways, the lower right corner, so
 * that it can sit on top of a larger picture. The face that shows it alone overrides size and
 * place.
 */
const mirrorBall: Inset = {
  image: images.disco,
  paint: { d: 'goldenrod', d1: 'red', d2: 'orange', d3: 'green', d4: 'blue' },
  size: 25,
  x: 0.64,
  y: 0.64,
};
const note: Inset = { image: images.music, paint: 'darkorange', size: 70 };

/**
 * Keyed by the exact action text, spaces and capitals included. Both volume buttons use the same
 * image; "Vol Up" also colours the layer `d1`.
 */
const media: Readonly<Record<string, Inset>> = {
  Play: { image: images.triangleRight, paint: 'orange', size: 70 },
  Pause: { image: images.pause, paint: 'orange', size: 70 },
  'Vol Up': { image: images.volume, paint: { 'd+d0+d1': 'mediumseagreen' }, size: 70 },
  'Vol Down': { image: images.volume, paint: { 'd+d0': 'mediumseagreen' }, size: 70 },
};
/**
 * Looked up by the state as it arrives; a state without an entry here leaves the tile blank.
 */
const economy: Readonly<Record<string, Inset>> = {
  WendexOn: { image: images.wendex, paint: { d: 'mediumseagreen', d1: 'dimgrey' }, size: 80 },
  WendexOff: { image: images.wendex, paint: { do: 'red' }, size: 75 },
};
/**
 * A layer's paint may be a set of stroke and fill instead of one colour, and a key joined with "+"
 * gives several layers the same paint.
 */
const cooler: Inset = {
  image: images.evap,
  paint: { 'dbase+dext': { stroke: 'saddlebrown', strokeWidth: 1.2, fill: 'white' }, dbar: 'saddlebrown' },
  size: 75,
};

/**
 * The name is also the layer's key: `report({ dtick })` below uses it as shorthand, so renaming
 * the constant would paint a different layer.
 */
const dtick = { stroke: 'dimgrey', strokeWidth: 1.5 };
/**
 * The mark is spread last, so it can add layers to the common sheet or override its colours. An
 * empty mark leaves the place free for a letter drawn in front.
 */
const report = (mark: Paint) =>
  face({ image: images.report, paint: { dpad: 'lightgrey', dlist: 'dimgrey', dc1: 'gold', ...mark }, size: 70 });

/**
 * Each entry is either a finished look, built once when the module loads, or a function that
 * builds one from the state. The functions default the state to an empty string, so they can be
 * called without one. `satisfies` checks the entries but keeps their exact keys, from which
 * `FaceName` is made.
 */
const faces = {
  power,
  // "Evap" is tested first because the shared modes don't have it. The `&&` matters: for an
  // unknown mode, spreading alone would give an inset with a size but no image, whereas
  // `undefined` is skipped. The shared looks carry no size, so 60 replaces the default of 58.
  mode: (mode = '') => face(mode === 'Evap' ? cooler : airconModes[mode] && { ...airconModes[mode], size: 60 }),
  fanspeed: face({ image: images.fan, paint: 'slategrey', size: 90 }),
  zones: {
    ...face({
      image: images.zones,
      paint: { d1: 'crimson', d2: 'dodgerblue', d3: 'orange', d4: 'mediumseagreen' },
      size: 75,
    }),
    front: sign(
      ['1', 'white', 0.31, 0.4],
      ['2', 'white', 0.69, 0.4],
      ['3', 'white', 0.31, 0.78],
      ['4', 'white', 0.69, 0.78],
    ),
  },
  split: face({ image: images.split, paint: 'steelblue', size: 70 }),
  summary: face({
    image: images.bulb,
    paint: { d: 'navy', d1: 'green', d2: 'dodgerblue', d3: 'purple', d4: 'orange', d5: 'red' },
    size: 70,
  }),
  pinned: face({ image: images.pin, paint: 'crimson', size: 70 }),
  others: face({ image: images.dots, paint: 'steelblue', size: 70 }),
  layout: face({ image: images.layout, paint: { d: 'slategrey', d1: 'darkgrey', d2: 'silver' }, size: 70 }),
  favourite: face({ image: images.star, paint: { 'd+d1': 'gold' }, size: 75 }),
  setpoint: face({ image: images.thermostat, paint: { d: 'dimgrey', d1: 'orangered' }, size: 70 }),
  // Only "Sleep" gives the muted colour; without a state the button looks as it does for any
  // other.
  sleepTimer: (state = '') =>
    face({ image: images.sleep, paint: state === 'Sleep' ? 'slategrey' : 'deepskyblue', size: 75 }),
  pair: face({ image: images.pair, paint: 'deepskyblue' }),
  // Inside the function the name means the imported helper, not this entry. "Closing" gives `d+d0`
  // in dodgerblue and the mark `d01` in the helper's default white.
  garageDoor: (state = '') => {
    // Undefined for a state that the helper doesn't know, which is why the size is added only
    // behind a check.
    const door = garageDoor(state, 'dodgerblue');
    return face(door && { ...door, size: 70 });
  },
  // Three outcomes: "Testing" colours the two layers apart, "Test" paints both alike, and anything
  // else passes `false`, which leaves the tile blank.
  test: (state = '') =>
    face(
      state === 'Testing'
        ? { image: images.flask, paint: { d: 'slategrey', d1: 'mediumseagreen' } }
        : state === 'Test' && { image: images.flask, paint: { 'd+d1': 'slategrey' } },
    ),
  // The pale disc is laid over the sun as `front`, since it must cover the picture. Any state but
  // "Fine", even a missing one, shows rain.
  rainWait: (state = '') =>
    state === 'Fine'
      ? { ...face({ image: images.heat, paint: 'orange', size: 70 }), front: paleDisc }
      : face({ image: images.wxRainy, paint: { d: 'gainsboro', d1: 'dodgerblue' }, size: 70 }),
  ratio: {
    ...face({ image: images.ratio, paint: { d: 'dodgerblue', d1: 'powderblue' }, size: 70 }),
    front: sign(['%', 'slategrey', 0.7, 0.81]),
  },
  stations: face({ image: images.sprinkler, paint: { 'd0+d1': 'slategrey', d: 'dodgerblue' }, size: 70 }),
  // `economy` in the body is the table above, not this entry.
  economy: (state = '') => face(economy[state]),
  channels: face({
    image: images.channel,
    paint: { d: 'slategrey', d1: 'orange', d2: 'dodgerblue', d3: 'mediumseagreen' },
    size: 70,
  }),
  graph: face({ image: images.graph, paint: { d: 'slategrey', d1: 'dodgerblue' }, size: 70 }),
  chart: face({
    image: images.graph,
    paint: { d: 'slategrey', db1: 'orange', db2: 'dodgerblue', db3: 'orangered' },
    size: 70,
  }),
  load: face({ image: images.meter, paint: { d: 'rgba(0,0,0,0.75)', d1: 'crimson' }, size: 70 }),
  diverter: face({ image: images.diverter, paint: { d1: 'orange', d: 'darkslategrey' }, size: 70 }),
  airQuality: face({ image: images.airquality, paint: 'limegreen', size: 70 }),
  // "0" is the only state that shows it off; an empty state shows it running.
  purifier: (state = '') =>
    face(
      state === '0'
        ? { image: images.purifier, paint: { d: 'mediumseagreen', doff: 'dimgrey' }, size: 80 }
        : { image: images.purifier, paint: { 'd+donair': 'mediumseagreen', dondust: 'dimgrey' }, size: 80 },
    ),
  /** A tick, or what it costs. */
  report: (state = '') =>
    state === 'Bill' ? { ...report({}), front: sign(['$', 'orange', 0.658, 0.758]) } : report({ dtick }),
  // Reads the table of the same name above; an unknown action gives a blank tile.
  media: (action = '') => face(media[action]),
  music: face(note),
  mirrorBall: face({ ...mirrorBall, size: 72, x: 0.14, y: 0.14 }),
  musicLights: face(note, mirrorBall),
  soundLights: face({ image: images.soundwave, paint: 'royalblue', size: 80, x: 0.08, y: 0.1 }, mirrorBall),
  speakers: face({ image: images.speakers, paint: { d: 'sienna', d1: 'burlywood' }, size: 90 }),
  camera: face({ image: images.webcam, paint: { d: 'dodgerblue', d1: 'deepskyblue' }, size: 70 }),
  // The layer `d` is dimgrey in both cases. "Armed" adds the three `daway` layers, and every other
  // state colours `dhome` instead.
  homeAway: (state = '') =>
    face({
      image: images.homeaway,
      paint: {
        d: 'dimgrey',
        ...(state === 'Armed'
          ? { daway1: 'dimgrey', daway2: 'orangered', daway3: 'dimgrey' }
          : { dhome: 'mediumseagreen' }),
      },
      size: 75,
    }),
  // The helper returns three insets, the ring first and the padlock's parts over it, so their
  // order must be kept. A missing or unknown state counts as locked.
  lock: (state = '') => face(...lock(['Unlocked', 'Open'].includes(state))),
  // Tests for any text at all, so even "0" counts as an event; only an empty or missing state
  // gives the quiet bell.
  events: (state = '') =>
    face({ image: images.bell, paint: state ? { d: 'darkorange', d1: 'darkgrey' } : 'lightseagreen', size: 80 }),
  // Only `d1` follows the state; whatever is not "Open" is drawn as closed.
  windoor: (state = '') =>
    face({
      image: images.windoor,
      paint: { d: 'orange', d1: state === 'Open' ? 'orangered' : 'lightseagreen' },
      size: 70,
    }),
  faces: face({
    image: images.facenet,
    paint: { d: 'powderblue', dline: 'salmon', dscan: 'limegreen', dface: 'gold' },
    size: 70,
  }),
} satisfies Record<string, TileLook | ((state?: string) => TileLook)>;

/**
 * Follows the keys of `faces`, so a new entry there is a valid name at once, and removing one
 * makes its users fail the type check.
 */
export type FaceName = keyof typeof faces;
/**
 * In the order in which the faces are written above. The cast is needed because `Object.keys` is
 * typed as returning plain strings.
 */
export const faceNames = Object.keys(faces) as FaceName[];

interface Props {
  name: FaceName;
  state?: string;
  side: number;
}

/**
 * Looks the face up by name and calls it with the state if it is a function; a fixed look ignores
 * the state. On a drawing 50 high, `mode` with "Cool" puts a snowflake of 30 at 10 from the left
 * and top: 60 percent, with (100 - 60) / 200 = 0.2 as its place.
 */
export function Face({ name, state, side }: Props) {
  // The declared type gives all entries one common form, so that the `typeof` test leaves a single
  // signature to call.
  const look: TileLook | ((state?: string) => TileLook) = faces[name];
  return <Tile {...(typeof look === 'function' ? look(state) : look)} style={{ width: side, height: side }} />;
}
