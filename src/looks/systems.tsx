/** Hubs, wall tablets, power monitors, and what runs several devices at once. */
import { useState } from 'react';
import { Text } from 'react-native';
import { splitSystemKind } from '../climate/splitSystem';
import { useContact } from '../control/contact';
import { useControl, useIntervalWhileShown } from '../data';
import { fmRadioKind, useFmRadio } from '../devices/fmRadio';
import { hubKind } from '../devices/hub';
import { lightingSystemKind } from '../devices/lightingSystem';
import { tabletKind } from '../devices/tablet';
import { powerChannelKind, powerMonitorKind } from '../energy/powerMonitor';
import { roomOf } from '../frames/lists/roomOf';
import { TileFrame, type TileProps, useTileTexts } from '../frames/lists/tile';
import {
  IconAircon,
  IconHub,
  IconMonitor,
  IconPowerBoltSolid,
  IconRadio,
  IconSpeaker,
  IconTablet,
} from '../icons/life';
import { speakerKind } from '../music/speaker';
import { powerChannel, type Row, speaker } from '../protocol';
import { sceneKind } from '../scenes/kind';
import { openMusic, useOpenComponent } from '../state/navigation';
import { useLife } from '../theme/LifeTheme';
import { drawn } from './drawn';
import { SceneIcon } from './SceneIcon';

export const bridge = drawn(hubKind, { icon: IconHub, cell: {}, tile: false, panel: 'ControlPanelBridge' });
/** Nobody looks for them as such: installers do. */
const unlisted = { cell: false, tile: false, panel: false } as const;
export const lightingSystem = drawn(lightingSystemKind, { icon: IconHub, ...unlisted });
export const splitSystem = drawn(splitSystemKind, { icon: IconAircon, ...unlisted });

export const wallTablet = drawn(tabletKind, {
  icon: IconTablet,
  cell: {},
  tile: false,
  panel: 'ControlPanelTablet',
});
export const scene = drawn(sceneKind, {
  icon: SceneIcon,
  cell: {},
  tile: false,
  panel: false,
});

/**
 * A tap on the row doesn't use a panel, which is off here, but opens the Speaker page of the music
 * part, found by the speakerKey read from the row.
 */
export const speakers = drawn(speakerKind, {
  icon: IconSpeaker,
  cell: { open: (row) => openMusic('Speaker', speaker.read(row).speakerKey) },
  tile: false,
  panel: false,
});

export const powerMonitor = drawn(powerMonitorKind, {
  icon: IconMonitor,
  cell: {},
  tile: false,
  panel: 'ControlPanelPowerMonitorSys',
});

/** Dots that grow until the first reading comes. */
function NoReadingYet() {
  const { styles } = useLife();
  const [count, setCount] = useState(1);
  // The remainder keeps the count between 1 and 6: five dots become six (5 % 6 + 1), and six fall
  // back to one (6 % 6 + 1).
  useIntervalWhileShown(() => setCount((count % 6) + 1), 1000);
  return <Text style={styles.note}>{'.'.repeat(count)}</Text>;
}

/**
 * Checks Enabled before the load, so a disabled channel reads "Off" even if its row still carries
 * a number. A load of zero or none at all reads "--"; 1500 is divided by 1000 and reads "1.50 kW".
 */
function channelLoad(row: Row): string {
  const { Enabled, Pwr } = powerChannel.read(row);
  if (!Enabled) return 'Off';
  if (!Pwr) return '--';
  return `${(Pwr / 1000).toFixed(2)}${Pwr > 0 ? ' kW' : ''}`;
}

/**
 * A channel that isn't enabled has no load to tell, so opensSettings holds for just those rows,
 * the same ones for which channelLoad says "Off".
 */
export const channel = drawn(powerChannelKind, {
  icon: IconPowerBoltSolid,
  cell: { answers: undefined, reading: channelLoad, opensSettings: (row) => !powerChannel.read(row).Enabled },
  tile: {
    line(row) {
      const { Pwr } = powerChannel.read(row);
      // Only a missing reading brings the dots. A load of 0 is a reading here and shows as "0.00
      // kW", whereas channelLoad turns it into "--" in the list. The dots are a component of their
      // own, so their state and interval exist only while they are drawn.
      return Pwr === undefined ? <NoReadingYet /> : `${(Pwr / 1000).toFixed(2)} kW`;
    },
  },
  panel: 'ControlPanelPowerMonitorChannel',
});

/**
 * A tap depends on the state: it stops a radio that plays, starts one that is silent but has a
 * favourite, and otherwise opens the radio, as there is nothing to start. A long press opens it in
 * each of these cases. The caption from useFmRadio is handed over as the tile's name.
 */
function RadioTile(props: TileProps) {
  const { constants } = useLife();
  const open = useOpenComponent();
  const control = useControl(props.data);
  const { row, loading } = control;
  const { playing, hasFavourite, caption, play, stop } = useFmRadio(control);
  // playing is a number, not a flag: above zero the radio counts as on, which colours the icon and
  // turns the tap into a stop.
  const isOn = playing > 0;
  const openIt = () => open(row);
  return (
    <TileFrame
      {...useTileTexts({ name: () => caption }, row, props)}
      icon={<IconRadio style={isOn && { color: constants.activeTextColor }} />}
      contact={useContact(row)}
      isOn={isOn}
      loading={loading}
      onPress={isOn ? stop : hasFavourite ? play : openIt}
      onLongPress={openIt}
    />
  );
}

export const wallRadio = drawn(fmRadioKind, {
  icon: IconRadio,
  cell: { note: roomOf },
  tile: RadioTile,
  panel: 'ControlPanelPellarFMRadio',
});
