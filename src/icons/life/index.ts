/**
 * The icons of the life theme, each under its own name. The older interface has its own, some of the same names. What only
 * installers see stands apart, in `products.ts`: the home needn't wait for it.
 */

export {
  getIconWidthHeight,
  getIconWidthHeightColor,
  type Icon,
  type IconProps,
  type IconStyle,
  styled,
} from '../drawing/iconStyle';
export { Picture } from '../drawing/Picture';
export * from './badges';
export * from './captions';
export * from './circles';
export { DigitNumbers } from './DigitNumbers';
export { IconDummy } from './IconDummy';
export { IconEventSnapshot } from './IconEventSnapshot';
export { IconLoading } from './IconLoading';
export type { DevArgs, LifeIconProps, RowIconProps } from './kinds';
export { LogoMenu } from './LogoMenu';
export * from './moving';
export * from './pictures';
export * from './progress';
export * from './recipeBadges';
export * from './states';
export { vectorImages } from './vectorImages';
export * from './weather';
