/*
 * Builds two panels from one layout. Each gets its unit from its own hook and passes it to
 * PlainUnit, which puts the setpoint, fan speed and mode tabs in that order. Only the VRF panel
 * adds a note, for a fault.
 */
import type { ReactNode } from 'react';
import type { ClimateUnit } from '../../climate/climateUnit';
import { useSplitUnit } from '../../climate/useSplitUnit';
import { useVrfFCU } from '../../climate/useVrfFCU';
import { vrfUnitFault } from '../../climate/vrfUnit';
import { usePanel } from '../../control/panel';
import { FaultPill } from '../../frames/panels/NotePill';
import { ClimatePanel, useUnitTabs } from './ClimatePanel';

function PlainUnit({ unit, note }: { unit: ClimateUnit; note?: ReactNode }) {
  const { setpoint, fanSpeed, mode } = useUnitTabs(unit);
  return <ClimatePanel unit={unit} tabs={[setpoint, fanSpeed, mode]} note={note} />;
}

export const ControlPanelSplitUnit = () => <PlainUnit unit={useSplitUnit()} />;

export function ControlPanelVrfFCU() {
  const { row, inScene } = usePanel();
  // In a scene the fault isn't looked up at all, so no pill appears there.
  const fault = inScene ? undefined : vrfUnitFault(row);
  return <PlainUnit unit={useVrfFCU()} note={fault && <FaultPill fault={fault} />} />;
}
