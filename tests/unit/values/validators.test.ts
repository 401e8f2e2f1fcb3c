/*
 * Checks the validators for names, e-mail addresses, passwords and ids. Each gets a text and a
 * fallback, and returns either the text, tidied where it allows that, or the fallback, which is
 * 'none' here.
 */
import { expect, test } from 'vitest';

import {
  validatorEmail,
  validatorInputName15,
  validatorName15,
  validatorName30,
  validatorName30Ease,
  validatorName127,
  validatorNewPassword,
  validatorUID,
} from '../../../src/values/validators';

/**
 * Keyed by name, so that the table can choose a validator and the test's title can show it.
 */
const validators = {
  validatorEmail,
  validatorInputName15,
  validatorName15,
  validatorName30,
  validatorName30Ease,
  validatorName127,
  validatorNewPassword,
  validatorUID,
};
/**
 * With 39 characters it is too long for both validators of 30: one refuses it, the other cuts it.
 */
const long = 'The very long name of a very large room';

// The input variant suits a text still being typed: it keeps a space at the end, drops forbidden
// signs and cuts at 15 characters, where the strict one refuses. For a password length is not
// enough: 'secretly' is longer than 'secret7' but has no digit.
test.each([
  ['validatorName15', '  Living   room ', 'Living room'],
  ['validatorName15', 'Küche #1', 'Küche #1'],
  ['validatorName15', 'Sixteen letters!', 'none'],
  ['validatorName15', '   ', 'none'],
  ['validatorName15', 'A|B', 'none'], // hubs join names with this sign
  ['validatorInputName15', 'Living ', 'Living '], // another word may follow
  ['validatorInputName15', 'A|B,C', 'ABC'],
  ['validatorInputName15', 'Sixteen letters!', 'Sixteen letters'],
  ['validatorInputName15', '', 'none'],
  ['validatorName30', long, 'none'],
  ['validatorName30Ease', long, long.slice(0, 30)],
  ['validatorName127', " Mary-Ann  O'Neil ", "Mary-Ann O'Neil"],
  ['validatorName127', 'R2D2', 'none'],
  ['validatorName127', '', 'none'],
  ['validatorEmail', ' kim@example.org ', 'kim@example.org'],
  ['validatorEmail', 'kim@example', 'none'],
  ['validatorEmail', 'kim@@example.org', 'none'],
  ['validatorEmail', 'kim,lee@example.org', 'none'],
  ['validatorNewPassword', 'secret7', 'secret7'],
  ['validatorNewPassword', 'secret', 'none'],
  ['validatorNewPassword', 'secretly', 'none'],
  ['validatorUID', 'a1b2c3d4e', 'a1b2c3d4e'],
  ['validatorUID', 'a1b2c3d4', 'none'],
] as const)('%s("%s") is "%s"', (name, text, result) => {
  expect(validators[name](text, 'none')).toBe(result);
});
