/** Small pictures for what only hardware could show: PNG as Base64 text, sixteen colours each. */

type Colour = readonly [red: number, green: number, blue: number];
/** The number of a colour in the palette, for each point of the picture; both go from 0 up to 1. */
type Paint = (x: number, y: number) => number;

const crcTable = Uint32Array.from({ length: 256 }, (_, byte) => {
  let crc = byte;
  for (let bit = 0; bit < 8; bit++) crc = crc & 1 ? 0xedb88320 ^ (crc >>> 1) : crc >>> 1;
  return crc;
});

/** Each part of the file: its length, its name, its bytes, and a sum to check them by. */
function chunk(name: string, data: Uint8Array): Uint8Array {
  const bytes = new Uint8Array(data.length + 12);
  const view = new DataView(bytes.buffer);
  view.setUint32(0, data.length);
  for (let i = 0; i < 4; i++) bytes[4 + i] = name.charCodeAt(i);
  bytes.set(data, 8);
  let crc = -1;
  for (let i = 4; i < data.length + 8; i++) crc = (crcTable[(crc ^ (bytes[i] ?? 0)) & 255] ?? 0) ^ (crc >>> 8);
  view.setUint32(data.length + 8, ~crc);
  return bytes;
}

/** The format of compressed data, without the compression: the pictures are small. */
function stored(data: Uint8Array): Uint8Array {
  const bytes = new Uint8Array(data.length + 11);
  const view = new DataView(bytes.buffer);
  bytes.set([0x78, 0x01, 1]);
  view.setUint16(3, data.length, true);
  view.setUint16(5, ~data.length, true);
  bytes.set(data, 7);
  let [low, high] = [1, 0];
  for (const byte of data) {
    low = (low + byte) % 65521;
    high = (high + low) % 65521;
  }
  view.setUint32(data.length + 7, high * 65536 + low);
  return bytes;
}

/** `width` must be even; up to 130,000 points will do. */
function png(width: number, height: number, palette: readonly Colour[], paint: Paint): string {
  const size = new Uint8Array(13);
  new DataView(size.buffer).setUint32(0, width);
  new DataView(size.buffer).setUint32(4, height);
  size.set([4, 3], 8); // four bits a point, by palette

  const line = width / 2 + 1; // the first byte stays 0: no filter
  const points = new Uint8Array(line * height);
  for (let row = 0; row < height; row++) {
    const y = row / height;
    for (let column = 0; column < width; column += 2) {
      points[row * line + 1 + column / 2] = (paint(column / width, y) << 4) | paint((column + 1) / width, y);
    }
  }

  const file = [
    Uint8Array.of(0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a),
    chunk('IHDR', size),
    chunk('PLTE', Uint8Array.from(palette.flat())),
    chunk('IDAT', stored(points)),
    chunk('IEND', new Uint8Array()),
  ];
  return btoa(file.map((bytes) => String.fromCharCode(...bytes)).join(''));
}

const within = (x: number, y: number, centreX: number, centreY: number, radiusX: number, radiusY = radiusX) =>
  ((x - centreX) / radiusX) ** 2 + ((y - centreY) / radiusY) ** 2 < 1;

const day: readonly Colour[] = [
  [150, 190, 220],
  [190, 214, 228],
  [104, 132, 88],
  [150, 146, 138],
  [214, 205, 190],
  [120, 84, 70],
  [66, 92, 60],
  [60, 66, 82],
  [232, 190, 160],
];
const night: readonly Colour[] = day.map(([red, green, blue]) => [red / 3, green / 3 + 8, blue / 3 + 18] as const);

/** What a camera sees at a time: a path, a wall, a tree, and now and then somebody. */
export function cameraPicture(seed: number, time: Date, somebody: boolean): string {
  const horizon = 0.42 + (seed % 7) / 70;
  const tree = 0.15 + (seed % 11) / 15;
  const wall = 0.55 + (seed % 5) / 20;
  const visitor = 0.32 + (seed % 13) / 40;
  const isDay = time.getHours() > 6 && time.getHours() < 19;
  return png(144, 80, isDay ? day : night, (x, y) => {
    if (somebody && within(x, y, visitor, 0.4, 0.035, 0.07)) return 8;
    if (somebody && within(x, y, visitor, 0.68, 0.07, 0.24)) return 7;
    if (within(x, y, tree, horizon - 0.12, 0.12, 0.2)) return 6;
    if (x > wall && y > 0.18 && y < horizon + 0.12) return y < 0.26 ? 5 : 4;
    if (y < horizon) return y < horizon / 2 ? 0 : 1;
    return Math.abs(x - 0.5) < (y - horizon) * 0.7 + 0.05 ? 3 : 2;
  });
}

/** A face in front of a plain wall. */
export function facePicture(seed: number): string {
  const palette: readonly Colour[] = [
    [120 + (seed % 90), 170, 190 - (seed % 60)],
    [232 - (seed % 5) * 28, 190 - (seed % 5) * 26, 160 - (seed % 5) * 24],
    [60 + (seed % 4) * 40, 40 + (seed % 4) * 22, 30],
    [40, 42, 50],
    [180, 84, 80],
    [90, 110, 160],
  ];
  return png(120, 120, palette, (x, y) => {
    if (within(x, y, 0.4, 0.45, 0.03) || within(x, y, 0.6, 0.45, 0.03)) return 3;
    if (within(x, y, 0.5, 0.62, 0.09, 0.025)) return 4;
    if (within(x, y, 0.5, 0.5, 0.22, 0.28)) return y < 0.33 ? 2 : 1;
    if (within(x, y, 0.5, 0.42, 0.26, 0.3)) return 2;
    return within(x, y, 0.5, 1.05, 0.38, 0.3) ? 5 : 0;
  });
}

/** The cover of a record. */
export function coverPicture(seed: number): string {
  const palette: readonly Colour[] = [0, 1, 2, 3].map((ring) => [
    (seed * 3 + ring * 60) % 256,
    (seed * 5 + ring * 35) % 200,
    (seed * 7 + ring * 80) % 256,
  ]);
  return png(96, 96, palette, (x, y) => Math.floor(Math.hypot(x - 0.5, y - 0.5) * 12 + (seed % 3)) % 4);
}
