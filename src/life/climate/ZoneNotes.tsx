import type { ReactNode } from 'react';
import { airQualityLevel, hasAirQuality, sensorOf } from '../../climate/sensor';
import { readTempef, type TimeToSetpoint, timeToSetpoint } from '../../climate/timeToSetpoint';
import { hasTouchScreen, isConstantActive, isZoneSensorSilent } from '../../climate/zone';
import { usePanel } from '../../control/panel';
import { UNDER_DEV, useSystemLog } from '../../data';
import { IconAirQuality, IconConstantZone } from '../../icons/life';
import { acSystem, type Row, zone } from '../../protocol';
import { useOpenComponent } from '../../state/navigation';
import { FaultPill, NotePill } from '../panels/NotePill';
import { NoteLine } from './NoteLine';
import { TimePill } from './TimePill';

/** How long the zone of this panel will take to its setpoint. Only told of one that keeps a temperature. */
function useTimeToSetpoint(system: Row): TimeToSetpoint | undefined {
  const { reported } = usePanel();
  const { uid, idx, Mode, temperature, setpoint, maxAir, Area = 0 } = zone.read(reported);
  const { mode, fanSpeed, supplyAirTemp = 0, UnitCapacity = 14 } = acSystem.read(system);
  const log = useSystemLog(UNDER_DEV && Mode === 'Climate' ? { uid, type: 'run' } : undefined);
  if (!temperature || !setpoint) return undefined;
  return timeToSetpoint({
    tempef: readTempef(log, `halvio_zones_${idx}`),
    mode,
    fanSpeed,
    actual: temperature,
    target: setpoint,
    supply: supplyAirTemp,
    airflow: maxAir,
    size: Area > 3 ? Area : 15,
    scale: UnitCapacity * 10,
  });
}

interface Props {
  system: Row;
  /** What belongs to the open page, in place of how the air is. */
  children?: ReactNode;
}

/** What there is to know of a zone besides its settings. */
export function ZoneNotes({ system, children }: Props) {
  const open = useOpenComponent();
  const { row } = usePanel();
  const time = useTimeToSetpoint(system);
  const isConstant = isConstantActive(row) || zone.read(row).actsAsConstant;
  return (
    <NoteLine>
      {isZoneSensorSilent(row) && <FaultPill fault="No Comms" />}
      {isConstant && <NotePill text="Constant" icon={(style) => <IconConstantZone style={style} />} />}
      {children}
      {!children && <TimePill time={time} />}
      {!children && hasTouchScreen(row) && hasAirQuality(system) && (
        <NotePill
          text={`Air Quality ${airQualityLevel(system)}`}
          icon={(style) => <IconAirQuality style={style} />}
          onPress={() => open(sensorOf(system, 'AQTS'))}
        />
      )}
    </NoteLine>
  );
}
