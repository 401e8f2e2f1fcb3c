import { useEffect } from 'react';

import { IconCircleTick, type IconStyle } from '../icons/life';
import { announce } from '../platform/announce';

interface Props {
  /** The scene's. */
  name: string;
  hasRun: boolean;
  /** What is spoken then: "has run", "is running". */
  outcome: string;
  style: IconStyle;
}

/** Turns while a scene runs, and ticks it off when it has. That is also spoken. */
export function RunMark({ name, hasRun, outcome, style }: Props) {
  useEffect(() => {
    if (hasRun) announce(`${name} ${outcome}`);
  }, [hasRun, name, outcome]);
  return <IconCircleTick style={style} success={hasRun} />;
}
