import type { ReactNode } from 'react';

import { FaultPill } from '../panels/NotePill';
import { usePanel } from '../panels/panel';
import { ClimatePanel, useUnitTabs } from './ClimatePanel';
import type { ClimateUnit } from './climateUnit';
import { useSplitUnit } from './useSplitUnit';
import { useVrfFCU } from './useVrfFCU';
import { vrfUnitFault } from './vrfUnit';

function PlainUnit({ unit, note }: { unit: ClimateUnit; note?: ReactNode }) {
  const { setpoint, fanSpeed, mode } = useUnitTabs(unit);
  return <ClimatePanel unit={unit} tabs={[setpoint, fanSpeed, mode]} note={note} />;
}

export const ControlPanelSplitUnit = () => <PlainUnit unit={useSplitUnit()} />;

export function ControlPanelVrfFCU() {
  const { row, inScene } = usePanel();
  const fault = inScene ? undefined : vrfUnitFault(row);
  return <PlainUnit unit={useVrfFCU()} note={fault && <FaultPill fault={fault} />} />;
}
