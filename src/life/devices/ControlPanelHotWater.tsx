/*
 * Draws the panel of a water heater with three tabs, for setpoint, bath volume and mode, and with
 * buttons for filling, preheating and power. ControlPanelHotWater gets its tabs from useTabs,
 * which gets the setpoint in use from useSetpoint. Values are read from the panel's row and the
 * hotWater settings, and changes go back through the set and step functions of those settings.
 * Whether the heater serves the kitchen or the bath decides which setpoint is shown, whether there
 * is a volume page, and whether a bath can be filled.
 */
import { View } from 'react-native';
import { usePanel } from '../../control/panel';
import { type Setting, useSettings } from '../../control/useSettings';
import {
  askToTurnOnHotWater,
  bathVolume,
  filledSoFar,
  heatsForKitchen,
  nextVolume,
  waterRange,
} from '../../devices/hotWater';
import { ActionButton } from '../../frames/panels/ActionButton';
import { PowerButton } from '../../frames/panels/PowerButton';
import type { Tab } from '../../frames/panels/SelectTile';
import { StateDisc } from '../../frames/panels/StateDisc';
import { StepRow } from '../../frames/panels/StepRow';
import { TilePanel } from '../../frames/panels/TilePanel';
import { IconACMode, IconFaucet, IconFillWater, IconHotWaterMode, IconThermometer, IconTub } from '../../icons/life';
import { hotWater } from '../../protocol';
import { useLife } from '../../theme/LifeTheme';
import { clamp } from '../../values/numbers';
import { SetpointSlider } from '../../widgets/dials/SetpointSlider';
import { BathFill } from './BathFill';

/** A bath and the kitchen have a setpoint each: the one in use is shown. */
function useSetpoint() {
  const { row } = usePanel();
  const setting = useSettings(hotWater);
  const bath = setting('setHotWaterHeaterBathSetpoint');
  const kitchen = setting('setHotWaterHeaterKitchenSetpoint');
  const { min, max } = waterRange(row);
  // The whole setting is chosen here, not just its value, so the slider and the steps write to the
  // same setpoint that is shown.
  const { value, waits, set, step } = heatsForKitchen(row) ? kitchen : bath;
  // A missing value stays undefined and 0 stays 0, and the tab shows "-" for both. Other values
  // are brought into the range of the row.
  const degrees = value && clamp(value, min, max);
  return {
    waits,
    min,
    max,
    degrees,
    // Steps land on whole degrees: from 41.5 a way of 1 gives 42, and -1 gives 40. Without a value
    // the count starts at min, so a first step up asks for min + 1 and a step down stays at min.
    step: (way: number) => step(clamp(Math.trunc(degrees ?? min) + way, min, max)),
    set,
  };
}

const modes = [
  ['Bathroom', false],
  ['Kitchen', true],
] as const;

/**
 * The flag of each pair is the very value that is set, true for the kitchen. While a change waits
 * both buttons are disabled, but only the one that matches the mode's value shows that it loads.
 */
function ModePage({ mode }: { mode: Setting<boolean> }) {
  const { styles } = useLife();
  return (
    <View style={styles.row}>
      {modes.map(([name, isKitchen]) => (
        <ActionButton
          key={name}
          caption={name}
          icon={<IconHotWaterMode mode={Number(isKitchen)} />}
          on={mode.value === isKitchen}
          loading={mode.waits && mode.value === isKitchen}
          disabled={mode.waits}
          onPress={() => mode.set(isKitchen)}
        />
      ))}
    </View>
  );
}

function useTabs(): readonly Tab[] {
  const { row, reported, loading } = usePanel();
  const setting = useSettings(hotWater);
  const mode = setting('toggleHotWaterHeaterSetpointMode');
  const setpoint = useSetpoint();
  // Waiting and stepping come from the setting, while the value is replaced by what bathVolume
  // finds in the row.
  const volume = { ...setting('setHotWaterHeaterBathVolume'), value: bathVolume(row) };
  const { degrees } = setpoint;
  const { value: litres = 0 } = volume;
  const isKitchen = mode.value;
  // Volume steps are also held back while the panel loads and the reported row has an amount
  // filled.
  const isFillUnsettled = loading && filledSoFar(reported) !== undefined;

  // In kitchen mode the volume tab stays in its place with "-" and no page, so the order of the
  // tabs doesn't depend on the mode.
  return [
    {
      name: 'Setpoint',
      value: degrees ? `${degrees}°C` : '-',
      icon: <IconThermometer />,
      waits: setpoint.waits,
      page: (
        <StepRow name="setpoint" waits={setpoint.waits} onStep={setpoint.step}>
          <SetpointSlider
            value={degrees ?? Number.NaN}
            min={setpoint.min}
            max={setpoint.max}
            step={1}
            acmode={isKitchen ? 'Kitchen' : 'Bathroom'}
            loading={setpoint.waits}
            setValue={setpoint.set}
          />
        </StepRow>
      ),
    },
    {
      name: 'Volume',
      value: !isKitchen && litres > 0 ? `${litres}L` : '-',
      icon: <IconFillWater />,
      waits: volume.waits,
      page: !isKitchen && (
        <StepRow
          name="volume"
          waits={volume.waits || isFillUnsettled}
          onStep={(way) => volume.step(nextVolume(litres, way))}
        >
          <BathFill value={litres} filled={filledSoFar(row) ?? 0} />
        </StepRow>
      ),
    },
    {
      name: 'Mode',
      value: isKitchen ? 'Kitchen' : 'Bathroom',
      icon: <IconHotWaterMode mode={Number(isKitchen)} />,
      waits: mode.waits,
      page: <ModePage mode={mode} />,
    },
  ];
}

export function ControlPanelHotWater() {
  const panel = usePanel();
  const { row } = panel;
  const setting = useSettings(hotWater);
  const power = setting('toggleHotWaterHeaterPower');
  const fill = setting('toggleHotWaterHeaterBathFill');
  const preheat = setting('toggleHotWaterHeaterPreheat');
  const tabs = useTabs();
  const isOff = !power.value;
  const isKitchen = heatsForKitchen(row);
  const { Att: canPreheat } = hotWater.read(row);
  // While a change waits, fill.value tells its direction: true reads "Starting Fill", false
  // "Stopping Fill".
  const filling = fill.waits
    ? `${fill.value ? 'Starting' : 'Stopping'} Fill`
    : fill.value
      ? 'Bath Filling'
      : 'Bath Fill';

  // The fill is set only after the question has been answered with yes; otherwise nothing is
  // changed.
  const fillWhenOn = async () => {
    if (await askToTurnOnHotWater(panel)) fill.set(true);
  };

  // The fill button stays in kitchen mode as long as a fill is on, so that it can still be
  // stopped. Only starting a fill while the power is off goes through fillWhenOn; every other
  // press toggles directly.
  return (
    <TilePanel
      tabs={tabs}
      wake={isOff ? () => askToTurnOnHotWater(panel) : undefined}
      idle={isOff && <StateDisc icon={isKitchen ? <IconFaucet /> : <IconTub />} title="Off" />}
      actions={
        <>
          {(!isKitchen || fill.value) && (
            <ActionButton
              caption={filling}
              icon={<IconTub />}
              on={fill.value}
              loading={fill.waits}
              disabled={fill.waits}
              onPress={isOff && !fill.value ? () => void fillWhenOn() : () => fill.set(!fill.value)}
            />
          )}
          {canPreheat && (
            <ActionButton
              caption={preheat.value ? 'Preheat On' : 'Preheat Off'}
              icon={<IconACMode mode="Heat" />}
              on={preheat.value}
              loading={preheat.waits}
              disabled={preheat.waits}
              onPress={() => preheat.set(!preheat.value)}
            />
          )}
          <PowerButton power={power} rests />
        </>
      }
    />
  );
}
