import * as Notifications from 'expo-notifications';
import { defineTask } from 'expo-task-manager';

import { isObject, parseJson } from '../values/parse';
import { IS_ANDROID_DEVICE } from './device';

/** What a notification carries besides its texts. It comes from outside: nothing in it is certain. */
export type PushData = Readonly<Record<string, unknown>>;

export interface Notice {
  /** Names it for `cancelNotices`; a newer notice with the same id replaces it. */
  id?: string;
  title: string;
  body: string;
  /** Address of a picture. */
  image?: string;
  data: PushData;
  /** Names of buttons. Pressing one doesn't open the app. */
  actions?: readonly string[];
}

export interface PushHandlers {
  /** This device's address for pushes. Secret. */
  token(token: string): void;
  /** The system may have shown a notice for the push by itself; `id` is its name. */
  received(data: PushData, id?: string): Promise<void>;
  /** Whether the app shows a notice of its own in place of the system's. */
  replaces(data: PushData): boolean;
  pressed(action: string, data: PushData): Promise<void>;
}

/** Weekday 0 is Sunday. */
export interface WeeklyTime {
  weekday: number;
  hour: number;
  minute: number;
}

let channel = '';

/** Android shows notifications by channels, which its settings list by name. */
export async function createChannel(id: string, name: string): Promise<void> {
  channel = id;
  await Notifications.setNotificationChannelAsync(id, { name, importance: Notifications.AndroidImportance.HIGH });
}

/** To tasks, Android hands the data as text. */
function readData({ dataString, ...data }: PushData): PushData {
  const more = parseJson(dataString);
  return isObject(more) ? { ...data, ...more } : data;
}

const carriedBy = ({ request: { content } }: Notifications.Notification): PushData =>
  readData({ ...content.data, dataString: 'dataString' in content ? content.dataString : undefined });

/** What a push carries; undefined for the app's own notices, which only tell something: of an alarm, the light's hub takes care. */
function pushData(notification: Notifications.Notification): PushData | undefined {
  const { trigger } = notification.request;
  if (!trigger || !('type' in trigger) || trigger.type !== 'push') return undefined;
  return { ...trigger.remoteMessage?.data, ...trigger.payload, ...carriedBy(notification) };
}

/** iOS hands pushes that wake the app to its task, and reports those that it shows once more, without an id in common. */
const wakesTask = ({ aps }: PushData) => isObject(aps) && aps['content-available'] === 1;

/**
 * Android hands each push to the task as it comes, but for those that the system has shown by itself. The app may have been
 * started anew since, and know nothing of that.
 */
const wentToTask = ({ request: { trigger } }: Notifications.Notification) =>
  !!trigger && 'remoteMessage' in trigger && !!trigger.remoteMessage;

const TASK = 'push-in-background';

/** Asks for the permission, and hands on all that arrives from now on, and what started the app. Fails without a push service. */
export async function startPush({ token, received, replaces, pressed }: PushHandlers): Promise<void> {
  // Android reports a push to the task and, in front, to the listener too; a press and the start of the app do so again.
  const seen = new Set<string>();
  const once = async (event: string, handle: () => Promise<void>) => {
    if (seen.has(event)) return;
    seen.add(event);
    await handle().catch(() => {});
  };
  const receive = async (notification: Notifications.Notification) => {
    const { identifier } = notification.request;
    const data = pushData(notification);
    if (data && !wakesTask(data)) await once(`${identifier} ${notification.date}`, () => received(data, identifier));
  };
  const respond = async ({ actionIdentifier: action, notification }: Notifications.NotificationResponse) => {
    if (action !== Notifications.DEFAULT_ACTION_IDENTIFIER) {
      return once(`${notification.request.identifier} ${notification.date} ${action}`, () =>
        pressed(action, carriedBy(notification)),
      );
    }
    if (!wentToTask(notification)) await receive(notification);
  };

  // The system may start the app just for this: the task has to be known before the first screen is drawn.
  defineTask<Notifications.NotificationTaskPayload>(TASK, async ({ data: payload }) => {
    if ('actionIdentifier' in payload) return respond(payload);
    const data = readData(payload.data);
    const { messageId, sentTime } = payload as Partial<Notifications.FirebaseRemoteMessage>;
    if (!messageId) return received(data);
    const id = typeof data.tag === 'string' ? data.tag : messageId;
    await once(`${id} ${sentTime}`, () => received(data, id));
  });
  Notifications.registerTaskAsync(TASK).catch(() => {});

  Notifications.setNotificationHandler({
    handleNotification: async (notification) => {
      const isShown = !replaces(pushData(notification) ?? {});
      return { shouldShowBanner: isShown, shouldShowList: isShown, shouldPlaySound: isShown, shouldSetBadge: isShown };
    },
  });
  Notifications.addPushTokenListener(({ data }) => token(String(data)));
  Notifications.addNotificationReceivedListener((notification) => void receive(notification));
  Notifications.addNotificationResponseReceivedListener((response) => void respond(response));
  const opening = Notifications.getLastNotificationResponse();
  if (opening) void respond(opening);

  await Notifications.requestPermissionsAsync({ ios: { allowAlert: true, allowBadge: true, allowSound: true } });
  await Notifications.getDevicePushTokenAsync();
}

async function contentOf({ title, body, data, actions = [] }: Notice): Promise<Notifications.NotificationContentInput> {
  const categoryIdentifier = actions.join('') || undefined;
  if (categoryIdentifier) {
    const buttons = actions.map((name) => ({
      identifier: name,
      buttonTitle: name,
      options: { opensAppToForeground: false },
    }));
    await Notifications.setNotificationCategoryAsync(categoryIdentifier, buttons);
  }
  return { title, body, data: { ...data }, categoryIdentifier, autoDismiss: actions.length === 0 };
}

export async function showNotice(notice: Notice): Promise<void> {
  const content = await contentOf(notice);
  const trigger = IS_ANDROID_DEVICE ? { channelId: channel } : null;
  await Notifications.scheduleNotificationAsync({ identifier: notice.id, content, trigger });
}

const ALARM_CHANNEL = 'alarm';
const ALARM_SOUND = 'alarm.wav';

/** Wakes people every week at this time, also when the app isn't running. */
export async function repeatNotice(notice: Notice & { id: string }, { weekday, hour, minute }: WeeklyTime) {
  // On Android the sound is the channel's.
  await Notifications.setNotificationChannelAsync(ALARM_CHANNEL, {
    name: 'Alarms',
    importance: Notifications.AndroidImportance.HIGH,
    sound: ALARM_SOUND,
    vibrationPattern: [0, 300],
  });
  const type = Notifications.SchedulableTriggerInputTypes.WEEKLY;
  await Notifications.scheduleNotificationAsync({
    identifier: notice.id,
    content: { ...(await contentOf(notice)), sound: ALARM_SOUND },
    trigger: { type, channelId: ALARM_CHANNEL, weekday: weekday + 1, hour, minute },
  });
}

/** Takes all notices away that are shown. */
export async function dropNotices(): Promise<void> {
  await Notifications.dismissAllNotificationsAsync().catch(() => {}); // There is no such service in all builds.
}

/** The ids of all that repeat, as far as they begin so. */
export async function repeatedNotices(start: string): Promise<string[]> {
  const coming = await Notifications.getAllScheduledNotificationsAsync();
  return coming.map(({ identifier }) => identifier).filter((id) => id.startsWith(start));
}

/** Ends all that repeat and whose ids begin so. */
export async function cancelNotices(start: string): Promise<void> {
  const ids = await repeatedNotices(start);
  await Promise.all(ids.map((id) => Notifications.cancelScheduledNotificationAsync(id)));
}
