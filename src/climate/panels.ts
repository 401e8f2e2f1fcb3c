/** The control panels of everything that heats, cools and measures the air, by type code. */
import type { PanelTable } from '../panels/panel';

export const climatePanels: PanelTable = {};
