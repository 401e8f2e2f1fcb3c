/** The batteries of wall switches and wireless sensors, by the code in their rows. */
const levels = ['Normal', 'Low'];

/** The code from which on a battery is to be changed, whether it is the last one or not. */
export const CRITICAL = 2;

/** How a battery is, in one word, wherever people meet it. */
export const batteryLevel = (code = 0): string => levels[code] ?? 'Critical';
