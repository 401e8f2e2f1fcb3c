/**
 * As push.ts. A page shows notices in the app itself and repeats them only while it is open. Pushes come as
 * `dispatchEvent(new CustomEvent('push', { detail: { callerId: … } }))`, from the simulated home or the console.
 */
import { useNotices } from './notices';
import type { Notice, PushData, PushHandlers, WeeklyTime } from './push';

export type { Notice, PushData, PushHandlers, WeeklyTime };

let handlers: PushHandlers | undefined;
let shown = 0;
/** More don't fit on a page that nobody has looked at for a day. */
const MOST_SHOWN = 3;
const repeating = new Map<string, ReturnType<typeof setTimeout>>();

export async function createChannel(): Promise<void> {}

export async function startPush(given: PushHandlers): Promise<void> {
  handlers = given;
  addEventListener('push', (event) => {
    const { detail } = event as CustomEvent<PushData | null>;
    if (typeof detail !== 'object' || detail === null) return;
    const { title, body, actionArgs } = detail;
    // Phones show by themselves what has nothing to ask.
    if (typeof title === 'string' && typeof body === 'string' && !actionArgs)
      void showNotice({ title, body, data: {} });
    handlers?.received({ ...detail }).catch(() => {});
  });
}

export async function showNotice(notice: Notice): Promise<void> {
  const id = notice.id ?? `notice ${++shown}`;
  const close = (action?: string) => {
    useNotices.setState((notices) => notices.filter((other) => other.id !== id), true);
    if (action !== undefined) handlers?.pressed(action, notice.data).catch(() => {});
  };
  useNotices.setState((notices) => {
    const others = notices.filter((other) => other.id !== id);
    return [...others.slice(1 - MOST_SHOWN), { ...notice, id, close }];
  }, true);
}

/** The next time that a clock on the wall shows this, after `now`. */
export function nextTime({ weekday, hour, minute }: WeeklyTime, now: Date): Date {
  const next = new Date(now);
  next.setDate(now.getDate() - now.getDay() + weekday);
  next.setHours(hour, minute, 0, 0);
  if (next <= now) next.setDate(next.getDate() + 7);
  return next;
}

export async function repeatNotice(notice: Notice & { id: string }, time: WeeklyTime): Promise<void> {
  clearTimeout(repeating.get(notice.id));
  const now = new Date();
  const timer = setTimeout(() => {
    void showNotice(notice);
    void repeatNotice(notice, time);
  }, nextTime(time, now).getTime() - now.getTime());
  repeating.set(notice.id, timer);
}

export async function dropNotices(): Promise<void> {
  useNotices.setState([], true);
}

export const repeatedNotices = async (start: string): Promise<string[]> =>
  [...repeating.keys()].filter((id) => id.startsWith(start));

export async function cancelNotices(start: string): Promise<void> {
  for (const id of await repeatedNotices(start)) {
    clearTimeout(repeating.get(id));
    repeating.delete(id);
  }
}
