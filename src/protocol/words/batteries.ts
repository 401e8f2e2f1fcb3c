/** The batteries of wall switches and wireless sensors, by the code in their rows. */
const levels = ['Normal', 'Low'];

/** From here on it is to be changed, whether the last code has been reached or not. */
export const CRITICAL = 2;

/** In one word, wherever people meet it. */
export const batteryLevel = (code = 0): string => levels[code] ?? 'Critical';
