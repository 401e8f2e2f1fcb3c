/** Outlets, relays and contacts that are only switched, and those that a thermostat of the hub switches. */

import { kind } from '../control/kind';
import { plugSettings, temperatureControllerSettings } from './outputSettings';
import { deviceAnswers, isPowered, togglePower } from './switched';

const switched = {
  word: 'Power',
  isOn: isPowered,
  toggle: togglePower,
  answers: deviceAnswers,
  sendsInOldScenes: true,
};

export const plugKind = kind({
  ...switched,
  types: ['CGPO', 'CACR', 'CACRSW', 'CVFC'],
  category: 'Plugs',
  title: {
    CGPO: 'Smart Plug',
    CACR: 'Relay',
    CACRSW: 'Relay Switch Module',
    CVFC: 'Voltage Free Contact Module',
  },
  settings: () => plugSettings,
});

export const heaterControlKind = kind({
  ...switched,
  types: ['CGPOTC H', 'CACRTC H', 'CVFCTC H'],
  category: 'TempCtrl',
  title: 'Heater Controller',
  settings: () => temperatureControllerSettings,
});

export const coolerControlKind = kind({
  ...switched,
  types: ['CGPOTC C', 'CACRTC C', 'CVFCTC C'],
  category: 'TempCtrl',
  title: 'Cooler Controller',
  settings: () => temperatureControllerSettings,
});
