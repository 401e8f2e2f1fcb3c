import { IconSearch } from '../icons/life';
import { EmptyPage } from '../widgets/EmptyPage';

/** Stands for what isn't there yet. */
export const ComingSoon = () => <EmptyPage icon={IconSearch} text="Under development, coming soon." />;
