/** How many days without watering a rain is worth: an entry's place is their number. */
export const rainWaits = [
  'Fine',
  'Wait 1 Day',
  'Wait 2 Days',
  'Wait 3 Days',
  'Wait 4 Days',
  'Wait 5 Days',
  'Wait 6 Days',
  'Wait 7 Days',
] as const;
