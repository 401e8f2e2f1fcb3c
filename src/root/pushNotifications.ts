/** What the app does with notifications: calls, recipes that ask first, and devices switched by a notification. */
import { brand } from '../brand/brand';
import { send } from '../data';
import { log } from '../native/log';
import { IS_ANDROID_DEVICE } from '../platform/device';
import { createChannel, type PushData, showNotice, startPush } from '../platform/push';
import { appCommand, device, type Row } from '../protocol';

/** An older call has been answered or has stopped ringing. */
const CALL_AGE = 15_000;

const switchOn = (row: Row) => device.command('toggleLightPower', row, true);
const openBlind = (row: Row) => device.command('setRollerBlindPos', row, 100);

/** What the notification of a device does, by type code. */
const quickToggles = new Map([
  ['CL5', switchOn],
  ['CACD', switchOn],
  ['CACDSW', switchOn],
  ['CACR', switchOn],
  ['CGPO', switchOn],
  ['CVFC', switchOn],
  ['CACRB', openBlind],
]);

/** System id, a separator, the device's index; an alarm's weekday or another mark of two characters may follow. */
const DEVICE_ID = /^([\da-z]{9})[\W_](\d{1,3})(?:\D.)?$/i;

const textOf = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';

function quickToggle({ comptyp, id }: PushData): string[] | undefined {
  const [, uid, idx] = DEVICE_ID.exec(textOf(id)) ?? [];
  return uid && idx ? quickToggles.get(textOf(comptyp))?.([uid, device.group, idx, '5']) : undefined;
}

function ring({ callerId, callerName, uuid, callTime }: PushData) {
  const age = Date.now() - 1000 * Number(textOf(callTime) || Number.NaN);
  log('Call by push', Math.round(age));
  if (age < CALL_AGE) {
    void send(appCommand('recvIncomingCall', textOf(callerId), textOf(callerName), textOf(uuid), textOf(callTime)));
  }
}

/** The recipe waits for a "Yes". The system's own notice has no buttons to say it. */
const asksFirst = ({ actionArgs }: PushData) => IS_ANDROID_DEVICE && !!actionArgs;
const askFirst = ({ title, body, image, actionArgs }: PushData, id?: string) =>
  showNotice({
    id,
    title: textOf(title),
    body: textOf(body),
    image: textOf(image),
    actions: ['Yes', 'No'],
    data: { comptyp: 'RECIPE', args: actionArgs },
  });

export async function received(data: PushData, id?: string): Promise<void> {
  if (IS_ANDROID_DEVICE && data.callerId) ring(data);
  if (asksFirst(data)) await askFirst(data, id);
  const toggle = quickToggle(data);
  if (toggle) await send(toggle);
}

export async function pressed(action: string, { comptyp, args }: PushData): Promise<void> {
  if (action === 'Yes' && comptyp === 'RECIPE') await send(appCommand('exeAxNotif', textOf(args)));
}

export function startPushNotifications(): void {
  createChannel(brand.brandAndroidNotificationChannelID, `${brand.brandName} notification channel`)
    .then(() => log('CreatedChannel'))
    .catch(() => {});
  startPush({
    token: (token) => {
      if (IS_ANDROID_DEVICE) void send(appCommand('setPushToken', token));
    },
    received,
    replaces: asksFirst,
    pressed,
  }).catch(() => log('No pushes', 'permission or push service missing'));
}
