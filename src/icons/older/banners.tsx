/** The faces of wide, low buttons: a text, and behind a line a picture of what it says. */
import { G, Line, Svg, SvgText } from '../drawing/svg';
import { sheet } from './backs';
import { type Inset, TileContent, type TileLook } from './kinds';
import { airconModes, exhaust, pump, zoneModes } from './looks';
import { vectorImages as images } from './vectorImages';

export interface BannerLook {
  text: string;
  /** Stands under it. */
  note?: string;
  /** Where there is room for it. */
  longText?: string;
  /**
   * May be missing, as for an unknown level of the air. The banner then has its text and line with
   * nothing behind them.
   */
  symbol?: TileLook;
  /** One of several, and the one that holds. */
  isChosen?: boolean;
}

/**
 * Takes undefined among the pictures, so that the result of a table lookup can be passed on
 * unchecked. An unknown mode still gets its text.
 */
const banner = (text: string, ...pictures: (Inset | undefined)[]): BannerLook => ({ text, symbol: { pictures } });
/**
 * Paint for a layer that is drawn as a line, and filled only when a `fill` is given.
 */
const outline = (stroke: string, strokeWidth: number, fill?: string) => ({ stroke, strokeWidth, fill });

/**
 * The undefined in the type makes callers reckon with names that have no picture.
 */
type Pictures = Readonly<Record<string, Inset | undefined>>;

/** The modes by the names that people read. */
const modes: Pictures = {
  ...airconModes,
  'Gas Heat': airconModes.Heat,
  'Elec Heat': airconModes.Heat,
  Exhaust: exhaust,
  Pump: pump,
};
/**
 * The entries after the spread win over those of the same name in `modes`, so a cooler can show
 * its own `Vent` and `Auto`.
 */
const coolerModes: Pictures = {
  ...modes,
  Vent: { image: images.wendex, paint: { d: 'mediumseagreen', d1: 'dimgrey' }, size: 70 },
  Auto: {
    image: images.thermometer,
    paint: {
      dbase: outline('dimgrey', 1),
      dcool: outline('dimgrey', 0.7, 'skyblue'),
      dhot: outline('dimgrey', 0.7, 'orangered'),
      dlv: 'dimgrey',
    },
    size: 70,
  },
};
/**
 * Replaces the words only. The picture is still looked up by the full name of the mode.
 */
const coolerTexts: Readonly<Record<string, string | undefined>> = { Exhaust: 'Exh.', Vent: 'Fan' };

/**
 * In the order in which they light up; `fanPicture` compares the place in this list with the
 * number of lit bars.
 */
const bars = ['d', 'd1', 'd2', 'd3'] as const;
/**
 * How many of the four bars are lit. Five levels share four bars, so `Level 2` and `Level 3` look
 * alike. `Auto` isn't here because `fanPicture` deals with it first.
 */
const litBars: Readonly<Record<string, number | undefined>> = {
  ...{ Low: 1, Quiet: 1, 'Level 1': 1 },
  ...{ Medium: 2, 'Level 2': 2, 'Level 3': 2 },
  ...{ High: 3, 'Level 4': 3 },
  ...{ Boost: 4, Turbo: 4, 'Level 5': 4 },
};

/**
 * Bars whose place is below the count turn green: `Medium` gives 2, so `d` and `d1` are green,
 * `d2` and `d3` dark grey. A speed that isn't in the table has no picture, and the banner shows
 * just its name.
 */
function fanPicture(speed: string): Inset | undefined {
  if (speed === 'Auto') return { image: images.fan, paint: 'darkgrey', size: 80 };
  const lit = litBars[speed];
  if (!lit) return undefined;
  const paint = bars.map((bar, place) => [bar, place < lit ? 'mediumseagreen' : 'darkgrey']);
  return { image: images.signal, paint: Object.fromEntries(paint), size: 66 };
}

/**
 * The same image each time, with only the named layers painted. `look` is spread last so that it
 * can change the size and place, which lets two pictures stand side by side.
 */
const swingPicture = (layers: string, look?: Partial<Inset>): Inset => ({
  image: images.swing,
  paint: { [layers]: 'slategrey' },
  size: 66,
  ...look,
});
/** The ways to swing, by their codes. */
const swings: readonly (readonly Inset[])[] = [
  [swingPicture('dbaseh+dstop')],
  [swingPicture('dbasev+dleftright')],
  [swingPicture('dbaseh+dupdown')],
  [
    swingPicture('dbasev+dleftright', { size: 44, x: 0.03, y: 0.28 }),
    swingPicture('dbaseh+dupdown', { size: 44, x: 0.53, y: 0.28 }),
  ],
];

/**
 * A character in place of a picture. Its size equals the distance of its baseline from the top, so
 * it fills the space above the baseline: 38 of a height of 50.
 */
const mark = (text: string, color: string): TileLook => ({
  front: (width, height) => (
    <SvgText
      x={width / 2}
      y={height * 0.76}
      fontSize={height * 0.76}
      fontWeight="bold"
      textAnchor="middle"
      fill={color}
    >
      {text}
    </SvgText>
  ),
});

/** By the level of the air: its colour, and what of the face is drawn. */
const airFaces: Readonly<Record<string, readonly [color: string, layers: string] | undefined>> = {
  Great: ['darkgreen', 'd+d0+dl'],
  Good: ['dodgerblue', 'd+d0+dh'],
  Fair: ['purple', 'd+d01+df'],
  Poor: ['orangered', 'd+d01+ds'],
};

/**
 * An unknown level falls back to an empty list, which leaves both values undefined, and the check
 * then returns no symbol.
 */
function airSymbol(level: string): TileLook | undefined {
  const [color, layers] = airFaces[level] ?? [];
  if (!color || !layers) return undefined;
  return {
    pictures: [{ image: images.face, paint: { [layers]: color }, size: 74, y: 0 }],
    // The level in capitals, with its baseline on the lower edge. The face is placed at `y` 0 to
    // leave this space to it.
    front: (width, height) => (
      <SvgText x={width / 2} y={height} fontSize={height / 4} fontWeight="bold" textAnchor="middle" fill={color}>
        {level.toUpperCase()}
      </SvgText>
    ),
  };
}

/**
 * Each entry is a look, or makes one, for `Banner` to draw.
 */
export const banners = {
  airQuality: (level: string): BannerLook => ({ text: 'INDOOR', note: 'AIR QUALITY', symbol: airSymbol(level) }),
  status: (status: string): BannerLook => ({
    text: 'STATUS',
    note: status.toUpperCase(),
    symbol: { pictures: [{ image: images.settingGear, paint: 'slategrey', size: 66 }] },
  }),
  increase: banner('INCREASE', { image: images.circleup, paint: 'dodgerblue', size: 70 }),
  decrease: banner('DECREASE', { image: images.circledown, paint: 'dodgerblue', size: 70 }),
  // The text stays as it is given, while most of the others turn it into capitals.
  mode: (mode: string) => banner(mode, modes[mode]),
  /** For what cools with water. */
  coolerMode: (mode: string) => banner((coolerTexts[mode] ?? mode).toUpperCase(), coolerModes[mode]),
  // Only the text is put in capitals. The picture needs the speed as the tables spell it, so
  // change the case no earlier than here.
  fanSpeed: (speed: string) => banner(speed.toUpperCase(), fanPicture(speed)),
  sleepTimer: (timer: string) =>
    banner(timer.toUpperCase(), {
      image: images.sleep,
      paint: timer === 'Off' ? 'slategrey' : 'deepskyblue',
      size: 66,
    }),
  // The code is the place in `swings`, from 0 to 3. Any other spreads an empty list and leaves the
  // name without a picture; 3 brings two pictures.
  swing: (code: number, name: string) => banner(name, ...(swings[code] ?? [])),
  zoneMode: (mode: 'Open' | 'Closed' | 'Climate', name: string, isChosen: boolean): BannerLook => ({
    text: name.toUpperCase(),
    longText: mode === 'Climate' ? 'CLIMATE CONTROL' : undefined,
    symbol: zoneModes[mode],
    isChosen,
  }),
  // The flag picks the tick or the cross and also marks the banner as chosen, which changes its
  // colours.
  masterZone: (isMaster: boolean): BannerLook => ({
    text: 'MASTER',
    symbol: isMaster ? mark('✓', 'mediumseagreen') : mark('✗', 'crimson'),
    isChosen: isMaster,
  }),
};

interface Props {
  look: BannerLook;
  width: number;
  height: number;
}

/** Letters are about so wide, in their own height. */
const LETTER = 0.7;

/**
 * The view box equals the size in points, so all lengths below are points. At 200 by 50 the symbol
 * has a side of 40 and the line stands at about 149.5; "INDOOR" with "AIR QUALITY" below it has
 * room for letters of 17.3, so the height decides and they get 16.7 and 16.1.
 */
export function Banner({ look, width, height }: Props) {
  const { symbol, isChosen, note = '' } = look;
  // The long text needs a width of more than 200; at exactly 200, or where a look has none, the
  // short one is taken.
  const text = (width > 200 && look.longText) || look.text;
  const side = height / 1.25;
  // Where the line stands. The part to its right follows from the height, so wider banners give
  // all the extra width to the text.
  const border = width - height / 1.1 - 5;
  // The largest letters with which the longer of the two texts still ends before the line. Of the
  // 16 taken off, 10 are the left margin and 6 stay free before the line. Both texts are held to
  // this one limit.
  const room = (border - 16) / (Math.max(text.length, note.length) * LETTER);
  const letters = { x: 10, fontWeight: 'bold', letterSpacing: -0.5, fill: isChosen ? 'deepskyblue' : 'lightslategrey' };
  return (
    <Svg style={{ width, height }} viewBox={`0 0 ${width} ${height}`}>
      {sheet(isChosen ? 'snow' : 'white', 5)(width, height)}
      <SvgText {...letters} y={height / (note ? 2.1 : 1.6)} fontSize={Math.min(height / 3, room)}>
        {text}
      </SvgText>
      {note && (
        <SvgText {...letters} y={height / 1.25} fontSize={Math.min(height / 3.1, room)}>
          {note}
        </SvgText>
      )}
      <Line x1={border} y1={1} x2={border} y2={height - 2} stroke="silver" strokeWidth={1} />
      <G transform={`translate(${border + (width - border - side) / 2} ${(height - side) / 2})`}>
        <TileContent width={side} height={side} {...symbol} />
      </G>
    </Svg>
  );
}
