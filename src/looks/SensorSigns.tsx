/*
 * Draws the battery and the signal of a zone's wireless sensor, and nothing for other sensor
 * types. The wifi drawing is cut into separately named paths once, when the module loads. On each
 * render these paths get their colours from rfSignal, and the same readings make up the spoken
 * label.
 */
import { View } from 'react-native';

import { Picture } from '../icons/drawing/Picture';
import { IconBatt, vectorImages } from '../icons/life';
import { type Row, zone } from '../protocol';
import { batteryLevel, CRITICAL } from '../protocol/words/batteries';
import { zoneSensor } from '../protocol/words/zoneSensors';
import { useLife } from '../theme/LifeTheme';

/**
 * The battery reading is the index: 0 is normal, 3 is flat.
 */
const charges = ['normal', 'half', 'low', 'flat'] as const;
/**
 * A higher rfSignal means a weaker signal: 0 is strong, 1 fair, 2 and above weak.
 */
const strengths = ['strong', 'fair', 'weak'] as const;

/** The outermost arc first, and last the dot. */
const waves = vectorImages.wifi.d?.split(/(?=M)/) ?? [];
const wifi = { ...vectorImages.wifi, ...Object.fromEntries(waves.map((wave, place) => [`d${place}`, wave])) };

/** How the wireless sensor of a zone is: its battery, and how well it is heard. */
export function SensorSigns({ row }: { row: Row }) {
  const { styles, constants } = useLife();
  const { SensType, battery = 0, rfSignal = 0 } = zone.read(row);
  if (SensType !== zoneSensor.wireless) return null;
  const charge = charges[battery] ?? 'normal';
  const { primaryTextColor, secondaryTextColorDim, btnErrColor } = constants;
  const isWeak = battery >= CRITICAL;
  // As many arcs are dimmed as rfSignal says, from the outside in: at 1 only d0 is dim.
  const paint = waves.map((_, place) => [`d${place}`, place < rfSignal ? secondaryTextColorDim : primaryTextColor]);
  return (
    <View
      accessible
      role="img"
      aria-label={`Sensor: battery ${batteryLevel(battery).toLowerCase()}, signal ${strengths[rfSignal] ?? 'weak'}`}
      style={styles.row}
    >
      <IconBatt style={[styles.icon_small, { color: isWeak ? btnErrColor : primaryTextColor }]} lv={charge} />
      <Picture style={styles.icon_small} image={wifi} paint={Object.fromEntries(paint)} />
    </View>
  );
}
