import type { ReactNode } from 'react';
import { create } from 'zustand';

import { SheetComplete, SheetProblem, SheetSuccess } from './sheets';
import { useLastOf } from './shownValue';

const sheets = { info: SheetComplete, warning: SheetProblem, success: SheetSuccess };

/** `option` names a button besides the closing one. */
export type SheetMessage = readonly [level: keyof typeof sheets, text: string, icon?: ReactNode, option?: string];

interface Shown {
  message: SheetMessage;
  answer: (chosen: boolean) => void;
}

const useShown = create<{ sheet?: Shown }>(() => ({}));

/** Tells something in a sheet over the app; a newer message takes its place. Resolves to whether the option was chosen. */
export const showSheetFn = (...message: SheetMessage): Promise<boolean> =>
  new Promise((answer) => {
    useShown.getState().sheet?.answer(false);
    useShown.setState({ sheet: { message, answer } });
  });

/** Shows what `showSheetFn` tells. Mounted once, at the root. */
export function SheetHost() {
  const { sheet } = useShown();
  const shown = useLastOf(sheet);
  if (!shown) return null;
  const [level, info, icon, option] = shown.message;
  const Sheet = sheets[level];
  return (
    <Sheet
      sheetVisible={!!sheet}
      setVisibleFn={() => {
        sheet?.answer(false);
        useShown.setState({ sheet: undefined });
      }}
      info={info}
      icon={icon}
      option1={option}
      op1Fn={() => sheet?.answer(true)}
    />
  );
}
