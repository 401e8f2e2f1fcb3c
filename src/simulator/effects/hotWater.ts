/*
 * Fills baths litre by litre: ActV climbs to BVol, and BthF falls to "0" on arrival, so 100 litres
 * take 500 seconds. A bath still marked by BthF goes on from its present ActV through resumeBaths.
 */
import { hotWater, type Row } from '../../protocol';
import type { Effect, Home } from '../home';

/** Twelve litres a minute. */
const MS_PER_LITRE = 5000;

function fillBath(home: Home, row: Row) {
  const { BVol = 0 } = hotWater.read(row);
  home.moveTowards(row, 'ActV', BVol, MS_PER_LITRE, () => home.rows.patch(row, { BthF: '0' }));
}

/**
 * Moving towards the present level ends the filling there.
 */
const stopFilling = (home: Home, row: Row) =>
  home.moveTowards(row, 'ActV', hotWater.read(home.rows.now(row)).ActV ?? 0, MS_PER_LITRE);

export const hotWaterEffects = {
  toggleHotWaterHeaterBathFill(home, row, on) {
    if (on === '1') fillBath(home, home.rows.patch(row, { ActV: '0' }));
    else stopFilling(home, row);
  },
  /** No bath is filled with cold water. */
  toggleHotWaterHeaterPower(home, row, on) {
    if (on === '1' || !hotWater.read(row).BthF) return;
    home.rows.patch(row, { BthF: '0' });
    stopFilling(home, row);
  },
} satisfies Record<string, Effect>;

export function resumeBaths(home: Home): void {
  for (const row of home.rows.list(hotWater.group)) if (hotWater.read(row).BthF) fillBath(home, row);
}
