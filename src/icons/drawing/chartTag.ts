/** A chart's label: its tip, below the middle, stands on the value. Texts have room between 10 and 80 from the top. */
export const chartTag = {
  vb: '0 0 184 100',
  d: 'M8 2h168a6 6 0 0 1 6 6v78a6 6 0 0 1-6 6H96l-8 7-8-7H8a6 6 0 0 1-6-6V8a6 6 0 0 1 6-6z',
};
