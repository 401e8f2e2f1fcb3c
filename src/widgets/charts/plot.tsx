/** What a chart is drawn of. */
import type { ComponentType } from 'react';
import { View } from 'react-native';

import { Circle, G, Line, Path, Rect, SvgText } from '../../icons/drawing/svg';
import type { LifeIconProps } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import { labelled, type Scale } from './chartView';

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

function Lines({ series, plot }: DrawnProps) {
  return series.map(({ samples, colour, dashed }, i) => (
    <Path
      // biome-ignore lint/suspicious/noArrayIndexKey: a chart's series keep their places
      key={i}
      d={linePath(samples, plot)}
      fill="none"
      stroke={colour}
      strokeWidth={2.5}
      strokeLinecap="round"
      strokeLinejoin="round"
      strokeDasharray={dashed ? '2 6' : undefined}
    />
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
  /** Between these values all is well. */
  band?: readonly [low: number, high: number];
}

/** What all figures are read against: the scale's lines, and where all is well. */
export function Ground({ plot, scale, band }: GroundProps) {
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
  return labelled(plot.window, Math.floor(plot.width / 38)).map((place) => (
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
  return (
    <>
      <Rect x={x(place) - step / 2} y={0} width={step} height={plot.height} fill={constants.btnActiveBgColor15} />
      {kind === 'lines' &&
        series.map(({ samples, colour, name }) => {
          const value = samples[place];
          return isKnown(value) && <Circle key={name ?? colour} cx={x(place)} cy={y(value)} r={5} fill={colour} />;
        })}
    </>
  );
}

/** What has happened, on the first series. */
export function Marks({ plot, marks, samples = [] }: { plot: Plot; marks: readonly Mark[]; samples?: Samples }) {
  const { styles, constants } = useLife();
  const [from, to] = plot.window;
  const inView = marks.filter(({ at }) => at >= from && at < to);
  return inView.map(({ at, icon: Icon, text }) => {
    const value = samples[at];
    return (
      <View
        key={`${at} ${text}`}
        style={{
          position: 'absolute',
          pointerEvents: 'none',
          left: plot.x(at) - 10,
          top: EDGE + (isKnown(value) ? plot.y(value) : plot.height) - 10,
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
  });
}
