import { Circle } from './svg';

interface Props {
  /** The side of the drawing that the ring fills. */
  size: number;
  color: string;
  /** How much of it there is, in the drawing's units. */
  length: number;
}

export const GrowingRing = ({ size, color, length }: Props) => (
  <Circle
    cx={size / 2}
    cy={size / 2}
    r={size / 2.2}
    fill="none"
    stroke={color}
    strokeWidth={2}
    strokeDasharray={`${length} 20000`}
  />
);
