/** One chart for lines, bars and stacked bars: fingers draw it apart and move it, a tap or the arrow keys tell its figures. */
import { Text, View } from 'react-native';

import { Svg } from '../../icons/drawing/svg';
import { useLife } from '../../theme/LifeTheme';
import { barPace, linePace, scaleOf } from './chartView';
import {
  type ChartKind,
  Drawn,
  EDGE,
  Ground,
  isKnown,
  type Mark,
  Marks,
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
  /** A value as a person says it: "23.5 °C". */
  say(value: number): string;
  marks?: readonly Mark[];
  /** Between these values all is well. */
  band?: readonly [low: number, high: number];
}

/** What the scale has to hold: of a stack, the heights of its columns. */
function heights({ series, kind }: Pick<Props, 'series' | 'kind'>, [from, to]: readonly [number, number]): Samples {
  const inView = series.map(({ samples }) => samples.slice(from, to));
  if (kind !== 'stack') return inView.flat();
  return Array.from({ length: to - from }, (_, i) => inView.reduce((sum, samples) => sum + (samples[i] ?? 0), 0));
}

/** The figures of one time as a person says them. */
const figuresAt = (place: number, { series, say }: Pick<Props, 'series' | 'say'>): string =>
  series
    .flatMap(({ name, samples }) => {
      const value = samples[place];
      return isKnown(value) ? [[name, say(value)].filter(Boolean).join(' ')] : [];
    })
    .join(', ') || 'nothing measured';

/** Room for the scale's figures, and for the times below. */
const LEFT = 40;
const BELOW = 22;

export function Chart({
  label,
  kind,
  series,
  labels,
  when = (place) => String(labels[place]),
  say,
  marks = [],
  band,
}: Props) {
  const { styles, constants } = useLife();
  const { width, height } = styles.main_chartpanel_chart;
  const count = Math.max(1, ...series.map(({ samples }) => samples.length));
  const inner = { width: width - LEFT - EDGE, height: height - BELOW - EDGE };
  const pace = kind === 'lines' ? linePace : barPace;
  const { window, tagged, gesture } = useChartGesture({ count, width: inner.width, pace });
  const { style, ...touches } = gesture;
  const [from, to] = window;

  const scale = scaleOf(heights({ series, kind }, window), kind !== 'lines');
  const step = inner.width / (to - from);
  const plot: Plot = {
    ...inner,
    window,
    step,
    x: (place) => (place - from + 0.5) * step,
    y: (value) => inner.height * (1 - (value - scale.low) / (scale.high - scale.low)),
  };
  const happened = marks.filter(({ at }) => at === tagged).map(({ text }) => text);
  const isEmpty = !series.some(({ samples }) => samples.some(isKnown));
  const told =
    tagged === undefined ? '' : [`${when(tagged)}: ${figuresAt(tagged, { series, say })}`, ...happened].join('. ');

  return (
    <View style={{ width, gap: constants.space.s }}>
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
        {...touches}
      >
        <Svg
          style={{ position: 'absolute', left: -LEFT, top: 0, width, height }}
          viewBox={`${-LEFT} ${-EDGE} ${width} ${height}`}
        >
          <Ground {...{ plot, scale, band }} />
          {tagged !== undefined && <Tagged {...{ plot, series, kind }} place={tagged} />}
          <Drawn {...{ plot, series, kind }} />
          <Times {...{ plot, labels }} />
        </Svg>
        <Marks {...{ plot, marks }} samples={series[0]?.samples} />
      </View>
      <Text role="status" style={[styles.value, { textAlign: 'center', minHeight: 3 * constants.font.text }]}>
        {told || (isEmpty && 'Nothing was measured.')}
      </Text>
    </View>
  );
}
