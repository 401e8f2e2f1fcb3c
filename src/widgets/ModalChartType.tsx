import { ModalChoice } from './choices';
import type { CardProps } from './layers';

const periods = [
  ['Day', 0],
  ['Week', 2],
  ['Month', 3],
  ['Year', 4],
] as const;

interface Props extends CardProps {
  /** There are no yearly values. */
  noyear?: boolean;
  /** Gets the period's code; the card stays until its owner hides it. */
  onChoose: (period: (typeof periods)[number][1]) => void;
}

/** The period that a chart shows. */
export const ModalChartType = ({ noyear, ...card }: Props) => (
  <ModalChoice
    {...card}
    title="Chart Type"
    subtitle="Select chart display period"
    choices={noyear ? periods.slice(0, 3) : periods}
  />
);
