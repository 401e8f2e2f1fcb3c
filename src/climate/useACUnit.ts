import { refusing, usePanel } from '../control/panel';
import { type Setting, settingsIn, TAP_PAUSE, useSettings } from '../control/useSettings';
import { acSystem, type Call, vrfUnit, zone } from '../protocol';
import { isCooler, VirtualVRFCpuTyp } from '../protocol/words/acNames';
import { nextOf } from '../values/lists';
import { fanChoices, modeChoices } from './brandRules';
import type { ClimateUnit } from './climateUnit';
import { useControlZone } from './controlZone';
import { coolerFan } from './coolerFan';
import { useFirstUnit } from './firstUnit';
import { isSleepTimerOn, nextSleepTimer } from './labels';
import { systemSetpoint } from './setpoints';
import { useOpenZone } from './useOpenZone';
import { vrfSwings } from './vrfUnit';

function useSetpoint(): ClimateUnit['setpoint'] {
  const panel = usePanel();
  const { row, inScene } = panel;
  const own = systemSetpoint(panel);
  const openZone = useOpenZone();
  const decides = useControlZone(row);
  const { uid, idx, name, setpoint } = zone.read(decides);
  return {
    ...own,
    ...(decides && {
      value: inScene ? own.value : setpoint,
      setBy: { name: name || 'a zone', open: () => openZone(uid, Number(idx)) },
    }),
  };
}

/** The swing of a virtual VRF system is that of its first fan-coil unit. */
function useSwing(): ClimateUnit['swing'] {
  const panel = usePanel();
  const { row, refusal, inScene } = panel;
  const unit = useFirstUnit(row);
  const swing = settingsIn(vrfUnit, refusing(unit ?? panel, refusal))('setVrfUnitSwing');
  const choices = unit && !acSystem.read(row).NoOfZones && !inScene ? vrfSwings(unit.row) : [];
  return { ...swing, choices, next: nextOf(choices, swing.value) };
}

export type ACUnit = ReturnType<typeof useACUnit>;

/** The ducted unit, evaporative cooler or virtual VRF system of this panel. */
export function useACUnit() {
  const { row, inScene, change, waitsFor } = usePanel();
  const setting = useSettings(acSystem);
  const unit = acSystem.read(row);
  const { cpuType, sleepTimer, Extra } = unit;
  const isVirtualVrf = cpuType === VirtualVRFCpuTyp;
  const fan = coolerFan(row);

  /** A setting that only some units have. */
  const extra = <Value>(value: Value, command: (value: NonNullable<Value>) => Call): Setting<Value> => ({
    value,
    text: String(value ?? ''),
    waits: waitsFor(acSystem.at.Extra),
    set: (next) => change(command(next)),
    step: (next) => change(command(next), { pause: TAP_PAUSE }),
  });

  return {
    temperature: unit.hideActTemp ? undefined : unit.returnAirTemp,
    power: setting('toggleAirconPower'),
    setpoint: useSetpoint(),
    mode: {
      ...setting('toggleAirconMode'),
      ...modeChoices(unit),
      unitBrand: unit.unitBrand,
    },
    fanSpeed: { ...setting('toggleAirconFanspeed'), ...fanChoices(unit) },
    sleepTimer: {
      ...setting('toggleAirconSleepTimer'),
      isActive: isSleepTimerOn(sleepTimer),
      next: nextSleepTimer(sleepTimer),
    },
    swing: useSwing(),

    isVirtualVrf,
    isEvaporative: isCooler(unit),
    /** Percent; an evaporative cooler has no steps. */
    airflow: extra(fan.percent, fan.set),
    humidity: extra(Extra.RhSet, (percent) => acSystem.command('setYlmrRh', row, percent)),
    wendex: setting('toggleAirconWendexOnOff'),
    quiet:
      Extra.Quiet === undefined || inScene
        ? undefined
        : extra(Extra.Quiet, (on) => acSystem.command('setTpzQuiet', row, on)),
  } satisfies ClimateUnit & Record<string, unknown>;
}
