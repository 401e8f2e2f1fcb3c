/** What a chart is drawn of. */
import type { ComponentType } from 'react';
import { Text, View } from 'react-native';

import { Circle, G, Line, Path, Rect, Svg, SvgText } from '../../icons/drawing/svg';
import type { LifeIconProps } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import { isDense, labelled, type Scale } from './chartView';

export type Samples = readonly (number | undefined)[];

export interface Series {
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

/** Where everything lies, in points of the drawing. */
export interface Plot {
  width: number;
  height: number;
  /** The samples in view: from the first to before the last number. */
  window: readonly [from: number, to: number];
  x(place: number): number;
  y(value: number): number;
  /** Between two samples. */
  step: number;
}

/** Room above the drawing, and on its right. */
export const EDGE = 18;
/** For the scale's figures. */
export const LEFT = 40;

export const isKnown = (value: number | undefined): value is number => value !== undefined;

/** Gaps where nothing was measured. */
function linePath(samples: Samples, { window: [from, to], x, y }: Plot): string {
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

export type ChartKind = 'lines' | 'bars' | 'stack';

interface DrawnProps {
  plot: Plot;
  series: readonly Series[];
  kind: ChartKind;
}

/** Known samples between gaps: a line that ends where it begins can't be seen. */
const lonePoints = (samples: Samples, { window: [from, to] }: Plot): readonly number[] =>
  samples.flatMap((value, i) =>
    isKnown(value) && !isKnown(samples[i - 1]) && !isKnown(samples[i + 1]) && i >= from && i < to ? [i] : [],
  );

const LINE = 2.5;
const dashes = '2 6';

function Lines({ series, plot }: DrawnProps) {
  return series.map(({ samples, colour, dashed }, i) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a chart's series keep their places
    <G key={i}>
      <Path
        d={linePath(samples, plot)}
        fill="none"
        stroke={colour}
        strokeWidth={LINE}
        strokeLinecap="round"
        strokeLinejoin="round"
        strokeDasharray={dashed ? dashes : undefined}
      />
      {lonePoints(samples, plot).map((place) => (
        <Circle key={place} cx={plot.x(place)} cy={plot.y(samples[place] ?? 0)} r={1.2 * LINE} fill={colour} />
      ))}
    </G>
  ));
}

function Bars({
  series,
  kind,
  plot: {
    window: [from, to],
    x,
    y,
    step,
  },
}: DrawnProps) {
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

const digitsOf = ({ marks }: Scale) =>
  marks.every(Number.isInteger) ? 0 : marks.every((mark) => Number.isInteger(mark * 10)) ? 1 : 2;

/** The samples themselves. */
export const Drawn = (props: DrawnProps) => (props.kind === 'lines' ? <Lines {...props} /> : <Bars {...props} />);

interface GroundProps {
  plot: Plot;
  scale: Scale;
  unit: string;
  /** Between these values all is well. */
  band?: readonly [low: number, high: number];
}

/** What all figures are read against: the scale's lines, and where all is well. */
export function Ground({ plot, scale, unit, band }: GroundProps) {
  const { secondaryTextColor, secondaryTextColorDim, btnActiveBgColor15 } = useLife().constants;
  const [low = 0, high = 0] = band ?? [];
  const top = Math.max(0, plot.y(high));
  return (
    <>
      {band && (
        <Rect
          x={0}
          y={top}
          width={plot.width}
          height={Math.max(0, Math.min(plot.height, plot.y(low)) - top)}
          fill={btnActiveBgColor15}
        />
      )}
      <SvgText x={4 - LEFT} y={-8} fontSize={11} fontWeight="bold" fill={secondaryTextColor}>
        {unit}
      </SvgText>
      {scale.marks.map((mark) => (
        <G key={mark}>
          <Line
            x1={0}
            x2={plot.width}
            y1={plot.y(mark)}
            y2={plot.y(mark)}
            stroke={secondaryTextColorDim}
            strokeWidth={0.5}
          />
          <SvgText x={-6} y={plot.y(mark) + 4} fontSize={11} textAnchor="end" fill={secondaryTextColor}>
            {mark.toFixed(digitsOf(scale))}
          </SvgText>
        </G>
      ))}
    </>
  );
}

/** The times below, as many as have room. */
export function Times({ plot, labels }: { plot: Plot; labels: readonly (string | number)[] }) {
  const { constants } = useLife();
  return labelled(plot.window, Math.floor(plot.width / 38), isDense(labels.length)).map((place) => (
    <SvgText
      key={place}
      x={plot.x(place)}
      y={plot.height + 16}
      fontSize={11}
      textAnchor="middle"
      fill={constants.secondaryTextColor}
    >
      {String(labels[place] ?? '')}
    </SvgText>
  ));
}

/** The figures that were tapped. */
export function Tagged({ plot, place, series, kind }: DrawnProps & { place: number }) {
  const { constants } = useLife();
  const { x, y, step } = plot;
  const width = Math.max(1.5, step);
  return (
    <>
      <Rect x={x(place) - width / 2} y={0} width={width} height={plot.height} fill={constants.btnActiveBgColorHT} />
      {kind === 'lines' &&
        series.map(({ samples, colour, name }) => {
          const value = samples[place];
          return isKnown(value) && <Circle key={name ?? colour} cx={x(place)} cy={y(value)} r={5} fill={colour} />;
        })}
    </>
  );
}

/** Across a mark. */
const MARK = 20;

/** What is marked at a sample, or so near that one finger touches both. */
export const marksAt = (place: number, marks: readonly Mark[], { x, step }: Plot): readonly Mark[] =>
  marks.filter(({ at }) => Math.abs(x(at) - x(place)) < Math.max(step, MARK) / 2);

/** The marks in view; of several that would hide each other the first one. */
function clearMarks(marks: readonly Mark[], { x, window: [from, to] }: Plot): readonly Mark[] {
  const clear: Mark[] = [];
  for (const mark of marks.filter(({ at }) => at >= from && at < to).sort((a, b) => a.at - b.at)) {
    const last = clear.at(-1);
    if (!last || x(mark.at) - x(last.at) >= MARK / 2) clear.push(mark);
  }
  return clear;
}

/** What has happened, on these samples; above bars. */
export function Marks({ plot, marks, samples }: { plot: Plot; marks: readonly Mark[]; samples?: Samples }) {
  const { styles, constants } = useLife();
  return clearMarks(marks, plot).map(({ at, icon: Icon, text }) => {
    const value = samples?.[at];
    const foot = samples ? plot.height : 0;
    return (
      <View
        key={`${at} ${text}`}
        style={{
          position: 'absolute',
          pointerEvents: 'none',
          left: plot.x(at) - MARK / 2,
          top: EDGE + (isKnown(value) ? plot.y(value) : foot) - MARK / 2,
          width: MARK,
          height: MARK,
          borderRadius: MARK / 2,
          ...styles.centred,
          backgroundColor: constants.appBgColor,
        }}
      >
        <Icon style={{ width: 16, height: 16, color: constants.secondaryTextColor }} />
      </View>
    );
  });
}

interface LegendProps {
  series: readonly Series[];
  kind: ChartKind;
  /** Beside a name: what is shown of it at the chosen time. */
  say(series: Series): string;
}

/** Which line is which. */
export function Legend({ series, kind, say }: LegendProps) {
  const { styles, constants } = useLife();
  const size = { width: 22, height: 12 };
  return (
    <View style={[styles.row, { flexWrap: 'wrap', justifyContent: 'center', columnGap: constants.space.m }]}>
      {series.map((each) => (
        <View key={each.name} style={[styles.row, { gap: constants.space.xs }]}>
          <Svg style={size} viewBox="0 0 22 12">
            {kind === 'lines' ? (
              <Line
                x1={2}
                x2={20}
                y1={6}
                y2={6}
                stroke={each.colour}
                strokeWidth={LINE + 0.5}
                strokeLinecap="round"
                strokeDasharray={each.dashed ? dashes : undefined}
              />
            ) : (
              <Rect x={5} y={0} width={12} height={12} rx={2.5} fill={each.colour} />
            )}
          </Svg>
          <Text style={styles.value}>{[each.name, say(each)].filter(Boolean).join(' ')}</Text>
        </View>
      ))}
    </View>
  );
}
