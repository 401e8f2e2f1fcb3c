/*
 * Takes the current message from the store and shows it in the sheet that belongs to its level.
 * Closing goes back to the store, while the option's button answers the message with true.
 */
import type { ReactNode } from 'react';

import { closeSheet, type SheetIcon, type SheetMessage, useSheet } from '../../control/sheetMessages';
import { useLastOf } from '../../control/shownValue';
import { IconEmail, IconHub, IconInfo, IconInstaller, IconLock, IconUser } from '../../icons/life';
import { SheetComplete, SheetProblem, SheetSuccess } from '../sheets';

/**
 * `satisfies` makes a level without a sheet fail to compile, yet keeps the type of each component.
 */
const sheets = { info: SheetComplete, warning: SheetProblem, success: SheetSuccess } satisfies Record<
  SheetMessage[0],
  unknown
>;

const large = { width: 80, height: 80, color: 'white' };
const small = { width: 50, height: 50, marginTop: 20, color: 'white' };
const icons: Readonly<Record<SheetIcon, ReactNode>> = {
  email: <IconEmail style={large} />,
  lock: <IconLock style={large} />,
  info: <IconInfo style={large} />,
  hub: <IconHub style={large} />,
  user: <IconUser style={large} />,
  installer: <IconInstaller style={large} />,
  smallEmail: <IconEmail style={small} />,
  smallInfo: <IconInfo style={small} />,
};

/** Shows what `showSheet` tells. Mounted once, at the root. */
export function SheetHost() {
  // While `holds` is above 0 the sheet is hidden but its message stays unanswered, so it comes up
  // again at 0.
  const { sheet, holds } = useSheet();
  // Lets the sheet keep its text while it goes.
  const shown = useLastOf(sheet);
  if (!shown) return null;
  const [level, info, icon, option] = shown.message;
  const Sheet = sheets[level];
  return (
    <Sheet
      sheetVisible={!!sheet && holds === 0}
      setVisible={closeSheet}
      info={info}
      icon={icon && icons[icon]}
      option1={option}
      onOption1={() => sheet?.answer(true)}
    />
  );
}
