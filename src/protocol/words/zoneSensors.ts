/** Field `SensType` of a zone: what tells its temperature. */
export const zoneSensor = { touchScreen: 0, qelsor: 2, wireless: 3, wired: 4, none: 255 } as const;

/** The type codes that these have as components of their own. */
export const zoneSensorTypes: Readonly<Record<number, string>> = {
  [zoneSensor.touchScreen]: 'ZoneTempTS',
  [zoneSensor.qelsor]: 'ZoneTempQelsor',
  [zoneSensor.wireless]: 'ZoneTempCRFS',
  [zoneSensor.wired]: 'ZoneTempCS',
};
