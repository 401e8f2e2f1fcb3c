/*
 * Draws a meter's icon, reading, unit and title inside a `MeterFrame`, sized from the frame's
 * width. The sensor's type decides the icon; a fault or a weak battery adds a mark at the end and
 * words to the frame's label. The remaining props go on to the frame unchanged.
 */
import { Text, View } from 'react-native';

import {
  IconAirQuality,
  IconBattWarn,
  IconHumidity,
  IconInfo,
  IconPowerBolt,
  IconThermometer,
  IconThumb,
  IconWarning,
} from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import { MeterFrame, type MeterProps } from './Meter';

interface SpinMeterProps extends MeterProps {
  /** The type code of the sensor. */
  typ: string;
  /** The reading as it is shown. */
  readstring: string | number;
  battwarn?: boolean;
  faulty?: boolean;
}

const typeIcons: Record<string, typeof IconInfo> = {
  PWRCH: IconPowerBolt,
  AQTS: IconAirQuality,
  RHTS: IconHumidity,
  ZoneRHCRFS: IconHumidity,
  'Monitor Good': IconThumb,
  'Monitor Check': IconInfo,
  'Monitor Warning': IconWarning,
};

/** One large reading. Where power flows, a pointer runs around it. */
export function SpinMeter({ typ, readstring, battwarn, faulty, title, unit, ...frame }: SpinMeterProps) {
  const { styles, constants } = useLife();
  const { width } = frame.style;
  // Holds `zoomfactor` between `width / 280` and `width / 190`: at a width of 240 a factor of 1
  // stays, as it lies between 0.86 and 1.26.
  const zoom = Math.min(width / 190, Math.max(constants.zoomfactor, width / 280)); // small ones stand side by side
  const text = (size: number, color: string) => ({ fontSize: size * zoom, letterSpacing: -0.5, color });
  const box = (side: number, color: string) => ({ width: side, height: side, color });

  // A monitor is looked up by its reading, other sensors by type alone. A type that the table
  // lacks gets the thermometer if it contains "Temp", as "ZoneTempTS" does, or else no icon.
  const TypeIcon =
    typeIcons[typ === 'Monitor' ? `Monitor ${readstring}` : typ] ?? (typ.includes('Temp') && IconThermometer);
  // A fault hides a battery warning. With neither, both names are undefined and the label ends
  // after the reading.
  const [Mark, fault] = faulty ? [IconWarning, 'faulty'] : battwarn ? [IconBattWarn, 'battery low'] : [];

  return (
    <MeterFrame {...frame} label={[`${title} ${readstring}${unit}`, fault].filter(Boolean).join(', ')}>
      {TypeIcon && <TypeIcon style={box(width / 5, constants.secondaryTextColor)} />}
      <View style={[styles.row, { alignItems: 'baseline', gap: 4 * zoom }]}>
        <Text style={text(38, constants.primaryTextColor)}>{readstring}</Text>
        {!!unit && <Text style={text(24, constants.primaryTextColor)}>{unit}</Text>}
      </View>
      <Text style={text(15, constants.secondaryTextColor)}>{title}</Text>
      {Mark && <Mark style={box(width / 10, constants.dangerColor)} />}
    </MeterFrame>
  );
}
