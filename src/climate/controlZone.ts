/** A zone can decide what its whole AC system is to reach. */
import { useControl } from '../data';
import { acSystem, type Row, zone } from '../protocol';
import { isCooler } from '../protocol/words/acNames';

/** The index of the zone whose setpoint the system follows; undefined when it has its own. */
export function controlZone(row: Row): string | undefined {
  const unit = acSystem.read(row);
  const { controlSensor, masterZone = 15 } = unit;
  const followsZone = controlSensor === 'master' || controlSensor === 'zones';
  return followsZone && masterZone < 15 && !isCooler(unit) ? String(masterZone) : undefined;
}

export function useControlZone(system: Row): Row | undefined {
  const { uid, proto } = acSystem.read(system);
  const idx = controlZone(system);
  const follows = idx !== undefined;
  const { row } = useControl(follows ? [uid, zone.group, idx, proto] : system, { polls: follows });
  return follows ? row : undefined;
}

/** The system's row with the setpoint that it follows: few controllers tell that of a zone as their own. */
export function useFollowingSystem(system: Row): Row {
  const found = useControlZone(system);
  return found ? acSystem.write({ setpoint: zone.read(found).setpoint }, system) : system;
}
