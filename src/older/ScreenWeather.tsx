import { type ComponentType, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';

import { refresh, useIntervalWhileShown, usePolledRows, useTimeout } from '../data';
import { ScreenFrame } from '../frames/ScreenFrame';
import {
  IconWxCloudy,
  IconWxHail,
  IconWxRainy,
  IconWxSnow,
  IconWxStorm,
  IconWxSunny,
  IconWxTornado,
  IconWxWindy,
  type OlderIconProps,
} from '../icons/older';
import { type Row, weather } from '../protocol';
import { useOlder } from '../theme/older';
import { intToTime } from '../values/dates';
import { LoadingPage } from '../widgets/LoadingPage';

/** The sky by the weather service's code. */
const conditions: readonly (readonly [name: string, Icon: ComponentType<OlderIconProps>])[] = [
  ['Sunny', IconWxSunny],
  ['Cloudy', IconWxCloudy],
  ['Rain', IconWxRainy],
  ['Storm', IconWxStorm],
  ['Windy', IconWxWindy],
  ['Snow', IconWxSnow],
  ['Hail', IconWxHail],
  ['Tornado', IconWxTornado],
];

const degrees = (temperature: number | undefined) => (temperature === undefined ? '–' : `${Math.round(temperature)}°`);
const clock = (time = 0) => `${intToTime(Math.floor(time / 100))}:${intToTime(time % 100)}`;

function Place({ row }: { row: Row }) {
  const { styles } = useOlder();
  const now = weather.read(row);
  const [condition = '', Icon] = conditions[now.Icon ?? -1] ?? [];
  const [forecast = ''] = conditions[now.F1Icon ?? -1] ?? [];
  const lines = [
    ['Humidity', now.RH === undefined ? '' : `${now.RH}%`],
    ['UV Index', String(now.UV ?? '')],
    ['Sunrise', now.Sunrise ? clock(now.Sunrise) : ''],
    ['Sunset', now.Sunset ? clock(now.Sunset) : ''],
    ['Tomorrow', forecast && `${forecast}, ${degrees(now.F1MinTemp)} to ${degrees(now.F1MaxTemp)}`],
  ].filter(([, value]) => value);
  return (
    <View style={[styles.wx_todayBlock, { gap: 8 }]}>
      <Text role="heading" aria-level={2} style={styles.strong}>
        {now.place}
      </Text>
      <View style={[styles.row, { gap: 16 }]}>
        {Icon && <Icon style={{ width: 72, height: 72 }} />}
        <View>
          <Text style={[styles.title, { fontSize: 40 }]}>{degrees(now.Temp)}</Text>
          <Text style={styles.text}>{`${condition}, ${degrees(now.MinTemp)} to ${degrees(now.MaxTemp)}`}</Text>
        </View>
      </View>
      {lines.map(([title, value]) => (
        <View key={title} style={[styles.row, { justifyContent: 'space-between' }]}>
          <Text style={styles.note}>{title}</Text>
          <Text style={styles.text}>{value}</Text>
        </View>
      ))}
    </View>
  );
}

/** The weather service has news every half hour. */
const NEWS = 30 * 60_000;
/** The first of them take a moment. */
const TOLD = 4000;

/** The weather where the home's systems stand; several at one place are told once. */
export function Weather() {
  const { styles } = useOlder();
  const { rows, isSilent } = usePolledRows(['Wx']);
  const { rows: home } = usePolledRows(['']);
  const systems = [...new Set(home?.map(([uid = '']) => uid))];
  const [isTold, setIsTold] = useState(false);
  const later = useTimeout();
  useIntervalWhileShown(
    () => {
      if (systems.length > 0) void refresh(['Wxs', ...systems]);
      if (home) later('told', TOLD, () => setIsTold(true));
    },
    NEWS,
    `${!!home} ${systems}`,
  );
  const known = (rows ?? []).filter((row) => systems.includes(row[0] ?? '') && weather.read(row).Temp !== undefined);
  const places = [...new Map(known.map((row) => [weather.read(row).place, row]))];
  return (
    <ScrollView style={styles.fill} showsVerticalScrollIndicator={false}>
      {places.length === 0 && !isTold && !isSilent && <LoadingPage />}
      {places.length === 0 && (isTold || isSilent) && (
        <Text style={[styles.text, { padding: 24, textAlign: 'center' }]}>The weather isn't known at the moment.</Text>
      )}
      {places.map(([place, row]) => (
        <Place key={place} row={row} />
      ))}
    </ScrollView>
  );
}

/** The weather as a page of its own, where it doesn't stand beside the home. */
export const ScreenWeather = () => (
  <ScreenFrame title="Weather">
    <Weather />
  </ScreenFrame>
);
