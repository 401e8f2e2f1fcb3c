/** What is told in a sheet over the app. */
import { create } from 'zustand';

/** Pictures that a sheet may carry; the small ones stand under longer texts. */
export type SheetIcon = 'email' | 'lock' | 'info' | 'hub' | 'user' | 'installer' | 'smallEmail' | 'smallInfo';

/** `option` names a button besides the closing one. */
export type SheetMessage = readonly [
  level: 'info' | 'warning' | 'success',
  text: string,
  icon?: SheetIcon,
  option?: string,
];

interface Shown {
  message: SheetMessage;
  answer: (chosen: boolean) => void;
}

/** While it is held back nothing lies over the page, as during a call. */
export const useSheet = create<{ sheet?: Shown; isHeldBack?: boolean }>(() => ({}));

/** Until the result is called. */
export function holdSheets(): () => void {
  useSheet.setState({ isHeldBack: true });
  return () => useSheet.setState({ isHeldBack: false });
}

/** Tells something in a sheet; a newer message takes its place. Resolves to whether the option was chosen. */
export const showSheetFn = (...message: SheetMessage): Promise<boolean> =>
  new Promise((answer) => {
    useSheet.getState().sheet?.answer(false);
    useSheet.setState({ sheet: { message, answer } });
  });

export function closeSheet(): void {
  useSheet.getState().sheet?.answer(false);
  useSheet.setState({ sheet: undefined });
}
