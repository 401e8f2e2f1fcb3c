/**
 * The control panels that kinds name. Only the page that shows them imports this: the home does without. Functions, because
 * files run when something in them is first used.
 */
import type { ComponentType } from 'react';

import type { PanelName } from '../../looks';
import { ControlPanelACUnit } from '../climate/ControlPanelACUnit';
import { ControlPanelWendex } from '../climate/ControlPanelWendex';
import { ControlPanelZone } from '../climate/ControlPanelZone';
import { ControlPanelAirQuality, ControlPanelSensor } from '../climate/sensorPanels';
import { ControlPanelSplitUnit, ControlPanelVrfFCU } from '../climate/unitPanels';
import { ControlPanelBlind } from '../devices/ControlPanelBlind';
import { ControlPanelBridge } from '../devices/ControlPanelBridge';
import { ControlPanelDoorLock } from '../devices/ControlPanelDoorLock';
import { ControlPanelDoorStrike } from '../devices/ControlPanelDoorStrike';
import { ControlPanelFireplaceFennow } from '../devices/ControlPanelFireplaceFennow';
import { ControlPanelGarageDoor } from '../devices/ControlPanelGarageDoor';
import { ControlPanelHotWater } from '../devices/ControlPanelHotWater';
import { ControlPanelLight } from '../devices/ControlPanelLight';
import { ControlPanelPellarFMRadio } from '../devices/ControlPanelPellarFMRadio';
import { ControlPanelPlug } from '../devices/ControlPanelPlug';
import { ControlPanelSecurity } from '../devices/ControlPanelSecurity';
import { ControlPanelTablet } from '../devices/ControlPanelTablet';
import { ControlPanelTempCtrl } from '../devices/ControlPanelTempCtrl';
import { ControlPanelIrrigation, ControlPanelStation } from '../devices/irrigationPanels';
import { ControlPanelPowerMonitorChannel, ControlPanelPowerMonitorSys } from '../energy/powerPanels';
import { ControlPanelFace } from '../security/ControlPanelFace';
import { ControlPanelSecurityCamera } from '../security/ControlPanelSecurityCamera';
import { ControlPanelWallCamera } from '../security/ControlPanelWallCamera';

/**
 * The Record type makes the compiler ask for an entry for each PanelName and refuse others, so a
 * new name needs its entry here too. NuScreenComponent calls the function on each render, so an
 * entry must return the same component every time: one created inside the arrow would be a new
 * type to React, and the panel would remount and lose its state.
 */
export const controlPanels: Readonly<Record<PanelName, () => ComponentType>> = {
  // The import is touched only when the arrow is called. As a bare value it would be read while
  // the table is being built, and the panels' files would run then.
  ControlPanelACUnit: () => ControlPanelACUnit,
  // Shares a file with ControlPanelSensor, so the first use of either runs the code of both. The
  // same goes for the pairs from unitPanels, irrigationPanels and powerPanels.
  ControlPanelAirQuality: () => ControlPanelAirQuality,
  ControlPanelBlind: () => ControlPanelBlind,
  ControlPanelBridge: () => ControlPanelBridge,
  ControlPanelDoorLock: () => ControlPanelDoorLock,
  ControlPanelDoorStrike: () => ControlPanelDoorStrike,
  ControlPanelFace: () => ControlPanelFace,
  ControlPanelFireplaceFennow: () => ControlPanelFireplaceFennow,
  ControlPanelGarageDoor: () => ControlPanelGarageDoor,
  ControlPanelHotWater: () => ControlPanelHotWater,
  ControlPanelIrrigation: () => ControlPanelIrrigation,
  // For a row whose look names ControlPanelLight, the page calls this even before the row is read.
  // The panel's file may thus run early, while ControlPanelLoading is still what shows.
  ControlPanelLight: () => ControlPanelLight,
  ControlPanelPellarFMRadio: () => ControlPanelPellarFMRadio,
  ControlPanelPlug: () => ControlPanelPlug,
  ControlPanelPowerMonitorChannel: () => ControlPanelPowerMonitorChannel,
  ControlPanelPowerMonitorSys: () => ControlPanelPowerMonitorSys,
  ControlPanelSecurity: () => ControlPanelSecurity,
  ControlPanelSecurityCamera: () => ControlPanelSecurityCamera,
  ControlPanelSensor: () => ControlPanelSensor,
  ControlPanelSplitUnit: () => ControlPanelSplitUnit,
  ControlPanelStation: () => ControlPanelStation,
  ControlPanelTablet: () => ControlPanelTablet,
  ControlPanelTempCtrl: () => ControlPanelTempCtrl,
  ControlPanelVrfFCU: () => ControlPanelVrfFCU,
  ControlPanelWallCamera: () => ControlPanelWallCamera,
  ControlPanelWendex: () => ControlPanelWendex,
  ControlPanelZone: () => ControlPanelZone,
};
