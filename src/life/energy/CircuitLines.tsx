import type { Circuit } from '../../energy/powerLog';
import { seriesColor } from '../../theme/colors';
import { useLife } from '../../theme/LifeTheme';
import { Touch } from '../../widgets/Touch';
import { UseBar } from './UseBar';

interface Props {
  circuits: readonly Circuit[];
  /** Watt-hours as people say them. */
  say(total: number): string;
  /** Numbers of those that stand in the chart. */
  chosen: readonly string[];
  onChoose: (chosen: readonly string[]) => void;
}

/** What each circuit has used beside the others. A press puts it into the chart, or takes it out. */
export function CircuitLines({ circuits, say, chosen, onChoose }: Props) {
  const { constants } = useLife();
  const most = Math.max(...circuits.map(({ total }) => total), 0);
  return circuits.map(({ row: [, , channel = ''], name, generates, total }) => {
    const isChosen = chosen.includes(channel);
    return (
      <Touch
        key={channel}
        role="checkbox"
        label={`${name}, ${say(total)}${generates ? ' generated' : ''}`}
        aria-checked={isChosen}
        onPress={() => onChoose(isChosen ? chosen.filter((each) => each !== channel) : [...chosen, channel])}
        style={{ minHeight: constants.touch, justifyContent: 'center' }}
      >
        <UseBar
          name={name}
          text={`${generates ? '+' : ''}${say(total)}`}
          part={most > 0 ? total / most : 0}
          colour={isChosen ? seriesColor(constants, Number(channel)) : undefined}
        />
      </Touch>
    );
  });
}
