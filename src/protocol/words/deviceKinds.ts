/** What the type codes of devices stand for. Screens, lists and the simulated home ask the same questions here. */
const kinds = {
  colourLight: ['CL5'],
  dimmer: ['CACD', 'CACDSW'],
  switched: ['CGPO', 'CACR', 'CACRSW', 'CVFC'],
  blind: ['CACRB'],
  garageDoor: ['CGDO', 'CACRGD', 'CVFCGD'],
  doorStrike: ['CGPODS', 'CACRDS', 'CVFCDS'],
  heaterControl: ['CGPOTC H', 'CACRTC H', 'CVFCTC H'],
  coolerControl: ['CGPOTC C', 'CACRTC C', 'CVFCTC C'],
  fireplace: ['CGFPR'],
} as const;

export type DeviceKind = keyof typeof kinds;
export type DeviceType = (typeof kinds)[DeviceKind][number];

export const deviceTypes = Object.values(kinds).flat() as readonly DeviceType[];

const kindByType = new Map<string, DeviceKind>(
  Object.entries(kinds).flatMap(([kind, types]) => types.map((type) => [type, kind as DeviceKind] as const)),
);

export const deviceKind = (type: string): DeviceKind | undefined => kindByType.get(type);
