/** Hubs, wall tablets, power monitors, and what runs several devices at once; as cells, and where rooms have them as tiles. */
import { useState } from 'react';
import { Text } from 'react-native';

import { airQualityLevel } from '../../../climate/sensor';
import { useControl, useIntervalWhileShown } from '../../../data';
import { useFmRadio } from '../../../devices/fmRadio';
import { tabletTitle } from '../../../devices/tablet';
import {
  IconAirQuality,
  IconHub,
  IconMonitor,
  IconPowerBoltSolid,
  IconRadio,
  IconScene,
  IconTablet,
  IconWarning,
} from '../../../icons/life';
import { component, fmRadio, powerChannel, type Row } from '../../../protocol';
import { useOpenComponent } from '../../../state/navigation';
import { useLife } from '../../../theme/LifeTheme';
import { listCell } from '../cell';
import { roomOf } from '../kind';
import { deviceBtn, TileFrame, type TileProps, useTileTexts } from '../tile';

/** Pickers need nothing more from these than what they are. */
const unchanged = (row: Row) => row;
/**
 * Spread first in the cells that use it, so a cell can still replace either member.
 */
const plain = { picked: unchanged, keepsChevron: true };

export const CategoryCellBridge = listCell({
  ...plain,
  icon: IconHub,
  // An empty name falls back to the row's first field, and to an empty text if the row has none.
  name: (row) => component.read(row).name || (row[0] ?? ''),
});

export const CategoryCellTablet = listCell({ ...plain, icon: IconTablet, name: tabletTitle });

export const CategoryCellPellarFMRadio = listCell({
  icon: IconRadio,
  name: (row) => fmRadio.read(row).Name || 'FM Radio',
  note: roomOf,
});

export const CategoryCellScene = listCell({ ...plain, icon: IconScene });

export const CategoryCellPowerMonitorSys = listCell({
  icon: IconMonitor,
  isSystem: true,
  picked: unchanged,
});

export const CategoryCellPowerMonitorChannel = listCell({
  icon: IconPowerBoltSolid,
  // A channel that isn't enabled opens its settings; an enabled one doesn't.
  opensSettings: (row) => !powerChannel.read(row).Enabled,
  picked: unchanged,
});

/** Dots that grow until the first reading comes. */
function NoReadingYet() {
  const { styles } = useLife();
  const [count, setCount] = useState(1);
  // Adds one dot a second: 3 % 6 + 1 is 4, and 6 % 6 + 1 is 1 again. The count thus runs from 1 to
  // 6 and the text is never empty.
  useIntervalWhileShown(() => setCount((count % 6) + 1), 1000);
  return <Text style={styles.note}>{'.'.repeat(count)}</Text>;
}

export const DeviceBtnPowerMonitorChannel = deviceBtn({
  icon: IconPowerBoltSolid,
  // Power is divided by 1000 and given two decimals, so 1530 reads "1.53 kW". A reading of 0 is
  // shown as "0.00 kW"; only undefined brings the dots.
  line(row) {
    const { Pwr } = powerChannel.read(row);
    return Pwr === undefined ? <NoReadingYet /> : `${(Pwr / 1000).toFixed(2)} kW`;
  },
  answers(row) {
    const { Pwr, Enabled, battery } = powerChannel.read(row);
    // A channel that has given no reading yet counts as answering, so the tile waits with dots
    // instead of looking troubled. Once there is a reading, it must be enabled and have a truthy
    // battery as well.
    return Pwr === undefined || (Enabled && !!battery);
  },
});

export const DeviceBtnAirQualityTolvanPlus = deviceBtn({
  icon: IconAirQuality,
  name: () => 'Air Quality',
  line: airQualityLevel,
});

/**
 * Goes by the radio's hook and not by a field of the row, so it builds its TileFrame directly
 * instead of using deviceBtn. The hook's caption takes the place of the name, and playing above 0
 * decides colour, look and on state together. A press stops a playing radio, otherwise plays if
 * there is a favourite, and otherwise opens the component.
 */
export function DeviceBtnPellarFm(props: TileProps) {
  const { styles, constants } = useLife();
  const open = useOpenComponent();
  const { row } = useControl(props.data);
  const { playing, hasFavourite, caption, play, stop } = useFmRadio(row);
  const isOn = playing > 0;
  // Shared by the long press and by a press that has nothing to play, so a tap is never without
  // effect.
  const openIt = () => open(row);
  return (
    <TileFrame
      {...useTileTexts({ name: () => caption }, row, props)}
      icon={<IconRadio style={[styles.main_body_devices_btn_icon, isOn && { color: constants.activeTextColor }]} />}
      look={isOn ? 'Active' : ''}
      isOn={isOn}
      onPress={isOn ? stop : hasFavourite ? play : openIt}
      onLongPress={openIt}
    />
  );
}

/** For a type code that no tile knows. */
export const DeviceBtnUnknown = deviceBtn({ icon: IconWarning, opensSettings: true });
