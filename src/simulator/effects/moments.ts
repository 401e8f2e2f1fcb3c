/** The key for when something happened last that no row shows: a button pressed, a doorbell rung. */
export const momentKey = (what: string) => `moment_${what}`;
