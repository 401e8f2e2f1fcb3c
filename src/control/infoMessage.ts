/** What the message bar tells: "info|…" or "warning|…". There is one bar for all pages. */
import { create } from 'zustand';

import { pollUntil, useFailures, useWhileShown } from '../data';
import { component, familyOf, type Row } from '../protocol';
import { type AppState, isHomeLost, useApp } from '../state/app';
import { currentRoute, navigation, pageInFront } from '../state/navigation';
import { isLost } from './contact';
import type { Kind } from './kind';
import { isWorkOpen } from './useLeaveGuard';

/** A message: its level, then its text. What is a text alone isn't one yet. */
export type Message = `${'info' | 'warning'}|${string}`;

/** A dismissed bar with this message leads to the page that makes a location. */
export const LOCATION_NEEDED: Message = 'info|This feature requires a location';

/** The hub has refused a command, or no row has shown its effect in time. */
export const NOT_CONFIRMED: Message = "warning|The command didn't take effect. Please check if system works properly.";

/** Names the components as well, which may not be in sight. What belongs to the account has no name. */
export function notConfirmed(rows: readonly Row[], kindOf: (row: Row) => Pick<Kind, 'name'> | undefined): Message {
  const names = rows.map((row) => kindOf(row)?.name?.(row) ?? (familyOf(row) ?? component).read(row).name);
  if (!names.some(Boolean)) return NOT_CONFIRMED;
  return `warning|${names.map((name) => name || 'Another command').join(', ')}\n${NOT_CONFIRMED.slice('warning|'.length)}`;
}

/** The account has taken what is new, and no list of it tells of it. Saved again, it doesn't become two, if it's still open. */
export const notShownYet = (what: string): Message =>
  `warning|The account has not shown the ${what} yet.${isWorkOpen() ? ' Please save again in a moment.' : ''}`;

export const NO_ANSWER: Message = 'warning|The device is likely unpowered or encounting communication issue.';

/** What to say where only the component's own hub is out of reach. Where all are, each page says so. */
export const useHubLost = (row: Row): Message | '' =>
  useApp((app): Message | '' =>
    isLost(row)(app) && !isHomeLost(app)
      ? `info|The hub ${quoted(app.hubs?.[row[0] ?? ''])}can't be reached. What you see may be old.`
      : '',
  );
const quoted = (name = '') => name && `“${name}” `;

/** Why orders have come to nothing. However many there were, out of reach is one cause; `otherwise` is told of others. */
export function failureMessage(about: readonly Row[], app: AppState, otherwise: Message): Message {
  const hubs = new Set(about.map((row) => (isLost(row)(app) ? app.hubs?.[row[0] ?? ''] : undefined)));
  const [hub] = hubs;
  const lost = isHomeLost(app) ? 'Your home ' : hubs.size === 1 && hub && `The hub ${quoted(hub)}`;
  // A door that has set off before is open by now.
  return lost ? `info|${lost}can't be reached, and may not have done it.` : otherwise;
}

interface Told {
  message: Message | '';
  /** The page that tells it: the message goes with it. */
  page?: string;
  /** What had come to nothing by then: people see that once they have put the message away. */
  before: readonly Row[];
}

const nothing: Told = { message: '', page: undefined, before: [] };
export const useMessage = create<Told>(() => nothing);

/** Shows the message until people dismiss it or leave the page. A newer one takes its place. */
export function tell(message: Message): void {
  useMessage.setState({ message, page: pageInFront(), before: useFailures.getState() });
}

/** Takes a message away that is no longer true. */
export function takeBack(message: Message): void {
  if (useMessage.getState().message === message) forgetMessage();
}

/** Tells it until it's no longer true, or people have put it away. */
export async function tellUntil(message: Message, isOver: () => Promise<unknown>): Promise<void> {
  tell(message);
  const isTold = () => useMessage.getState().message === message;
  await pollUntil({ every: 2000, probe: async () => !isTold() || !!(await isOver()) || undefined });
  takeBack(message);
}

/** Tells it for as long as the page is in front and it is so; "" is nothing. */
export const useWhileTold = (message: Message | ''): void =>
  useWhileShown(() => {
    if (!message) return;
    tell(message);
    return () => takeBack(message);
  }, message);

/** Takes the message away before something is tried again. */
export const forgetMessage = (): void => useMessage.setState(nothing);

/** Where people go on to choose something, the bar would lie over the way back. */
export function forgetOtherPages(): void {
  const isLeft = useMessage.getState().page !== pageInFront();
  if (isLeft || currentRoute() === 'LifeSelection') forgetMessage();
}

export function dismissMessage(): void {
  const { message } = useMessage.getState();
  forgetMessage();
  if (message === LOCATION_NEEDED && navigation.isReady()) {
    navigation.navigate('LifeSite');
  }
}
