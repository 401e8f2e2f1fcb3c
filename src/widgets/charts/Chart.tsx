/** One chart for lines, bars and stacked bars: fingers draw it apart and move it, a tap or the arrow keys tell its figures. */
import type { ComponentType } from 'react';
import { Text, View } from 'react-native';

import { Circle, G, Line, Path, Rect, Svg, SvgText } from '../../icons/drawing/svg';
import type { LifeIconProps } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import { barPace, labelled, linePace, type Scale, scaleOf } from './chartView';
import { useChartGesture } from './useChartGesture';

export type Samples = readonly (number | undefined)[];

interface Series {
  /** Where there are several. */
  name?: string;
  samples: Samples;
  colour: string;
  /** Told apart without colours, too. */
  dashed?: boolean;
}

/** Something that happened, above the sample in whose time it did. */
export interface Mark {
  at: number;
  icon: ComponentType<LifeIconProps>;
  text: string;
}

interface Props {
  /** What a screen reader calls it. */
  label: string;
  kind: 'lines' | 'bars' | 'stack';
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

const EDGE = 18;
const LABELS = 22;

interface Plot {
  x(place: number): number;
  y(value: number): number;
  /** Between two samples. */
  step: number;
}

const isKnown = (value: number | undefined): value is number => value !== undefined;

/** Gaps where nothing was measured. */
function linePath(samples: Samples, [from, to]: readonly [number, number], { x, y }: Plot): string {
  const first = Math.max(0, from - 1);
  return samples
    .slice(first, to + 1)
    .map((value, i) => {
      if (!isKnown(value)) return '';
      const begins = i === 0 || !isKnown(samples[first + i - 1]);
      return `${begins ? 'M' : 'L'}${x(first + i).toFixed(1)} ${y(value).toFixed(1)}`;
    })
    .join('');
}

interface DrawnProps extends Pick<Props, 'series' | 'kind'> {
  window: readonly [number, number];
  plot: Plot;
}

function Lines({ series, window, plot }: DrawnProps) {
  return series.map(({ samples, colour, dashed }, i) => (
    <Path
      // biome-ignore lint/suspicious/noArrayIndexKey: a chart's series keep their places
      key={i}
      d={linePath(samples, window, plot)}
      fill="none"
      stroke={colour}
      strokeWidth={2.5}
      strokeLinecap="round"
      strokeLinejoin="round"
      strokeDasharray={dashed ? '2 6' : undefined}
    />
  ));
}

function Bars({ series, kind, window: [from, to], plot: { x, y, step } }: DrawnProps) {
  const isStack = kind === 'stack';
  const width = Math.max(1.5, (step * 0.7) / (isStack ? 1 : series.length));
  const places = Array.from({ length: to - from }, (_, i) => from + i);
  return places.flatMap((place) => {
    let below = 0;
    return series.map(({ samples, colour }, i) => {
      const value = samples[place] ?? 0;
      const [base, top] = isStack ? [below, below + value] : [0, value];
      if (isStack) below = top;
      const left = x(place) - step * 0.35 + (isStack ? 0 : i * width);
      const height = Math.abs(y(base) - y(top));
      if (height < 0.5) return null;
      return (
        <Rect
          // biome-ignore lint/suspicious/noArrayIndexKey: a chart's series keep their places
          key={`${place} ${i}`}
          x={left}
          y={Math.min(y(base), y(top))}
          width={width}
          height={height}
          rx={Math.min(2.5, width / 2)}
          fill={colour}
        />
      );
    });
  });
}

/** What the scale has to hold: of a stack, the heights of its columns. */
function heights({ series, kind }: Pick<Props, 'series' | 'kind'>, [from, to]: readonly [number, number]): Samples {
  const inView = series.map(({ samples }) => samples.slice(from, to));
  if (kind !== 'stack') return inView.flat();
  return Array.from({ length: to - from }, (_, i) => inView.reduce((sum, samples) => sum + (samples[i] ?? 0), 0));
}

const digitsOf = ({ marks }: Scale) =>
  marks.every(Number.isInteger) ? 0 : marks.every((mark) => Number.isInteger(mark * 10)) ? 1 : 2;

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
  const margin = 40;
  const inner = { width: width - margin - EDGE, height: height - LABELS - EDGE };
  const {
    window,
    tagged,
    gesture: { style, ...gesture },
  } = useChartGesture({
    count,
    width: inner.width,
    pace: kind === 'lines' ? linePace : barPace,
  });
  const [from, to] = window;

  const scale = scaleOf(heights({ series, kind }, window), kind !== 'lines');
  const step = inner.width / (to - from);
  const plot: Plot = {
    step,
    x: (place) => (place - from + 0.5) * step,
    y: (value) => inner.height * (1 - (value - scale.low) / (scale.high - scale.low)),
  };
  const figures = (place: number) =>
    series
      .flatMap(({ name, samples }) => {
        const value = samples[place];
        return isKnown(value) ? [[name, say(value)].filter(Boolean).join(' ')] : [];
      })
      .join(', ') || 'nothing measured';
  const happened = marks.filter(({ at }) => at === tagged).map(({ text }) => text);
  const isEmpty = !series.some(({ samples }) => samples.some(isKnown));
  const told = tagged === undefined ? '' : [`${when(tagged)}: ${figures(tagged)}`, ...happened].join('. ');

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
        style={[{ marginLeft: margin, width: inner.width, height }, style]}
        {...gesture}
      >
        <Svg
          style={{ position: 'absolute', left: -margin, top: 0, width, height }}
          viewBox={`${-margin} ${-EDGE} ${width} ${height}`}
        >
          {band && (
            <Rect
              x={0}
              y={Math.max(0, plot.y(band[1]))}
              width={inner.width}
              height={Math.max(0, Math.min(inner.height, plot.y(band[0])) - Math.max(0, plot.y(band[1])))}
              fill={constants.btnActiveBgColor15}
            />
          )}
          {scale.marks.map((mark) => (
            <G key={mark}>
              <Line
                x1={0}
                x2={inner.width}
                y1={plot.y(mark)}
                y2={plot.y(mark)}
                stroke={constants.secondaryTextColorDim}
                strokeWidth={0.5}
              />
              <SvgText x={-6} y={plot.y(mark) + 4} fontSize={11} textAnchor="end" fill={constants.secondaryTextColor}>
                {mark.toFixed(digitsOf(scale))}
              </SvgText>
            </G>
          ))}
          {tagged !== undefined && (
            <Rect
              x={plot.x(tagged) - step / 2}
              y={0}
              width={step}
              height={inner.height}
              fill={constants.btnActiveBgColor15}
            />
          )}
          {kind === 'lines' ? (
            <Lines {...{ series, kind, window, plot }} />
          ) : (
            <Bars {...{ series, kind, window, plot }} />
          )}
          {kind === 'lines' &&
            series.map(({ samples, colour, name }) => {
              const value = tagged === undefined ? undefined : samples[tagged];
              return isKnown(value) ? (
                <Circle key={name ?? colour} cx={plot.x(tagged ?? 0)} cy={plot.y(value)} r={5} fill={colour} />
              ) : null;
            })}
          {labelled(window, Math.floor(inner.width / 38)).map((place) => (
            <SvgText
              key={place}
              x={plot.x(place)}
              y={inner.height + 16}
              fontSize={11}
              textAnchor="middle"
              fill={constants.secondaryTextColor}
            >
              {String(labels[place] ?? '')}
            </SvgText>
          ))}
        </Svg>
        {marks
          .filter(({ at }) => at >= from && at < to)
          .map(({ at, icon: Icon, text }) => {
            const value = series[0]?.samples[at];
            return (
              <View
                key={`${at} ${text}`}
                style={{
                  position: 'absolute',
                  pointerEvents: 'none',
                  left: plot.x(at) - 10,
                  top: EDGE + (isKnown(value) ? plot.y(value) : inner.height) - 10,
                  width: 20,
                  height: 20,
                  borderRadius: 10,
                  ...styles.centred,
                  backgroundColor: constants.appBgColor,
                }}
              >
                <Icon style={{ width: 16, height: 16, color: constants.secondaryTextColor }} />
              </View>
            );
          })}
      </View>
      <Text role="status" style={[styles.value, { textAlign: 'center', minHeight: 3 * constants.font.text }]}>
        {told || (isEmpty && 'Nothing was measured.')}
      </Text>
    </View>
  );
}
