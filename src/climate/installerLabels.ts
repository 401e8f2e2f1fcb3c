/** How an installer reads the settings of an AC system. A setting's code is its position in the list. */

/** What controls the AC unit. */
export const rasIdxToReadableMap = ['Return Air Sensor', 'Zone Sensors', 'Wireless Sensor', 'Master Zone Sensor'];

/** What controls a fan-coil unit. */
export const fCUxRsIdxToReadableMap = ['Return Air Sensor', 'Wireless Sensor'];

export const readableConstantCtrl = ['Constant Zones', 'Advanced Constant Control', 'No Constant Zones'];

export const fantypIdxToReadableMap = ['Two Speeds', 'Three Speeds', 'Variable Speed', 'Four Speeds'];

export const zonetypIdxToReadableMap = [
  'Open/Close',
  'Temperature Sensor',
  'Constant',
  'Constant Bypass',
  'Constant with Sensor',
];

/** The swings that a fan-coil unit offers. */
export const readableVrfSwingModeAvailable = ['No Swing', 'Horizontal', 'Vertical', 'Horizontal and Vertical'];
