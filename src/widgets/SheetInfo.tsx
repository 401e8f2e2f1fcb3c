import type { ComponentProps } from 'react';

import { Notice } from './sheets';

type Props = Omit<ComponentProps<typeof Notice>, 'color' | 'done'>;

/** Information under a title of its own. A press anywhere closes it. */
export const SheetInfo = (props: Props) => <Notice color="btnActiveBgColor" {...props} />;
