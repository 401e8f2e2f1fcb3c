import { useEffect } from 'react';

import { IconCircleTick, type IconStyle } from '../icons/life';
import { announce } from '../platform/announce';

interface Props {
  /** Of the scene. */
  name: string;
  hasRun: boolean;
  style: IconStyle;
}

/** Turns while a scene runs, and ticks it off when it has. That is also spoken. */
export function RunMark({ name, hasRun, style }: Props) {
  useEffect(() => {
    if (hasRun) announce(`${name} has run`);
  }, [hasRun, name]);
  return <IconCircleTick style={style} success={hasRun} />;
}
