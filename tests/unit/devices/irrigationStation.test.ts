/*
 * Checks the texts for an irrigation station's run time, last run, weekly total and next run, each
 * made from a single field.
 */
import { expect, test } from 'vitest';

import { lastRunText, nextRunText, runTimeText, weeklyText } from '../../../src/devices/irrigationStation';
import { station } from '../../../src/protocol';

/**
 * Local time, in seconds as the station's row keeps it.
 */
const monday = new Date(2026, 0, 5, 6, 5).getTime() / 1000;

// The limits matter: 240 minutes still count as a time, 241 as not set, and 7 days stand for any
// longer while.
test.each([
  [runTimeText, { runMinutes: 0 }, '0 min'],
  [runTimeText, { runMinutes: 45 }, '45 mins'],
  [runTimeText, { runMinutes: 61 }, '1 hr 1 min'],
  [runTimeText, { runMinutes: 240 }, '4 hrs'],
  [runTimeText, { runMinutes: 241 }, 'Not set'],
  [lastRunText, { daysSinceRun: 0 }, 'Today'],
  [lastRunText, { daysSinceRun: 2 }, '2 days ago'],
  [lastRunText, { daysSinceRun: 7 }, '7 or more days ago'],
  [weeklyText, { weeklyMinutes: 1 }, '1 min'],
  [nextRunText, { nextRun: monday }, 'Monday 6:05'],
  [nextRunText, { nextRun: 2_147_483_000 }, 'Nothing planned'],
])('%o says of %o: %s', (text, fields, said) => {
  expect(text(station.write(fields))).toBe(said);
});
