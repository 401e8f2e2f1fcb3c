/** The control panels of everything that heats, cools and measures the air, by type code. */
import type { PanelTable } from '../panels/panel';
import { splitUnit } from '../protocol';
import { splitUnitSceneRow, vrfUnitSceneRow } from './sceneSettings';
import { ControlPanelSplitUnit, ControlPanelVrfFCU } from './unitPanels';

export const climatePanels: PanelTable = {
  SPLITUNIT: {
    panel: ControlPanelSplitUnit,
    answers: (row) => row[splitUnit.at.tempValid] !== '0',
    summary: splitUnitSceneRow,
    sendsInOldScenes: true,
  },
  VRFFCU: { panel: ControlPanelVrfFCU, summary: vrfUnitSceneRow },
};
