/**
 * The pictures of the older interface. All but the word mark and the chart tag stand on one grid of 24 by 24, solid,
 * with lines 2 units wide. The layers of a picture line up, so that each can have a colour of its own.
 */
import {
  mdiAccount,
  mdiAirPurifier,
  mdiAirplane,
  mdiAlarm,
  mdiAlarmLight,
  mdiAlert,
  mdiArrowDownCircle,
  mdiArrowUpCircle,
  mdiBatteryOutline,
  mdiBellRing,
  mdiBookOpenVariant,
  mdiCandle,
  mdiCloseCircle,
  mdiCloud,
  mdiCog,
  mdiEarth,
  mdiEyeOutline,
  mdiFaceRecognition,
  mdiFan,
  mdiFlaskOutline,
  mdiGestureTapButton,
  mdiHistory,
  mdiHome,
  mdiInformation,
  mdiLightbulbOn,
  mdiLinkVariant,
  mdiLock,
  mdiMessageText,
  mdiMeterElectric,
  mdiMusic,
  mdiPalette,
  mdiPause,
  mdiPencil,
  mdiPhone,
  mdiPin,
  mdiPlay,
  mdiPower,
  mdiPowerPlugOff,
  mdiPump,
  mdiSignal,
  mdiSleep,
  mdiSnowflake,
  mdiSolarPowerVariant,
  mdiSpeedometer,
  mdiStar,
  mdiSunSnowflakeVariant,
  mdiTelescope,
  mdiThermometerAuto,
  mdiUmbrella,
  mdiVolumeHigh,
  mdiWater,
  mdiWaveform,
  mdiWaves,
  mdiWeatherDust,
  mdiWeatherTornado,
  mdiWebcam,
  mdiWhiteBalanceSunny,
} from '@mdi/js';

import { brandSvgs } from '../../brand/artwork';
import type { VectorImage } from '../drawing/Picture';
import { bow, box, boxHole, disc, discHole, frame, line, outlines, ring, spray, sprinkler } from '../drawing/shapes';

/**
 * Supplies the halvio picture at the end of the table, which takes over this logo's own viewBox
 * along with its outlines, since its coordinates don't fit the 24 grid. The extras are read with
 * '?.', so a logo with fewer than two of them leaves d1 or d2 undefined instead of failing while
 * the module loads. The tiles and the word mark paint all three layers in one colour.
 */
const { menuLogo } = brandSvgs;
const vb = '0 0 24 24';
/**
 * Makes a picture with the single layer d, which is also the layer that callers paint when they
 * name none. All that goes into it shares one colour: wxSnow joins its cloud and flakes this way,
 * so they can't be coloured apart, while wxRainy keeps its cloud in d and its drops in d1.
 * Splitting such a picture later means that its users must name the new layers too, or the new
 * parts go unpainted.
 */
const solid = (d: string) => ({ vb, d });

/**
 * Draws short lines that point away from (x, y), each starting at the distance from and ending at
 * the distance to. Directions are degrees clockwise from straight up, so 90 points right and -90
 * left. In wxCloudy the sun stands at (9, 9): direction 0 runs from (9, 2) to (9, 1), and -90 from
 * (2, 9) to (1, 9). The directions 90, 135 and 180 are left out there, because those rays would
 * lie on the cloud. An empty list gives an empty path.
 */
const rays = (x: number, y: number, from: number, to: number, directions: readonly number[]) =>
  directions
    .map((degrees) => {
      // Math.sin and Math.cos take radians, hence the factor of PI / 180. As the angle is measured
      // from straight up and not from the right, the sine belongs to x and the cosine to y;
      // swapping them would turn direction 0 to the side. The cosine of 90 degrees comes out as
      // about 6e-17 instead of 0, which is too small to change a coordinate such as 12.
      const [sin, cos] = [Math.sin((degrees * Math.PI) / 180), Math.cos((degrees * Math.PI) / 180)];
      // Two points in a flat list of x and y. The cosine part is subtracted because y grows
      // downwards, so a positive one has to move the point up. Around (12, 12) with distances 8
      // and 9, the direction 45 has a sine and cosine of about 0.707, so the line goes from about
      // (17.66, 6.34) to (18.36, 5.64), up and to the right.
      return line([x + from * sin, y - from * cos, x + to * sin, y - to * cos]);
    })
    .join('');
/**
 * Spreads the rays evenly over the full circle, with the first one straight up. Eight points give
 * 0, 45, 90 and so on to 315; the division is by the number of points, so 360 never appears and
 * the first ray isn't drawn twice. With from at 0 the lines meet in the middle, as in the three
 * blades of the pump at 0, 120 and 240 degrees. Uneven sets, such as the rays beside a cloud, call
 * rays directly.
 */
const star = (x: number, y: number, from: number, to: number, points: number) =>
  rays(
    x,
    y,
    from,
    to,
    Array.from({ length: points }, (_, i) => (360 * i) / points),
  );
const sun = (x: number, y: number, r: number) => disc(x, y, r) + star(x, y, r + 3, r + 4, 8);
/**
 * Six spokes, 60 degrees apart, that start at the centre itself and reach 2.5 units out, so a
 * flake is about 5 units high before the width of its lines is added. In wxSnow the flakes are
 * centred at y = 19.5 and their upright spokes run from 17 to 22, clear of the cloud, which ends
 * at 14.
 */
const flake = (x: number, y: number) => star(x, y, 0, 2.5, 6);
/** 19 wide and 13 high. */
const cloud = (x: number, y: number) =>
  disc(x + 5, y + 8.5, 4.5) + disc(x + 11, y + 6, 6) + disc(x + 16, y + 9.5, 3.5) + box(x + 5, y + 7, 11, 6);

/**
 * Each key beside vb, line and ends is a layer, and paints elsewhere choose layers by text such as
 * 'd+d50', so a renamed layer has to be renamed there too. Some layers are alternatives that share
 * the same space, such as d1 and d2 of wxAstronomy, and are meant to be painted one at a time. The
 * numbers given to outlines say which pieces of a library icon go to which layer: for the bulb, 0
 * and 1 form d and 2 to 6 are one ray each. They depend on the order of the pieces within the
 * icon's path.
 */
export const vectorImages = {
  // Weather and sky
  wxSunny: solid(sun(12, 12, 5)),
  wxCloudy: { vb, d: disc(9, 9, 4) + rays(9, 9, 7, 8, [-135, -90, -45, 0, 45]), d1: cloud(4, 8) },
  wxRainy: {
    vb,
    d: cloud(2.5, 1),
    d1: [7, 12, 17].map((x) => line([x, 17, x - 1.5, 21.5])).join(''),
  },
  wxHail: { vb, d: cloud(2.5, 1), d1: disc(6.5, 18, 1.5) + disc(12, 20.5, 1.5) + disc(17, 18, 1.5) },
  wxStorm: {
    vb,
    d: cloud(2.5, 1),
    d1: line([6.5, 17, 5, 21.5]) + line([19, 17, 17.5, 21.5]),
    d2: 'M11.5 12h4l-2 4h2.5L10.5 24l1.5-5.5H9z',
  },
  wxSnow: solid(cloud(2.5, 1) + flake(7, 19.5) + flake(15.5, 19.5)),
  wxWindy: {
    vb,
    d: cloud(2.5, 1),
    d1: line([3, 18, 17, 18]) + line([7, 22, 21, 22]),
  },
  wxTornado: solid(mdiWeatherTornado),
  /** `d1` makes it a sunrise, `d2` a sunset. */
  wxAstronomy: {
    vb,
    d: `M7 12a5 5 0 0 1 10 0z${line([3, 14, 21, 14]) + line([12, 3, 12, 4]) + line([5, 6, 5.7, 6.7]) + line([19, 6, 18.3, 6.7])}`,
    d1: line([8.5, 21, 12, 17.5, 15.5, 21]),
    d2: line([8.5, 17.5, 12, 21, 15.5, 17.5]),
  },
  cloud: solid(mdiCloud),
  umbrella: solid(mdiUmbrella),
  tide: solid(mdiWaves),
  waterdrop: solid(mdiWater),
  leaf: solid('M21 3C9 3 3 8 3 15a6.5 6.5 0 0 0 1.3 4L2.5 21h2.7l1-1.1C7.4 20.6 8.9 21 10.5 21 18 21 21 13 21 3z'),

  // Air conditioning
  snowflake: solid(mdiSnowflake),
  heat: solid(mdiWhiteBalanceSunny),
  fan: solid(mdiFan),
  auto: { vb, dc: outlines(mdiSunSnowflakeVariant, 0), dh: outlines(mdiSunSnowflakeVariant, 1, 2, 3, 4) },
  climate: solid(mdiThermometerAuto),
  thermometer: {
    vb,
    dbase: 'M7 5a3 3 0 0 1 6 0v8a5 5 0 1 1-6 0zM11 5a1 1 0 0 0-2 0v9.17a3 3 0 1 0 2 0z',
    dcool: disc(10, 17, 3),
    dhot: box(9, 8, 2, 7),
    dlv: box(15, 4, 5, 2) + box(15, 8, 3, 2) + box(15, 12, 5, 2),
  },
  thermostat: { vb, d: frame(2, 2, 20, 20, 3), d1: bow(12, 12, 8, -130, 70) },
  wave: { vb, line: '3', ends: 'round', d: 'M3 12q2.25-4 4.5 0t4.5 0t4.5 0t4.5 0' },
  zones: { vb, d1: box(2, 2, 9, 9, 1), d2: box(13, 2, 9, 9, 1), d3: box(2, 13, 9, 9, 1), d4: box(13, 13, 9, 9, 1) },
  split: solid(
    box(2, 4, 20, 9, 2) + boxHole(5, 9, 14, 2) + line([7, 16, 6, 20]) + line([12, 16, 12, 20]) + line([17, 16, 18, 20]),
  ),
  evap: {
    vb,
    dbase: box(4, 3, 16, 13, 1),
    dext: box(8, 16, 8, 5),
    dbar: box(7, 6, 10, 1.5) + box(7, 9, 10, 1.5) + box(7, 12, 10, 1.5),
  },
  exhaust: {
    vb,
    droof: line([2, 11, 10, 4, 18, 11]),
    dhouse: 'M5 11l5-4.5 5 4.5v10H5z',
    dwin: box(7.5, 13, 5, 4),
    dair: 'M16.5 14h3v-2.5l4 4-4 4V17h-3z',
  },
  pump: {
    vb,
    ddark: outlines(mdiPump, 0),
    ddarkborder: box(2, 19, 5, 3) + box(17, 2, 5, 3),
    dlight: disc(12, 12, 6.5),
    dlightborder: disc(12, 12, 3.5),
    dblk: star(12, 12, 0, 5, 3),
  },
  purifier: {
    vb,
    d: outlines(mdiAirPurifier, 0, 1, 2),
    doff: line([18, 12, 22, 16]) + line([22, 12, 18, 16]),
    donair: outlines(mdiAirPurifier, 3, 4),
    dondust: disc(20.5, 5, 1) + disc(22, 8.5, 1) + disc(19.5, 9, 1),
  },
  swing: {
    vb,
    dbaseh: box(3, 11, 18, 2, 1),
    dbasev: box(11, 3, 2, 18, 1),
    dstop: box(2, 7, 2, 10) + box(20, 7, 2, 10),
    dleftright: 'M8 7v10l-6-5zM16 7v10l6-5z',
    dupdown: 'M7 8h10l-5-6zM7 16h10l-5 6z',
  },
  /** A house that is cooled by the air outside (`d` with `d1`), and one that isn't (`do`). */
  wendex: {
    vb,
    d: 'M12 0l8.5 7H18v4H6V7H3.5z',
    d1: line([6, 14, 21, 14]) + line([3, 18, 17.5, 18]) + bow(17.5, 20.25, 3.25, 0, 230) + line([6, 22, 12, 22]),
    do: 'M12 2L1.5 11.5H5V21h14v-9.5h3.5zM9.2 10L12 12.8 14.8 10 16 11.2 13.2 14l2.8 2.8-1.2 1.2-2.8-2.8L9.2 18 8 16.8 10.8 14 8 11.2z',
  },
  /** An eye; `d2` strikes it out. */
  qelsor: {
    vb,
    d: mdiEyeOutline,
    d1: discHole(12, 12, 1),
    d2: line([4, 4, 20, 20]),
  },
  sleep: solid(mdiSleep),
  airquality: solid(mdiWeatherDust),

  // Lights and switched devices
  /** `d` is the bulb, the others its rays: without them it is out. */
  bulb: {
    vb,
    d: outlines(mdiLightbulbOn, 0, 1),
    d1: outlines(mdiLightbulbOn, 2),
    d2: outlines(mdiLightbulbOn, 3),
    d3: outlines(mdiLightbulbOn, 4),
    d4: outlines(mdiLightbulbOn, 5),
    d5: outlines(mdiLightbulbOn, 6),
  },
  brightness: {
    vb,
    d: outlines(mdiWhiteBalanceSunny, 1),
    d1: outlines(mdiWhiteBalanceSunny, 0),
    d2: outlines(mdiWhiteBalanceSunny, 2),
    d3: outlines(mdiWhiteBalanceSunny, 3),
    d4: outlines(mdiWhiteBalanceSunny, 4),
    d5: outlines(mdiWhiteBalanceSunny, 5),
    d6: outlines(mdiWhiteBalanceSunny, 6),
    d7: outlines(mdiWhiteBalanceSunny, 7),
    d8: outlines(mdiWhiteBalanceSunny, 8),
  },
  color: solid(mdiPalette),
  disco: {
    vb,
    d:
      box(11, 1, 2, 5) +
      disc(12, 13, 8) +
      [8, 11, 14].map((x) => [9, 12, 15].map((y) => boxHole(x, y, 2, 2)).join('')).join(''),
    d1: disc(3, 5, 1.5),
    d2: disc(21, 5, 1.5),
    d3: disc(3, 21, 1.5),
    d4: disc(21, 21, 1.5),
  },
  candle: solid(mdiCandle),
  reading: solid(mdiBookOpenVariant),
  yinyang: {
    vb,
    d: `M12 2a10 10 0 0 1 0 20a5 5 0 0 1 0-10a5 5 0 0 0 0-10z${discHole(12, 17, 1.5)}`,
    d1: disc(12, 7, 1.5),
    d2: bow(12, 12, 10, 180, 360, 1),
  },
  switch: {
    vb,
    dup: 'M5 12V4a2 2 0 0 1 2-2h10a2 2 0 0 1 2 2v8z',
    ddown: frame(5, 2, 14, 20, 2, 1.5) + box(6, 12, 12, 9),
    don: box(11, 4.5, 2, 5),
    doff: ring(12, 17, 3, 1.5),
  },
  touchbtn: { vb, db: outlines(mdiGestureTapButton, 0, 2), df: outlines(mdiGestureTapButton, 1) },
  /** A sensor on a wall, and what it sees by. */
  infrared: { vb, dw: 'M4 2h16v5a8 8 0 0 1-16 0z', de: bow(12, 7, 12, 140, 220) + bow(12, 7, 16, 145, 215) },
  power: solid(mdiPower),

  // Openings, locks and irrigation
  /** `d` with `d0` is closed, with `d50` half open, with `d100` open. */
  blind: {
    vb,
    d: box(2, 2, 20, 3, 1),
    d0: [6, 10, 14, 18].map((y) => box(4, y, 16, 3)).join(''),
    d50: [6, 10].map((y) => box(4, y, 16, 3)).join(''),
    d100: box(4, 6, 16, 1),
  },
  /** `d0` is the open door, `d1` the closed one; `d10` marks one that opens, `d01` one that closes, `d2` one that stopped. */
  garagedoor: {
    vb,
    d: 'M12 1.5L22.5 8v13.5h-3V12h-15v9.5h-3V8z',
    d0: box(5.5, 13, 13, 1.5),
    d1: box(5.5, 13, 13, 2) + box(5.5, 16.25, 13, 2) + box(5.5, 19.5, 13, 2),
    d10: 'M8.5 10L12 5.5 15.5 10z',
    d01: 'M8.5 6h7L12 10.5z',
    d2: box(9.5, 16, 5, 5),
  },
  windoor: {
    vb,
    d: frame(2, 2, 20, 20, 1),
    d1: box(5, 5, 14, 14) + [7, 13].map((x) => boxHole(x, 7, 4, 4) + boxHole(x, 13, 4, 4)).join(''),
  },
  lock: solid(mdiLock),
  sprinkler: { vb, d: spray, d0: sprinkler(12, 4), d1: box(2, 20, 20, 2) },
  pin: solid(mdiPin),
  dots: solid(disc(4, 12, 2.5) + disc(12, 12, 2.5) + disc(20, 12, 2.5)),
  ratio: { vb, d: 'M18 14a6 6 0 0 1-12 0z', d1: 'M6 14C6 10 12 3.25 12 3.25S18 10 18 14z' },

  // Energy and data
  meter: { vb, d: outlines(mdiSpeedometer, 1, 2), d1: outlines(mdiSpeedometer, 0) },
  graph: {
    vb,
    d: 'M2 2h2v18h18v2H2z',
    d1: line([7, 15, 11, 9, 15, 13, 20, 5]),
    db1: box(6, 11, 3.5, 7),
    db2: box(11.5, 5, 3.5, 13),
    db3: box(17, 14, 3.5, 4),
  },
  channel: {
    vb,
    d: frame(2, 3, 20, 18, 2),
    d1: box(6, 7, 3, 10, 1),
    d2: box(10.5, 7, 3, 10, 1),
    d3: box(15, 7, 3, 10, 1),
  },
  diverter: {
    vb,
    d: outlines(mdiSolarPowerVariant, 0, 1, 2, 3),
    d1: outlines(mdiSolarPowerVariant, 4, 5, 6, 7, 8, 9),
  },
  monitor: solid(mdiMeterElectric),
  battery: { vb, d: mdiBatteryOutline, dh: box(10, 13.5, 4, 5), df: box(10, 7.5, 4, 5) },
  flask: { vb, d: outlines(mdiFlaskOutline, 0, 1), d1: outlines(mdiFlaskOutline, 2, 3) },

  // Security, cameras and media
  webcam: { vb, d: outlines(mdiWebcam, 0, 1, 3), d1: outlines(mdiWebcam, 2) },
  siren: {
    vb,
    dbase: outlines(mdiAlarmLight, 5),
    dbody: outlines(mdiAlarmLight, 6),
    dlight: outlines(mdiAlarmLight, 0, 1, 2, 3, 4),
  },
  /** `d0` and `d01` are bright and narrow eyes; the mouths go from great (`dl`) over `dh`, `df` and `ds` to unhealthy (`du`). */
  face: {
    vb,
    d: ring(12, 12, 10),
    d0: disc(8.5, 9.5, 1.5) + disc(15.5, 9.5, 1.5),
    d01: line([7.25, 9.5, 9.75, 9.5]) + line([14.25, 9.5, 16.75, 9.5]),
    dl: 'M7 13.5h10a5 5 0 0 1-10 0z',
    dh: bow(12, 11, 6.5, 125, 235),
    df: box(8, 14.5, 8, 2, 1),
    ds: bow(12, 20.5, 6, -48, 48),
    du: 'M17 18H7a5 5 0 0 1 10 0z',
    /** An open line, to be drawn with a stroke. */
    dz: 'M7 16.5l2-2 2 2 2-2 2 2 2-2',
  },
  facenet: {
    vb,
    d: outlines(mdiFaceRecognition, 2, 3),
    dline: boxHole(1, 15.5, 22, 1.5),
    dscan: outlines(mdiFaceRecognition, 4, 5, 6, 7),
    dface: outlines(mdiFaceRecognition, 0, 1),
  },
  who: solid(mdiAccount),
  phone: solid(mdiPhone),
  bell: { vb, d: outlines(mdiBellRing, 0, 1), d1: outlines(mdiBellRing, 2, 3) },
  music: solid(mdiMusic),
  speakers: {
    vb,
    d: box(1, 3, 10, 18, 1.5) + box(13, 3, 10, 18, 1.5),
    d1: [6, 18].map((x) => disc(x, 15, 3) + disc(x, 7.5, 1.5)).join(''),
  },
  volume: { vb, d: outlines(mdiVolumeHigh, 2), d0: outlines(mdiVolumeHigh, 1), d1: outlines(mdiVolumeHigh, 0) },
  pause: solid(mdiPause),
  triangleRight: solid(mdiPlay),
  soundwave: solid(mdiWaveform),

  // Home, navigation and status
  halvio: { vb: menuLogo.vb, d: menuLogo.d, d1: menuLogo.extras[0]?.d, d2: menuLogo.extras[1]?.d },
  home: solid(mdiHome),
  /** A house with its people (`dhome`) or a padlock: shackle, body and keyhole. */
  homeaway: {
    vb,
    d: 'M12 1l11 10h-2v11H3V11H1zM12 3.7L5 10v10h14V10z',
    dhome: `${disc(12, 11, 2.5)}M7 19a5 5 0 0 1 10 0z`,
    daway1: 'M9 14v-2a3 3 0 0 1 6 0v2h-1.5v-2a1.5 1.5 0 0 0-3 0v2z',
    daway2: box(8, 13.5, 8, 5.5, 1),
    daway3: disc(12, 16.25, 1),
  },
  global: solid(mdiEarth),
  message: solid(mdiMessageText),
  settingGear: solid(mdiCog),
  info: solid(mdiInformation),
  warning: solid(mdiAlert),
  crossCicle: solid(mdiCloseCircle),
  pencil: solid(mdiPencil),
  star: { vb, d: mdiStar, d1: 'M20 1l.9 2.1L23 4l-2.1.9L20 7l-.9-2.1L17 4l2.1-.9z' },
  alarmClock: {
    vb,
    d: outlines(mdiAlarm, 0, 1),
    d1: outlines(mdiAlarm, 2),
    d2: outlines(mdiAlarm, 3),
    d3: outlines(mdiAlarm, 4),
  },
  timemachine: solid(mdiHistory),
  report: {
    vb,
    dpad: box(2, 2, 16, 20, 2),
    dlist: box(5, 6, 10, 2) + box(5, 10, 10, 2) + box(5, 14, 5, 2),
    dc1: disc(17, 17, 6),
    dtick: line([14.5, 17, 16.5, 19, 20, 15]),
  },
  layout: { vb, d: box(2, 2, 12, 20, 1), d1: box(16, 2, 6, 9, 1), d2: box(16, 13, 6, 9, 1) },
  pair: solid(mdiLinkVariant),
  signal: {
    vb,
    d: outlines(mdiSignal, 0),
    d1: outlines(mdiSignal, 1),
    d2: outlines(mdiSignal, 2),
    d3: outlines(mdiSignal, 3),
  },
  wifi: {
    vb,
    d: disc(12, 19, 2),
    dw: bow(12, 19, 7, -48, 48),
    df: bow(12, 19, 11.5, -48, 48),
    ds: bow(12, 19, 16, -48, 48),
  },
  arrowcircle: solid(`${bow(12, 12, 10, 55, 360)}M12 0l5 3-5 3z`),
  circleup: solid(mdiArrowUpCircle),
  circledown: solid(mdiArrowDownCircle),
  telescope: solid(mdiTelescope),
  unplugged: solid(mdiPowerPlugOff),
  plane: solid(mdiAirplane),
} satisfies Record<string, VectorImage>;
