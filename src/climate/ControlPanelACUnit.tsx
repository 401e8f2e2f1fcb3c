/*
 * Puts together the panel of one air conditioning system from the row that `usePanel` gives. The
 * exported component holds a single unit from `useACUnit` and hands it to the tabs, the notes and
 * the extra buttons, so they all work on the same values. `ClimatePanel` lays these out and
 * supplies the guard that wraps each press of the extra buttons. Within a scene the notes, those
 * buttons, the countdown and the way to the zones are left out.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';

import { IconActivity, IconMoon, IconPassword, IconWendex } from '../icons/life';
import { ActionButton } from '../panels/ActionButton';
import { FaultPill, NotePill } from '../panels/NotePill';
import { usePanel } from '../panels/panel';
import { useSwipe } from '../panels/useSwipe';
import { acSystem } from '../protocol';
import { EvaporativeCpuTyp } from '../protocol/acNames';
import { useLifeNavigation } from '../state/navigation';
import { useLife } from '../theme/LifeTheme';
import { Touch } from '../widgets/Touch';
import { acUnitFault } from './acUnit';
import { ModalGemPerf } from './adviceCards';
import { ClimatePanel } from './ClimatePanel';
import { EnergyNotes } from './EnergyNotes';
import { loadPerformance, type Performance } from './performance';
import { useSleepCountdown } from './sleepCountdown';
import type { Guard } from './UnitActions';
import { useACUnit } from './useACUnit';
import { useACUnitTabs } from './useACUnitTabs';
import { useOpenZone } from './useOpenZone';
import { isWendexOn, toggleWendex } from './wendex';

type ACUnit = ReturnType<typeof useACUnit>;

/** The way to the system's first zone, from which it goes on to the others. Undefined when there is none. */
function useZones(): (() => void) | undefined {
  // All hooks run before the early return below, since React needs them in the same order on each
  // render.
  const { row, inScene } = usePanel();
  const openZone = useOpenZone();
  const { uid, NoOfZones = 0, cpuType } = acSystem.read(row);
  // A row that does not give its number of zones counts as having none.
  if (inScene || cpuType === EvaporativeCpuTyp || NoOfZones === 0) return undefined;
  return () => openZone(uid, 0);
}

function ZonesLink({ onPress }: { onPress: () => void }) {
  const { styles, constants } = useLife();
  return (
    <Touch label="Zones" role="link" onPress={onPress} style={[styles.row, { minHeight: constants.touch }]}>
      <Text style={[styles.value, { color: constants.btnActiveBgColor }]}>{'Zones   ›'}</Text>
    </Touch>
  );
}

/** How well the system has done of late. */
function PerformanceNote() {
  const { row } = usePanel();
  const [isOpen, setOpen] = useState(false);
  const [performance, setPerformance] = useState<Performance>();
  const { uid, setpoint = 0 } = acSystem.read(row);
  // The card opens before the figures are there and shows what was loaded last time, or nothing at
  // first, until the new ones arrive. The setpoint is passed in tenths: 23.5 becomes 235, and a
  // missing one 0.
  const open = async () => {
    setOpen(true);
    setPerformance(await loadPerformance(uid, setpoint * 10));
  };
  return (
    <>
      <NotePill text="Performance" icon={(style) => <IconActivity style={style} />} onPress={open} />
      <ModalGemPerf modalVisible={isOpen} setVisibleFn={setOpen} wizardGem={performance} />
    </>
  );
}

/** How the unit is, and what could be better. The line keeps its place when there is nothing to say. */
function Notes({ unit }: { unit: ACUnit }) {
  const { styles, constants } = useLife();
  const { row } = usePanel();
  const { locked } = acSystem.read(row);
  const fault = acUnitFault(row);
  // A lock and a fault can show side by side, but either one hides the advice. A unit that is well
  // shows energy notes while it runs and its past performance while it is off.
  const isWell = !locked && !fault;
  // The minimum height keeps the panel from jumping when the notes come and go.
  const line = {
    minHeight: constants.touch,
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: constants.space.s,
  } as const;
  return (
    <View style={[styles.row, line]}>
      {locked && <NotePill text="Locked" icon={(style) => <IconPassword style={style} />} />}
      {fault && <FaultPill fault={fault} />}
      {isWell && (unit.power.value ? <EnergyNotes unit={unit} /> : <PerformanceNote />)}
    </View>
  );
}

/** Buttons that only some systems have. */
function OwnActions({ unit: { quiet, wendex }, guard }: { unit: ACUnit; guard: Guard }) {
  // Wendex appears only for its two known words. For quiet, undefined means the system lacks it,
  // whereas false still gives a button, captioned 'Quiet Off'. Each button is disabled while its
  // own change is waiting, so a second press cannot overtake the first.
  const panel = usePanel();
  return (
    <>
      {(wendex.value === 'WendexOn' || wendex.value === 'WendexOff') && (
        <ActionButton
          caption="Wendex"
          icon={IconWendex}
          on={isWendexOn(panel.row)}
          loading={wendex.waits}
          disabled={wendex.waits}
          onPress={guard(() => void toggleWendex(panel))}
        />
      )}
      {quiet.value !== undefined && (
        <ActionButton
          label="Quiet"
          caption={quiet.value ? 'Quiet On' : 'Quiet Off'}
          icon={IconMoon}
          on={quiet.value}
          loading={quiet.waits}
          disabled={quiet.waits}
          onPress={guard(() => quiet.set(!quiet.value))}
        />
      )}
    </>
  );
}

const LOCKED = 'warning|The AC system is locked. Please contact your installer.';

/** A ducted unit, an evaporative cooler or a virtual VRF system, with the way to its zones. */
export function ControlPanelACUnit() {
  const { styles } = useLife();
  const { row, inScene } = usePanel();
  const { canGoBack, goBack } = useLifeNavigation();
  const unit = useACUnit();
  const tabs = useACUnitTabs(unit);
  const openZones = useZones();
  const { uid, sleepTimer, locked, Extra } = acSystem.read(row);
  // A scene passes undefined in place of the timer, because the hook itself must still be called.
  const countdown = useSleepCountdown(uid, inScene ? undefined : sleepTimer);

  // A forward swipe does nothing when there are no zones. Any other way goes back, provided there
  // is a page to go back to.
  const swipe = useSwipe((way) => {
    if (way === 'forward') openZones?.();
    else if (canGoBack()) goBack();
  });

  // A virtual VRF system keeps its pin even when off; other units have one only while they run.
  // The title for the off state is filled for evaporative coolers alone.
  return (
    <View style={styles.fill} {...swipe}>
      <ClimatePanel
        unit={unit}
        tabs={tabs}
        countdown={countdown}
        refusal={locked ? LOCKED : undefined}
        hasPin={unit.isVirtualVrf || unit.power.value}
        offTitle={unit.isEvaporative ? Extra.State : ''}
        head={openZones && <ZonesLink onPress={openZones} />}
        note={!inScene && <Notes unit={unit} />}
        actions={(guard) => !inScene && <OwnActions unit={unit} guard={guard} />}
      />
    </View>
  );
}
