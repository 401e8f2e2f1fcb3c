/** What a power monitor measures: currents, and the air. */
import { View } from 'react-native';

import { useControl } from '../../data';
import { useLoad } from '../../energy/useLoad';
import { IconPencil } from '../../icons/life';
import { systemLists } from '../../kinds/systemLists';
import { AirQualityCell } from '../../life/climate/AirQualityCell';
import { spoken } from '../../life/lists/spoken';
import { powerChannel } from '../../protocol';
import { about, useLifeNavigation, useWayTo } from '../../state/navigation';
import { seriesColor } from '../../theme/colors';
import { useLife } from '../../theme/LifeTheme';
import { useModern } from '../../theme/modern';
import { Cell, Line } from './Line';
import type { CardList, LineProps } from './list';

/**
 * Used both for the heading and for the cell of each line, so the two keep the same width.
 */
const power = { title: 'Current', width: 112 };
const settings = { width: 44 };

/**
 * One channel with its present load. The line and the pencil lead to the component by wayTo, the
 * pencil with its second argument set; the load itself opens the charts.
 */
function ChannelLine({ args }: LineProps) {
  const { styles } = useModern();
  const { constants } = useLife();
  const { push } = useLifeNavigation();
  const wayTo = useWayTo();
  // This line doesn't poll for itself; what it shows and passes on is the row that useControl
  // returns.
  const { row } = useControl(args, { polls: false });
  const { Name } = powerChannel.read(row);
  const load = useLoad(row);
  // A dash stands for a load that isn't known yet, while a real zero shows 0.00 kW. Watts are
  // divided by 1000, so 1500 gives 1.50 kW.
  const watts = load === undefined ? '–' : `${(load / 1000).toFixed(2)} kW`;
  return (
    <Line name={Name} leadsTo="meter" onPress={wayTo(row)}>
      <Cell
        column={power}
        label={spoken(`${Name}, charts`, watts)}
        text={watts}
        onPress={() => push('LifeChart', about(row))}
      >
        <View
          style={{
            width: 20,
            height: 20,
            borderRadius: 10,
            backgroundColor: seriesColor(constants, Number(row[2])),
          }}
        />
      </Cell>
      <Cell column={settings} label={`${Name}, settings`} onPress={wayTo(row, true)}>
        <IconPencil style={styles.icon} />
      </Cell>
    </Line>
  );
}

/**
 * The columns stand in the order of the cells in ChannelLine; change both together or the headings
 * shift.
 */
export const channels: CardList = { ...systemLists.channels, Line: ChannelLine, columns: [power, settings] };
/**
 * The rows are measurements, drawn by their own cell and not followed as components.
 */
export const airQuality: CardList = {
  title: 'Air quality',
  query: ([uid = '']) => ['AirQuality', uid],
  empty: 'No sensor measures the air.',
  Line: AirQualityCell,
  isLoose: true,
};
