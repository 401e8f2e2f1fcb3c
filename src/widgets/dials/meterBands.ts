/** A meter's scale: its total with the colour of the rest, then one entry for each band. */
export type MeterScale = readonly (readonly [size: number, color: string])[];

interface MeterBand {
  from: number;
  to: number;
  color: string;
}

const START = 18; // dial angles
const END = 342;

/** The bands side by side, then the rest. Bands that add up to more than the total stop at the scale's end. */
export function meterBands(scale: MeterScale = []): MeterBand[] {
  const [whole, ...bands] = scale;
  const [total, restColor] = whole ?? [0, ''];
  if (!(total > 0)) return [];

  const arcs: MeterBand[] = [];
  let used = 0;
  const add = (size: number, color: string) => {
    const end = Math.min(used + size, total);
    if (end <= used) return;
    const angleOf = (amount: number) => START + (amount / total) * (END - START);
    arcs.push({ from: angleOf(used), to: angleOf(end), color });
    used = end;
  };
  for (const [size, color] of bands) add(size, color);
  add(total, restColor);
  return arcs;
}
