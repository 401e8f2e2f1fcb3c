/** The air-conditioning of the hub that the home's header shows: what it does, and its power button. */
import { Text, View } from 'react-native';

import { acUnitKind, isACUnitOn, toggleACUnit, wantedOf } from '../../climate/acUnit';
import { acUnitFault } from '../../climate/acUnitFault';
import { useControlZone, useFollowingSystem } from '../../climate/controlZone';
import { TROUBLE, useContact } from '../../control/contact';
import { unlessRefused } from '../../control/unlessRefused';
import { useActionCheckReload, useControl } from '../../data';
import { contactWords, spoken } from '../../frames/lists/spoken';
import { IconLoading } from '../../icons/life';
import { acSystem, type Row, zone } from '../../protocol';
import { getACUnitModeNameWithUnitBrand, isCooler, VirtualVRFCpuTyp } from '../../protocol/words/acNames';
import { useOpenComponent } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { BtnRichHeaderACUnit, BtnRichHeaderPower, needsLook } from '../../widgets/headerButtons';
import { Touch } from '../../widgets/Touch';
import { modeOfUnits, toggleAll, unitsOn, useVrfUnits } from './useVrfUnits';

interface Props {
  row: Row;
  isOn: boolean;
  /** What it does, in a few words. */
  words: readonly (string | undefined)[];
  /** What it is set to. */
  reading?: string;
  loading: boolean;
  onToggle: () => void;
}

/**
 * Draws the header line for both kinds of system below; they differ only in the words, the reading
 * and what the switch does. The first button opens the row, the second calls `onToggle`.
 */
function Status({ row, isOn, words, reading, loading, onToggle }: Props) {
  const { styles, constants } = useLife();
  const open = useOpenComponent();
  const { locked, name } = acSystem.read(row);
  const fault = acUnitFault(row);
  const size = constants.icon.large;
  const button = { width: size, height: size, color: 'white' };
  /** Where page or letters have been much enlarged the reading has no place of its own. */
  const isCramped = constants.devWidth < 300 * constants.zoomfactor * constants.letters;
  // At a zoom of 1 and letters of 1.3 the limit is 390, so a narrower window counts as cramped.
  // The reading then leads the words instead of standing beside them, and is not shown twice.
  const said = isCramped ? [reading, ...words] : words;
  const isReached = useContact(row) !== 'lost';
  // The order matters: lost contact hides everything else, since the rest may be out of date, and
  // a fault is told even when the system is off. Empty and undefined words are filtered out, so no
  // stray dots are left between the others.
  const line = !isReached ? 'No contact' : (fault ?? (isOn ? said.filter(Boolean).join(' · ') : 'Off'));
  return (
    <View style={[styles.row, { gap: constants.space.xs }]}>
      <Text numberOfLines={2} style={[styles.strong, styles.fill, { color: 'white' }]}>
        {line}
      </Text>
      {isOn && isReached && !isCramped && <Text style={[styles.reading, { color: 'white' }]}>{reading}</Text>}
      <Touch
        label={spoken(`${name} settings`, needsLook(fault, String(locked)) && TROUBLE)}
        onPress={() => open(row)}
        style={styles.touch}
      >
        <BtnRichHeaderACUnit
          style={[button, { color: 'rgba(255,255,255,0.25)' }]}
          acerr={fault}
          aclocked={String(locked)}
        />
      </Touch>
      <Touch
        role="switch"
        label={spoken(`${name} power`, !isReached && contactWords.lost)}
        aria-checked={isOn}
        aria-busy={loading}
        onPress={onToggle}
        style={[styles.touch, !isReached && styles.stale]}
      >
        {loading ? <IconLoading style={button} /> : <BtnRichHeaderPower style={button} onoff={isOn ? 'On' : 'Off'} />}
      </Touch>
    </View>
  );
}

/**
 * Serves each system that is not a virtual VRF, evaporative coolers included.
 */
function DuctedAir(props: { row: Row }) {
  const control = useControl(props.row);
  // The row is taken from the control and not from the props, so what is drawn, asked about and
  // toggled is the same one that `loading` belongs to.
  const { row, loading } = control;
  const unit = acSystem.read(row);
  const { mode = '', unitBrand, fanSpeed, Extra } = unit;
  const followed = useControlZone(row);
  // The setpoint is that of the system the hook returns, which need not be read from this row
  // directly.
  const setpoint = wantedOf(useFollowingSystem(row));
  const isEvaporative = isCooler(unit);
  // A cooler tells its fan as a percentage, "Fan 0%" if no speed is given, and shows humidity
  // where others show the setpoint. A setpoint of 22 reads "22.0°"; a missing one leaves the
  // reading empty.
  const fan = isEvaporative ? `Fan ${Extra.FanSpeed ?? 0}%` : fanSpeed;
  const humidity = Extra.RhRead === undefined ? '' : `${Extra.RhRead}%`;
  return (
    <Status
      row={row}
      isOn={isACUnitOn(row)}
      words={[getACUnitModeNameWithUnitBrand(mode, unitBrand), fan, zone.read(followed).name]}
      reading={isEvaporative ? humidity : setpoint === undefined ? '' : `${setpoint.toFixed(1)}°`}
      loading={loading}
      onToggle={() => unlessRefused(acUnitKind, row, () => toggleACUnit(control))}
    />
  );
}

/** Several fan-coil units behind the row of one AC system. */
function VirtualVrf({ row }: { row: Row }) {
  // The units are found by the uid, the first entry of the row.
  const units = useVrfUnits(row[0] ?? '');
  const { loading, actionCheckReload } = useActionCheckReload(row);
  // One running unit is enough for the whole to count as on: with 2 of 5 the switch is on and the
  // words end in "2 of 5 on".
  const running = unitsOn(units);
  // The command for all units is put together inside the callback, thus from the units as last
  // rendered and only if unlessRefused goes ahead.
  return (
    <Status
      row={row}
      isOn={running.length > 0}
      words={[modeOfUnits(units), `${running.length} of ${units.length} on`]}
      loading={loading}
      onToggle={() => unlessRefused(acUnitKind, row, () => actionCheckReload(toggleAll(units)))}
    />
  );
}

export function AirStatus({ row }: { row: Row }) {
  // The two kinds call different hooks, so the choice falls between components and not within one.
  // Should the type of a system change, React mounts the other component afresh.
  const Air = acSystem.read(row).cpuType === VirtualVRFCpuTyp ? VirtualVrf : DuctedAir;
  return <Air row={row} />;
}
