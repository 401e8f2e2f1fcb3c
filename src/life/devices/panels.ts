/** The control panels of everything that switches, opens, locks or heats, and of the hubs behind it, by type code. */
import type { PanelKind, PanelTable } from '../../control/panel';
import { lockAnswers } from '../../devices/doorLock';
import { heaterAnswers } from '../../devices/hotWater';
import { deviceSceneRow, hotWaterSceneRow } from '../../devices/sceneSettings';
import { deviceAnswers } from '../../devices/switched';
import { ControlPanelBlind } from './ControlPanelBlind';
import { ControlPanelBridge } from './ControlPanelBridge';
import { ControlPanelDoorLock } from './ControlPanelDoorLock';
import { ControlPanelDoorStrike } from './ControlPanelDoorStrike';
import { ControlPanelFireplaceFennow } from './ControlPanelFireplaceFennow';
import { ControlPanelGarageDoor } from './ControlPanelGarageDoor';
import { ControlPanelHotWater } from './ControlPanelHotWater';
import { ControlPanelLight } from './ControlPanelLight';
import { ControlPanelPlug } from './ControlPanelPlug';
import { ControlPanelTablet } from './ControlPanelTablet';
import { ControlPanelTempCtrl } from './ControlPanelTempCtrl';

/**
 * The entry that the lights, the blind, the temperature controllers and, by way of the lights, the
 * gas fire are spread from. A field added or changed here therefore reaches all of those too.
 */
const plug: PanelKind = {
  panel: ControlPanelPlug,
  answers: deviceAnswers,
  summary: deviceSceneRow,
  sendsInOldScenes: true,
};

/**
 * The spread has to come first: the later panel replaces the plug's, while answers, summary and
 * sendsInOldScenes stay. The other way round, a lamp would open the plug's panel.
 */
const light: PanelKind = { ...plug, panel: ControlPanelLight };
/**
 * Written out instead of spread from the plug, so garage doors have neither a summary nor
 * sendsInOldScenes. The door strikes below are the same.
 */
const garageDoor: PanelKind = { panel: ControlPanelGarageDoor, answers: deviceAnswers };
const doorStrike: PanelKind = { panel: ControlPanelDoorStrike, answers: deviceAnswers };
const temperatureController: PanelKind = { ...plug, panel: ControlPanelTempCtrl };

/**
 * Each type code needs a key of its own, letter for letter: the temperature controllers' codes
 * have a space before the last letter. The lock and the water heater bring their own answers, and
 * the heater its own summary as well. The hubs at the end have a panel but no answers.
 */
export const devicePanels: PanelTable = {
  CL5: light,
  CACD: light,
  CACDSW: light,
  CGFPR: { ...light, panel: ControlPanelFireplaceFennow },
  CGPO: plug,
  CACR: plug,
  CACRSW: plug,
  CVFC: plug,
  CACRB: { ...plug, panel: ControlPanelBlind },
  CGDO: garageDoor,
  CACRGD: garageDoor,
  CVFCGD: garageDoor,
  SECGDS: garageDoor,
  CACRDS: doorStrike,
  CVFCDS: doorStrike,
  CGPODS: doorStrike,
  SECLOK: { panel: ControlPanelDoorLock, answers: lockAnswers },
  'CGPOTC H': temperatureController,
  'CACRTC H': temperatureController,
  'CVFCTC H': temperatureController,
  'CGPOTC C': temperatureController,
  'CACRTC C': temperatureController,
  'CVFCTC C': temperatureController,
  HOTWATERHEATER: { panel: ControlPanelHotWater, answers: heaterAnswers, summary: hotWaterSceneRow },
  Bridge: { panel: ControlPanelBridge },
  Tablet: { panel: ControlPanelTablet, noSettings: true },
};
