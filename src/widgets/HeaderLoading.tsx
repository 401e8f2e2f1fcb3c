/** Stands in the header while a location's picture loads. */
export { IconShuffle as HeaderLoading } from '../icons/life/kit/moving';
