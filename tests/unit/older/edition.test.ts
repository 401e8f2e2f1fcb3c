/*
 * Checks which systems the edition for air conditioning shows; a home named 'Smart Home' shows
 * even those that 'Beach House' hides.
 */
import { afterEach, expect, test } from 'vitest';

import { brand } from '../../../src/brand/brand';
import { hasSystem } from '../../../src/older/edition';

/**
 * This changes the shared brand object itself, so afterEach has to set it back.
 */
const setAcOnly = (acOnlyOEM: boolean) => Object.assign(brand, { acOnlyOEM });
afterEach(() => void setAcOnly(false));

test.each([
  ['air conditioners', '0', 'Beach House', true],
  ['split units', '28', '', true],
  ['no garden', '7', 'Beach House', false],
  ['everything in a home of this name', '7', 'Smart Home', true],
])('an edition for air conditioning shows %s', (_, sub, homeName, isShown) => {
  setAcOnly(true);
  expect(hasSystem(sub, homeName)).toBe(isShown);
});
