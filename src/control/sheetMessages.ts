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

interface Sheets {
  sheet?: Shown;
  /** How many pages may not be covered now. One call may take the place of another. */
  holds: number;
}

export const useSheet = create<Sheets>(() => ({ holds: 0 }));

/** What is told waits until the result is called, as during a call. */
export function holdSheets(): () => void {
  const add = (one: 1 | -1) => useSheet.setState(({ holds }) => ({ holds: holds + one }));
  add(1);
  return () => add(-1);
}

/** Tells something in a sheet; a newer message takes its place. Resolves to whether the option was chosen. */
export const showSheet = (...message: SheetMessage): Promise<boolean> =>
  new Promise((answer) => {
    useSheet.getState().sheet?.answer(false);
    useSheet.setState({ sheet: { message, answer } });
  });

export function closeSheet(): void {
  useSheet.getState().sheet?.answer(false);
  useSheet.setState({ sheet: undefined });
}
