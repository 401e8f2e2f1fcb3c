import { ClimatePanel, useUnitTabs } from './ClimatePanel';
import type { ClimateUnit } from './climateUnit';
import { useSplitUnit } from './useSplitUnit';
import { useVrfFCU } from './useVrfFCU';

function PlainUnit({ unit }: { unit: ClimateUnit }) {
  const { setpoint, fanSpeed, mode } = useUnitTabs(unit);
  return <ClimatePanel unit={unit} tabs={[setpoint, fanSpeed, mode]} />;
}

export const ControlPanelSplitUnit = () => <PlainUnit unit={useSplitUnit()} />;
export const ControlPanelVrfFCU = () => <PlainUnit unit={useVrfFCU()} />;
