/**
 * Triggers and actions of recipes, each one text: "a1b2c3d4e_lumbrel_lamps_3_On|||%2i||=||1". The member key before "|||"
 * says what of which component is meant, the fields behind it what it must be, or what it gets.
 */

export interface Rule {
  /** uid, system word, kind word, index, field; actions may repeat their delay behind it. */
  key: readonly string[];
  /**
   * Of a trigger: condition, operator, value, for times also the days as a mask. Of an action: delay, values.
   * Conditions that begin with "%2" or "%gdi" happen at a moment, all others last.
   */
  fields: readonly string[];
}

/** Free text cleaned of what no part of a rule may carry. */
export const withoutSeparators = (text: string): string => text.replace(/\|/g, '/');

/** A text without "|||" is no whole rule yet: it has no fields. */
export function parseRule(text = ''): Rule {
  const end = text.indexOf('|||'); // the first: an e-mail without a second receiver has another behind it
  const [key, rest] = end < 0 ? [text, ''] : [text.slice(0, end), text.slice(end + 3)];
  return { key: key === '' ? [] : key.split('_'), fields: rest === '' ? [] : rest.split('||') };
}

export const formatRule = ({ key, fields }: Rule): string => `${key.join('_')}|||${fields.join('||')}`;

/** Happens at a moment; a recipe has at most one such trigger. */
export const isEvent = (rule: Rule): boolean => /^%(2|gdi)/.test(rule.fields[0] ?? '');

/** An action's values: colours and e-mails have several. */
export const valuesOf = ({ fields: [, values] }: Rule): readonly string[] => (values ? values.split('|') : []);

/** Speakers share an index: behind the volume stands the name of the one that is meant. "" for all, and for all else. */
export const speakerIn = (rule: Rule): string => (rule.key[2] === 'speakers' && valuesOf(rule)[1]) || '';

/** Whether two rules are about one thing of one component. */
export const isSameMember = (a: Rule, b: Rule): boolean =>
  a.key.slice(0, 5).join('_') === b.key.slice(0, 5).join('_') && speakerIn(a) === speakerIn(b);
