/** Each device of a power monitor measures so many circuits. They are numbered through all devices. */
export const CIRCUITS = 3;

/** The number of the device that measures this circuit. */
export const meterOf = (circuit: string | number = ''): number => Math.floor(Number(circuit) / CIRCUITS);
