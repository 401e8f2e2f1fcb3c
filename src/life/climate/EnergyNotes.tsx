/** What saves energy with an AC system that runs: its own economy functions, and advice from the maker's log. */
import { useState } from 'react';
import { setpointRange } from '../../climate/acUnit';
import { setClimateZonesSetpoint } from '../../climate/acUnitCommands';
import { type AdvisedUnit, adviceFor, readNeighbourhood, savingAgainstNeighbours } from '../../climate/advice';
import { controlZone } from '../../climate/controlZone';
import type { ACUnit } from '../../climate/useACUnit';
import { usePanel } from '../../control/panel';
import { useBusy } from '../../control/useBusy';
import { type SystemLog, useSystemLog, useWhileShown } from '../../data';
import { NotePill } from '../../frames/panels/NotePill';
import { IconAirQuality, IconLoading, IconSaveMoney, IconZone } from '../../icons/life';
import { buildSettings } from '../../platform/settings';
import { acSystem, type Row } from '../../protocol';
import { isCooler } from '../../protocol/words/acNames';
import { clamp } from '../../values/numbers';
import { adviceTitles, ModalGemSaving, ModalGemSuggestion } from './adviceCards';
import { SystemTimeNote } from './timeNotes';

/**
 * Puts the unit in the form that the advice functions take, with temperatures in tenths of a
 * degree: a setpoint of 22.5 becomes 225. Economy limits are passed only while the economy lock is
 * on; a missing one falls back to 0 or 99 degrees, so that side hardly limits anything.
 */
function advisedUnit(row: Row): AdvisedUnit {
  const unit = acSystem.read(row);
  const { mode, setpoint = 0, wendex, controlSensor, ecoLock, EcoMin = 0, EcoMax = 99 } = unit;
  // The system's setpoint is no ground for advice when the master sensor or a zone decides, or
  // when the unit is a cooler.
  return {
    mode,
    setpoint: setpoint * 10,
    wendex,
    hasNoSetpoint: controlSensor === 'master' || controlZone(row) !== undefined || isCooler(unit),
    limits: ecoLock ? { min: EcoMin * 10, max: EcoMax * 10 } : undefined,
  };
}

/** Advice, or else what the unit already saves. An answered suggestion isn't made again while the panel is open. */
function NeighbourNote({ unit }: { unit: ACUnit }) {
  const { row } = usePanel();
  const [open, setOpen] = useState<'advice' | 'saving'>();
  const [answered, setAnswered] = useState<SystemLog>();
  const log = useSystemLog({ uid: acSystem.read(row).uid, type: 'advice' });
  // Compares the log object itself: the same one stays silent once answered, while a newly
  // delivered one is read again. Until a log has arrived there is neither advice nor a saving.
  const neighbourhood = log && log !== answered ? readNeighbourhood(log.datasets) : undefined;
  const advised = advisedUnit(row);
  const advice = neighbourhood && adviceFor(neighbourhood, advised);
  const saving = neighbourhood && savingAgainstNeighbours(neighbourhood, advised);

  // One pill at most is shown, and advice goes before the saving. Both dialogs stay mounted and
  // one open state chooses between them, so they can't be open together. A suggested setpoint is
  // clamped to the unit's range before it is sent.
  return (
    <>
      {advice && (
        <NotePill text={adviceTitles[advice.kind]} icon={<IconAirQuality />} onPress={() => setOpen('advice')} />
      )}
      {!advice && saving && (
        <NotePill text={`Saving ${saving}%`} icon={<IconSaveMoney />} onPress={() => setOpen('saving')} />
      )}
      <ModalGemSuggestion
        visible={open === 'advice'}
        setVisible={() => {
          setOpen(undefined);
          // Closing counts as the answer, whatever was chosen. It silences the saving as well, as
          // both are drawn from the same log. Closing the saving dialog doesn't do this.
          setAnswered(log);
        }}
        wizardGem={advice}
        enableWendex={() => unit.wendex.set('WendexOn')}
        switchMode={unit.mode.set}
        adjustSetpoint={(setpoint) => unit.setpoint.set(clamp(setpoint, unit.setpoint.min, unit.setpoint.max))}
      />
      <ModalGemSaving
        visible={open === 'saving'}
        setVisible={() => setOpen(undefined)}
        wizardGem={
          saving
            ? {
                summary: 'Your setpoint uses less energy than that of most of your neighbours.',
                name: 'Estimated saving',
                saving: `${saving}%`,
              }
            : undefined
        }
      />
    </>
  );
}

/** Where the zones' own sensors control the system, its setpoint reaches a zone only when it is told so. */
function AllZonesNote({ setpoint }: { setpoint: number }) {
  // Remembers the temperature that the zones took, not just that they took one.
  const { row, tell } = usePanel();
  const [isBusy, during] = useBusy();
  const [taken, setTaken] = useState<number>();
  useWhileShown(() => () => setTaken(undefined)); // elsewhere they may be set otherwise
  const setAll = async () => {
    // The temperature is kept only after the command reports success, so a partial failure leaves
    // the pill ready for another try.
    if (await during(setClimateZonesSetpoint(row, setpoint))) setTaken(setpoint);
    else tell('warning|Not all zones took the setpoint.');
  };
  const Icon = isBusy ? IconLoading : IconZone;
  // After all zones took 22, a change of the system to 23 makes the pill offer 23. It can't be
  // pressed while busy or done.
  const isDone = taken === setpoint;
  return (
    <NotePill
      text={isDone ? `All zones set to ${setpoint}°C` : `Set all zones to ${setpoint}°C`}
      icon={<Icon />}
      onPress={isBusy || isDone ? undefined : setAll}
    />
  );
}

/**
 * Gathers the notes that apply at once; they don't exclude each other. Setting all zones is
 * offered only when the zones' sensors control the system, no single zone decides the setpoint and
 * there is a setpoint to pass on.
 */
export function EnergyNotes({ unit }: { unit: ACUnit }) {
  const { row } = usePanel();
  const { ecoLock, controlSensor, setpoint } = acSystem.read(row);
  // The range comes from setpointRange, in whole degrees of the scale shown, unlike the tenths in
  // advisedUnit.
  const { min, max } = setpointRange(row);
  return (
    <>
      {ecoLock && <NotePill text={`Economy ${min} to ${max}°C`} icon={<IconAirQuality />} />}
      {controlSensor === 'zones' && !unit.setpoint.setBy && !!setpoint && <AllZonesNote setpoint={setpoint} />}
      <NeighbourNote unit={unit} />
      {buildSettings.estimatesTime && <SystemTimeNote />}
    </>
  );
}
