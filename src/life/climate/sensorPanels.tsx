/** What the sensors measure: a panel for all of them, and one for the air's quality. */
import { View } from 'react-native';
import { airQuality, hasAirQuality, sensorReadings } from '../../climate/sensor';
import { usePanel } from '../../control/panel';
import { ChartsRow } from '../../frames/panels/ChartsRow';
import { FactsPanel } from '../../frames/panels/FactsPanel';
import { NameBlock } from '../../frames/panels/NameBlock';
import { component } from '../../protocol';
import { useLife } from '../../theme/LifeTheme';
import { MetaMeter } from '../../widgets/dials/MetaMeter';
import { SpinMeter } from '../../widgets/dials/SpinMeter';
import { TipAirQuality } from '../../widgets/tips';

/**
 * One panel serves many sensor types: the type code picks the function that turns the row into a
 * reading, and the meter shows its parts.
 */
export function ControlPanelSensor() {
  const { styles } = useLife();
  const { row } = usePanel();
  const { Type, name } = component.read(row);
  // A type that has no entry in the table gives undefined instead of an error, and the panel then
  // draws nothing.
  const reading = sensorReadings[Type]?.(row);
  if (!reading) return null;
  const { caption, text, unit, word, hasLowBattery, isFaulty } = reading;
  return (
    <FactsPanel hasPin={false} facts={<NameBlock name={name} lines={[caption]} />} more={<ChartsRow />}>
      <SpinMeter
        style={styles.main_controlpanel_wheel}
        typ={Type}
        title={word}
        readstring={text}
        unit={unit}
        battwarn={hasLowBattery}
        faulty={isFaulty}
      />
    </FactsPanel>
  );
}

/**
 * Shows a meter for each reading and one tip below them. The tip speaks of the first reading, so
 * the order in which airQuality returns them decides what it's about.
 */
export function ControlPanelAirQuality() {
  const { styles, constants } = useLife();
  const { row } = usePanel();
  const readings = hasAirQuality(row) ? airQuality(row) : [];
  // An empty list leaves this undefined. Then there are no meters and no tip, and the name block
  // says "No reading".
  const [worse] = readings;
  const gap = constants.space.m;
  const { main_controlpanel_sliderow: line, main_controlpanel_wheelrow: dial } = styles;
  // Leaves room for two meters and the gap between them within the narrower of the two widths:
  // with widths of 340 and 320 and a gap of 20, each side is 150.
  const side = (Math.min(line.width, dial.width) - gap) / 2;
  // The amount is green at the levels Great and Good, and orange at any other. The name is the key
  // of a meter, so no two readings may share one.
  return (
    <FactsPanel
      hasPin={false}
      facts={
        <NameBlock name={component.read(row).name} lines={['INDOOR AIR QUALITY', ...(worse ? [] : ['No reading'])]} />
      }
      more={<ChartsRow />}
    >
      <View style={[styles.row, { gap }]}>
        {readings.map(({ name, amount, unit, limit, level }) => (
          <MetaMeter
            key={name}
            style={{ width: side, height: side }}
            title={name}
            read={amount}
            unit={unit}
            pfstring={level}
            rts={[
              [limit, 'transparent'],
              [amount, level === 'Great' || level === 'Good' ? 'mediumseagreen' : 'orange'],
            ]}
          />
        ))}
      </View>
      {worse && <TipAirQuality indextype={worse.name} level={worse.level} />}
    </FactsPanel>
  );
}
