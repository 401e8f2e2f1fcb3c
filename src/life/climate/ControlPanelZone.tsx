/*
 * Controls one zone of a ducted system: its setpoint, airflow and mode, with swipes to the
 * neighbouring zones. The zone's own row comes from the panel, and the row of its AC system is
 * fetched beside it, because the system's mode, brand and sometimes humidity are needed for the
 * tiles. Both flow into useTabs, and ZonePanel arranges the result. A bypass zone gets a plain
 * display instead.
 */
import { View } from 'react-native';
import { setpointSteps } from '../../climate/climateUnit';
import { zoneModeTexts } from '../../climate/labels';
import { hasAirQuality } from '../../climate/sensor';
import { useOpenZone } from '../../climate/useOpenZone';
import { useZone, type Zone } from '../../climate/useZone';
import { hasTouchScreen, isBypass, isZoneOpen, zoneHumidity } from '../../climate/zone';
import { usePanel } from '../../control/panel';
import { useControl } from '../../data';
import { ActionButton } from '../../frames/panels/ActionButton';
import { FaultPill } from '../../frames/panels/NotePill';
import { useOwnPanel } from '../../frames/panels/ownPanels';
import { PanelFrame } from '../../frames/panels/PanelFrame';
import type { Tab } from '../../frames/panels/SelectTile';
import { StateDisc } from '../../frames/panels/StateDisc';
import { TilePanel } from '../../frames/panels/TilePanel';
import {
  IconACMode,
  IconConstantZone,
  IconHumidity,
  IconThermometer,
  IconZoneAirWithRedDot,
  IconZoneMode,
} from '../../icons/life';
import { acSystem, type Row, zone } from '../../protocol';
import { getACUnitModeNameWithUnitBrand } from '../../protocol/words/acNames';
import { useLifeNavigation } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { panelSizes } from '../../theme/panelSizes';
import { inDegrees } from '../../widgets/dials/SetpointFace';
import { useSwipe } from '../../widgets/useSwipe';
import { AirflowPage, airflowSteps, MinimumAirflow } from './AirflowPage';
import { SystemCapsule } from './SystemCapsule';
import { SetpointPage } from './unitPages';
import { ZoneNotes } from './ZoneNotes';

/**
 * Serves as the tile's name and as the page that the notes compare with, so the two can't drift
 * apart.
 */
const AIRFLOW = 'Airflow';

/** A swipe leads from zone to zone, and back. */
function usePaging() {
  const { row, inScene } = usePanel();
  const { canGoBack, goBack } = useLifeNavigation();
  const openZone = useOpenZone();
  const { uid, idx, systemZones = 0 } = zone.read(row);
  // Zones count from 0. With four zones, the one at index 2 leads on to 3, and from there next is
  // 4 and the swipe does nothing. A missing count is taken as 0, which also stops the way forward.
  const next = Number(idx) + 1;
  return useSwipe((to) => {
    if (inScene) return;
    if (to === 'right' && canGoBack()) goBack();
    if (to === 'left' && next < systemZones) openZone(uid, next);
  });
}

function useTabs(unit: Zone, system: Row): Tab[] {
  const { row, refusal, tell } = usePanel();
  // Where it is set, refuse takes the place of every question that a tile would ask, so a refused
  // user is never offered a change of mode.
  const refuse = refusal ? () => tell(refusal) : undefined;
  const { mode = '', unitBrand } = acSystem.read(system);
  const { value: degrees } = unit.setpoint;
  const { value: percent = 0 } = unit.maxAirflow;
  const isMeasuredThere = hasTouchScreen(row) && hasAirQuality(system);
  // The zone's own humidity comes first. The system's reading is borrowed only for a zone with a
  // touch screen in a system that measures the air; 0 means unknown and leaves the tile out.
  const humidity = zoneHumidity(row) || (isMeasuredThere && acSystem.read(system).humidity) || 0;
  const systemMode = getACUnitModeNameWithUnitBrand(mode, unitBrand);

  // Tiles that don't apply are false here and filtered out below. Setpoint asks first unless the
  // zone is already in Climate mode, airflow only while the zone is idle. A scene's negative
  // airflow, say -40, reads Not Set on the tile, though its page shows 40.
  const tabs: (Tab | false)[] = [
    unit.canClimate && {
      name: 'Setpoint',
      value: degrees ? `${inDegrees(degrees)}°C` : ' ',
      icon: <IconThermometer />,
      waits: unit.setpoint.waits,
      page: <SetpointPage unit={unit} mode={systemMode} />,
      onStep: setpointSteps(unit, unit.setpoint.precision),
      ask: refuse ?? (unit.mode === 'Climate' ? undefined : unit.askToClimateMode),
    },
    {
      name: AIRFLOW,
      value: percent > 0 ? `${percent}%` : 'Not Set',
      icon: <IconACMode mode="Vent" />,
      waits: unit.maxAirflow.waits,
      page: <AirflowPage unit={unit} />,
      onStep: airflowSteps(unit),
      ask: refuse ?? (unit.isIdle ? unit.askToAdaptiveOpenZone : undefined),
    },
    humidity > 0 && {
      name: 'Humidity',
      value: `${humidity}%`,
      icon: <IconHumidity />,
    },
  ];
  return tabs.filter((tab) => tab !== false);
}

function ModeButtons({ unit }: { unit: Zone }) {
  // A constant zone differs only in the icon of its Open button.
  const isConstant = zone.read(usePanel().row).ZoneType === 'const';
  // The unit offers its own choice of modes. Off has no lit button of its own: it lights Closed.
  // While a mode is pending, its button alone is barred, and the others can still be pressed.
  return unit.modes.map((mode) => (
    <ActionButton
      key={mode}
      caption={zoneModeTexts[mode]}
      icon={<IconZoneMode status={mode} isconst={isConstant && mode === 'Open'} />}
      on={unit.mode === mode || (unit.mode === 'Off' && mode === 'Closed')}
      loading={unit.pendingMode === mode}
      disabled={unit.pendingMode === mode}
      onPress={() => void unit.setMode(mode)}
    />
  ));
}

/** The zone that takes what the others leave: there is nothing to choose. */
function BypassPanel() {
  // The position is only displayed, and there is no pin, mode button or slider.
  const { damperPosition = 0, damperFault } = zone.read(usePanel().row);
  return (
    <PanelFrame hasPin={false}>
      <StateDisc title={`${damperPosition}% open`} note="Set by the AC" icon={<IconConstantZone />} />
      {damperFault && <FaultPill fault="Damper Fault" />}
    </PanelFrame>
  );
}

interface Props {
  unit: Zone;
  tabs: readonly Tab[];
  /** The AC system that the zone belongs to. */
  system: Row;
}

function ZonePanel({ unit, tabs, system }: Props) {
  const { row, refusal, inScene } = usePanel();
  const { constants } = useLife();
  const OwnPanel = useOwnPanel('zone');
  const isOff = unit.mode === 'Off';
  // A replacement panel gets the minimum airflow at all times, since it isn't told here which page
  // is open.
  if (OwnPanel) {
    const note = (
      <>
        <ZoneNotes system={system} />
        <MinimumAirflow unit={unit} />
      </>
    );
    return <OwnPanel unit={unit} tabs={tabs} head={<SystemCapsule system={system} />} note={note} />;
  }
  // A refusal makes the panel look idle even when the zone runs, so the disc is shown in place of
  // a page.
  const isIdle = unit.isIdle || !!refusal;
  // On small phones the mode buttons need the place of a tile that has nothing to choose.
  const isCramped = panelSizes(constants).spare < 2 * constants.touch;
  // A zone with airflow alone has one tile, which is dropped on a cramped screen. When idle the
  // tile stays, because the disc covers the page and the tile is the way to it. The minimum
  // airflow joins the notes only on the airflow page.
  return (
    <TilePanel
      subject={unit.mode}
      tabs={tabs}
      hasTiles={!inScene && (isIdle || tabs.length > 1 || !isCramped)}
      idle={
        isIdle && (
          <StateDisc
            title={unit.mode ?? 'Not Set'}
            note={isOff && isZoneOpen(row) ? 'Opens with the AC' : undefined}
            icon={isOff ? <IconZoneAirWithRedDot devArgs={['Off', 'true']} /> : <IconZoneMode status={unit.mode} />}
          />
        )
      }
      head={!inScene && <SystemCapsule system={system} />}
      note={(page) =>
        !inScene && <ZoneNotes system={system}>{page === AIRFLOW && <MinimumAirflow unit={unit} />}</ZoneNotes>
      }
      actions={<ModeButtons unit={unit} />}
    />
  );
}

/** A zone of a ducted AC system: open, closed, or kept at a temperature. */
export function ControlPanelZone() {
  const { styles } = useLife();
  const { row, inScene } = usePanel();
  const unit = useZone();
  // Addresses the system by the zone's first and fourth fields, with 0 in the place between. In a
  // scene it isn't polled.
  const { row: system } = useControl([row[0] ?? '', acSystem.group, '0', row[3] ?? ''], { polls: !inScene });
  // Tiles and paging are worked out for a bypass zone too, as hooks must run in the same order at
  // each render.
  const tabs = useTabs(unit, system);
  const paging = usePaging();
  return (
    <View {...paging} style={[styles.fill, paging.style]}>
      {isBypass(row) ? <BypassPanel /> : <ZonePanel unit={unit} tabs={tabs} system={system} />}
    </View>
  );
}
