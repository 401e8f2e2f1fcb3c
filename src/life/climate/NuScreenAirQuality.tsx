/*
 * Shows the polled air readings of one place, each with an explanation that unfolds beneath it.
 * The route names the place and, if wanted, the reading to open first. The screen picks its row
 * out of the polled ones and hands it to Readings, which keeps track of the open line; Explanation
 * keeps the level being looked at. While no row is there, an empty page says why.
 */
import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Text, View } from 'react-native';

import { type AirLevel, airMeasures } from '../../climate/airLevels';
import { type AirReading, airReadings } from '../../climate/airReadings';
import { useContact } from '../../control/contact';
import { useHubLost, useWhileTold } from '../../control/infoMessage';
import { usePolledRows } from '../../data';
import { FormSection } from '../../frames/form/FormPage';
import { AirLine, useFreshAir } from '../../frames/lists/AirLine';
import { levelColours } from '../../frames/lists/LevelTag';
import { PageScroll } from '../../frames/PageScroll';
import { ScreenFrame } from '../../frames/ScreenFrame';
import { IconAirQuality, IconLoading, IconWarning } from '../../icons/life';
import type { Row } from '../../protocol';
import type { LifeRoutes } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { EmptyPage } from '../../widgets/EmptyPage';
import { Touch } from '../../widgets/Touch';
import { TipAirQuality } from '../../widgets/tips';

/** The air inside and outside. What is touched is explained. */
export function NuScreenAirQuality() {
  const { args = [], entrypage } = useRoute().params as LifeRoutes['LifeAirQuality'];
  useFreshAir(args);
  const { rows, isSilent } = usePolledRows(['AirQuality', args[0] ?? '']);
  // The poll covers all places under the first field, so the third field picks the one that the
  // route asked for.
  const row = rows?.find((each) => each[2] === args[2]);
  const { styles } = useLife();
  // Lost contact dims the last readings but leaves them in place.
  const isStale = useContact(args) === 'lost';
  useWhileTold(useHubLost(args));
  // The order of the cases matters. A row is shown even if the source has since fallen silent;
  // silence is told before an absent sensor, and rows still undefined mean that the first answer
  // is awaited. The key remounts Readings when the route names another entry, as its state takes
  // the first value only at mounting.
  return (
    <ScreenFrame title="Air Quality">
      {row ? (
        <View style={[styles.fill, isStale && styles.stale]}>
          <Readings key={entrypage} row={row} first={entrypage} />
        </View>
      ) : isSilent ? (
        <EmptyPage icon={<IconWarning />} text="The readings can't be had at the moment." />
      ) : rows ? (
        <EmptyPage icon={<IconAirQuality />} text="No sensor measures the air." />
      ) : (
        <EmptyPage icon={<IconLoading />} text="Reading the sensors…" />
      )}
    </ScreenFrame>
  );
}

/**
 * One line at a time is explained: touching another moves the explanation, and touching the same
 * one again leaves it open. Without an entry from the route all lines start folded.
 */
function Readings({ row, first }: { row: Row; first?: string }) {
  const [explained, setExplained] = useState(first);
  return (
    <PageScroll>
      {airReadings(row).map(({ title, readings }) => (
        <FormSection key={title} title={title}>
          {readings.map((reading) => (
            <View key={reading.measure}>
              <AirLine reading={reading} onPress={() => setExplained(reading.measure)} />
              {reading.measure === explained && <Explanation reading={reading} />}
            </View>
          ))}
        </FormSection>
      ))}
    </PageScroll>
  );
}

/** The scale of a reading, and what its levels mean: first the present one. */
function Explanation({ reading: { measure, level } }: { reading: AirReading }) {
  const { styles, constants } = useLife();
  // Empty until a level is touched. It goes with the explanation, so another reading starts at its
  // present level again.
  const [chosen, setChosen] = useState<AirLevel>();
  const { levels, unit } = airMeasures[measure];
  const { space, touch } = constants;
  // Until a choice is made the selection follows the reading as it changes; afterwards it stays on
  // the chosen level. A reading without a level selects nothing and shows no tip until one is
  // touched.
  const shown = chosen ?? level;
  // Each level is labelled with the border where it starts, and the unit is written once at the
  // end of the row. Levels that aren't selected are faded but can still be touched.
  return (
    <View style={{ paddingTop: space.m }}>
      <View role="radiogroup" aria-label="Levels" style={[styles.row, { paddingHorizontal: space.m, gap: 2 }]}>
        {levels.map(([word, border]) => (
          <Touch
            key={word}
            role="radio"
            label={`${word}, from ${border} ${unit}`}
            aria-checked={word === shown}
            onPress={() => setChosen(word)}
            style={[styles.fill, { minHeight: touch, opacity: word === shown ? 1 : 0.55 }]}
          >
            <View
              style={[
                styles.centred,
                { height: touch * 0.6, borderRadius: space.xs, backgroundColor: levelColours[word] },
              ]}
            >
              <Text numberOfLines={1} style={[styles.note, { color: 'white', fontWeight: '700' }]}>
                {word}
              </Text>
            </View>
            <Text style={styles.note}>{border}</Text>
          </Touch>
        ))}
        <Text style={[styles.note, { alignSelf: 'flex-end' }]}>{unit}</Text>
      </View>
      {shown && <TipAirQuality indextype={measure} level={shown} />}
    </View>
  );
}
