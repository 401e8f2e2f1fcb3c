import { CategoryCell } from '../../life/lists/CategoryCell';
import type { LineProps } from './list';

/** For what looks alike in both interfaces. */
export const ComponentLine = ({ args }: LineProps) => <CategoryCell args={args} isGrouped />;
