import { Circle } from './svg';

interface Props {
  /** The side of the drawing that the ring fills. */
  size: number;
  color: string;
  /** How much of it there is, from 0 to 1. */
  share: number;
}

export function GrowingRing({ size, color, share }: Props) {
  const radius = size / 2.2;
  return (
    <Circle
      cx={size / 2}
      cy={size / 2}
      r={radius}
      fill="none"
      stroke={color}
      strokeWidth={2}
      strokeDasharray={`${2 * Math.PI * radius * share} ${20 * size}`}
    />
  );
}
