import * as Notifications from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import { AppState } from 'react-native';

import { IS_ANDROID_DEVICE } from './device';

/** What a notification carries besides its texts. It comes from outside: nothing in it is certain. */
export type PushData = Readonly<Record<string, unknown>>;

export interface Notice {
  /** Names it for `cancelNotice`; a newer notice with the same id replaces it. */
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
  received(data: PushData): Promise<void>;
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

function dataOf({ request: { content, trigger } }: Notifications.Notification): PushData {
  const message = trigger && 'remoteMessage' in trigger ? trigger.remoteMessage : null;
  return { ...message?.data, ...content.data };
}

const TASK = 'push-in-background';

/** What a push without texts carries, when it arrives while the app isn't in front. */
function readTaskData({ dataString, ...data }: PushData): PushData {
  try {
    return { ...data, ...(typeof dataString === 'string' ? JSON.parse(dataString) : undefined) };
  } catch {
    return data;
  }
}

/** Asks for the permission, and hands on all that arrives from now on, and what started the app. */
export function startPush({ token, received, pressed }: PushHandlers): void {
  // A press on a notification reports it again, and so does the start of the app.
  const seen = new Set<string>();
  const once = async (notification: Notifications.Notification, action: string, handle: () => Promise<void>) => {
    const event = `${notification.request.identifier} ${notification.date} ${action}`;
    if (seen.has(event)) return;
    seen.add(event);
    await handle().catch(() => {});
  };
  const receive = (notification: Notifications.Notification) =>
    once(notification, '', () => received(dataOf(notification)));
  const respond = ({ actionIdentifier, notification }: Notifications.NotificationResponse) =>
    actionIdentifier === Notifications.DEFAULT_ACTION_IDENTIFIER
      ? receive(notification)
      : once(notification, actionIdentifier, () => pressed(actionIdentifier, dataOf(notification)));

  // The system may start the app just for this: the task has to be known before the first screen is drawn.
  defineTask<Notifications.NotificationTaskPayload>(TASK, async ({ data: payload }) => {
    if (AppState.currentState === 'active') return; // the listeners below have it
    if ('actionIdentifier' in payload) await respond(payload);
    else await received(readTaskData(payload.data));
  });
  Notifications.registerTaskAsync(TASK).catch(() => {});

  Notifications.setNotificationHandler({
    handleNotification: async () => ({
      shouldShowBanner: true,
      shouldShowList: true,
      shouldPlaySound: true,
      shouldSetBadge: true,
    }),
  });
  Notifications.addPushTokenListener(({ data }) => token(String(data)));
  Notifications.addNotificationReceivedListener((notification) => void receive(notification));
  Notifications.addNotificationResponseReceivedListener((response) => void respond(response));
  const opening = Notifications.getLastNotificationResponse();
  if (opening) void respond(opening);

  Notifications.requestPermissionsAsync({ ios: { allowAlert: true, allowBadge: true, allowSound: true } })
    .then(() => Notifications.getDevicePushTokenAsync())
    .catch(() => {}); // Builds without a push service have no token.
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

/** Shows the notice every week at this time, also when the app isn't running. */
export async function repeatNotice(notice: Notice & { id: string }, { weekday, hour, minute }: WeeklyTime) {
  const type = Notifications.SchedulableTriggerInputTypes.WEEKLY;
  await Notifications.scheduleNotificationAsync({
    identifier: notice.id,
    content: await contentOf(notice),
    trigger: { type, channelId: channel, weekday: weekday + 1, hour, minute },
  });
}

/** Takes all notices away that are shown. */
export async function dropNotices(): Promise<void> {
  await Notifications.dismissAllNotificationsAsync().catch(() => {}); // There is no such service in all builds.
}

export const cancelNotice = (id: string): Promise<void> => Notifications.cancelScheduledNotificationAsync(id);
