/** What a power monitor measures: currents, and the air. */
import { Fragment } from 'react';
import { View } from 'react-native';

import { airReadings } from '../../climate/airReadings';
import { useControl } from '../../data';
import { useLoad } from '../../energy/useLoad';
import { useFreshAir } from '../../frames/lists/AirLine';
import { LevelTag } from '../../frames/lists/LevelTag';
import { spoken } from '../../frames/lists/spoken';
import { systemLists } from '../../kinds/systemLists';
import { useWayTo } from '../../looks';
import { powerChannel } from '../../protocol';
import { about, useLifeNavigation } from '../../state/navigation';
import { seriesColor } from '../../theme/colors';
import { useLife } from '../../theme/LifeTheme';
import { Cell, Heading, Line, Pencil, pencil } from './Line';
import type { CardList, LineProps } from './list';

const power = { title: 'Current', width: 112 };

function ChannelLine({ args }: LineProps) {
  const { constants } = useLife();
  const { push } = useLifeNavigation();
  const wayTo = useWayTo();
  const { row } = useControl(args, { polls: false });
  const { Name } = powerChannel.read(row);
  const load = useLoad(row);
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
      <Pencil label={`${Name}, settings`} onPress={wayTo(row, true)} />
    </Line>
  );
}

export const channels: CardList = { ...systemLists.channels, Line: ChannelLine, columns: [power, pencil] };

const level = { width: 100, grows: true };
const amount = { width: 74 };

/** The air inside and outside; each line leads to the page that explains it. */
function AirLines({ args }: LineProps) {
  const { push } = useLifeNavigation();
  useFreshAir(args);
  return airReadings(args).map(({ title, readings }) => (
    <Fragment key={title}>
      <Heading title={title} columns={[]} />
      {readings.map((reading) => (
        <Line
          key={reading.measure}
          name={reading.name}
          label={spoken(reading.name, reading.text, reading.level)}
          onPress={() => push('LifeAirQuality', { ...about(args), entrypage: reading.measure })}
        >
          <Cell column={level}>{reading.level && <LevelTag level={reading.level} />}</Cell>
          <Cell column={amount}>{reading.text}</Cell>
        </Line>
      ))}
    </Fragment>
  ));
}

export const airQuality: CardList = {
  title: 'Air quality',
  query: ([uid = '']) => ['AirQuality', uid],
  empty: 'No sensor measures the air.',
  Line: AirLines,
  isLoose: true,
};
