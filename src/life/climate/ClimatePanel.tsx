/*
 * Builds the setpoint, fan and mode tiles of an air conditioner and the panel that shows them. The
 * caller passes the tiles it wants back in as tabs. The panel then either hands everything to a
 * replacement from useOwnPanel or fills a TilePanel, with a disc in place of the pages while the
 * unit is off. A refusal from usePanel stops both the guarded buttons and the waking of the unit.
 */
import { wantsUnitOn } from '../../climate/acUnit';
import { type ClimateUnit, setpointSteps } from '../../climate/climateUnit';
import { usePanel } from '../../control/panel';
import { type UnitPanelProps, useOwnPanel } from '../../frames/panels/ownPanels';
import type { Tab } from '../../frames/panels/SelectTile';
import { StateDisc } from '../../frames/panels/StateDisc';
import { TilePanel } from '../../frames/panels/TilePanel';
import { IconACMode, IconAircon, IconFanspeed, IconThermometer } from '../../icons/life';
import { getACUnitModeNameWithUnitBrand } from '../../protocol/words/acNames';
import { inDegrees } from '../../widgets/dials/SetpointFace';
import { QuietButton, UnitActions, UnitPower } from './UnitActions';
import { FanspeedPage, ModePage, SetpointPage } from './unitPages';

/** The tiles that every air conditioner has, with their pages. */
export function useUnitTabs(unit: ClimateUnit) {
  const mode = getACUnitModeNameWithUnitBrand(unit.mode.text, unit.mode.unitBrand);
  const degrees = unit.setpoint.value;
  const hasFixedFan = unit.fanSpeed.isFixed;
  // A setpoint of zero counts as none and shows a dash, as does a fixed one. The fan's text is
  // used only when its value is null or undefined; an empty result becomes a dash too.
  return {
    setpoint: {
      name: 'Setpoint',
      value: degrees && !unit.setpoint.isFixed ? `${inDegrees(degrees)}°C` : '-',
      icon: <IconThermometer />,
      waits: unit.setpoint.waits,
      page: <SetpointPage unit={unit} mode={mode} />,
      onStep: setpointSteps(unit, unit.setpoint.precision),
      isNumber: true,
      isFixed: unit.setpoint.isFixed,
    },
    fanSpeed: {
      name: 'Fan Speed',
      value: hasFixedFan ? 'Auto' : (unit.fanSpeed.value ?? unit.fanSpeed.text) || '-',
      icon: <IconFanspeed />,
      waits: unit.fanSpeed.waits,
      page: <FanspeedPage unit={unit} />,
      isFixed: hasFixedFan,
    },
    mode: {
      name: 'Mode',
      value: mode || '-',
      icon: <IconACMode mode={mode} />,
      waits: unit.mode.waits,
      page: <ModePage unit={unit} />,
    },
  } satisfies Record<string, Tab>;
}

/** The control panel of every kind of air conditioner. */
export function ClimatePanel(props: Omit<UnitPanelProps, 'guard' | 'actions'>) {
  const { unit, tabs, offTitle, countdown, ...frame } = props;
  const { refusal, inScene, tell } = usePanel();
  const { power, quiet, temperature } = unit;
  const OwnPanel = useOwnPanel('unit');
  // In a scene the unit never counts as off, so its tiles can be set while the power is off.
  const isOff = !power.value && !inScene;

  // Wraps an action for a button: the result runs it, or tells the refusal instead.
  const guard = (action: () => void) => () => (refusal ? tell(refusal) : action());

  // Resolves to whether the unit was told to go on. A refusal is told and gives false without
  // asking the user; a yes sends the power command and gives true.
  const wake = async () => {
    if (refusal) tell(refusal);
    const isWanted = !refusal && (await wantsUnitOn());
    if (isWanted) power.set(true);
    return isWanted;
  };

  if (OwnPanel) {
    const actions = (
      <>
        {quiet && <QuietButton quiet={quiet} guard={guard} />}
        <UnitPower power={power} guard={guard} />
      </>
    );
    return <OwnPanel {...props} guard={guard} actions={actions} />;
  }
  // The panel gets wake only when there is something to wake or refuse; for a running unit it
  // stays undefined.
  return (
    <TilePanel
      {...frame}
      tabs={tabs}
      wake={isOff || refusal ? wake : undefined}
      idle={
        (isOff || tabs.length === 0) && (
          <StateDisc
            icon={<IconAircon />}
            title={(isOff && offTitle) || power.text}
            note={temperature ? `Now ${inDegrees(temperature)}°` : undefined}
          />
        )
      }
      actions={<UnitActions unit={unit} countdown={countdown} guard={guard} />}
    />
  );
}
