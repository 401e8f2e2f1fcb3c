/** The control panels of everything that heats, cools and measures the air, by type code. */

import { acUnitSceneRow, splitUnitSceneRow, vrfUnitSceneRow, zoneSceneRow } from '../../climate/sceneSettings';
import type { PanelTable } from '../../control/panel';
import { acSystem, splitUnit } from '../../protocol';
import { ControlPanelACUnit } from './ControlPanelACUnit';
import { ControlPanelWendex } from './ControlPanelWendex';
import { ControlPanelZone } from './ControlPanelZone';
import { sensorPanels } from './sensorPanels';
import { ControlPanelSplitUnit, ControlPanelVrfFCU } from './unitPanels';

/**
 * The sensors come first, so that an entry written out below would win over one of theirs with the
 * same type code.
 */
export const climatePanels: PanelTable = {
  ...sensorPanels,
  Aircon: {
    panel: ControlPanelACUnit,
    // Only '0' means that the unit doesn't answer. A missing value still counts as an answer.
    answers: (row) => acSystem.read(row).CpuComm !== '0',
    summary: acUnitSceneRow,
  },
  Wendex: { panel: ControlPanelWendex },
  ZONE: { panel: ControlPanelZone, summary: zoneSceneRow },
  SPLITUNIT: {
    panel: ControlPanelSplitUnit,
    // Compares the raw text of the row, so it has to be the string '0'; here too a missing value
    // counts as an answer.
    answers: (row) => row[splitUnit.at.tempValid] !== '0',
    summary: splitUnitSceneRow,
    sendsInOldScenes: true,
  },
  VRFFCU: { panel: ControlPanelVrfFCU, summary: vrfUnitSceneRow },
};
