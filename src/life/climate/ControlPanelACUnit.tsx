/*
 * Puts together the panel of a whole AC system: tiles, sleep countdown, links and a line of notes
 * around ClimatePanel. The row from usePanel is the shared source, and the parts read what they
 * need from it themselves. The way to the zones is worked out once and serves both the link and
 * the swipe to the left. In a scene the usage link, the zones, the countdown and most notes drop
 * out, since they concern the running system and not what the scene stores.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { acUnitFault } from '../../climate/acUnitFault';
import { useFollowingSystem } from '../../climate/controlZone';
import { goalOf, loadPerformance, type Performance } from '../../climate/performance';
import { useSleepCountdown } from '../../climate/sleepCountdown';
import { type ACUnit, useACUnit } from '../../climate/useACUnit';
import { useOpenZone } from '../../climate/useOpenZone';
import { usePanel } from '../../control/panel';
import { FaultPill, NotePill } from '../../frames/panels/NotePill';
import { IconActivity, IconLoading, IconZone } from '../../icons/life';
import { acSystem } from '../../protocol';
import { isCooler } from '../../protocol/words/acNames';
import { about, useLifeNavigation } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { useSwipe } from '../../widgets/useSwipe';
import { ModalGemPerf } from './adviceCards';
import { ClimatePanel } from './ClimatePanel';
import { EnergyNotes } from './EnergyNotes';
import { LockedNote } from './LockedNote';
import { NoteLine } from './NoteLine';
import { PageLink } from './PageLink';
import { useACUnitTabs } from './useACUnitTabs';

/** The way to the system's first zone, from which it goes on to the others. Undefined when there is none. */
function useZones(): (() => void) | undefined {
  const { row, inScene } = usePanel();
  const openZone = useOpenZone();
  const unit = acSystem.read(row);
  const { uid, NoOfZones = 0 } = unit;
  // Both the link and the swipe rely on undefined here: a scene, a cooler and a system without
  // zones offer no way on.
  if (inScene || isCooler(unit) || NoOfZones === 0) return undefined;
  return () => openZone(uid, 0);
}

/** What belongs to the unit and has pages of its own. */
function Links({ openZones }: { openZones?: () => void }) {
  const { constants } = useLife();
  const { reported, inScene } = usePanel();
  const { push } = useLifeNavigation();
  // Usage opens for the reported row, not for the row that the panel shows.
  return (
    <View style={{ flexDirection: 'row', gap: constants.space.l }}>
      {!inScene && <PageLink to="Usage" onPress={() => push('LifeDash', about(reported))} />}
      {openZones && <PageLink to="Zones" onPress={openZones} />}
    </View>
  );
}

/** How well the system has done of late. */
function PerformanceNote() {
  const { row, tell } = usePanel();
  const [isReading, setReading] = useState(false);
  const [performance, setPerformance] = useState<Performance>();
  const system = useFollowingSystem(row);
  const open = async () => {
    // A second press while the record is being read is ignored, so one reading runs at a time.
    if (isReading) return;
    setReading(true);
    const found = await loadPerformance(row[0] ?? '', goalOf(system));
    setReading(false);
    // The result doubles as the switch of the dialog: a found record opens it, and closing clears
    // it. Nothing found leaves it shut and is told instead.
    setPerformance(found);
    if (!found) tell('info|There is no record of how this system has run.');
  };
  const Icon = isReading ? IconLoading : IconActivity;
  return (
    <>
      <NotePill text="Performance" icon={<Icon />} onPress={open} />
      <ModalGemPerf visible={!!performance} setVisible={() => setPerformance(undefined)} wizardGem={performance} />
    </>
  );
}

/** Names the zone that decides the setpoint, where one does. */
function ControlZoneNote({ unit }: { unit: ACUnit }) {
  const { inScene } = usePanel();
  const { setBy } = unit.setpoint;
  if (!setBy) return null;
  // In a scene the pill only names the zone; pressing it would lead out of the scene.
  return <NotePill text={`Set by ${setBy.name}`} icon={<IconZone />} onPress={inScene ? undefined : setBy.open} />;
}

/** How the unit is, and what could be better. */
function Notes({ unit }: { unit: ACUnit }) {
  const { row } = usePanel();
  const { locked } = acSystem.read(row);
  const fault = acUnitFault(row);
  // A lock or a fault comes before advice: while either stands, neither the energy notes nor the
  // performance note is shown. Otherwise a running unit gets the energy notes and a stopped one
  // the performance of its past.
  const isWell = !locked && !fault;
  const isOn = unit.power.value;
  return (
    <NoteLine>
      {locked && <LockedNote system={row} />}
      {fault && <FaultPill fault={fault} />}
      {isOn && <ControlZoneNote unit={unit} />}
      {isWell && (isOn ? <EnergyNotes unit={unit} /> : <PerformanceNote />)}
    </NoteLine>
  );
}

/** A ducted unit, an evaporative cooler or a virtual VRF system, with the way to its zones. */
export function ControlPanelACUnit() {
  const { styles } = useLife();
  const { row, inScene } = usePanel();
  const { canGoBack, goBack } = useLifeNavigation();
  const unit = useACUnit();
  const tabs = useACUnitTabs(unit);
  const openZones = useZones();
  const { uid, sleepTimer, Extra } = acSystem.read(row);
  // The timer is withheld in a scene and while a change to it is pending, so the countdown doesn't
  // run on a value that is about to be replaced.
  const countdown = useSleepCountdown(uid, inScene || unit.sleepTimer.waits ? undefined : sleepTimer);

  // A swipe to the left does nothing where there are no zones. The other way goes back, if there
  // is a page to go back to.
  const swipe = useSwipe((to) => {
    if (to === 'left') openZones?.();
    else if (canGoBack()) goBack();
  });

  // The swipe handlers sit on a view around the whole panel, and the swipe's style comes last so
  // that it wins over the fill. In a scene the note line shrinks to the zone that decides the
  // setpoint, whether the unit is on or not.
  return (
    <View {...swipe} style={[styles.fill, swipe.style]}>
      <ClimatePanel
        unit={unit}
        tabs={tabs}
        countdown={countdown}
        hasPin={unit.isVirtualVrf || unit.power.value}
        offTitle={unit.isEvaporative ? Extra.State : ''}
        head={<Links openZones={openZones} />}
        note={inScene ? <ControlZoneNote unit={unit} /> : <Notes unit={unit} />}
      />
    </View>
  );
}
