/** One chart for lines, bars and stacked bars: drawn apart and moved by fingers, wheel or keys; a tap or the arrow keys tell its figures. */
import { Text, View } from 'react-native';

import { Svg } from '../../icons/drawing/svg';
import { IconMinus, IconPlus, type LifeIconProps } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import { Touch } from '../Touch';
import { barStretch, isDense, lineStretch, scaleOf } from './chartView';
import {
  type ChartKind,
  Drawn,
  EDGE,
  Ground,
  isKnown,
  LEFT,
  Legend,
  type Mark,
  Marks,
  marksAt,
  type Plot,
  type Samples,
  type Series,
  Tagged,
  Times,
} from './plot';
import { useChartGesture } from './useChartGesture';

interface Props {
  /** What a screen reader calls it. */
  label: string;
  kind: ChartKind;
  series: readonly Series[];
  /** Below the samples, one each. */
  labels: readonly (string | number)[];
  /** A sample's time as a person says it; by default its label. */
  when?(place: number): string;
  /** Stands above the scale of the values. */
  unit: string;
  /** A value as a person says it: "23.5 °C". */
  say(value: number): string;
  marks?: readonly Mark[];
  /** Between these values all is well. */
  band?: readonly [low: number, high: number];
  /** For lines that tell an amount, such as power. Bars always stand on zero. */
  isFromZero?: boolean;
}

const sumAt = (place: number, series: readonly Series[]): number =>
  series.reduce((sum, { samples }) => sum + (samples[place] ?? 0), 0);

/** What the scale has to hold: of a stack, the heights of its columns. */
function heights({ series, kind }: Pick<Props, 'series' | 'kind'>, [from, to]: readonly [number, number]): Samples {
  if (kind !== 'stack') return series.flatMap(({ samples }) => samples.slice(from, to));
  return Array.from({ length: to - from }, (_, i) => sumAt(from + i, series));
}

/** For the times below. */
const BELOW = 22;

interface ZoomProps {
  label: string;
  icon: (props: LifeIconProps) => React.ReactNode;
  onPress?: () => void;
}

function ZoomButton({ label, icon: Icon, onPress }: ZoomProps) {
  const { styles } = useLife();
  return (
    <Touch label={label} disabled={!onPress} onPress={onPress} style={[styles.touch, !onPress && { opacity: 0.3 }]}>
      <Icon style={styles.icon} />
    </Touch>
  );
}

export function Chart({
  label,
  kind,
  series,
  labels,
  when = (place) => String(labels[place]),
  unit,
  say,
  marks = [],
  band,
  isFromZero = kind !== 'lines',
}: Props) {
  const { styles, constants } = useLife();
  const { width, height } = styles.main_chartpanel_chart;
  const count = Math.max(1, ...series.map(({ samples }) => samples.length));
  const inner = { width: width - LEFT - EDGE, height: height - BELOW - EDGE };
  const stretch = kind === 'lines' ? lineStretch : barStretch;
  const { window, tagged, zoomIn, zoomOut, style, around, gesture } = useChartGesture({
    count,
    width: inner.width,
    stretch,
  });
  const [from, to] = window;

  const scale = scaleOf(heights({ series, kind }, window), isFromZero);
  const step = inner.width / (to - from);
  const plot: Plot = {
    ...inner,
    window,
    step,
    x: (place) => (place - from + 0.5) * step,
    y: (value) => inner.height * (1 - (value - scale.low) / (scale.high - scale.low)),
  };

  const figure = ({ samples }: Series) => {
    const value = tagged === undefined ? undefined : samples[tagged];
    return isKnown(value) ? say(value) : '';
  };
  const known = series.filter((each) => figure(each));
  const hasNames = series.some(({ name }) => name);
  const isEmpty = !series.some(({ samples }) => samples.some(isKnown));
  /** The chosen time, and what it needs no name for: the others stand beside theirs. */
  const title = () => {
    if (tagged === undefined) return isEmpty ? 'Nothing was measured.' : 'Touch the chart to see its figures.';
    const [first] = known;
    if (!first) return `${when(tagged)}: nothing measured`;
    if (kind === 'stack' && known.length > 1) return `${when(tagged)}: ${say(sumAt(tagged, series))}`;
    return hasNames ? when(tagged) : `${when(tagged)}: ${figure(first)}`;
  };
  const happened = tagged === undefined ? [] : marksAt(tagged, marks, plot).map(({ text }) => text);
  const figures = known.map((each) => [each.name, figure(each)].filter(Boolean).join(' ')).join(', ');
  const told =
    tagged === undefined ? '' : [`${when(tagged)}: ${figures || 'nothing measured'}`, ...happened].join('. ');

  return (
    <View style={{ width, gap: constants.space.s }}>
      <View {...around}>
        <View
          accessible
          role="slider"
          tabIndex={0}
          aria-label={label}
          aria-valuemin={0}
          aria-valuemax={count - 1}
          aria-valuenow={tagged ?? 0}
          aria-valuetext={told || 'Choose a time to hear its figures'}
          style={[{ marginLeft: LEFT, width: inner.width, height }, style]}
          {...gesture}
        >
          <Svg
            style={{ position: 'absolute', left: -LEFT, top: 0, width, height }}
            viewBox={`${-LEFT} ${-EDGE} ${width} ${height}`}
          >
            <Ground {...{ plot, scale, unit, band }} />
            {tagged !== undefined && <Tagged {...{ plot, series, kind }} place={tagged} />}
            <Drawn {...{ plot, series, kind }} />
            <Times {...{ plot, labels }} />
          </Svg>
          <Marks {...{ plot, marks }} samples={kind === 'lines' ? series[0]?.samples : undefined} />
        </View>
      </View>
      {hasNames && <Legend {...{ series, kind }} say={figure} />}
      <View style={[styles.row, { minHeight: constants.touch }]}>
        {isDense(count) && <ZoomButton label="Show more time" icon={IconMinus} onPress={zoomOut} />}
        <Text role="status" style={[styles.value, styles.fill, { textAlign: 'center' }]}>
          {[title(), ...happened].join('\n')}
        </Text>
        {isDense(count) && <ZoomButton label="Show less time" icon={IconPlus} onPress={zoomIn} />}
      </View>
    </View>
  );
}
