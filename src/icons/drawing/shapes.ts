/**
 * Path texts of plain shapes, for the pictures that @mdi/js lacks. All run clockwise, holes the other way round,
 * so that joined shapes merge and a hole cuts through what it lies in.
 */

const round = (value: number) => Math.round(value * 100) / 100;

/** The point `distance` away from another one, `degrees` clockwise from straight up. */
function around(x: number, y: number, distance: number, degrees: number): string {
  const angle = (degrees * Math.PI) / 180;
  return `${round(x + distance * Math.sin(angle))} ${round(y - distance * Math.cos(angle))}`;
}

const circle = (x: number, y: number, r: number, sweep: 0 | 1) =>
  `M${x - r} ${y}a${r} ${r} 0 1 ${sweep} ${2 * r} 0a${r} ${r} 0 1 ${sweep} ${-2 * r} 0z`;

export const disc = (x: number, y: number, r: number) => circle(x, y, r, 1);

export const discHole = (x: number, y: number, r: number) => circle(x, y, r, 0);

export const ring = (x: number, y: number, r: number, width = 2) => disc(x, y, r) + discHole(x, y, r - width);

export const box = (x: number, y: number, w: number, h: number, r = 0) =>
  `M${x + r} ${y}h${w - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${h - 2 * r}a${r} ${r} 0 0 1 ${-r} ${r}` +
  `h${2 * r - w}a${r} ${r} 0 0 1 ${-r} ${-r}v${2 * r - h}a${r} ${r} 0 0 1 ${r} ${-r}z`;

export const boxHole = (x: number, y: number, w: number, h: number, r = 0) =>
  `M${x} ${y + r}v${h - 2 * r}a${r} ${r} 0 0 0 ${r} ${r}h${w - 2 * r}a${r} ${r} 0 0 0 ${r} ${-r}` +
  `v${2 * r - h}a${r} ${r} 0 0 0 ${-r} ${-r}h${2 * r - w}a${r} ${r} 0 0 0 ${-r} ${r}z`;

export const frame = (x: number, y: number, w: number, h: number, r = 0, width = 2) =>
  box(x, y, w, h, r) + boxHole(x + width, y + width, w - 2 * width, h - 2 * width, Math.max(0, r - width));

/** A bow of a ring, from one angle to another. */
export function bow(x: number, y: number, r: number, from: number, to: number, width = 2) {
  const inner = r - width;
  const large = to - from > 180 ? 1 : 0;
  return (
    `M${around(x, y, r, from)}A${r} ${r} 0 ${large} 1 ${around(x, y, r, to)}` +
    `L${around(x, y, inner, to)}A${inner} ${inner} 0 ${large} 0 ${around(x, y, inner, from)}z`
  );
}

/** A line with round ends through all points: x, y, x, y … */
export function line(points: readonly number[], width = 2) {
  const r = width / 2;
  let path = '';
  for (let i = 2; i < points.length; i += 2) {
    const [x1 = 0, y1 = 0, x2 = 0, y2 = 0] = points.slice(i - 2);
    const heading = (Math.atan2(x2 - x1, y1 - y2) * 180) / Math.PI;
    const side = (x: number, y: number, degrees: number) => around(x, y, r, heading + degrees);
    path += `M${side(x1, y1, -90)}L${side(x2, y2, -90)}A${r} ${r} 0 0 1 ${side(x2, y2, 90)}`;
    path += `L${side(x1, y1, 90)}A${r} ${r} 0 0 1 ${side(x1, y1, -90)}z`;
  }
  return path;
}

/** Some of the outlines that a path is made of, to be coloured on their own. */
export function outlines(path: string, ...numbers: number[]) {
  const all = path.split(/(?=M)/);
  return numbers.map((number) => all[number] ?? '').join('');
}

/** A head that stands up from the lawn and throws drops around itself. */
export const sprinkler = (x: number, width: number) => box(x - width / 2, 14, width, 6) + box(x - 3, 12, 6, 2);
export const drops = (...tips: [x: number, y: number][]) =>
  tips.map(([x, y]) => `M${x} ${y}c.9 1.2 1.5 2 1.5 2.9a1.5 1.5 0 0 1-3 0c0-.9.6-1.7 1.5-2.9z`).join('');
/** Around a head in the middle. */
export const spray = drops([3.7, 10], [6.3, 4.5], [12, 2.5], [17.7, 4.5], [20.3, 10]);
