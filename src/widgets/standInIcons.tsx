// Until the icon set has them.
export {
  IconClose as IconCircle,
  IconGear as IconGearWithRedDot,
  IconLoading as IconSandTimer,
  IconLoading as IconShuffle,
} from '../icons/life';
