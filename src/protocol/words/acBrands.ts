interface AcBrand {
  /** As the brand picker shows it. */
  name: string;
  /** As AC systems report it. Rules compare it exactly, odd spelling included. */
  unitBrand: string;
}

const plain = (name: string): AcBrand => ({ name, unitBrand: name });

/** Makers of AC units, by the key that `brandSet` and `setACUnitBrandSet` carry. */
export const acBrands: Readonly<Record<number, AcBrand>> = {
  0: { name: 'Auto Detect', unitBrand: '' },
  1: plain('Panasonic'),
  2: plain('Daikin'),
  3: plain('Fujitsu'),
  4: { name: 'Fujitsu 20kW', unitBrand: 'Fujitsu' },
  5: plain('Mitsubishi Electric'),
  6: { name: 'MHI', unitBrand: 'Mitsubishi Heavy Industries' },
  7: plain('Hitachi'),
  8: plain('Toshiba'),
  9: plain('LG Coolink'),
  10: plain('Samsung'),
  11: plain('Temperzone'),
  12: { name: 'Universal Control', unitBrand: 'Gas Heat' },
  13: plain('Actron'),
  14: { name: 'Braemar', unitBrand: 'Braemer' },
  15: plain('Haier'),
  16: plain('Kaden'),
  17: plain('Kelvinator'),
  18: { name: 'Midea', unitBrand: 'Fennow/Midea' },
  19: { name: 'Fennow 7-18kW', unitBrand: 'Fennow/Midea' },
  20: plain('York'),
  21: plain('Halvio'),
  22: plain('Samsung Nasa'),
  23: { name: 'N/A', unitBrand: 'Unknown' },
  24: { name: 'Fennow 20+kW', unitBrand: 'Fennow/Midea' },
  25: plain('Gree'),
  26: plain('Haier2'),
  27: plain('Brivis'),
  28: plain('Hisense'),
  29: plain('Gree3'),
};

/** Makers of split units, by the code in their row. */
export const splitBrands: Readonly<Record<number, string | undefined>> = { 1: 'Halvio', 2: 'Daikin', 3: 'Fennow' };
