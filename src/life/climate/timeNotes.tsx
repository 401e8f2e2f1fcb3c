/** When the setpoint of a system or a zone will be reached; a press tells how sure that is. */
import { useState } from 'react';

import { readTempef, type TimeToSetpoint, timeToSetpoint } from '../../climate/timeToSetpoint';
import { usePanel } from '../../control/panel';
import { AC_SYSTEM, useSystemLog } from '../../data';
import { NotePill } from '../../frames/panels/NotePill';
import { IconClock } from '../../icons/life';
import { acSystem, type Row, zone } from '../../protocol';
import { ModalGemEta } from '../../widgets/EstimatedTime';

/** From here on an estimate says little. */
const TOO_LONG = 100; // minutes

function TimePill({ time }: { time?: TimeToSetpoint }) {
  const [isOpen, setOpen] = useState(false);
  if (!time || time.likely >= TOO_LONG) return null;
  return (
    <>
      <NotePill text={`Ready in ${time.likely} min`} icon={<IconClock />} onPress={() => setOpen(true)} />
      <ModalGemEta visible={isOpen} setVisible={setOpen} wizardGem={time} />
    </>
  );
}

/** What both go by: the air that comes out of the unit, and how much of it there is. */
function unitOf(system: Row) {
  const { mode, fanSpeed, supplyAirTemp: supply = 0, UnitCapacity = 14 } = acSystem.read(system);
  return { mode, fanSpeed, supply, scale: UnitCapacity * 10 };
}

/** When an AC unit reaches its setpoint, which only its own return air tells. */
export function SystemTimeNote() {
  const { row } = usePanel();
  const { uid, controlSensor, setpoint: target, returnAirTemp: actual } = acSystem.read(row);
  const run = useSystemLog(controlSensor === 'RAS' ? { uid, type: 'run' } : undefined);
  const tempef = readTempef(run, AC_SYSTEM);
  return <TimePill time={target && actual ? timeToSetpoint({ ...unitOf(row), tempef, actual, target }) : undefined} />;
}

/** When a zone reaches its setpoint; only told of one that keeps a temperature. */
export function ZoneTimeNote({ system }: { system: Row }) {
  const { reported } = usePanel();
  const { uid, idx, Mode, temperature: actual, setpoint: target, maxAir: airflow, Area = 0 } = zone.read(reported);
  const run = useSystemLog(Mode === 'Climate' ? { uid, type: 'run' } : undefined);
  const tempef = readTempef(run, `halvio_zones_${idx}`);
  const size = Area > 3 ? Area : 15;
  const isKnown = Mode === 'Climate' && target && actual;
  return (
    <TimePill
      time={isKnown ? timeToSetpoint({ ...unitOf(system), tempef, actual, target, airflow, size }) : undefined}
    />
  );
}
