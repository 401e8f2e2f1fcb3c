/** Notifications as the native side of each system tells of them. */
import { expect, test } from 'vitest';

import type { System } from './bundle';
import { startPhone } from './phone';

/**
 * In milliseconds. The iOS notification carries the same moment in seconds, 1,798,000,000.
 */
const SENT = 1_798_000_000_000;
const TOGGLE = { comptyp: 'CGPO', id: 'a1b2c3d4e_3' };

type Data = Readonly<Record<string, string>>;

/** A push without texts of its own for the system. Android names it, and tells of its data in two places. */
const message = (data: Data) => ({
  messageId: 'm1',
  sentTime: SENT,
  notification: null,
  data: { dataString: data.body ?? null, ...data },
});
/**
 * The data stands in `content` and again in `remoteMessage`, whose `messageId` equals the
 * identifier. That lets the app recognise one push that reaches it by two roads.
 */
const androidPush = (data: Data) => ({
  request: {
    identifier: 'm1',
    content: { title: null, data },
    trigger: { type: 'push', remoteMessage: message(data) },
  },
  date: SENT,
});
/** One that iOS shows. With `wakes`, it also goes to the task. */
const iosPush = (data: Data, wakes: boolean) => ({
  request: {
    identifier: 'A-1',
    content: { title: 'Lamp', data: null },
    trigger: { type: 'push', payload: { ...data, aps: { alert: 'Lamp', ...(wakes && { 'content-available': 1 }) } } },
  },
  date: SENT / 1000,
});

/**
 * Start-up and refreshes call the home as well; keeping names that begin with "toggle" or "exe"
 * leaves what a push can set off.
 */
const commandsIn = (phone: ReturnType<typeof startPhone>) =>
  phone.home.calls().filter(([name = '']) => /^(toggle|exe)/.test(name));

/**
 * Three seconds let the start finish, and its calls are then cleared. For a closed app they are
 * kept, so a command sent too early would still be counted.
 */
async function start(system: System, isClosed = false) {
  const phone = startPhone(system, { isClosed });
  await phone.wait(3000);
  if (!isClosed) phone.home.clearCalls();
  const arrive = phone.expo.ExpoNotificationsEmitter;
  return {
    phone,
    /** To the task that runs in the background too. */
    wake: (data: object) =>
      phone.expo.ExpoTaskManager.emit('executeTask', {
        ...{ data, error: null },
        executionInfo: { eventId: 'e1', taskName: 'push-in-background' },
      }),
    receive: (notification: object) => arrive.emit('onDidReceiveNotification', notification),
    respond: (response: object) => arrive.emit('onDidReceiveNotificationResponse', response),
    /** What the app has sent since. */
    async sent() {
      // The list grows and is not emptied between calls. A second `sent()` that equals the first
      // therefore means that nothing was sent in between.
      await phone.wait(500);
      return commandsIn(phone);
    },
  };
}
/**
 * The id before the underscore in `TOGGLE` comes back as the first argument of the command.
 */
const switched = [['toggleLightPower', 'a1b2c3d4e', '4', '3', '5', '1']];

test('Android: a push switches a device while the app is closed', async () => {
  const { wake, sent } = await start('android', true);
  wake(message(TOGGLE));
  expect(await sent()).toEqual(switched);
});

// In front, the push arrives through the listener and the task; in the background through the task
// alone. The later tap on it is one more road, and still one command may result.
test.each(['in front', 'in the background'])('Android: a push switches a device once, %s', async (place) => {
  const { phone, wake, receive, respond, sent } = await start('android');
  if (place === 'in front') receive(androidPush(TOGGLE));
  else phone.putAway();
  wake(message(TOGGLE));
  expect(await sent()).toEqual(switched);
  phone.bringBack();
  // The tap brings the same identifier and data as before, so only a memory of handled pushes can
  // keep the device from being switched back.
  respond(tap(androidPush(TOGGLE)));
  expect(await sent()).toEqual(switched);
});

const tap = (notification: object) => ({
  actionIdentifier: 'expo.modules.notifications.actions.DEFAULT',
  notification,
});

/** As the system hands it over when it has shown the push by itself. */
const shownBySystem = {
  request: { identifier: 'm1', content: { title: 'Lamp', data: TOGGLE }, trigger: { type: 'push', channelId: null } },
  date: SENT,
};
// What differs is `remoteMessage`: the first push has it, so the app had its chance when the push
// came. The second has a bare trigger, and the tap is the first the app hears of it.
test.each([
  ['was handled as it came does nothing more', androidPush(TOGGLE), []],
  ['the app never had switches the device', shownBySystem, switched],
])('Android: a tap that starts the app on a push that %s', async (_, push, commands) => {
  // The answer has to be there before the phone starts, because the app asks for the last response
  // by itself. `start` is not used, as it would clear the very commands that count here.
  const phone = startPhone('android', { answers: { getLastNotificationResponse: tap(push) } });
  await phone.wait(3000);
  expect(commandsIn(phone)).toEqual(commands);
});

// Each row names the roads by which iOS delivers the push: the listener for what is shown, the
// task for what wakes the app, or both.
test.each([
  ['silent', ['task']],
  ['shown', ['listener']],
  ['shown, and wakes the app', ['listener', 'task']],
])('iOS: a push that is %s switches a device once while the app is in front', async (_, roads) => {
  const { wake, receive, sent } = await start('ios');
  const wakes = roads.includes('task');
  // `content-available` is in the payload only if the task gets the push too. It is the one
  // difference the listener can see between the second row and the third.
  if (roads.includes('listener')) receive(iosPush(TOGGLE, wakes));
  if (wakes) wake({ data: TOGGLE, notification: null, aps: { 'content-available': 1 } });
  expect(await sent()).toEqual(switched);
});

test('Android: a recipe asks in place of the system, and its "Yes" counts from the background too', async () => {
  const { phone, wake, respond, sent } = await start('android');
  phone.putAway();
  wake(message({ title: 'Rain', body: 'Close the blinds?', actionArgs: 'blinds|0' }));
  await phone.wait(100);
  // The call is laid out as name, identifier, content. If none was made, the empty list leaves
  // `id` undefined and the next line fails with a clear message.
  const [, id, content] = phone.calls.find(([name]) => name === 'scheduleNotificationAsync') ?? [];
  expect(id).toBe('m1'); // the name of the one that the system shows by itself
  expect(content).toMatchObject({ title: 'Rain', categoryIdentifier: 'YesNo' });

  // The answer comes back in another shape than it was scheduled in: `data` is taken out of the
  // content and returned as JSON in `dataString`.
  const { data, ...texts } = content as { data: object };
  const answer = (content: object) => ({
    actionIdentifier: 'Yes',
    notification: { request: { identifier: id, content, trigger: null }, date: SENT + 5 },
  });
  // The same "Yes" arrives through the task and then through the listener, and the recipe may run
  // once. Its `blinds|0` can come only from the data that was scheduled with the notice.
  wake(answer({ ...texts, dataString: JSON.stringify(data) }));
  respond(answer({ ...texts, dataString: JSON.stringify(data) }));
  expect(await sent()).toEqual([['exeAxNotif', 'X', 'blinds|0']]);
});

test('in front, the system shows no notice where the app shows its own', async () => {
  const { phone } = await start('android');
  // `calls` keeps the answers to earlier questions, hence the last one is taken. Index 2 is the
  // behaviour, after the name and the identifier.
  const ask = async (data: Data) => {
    phone.expo.ExpoNotificationsHandlerModule.emit('onHandleNotification', {
      id: 'm1',
      notification: androidPush(data),
    });
    await phone.wait(100);
    return phone.calls
      .filter(([name]) => name === 'handleNotificationAsync')
      .at(-1)
      ?.at(2);
  };
  // With `actionArgs` the app asks by itself, so banner and sound are both off; with empty data
  // the system shows the notice.
  expect(await ask({ actionArgs: 'blinds|0' })).toMatchObject({ shouldShowBanner: false, shouldPlaySound: false });
  expect(await ask({})).toMatchObject({ shouldShowBanner: true, shouldPlaySound: true });
});

// The data would switch a light if it came by push. The trigger of `null` marks a notice from the
// phone itself, and that must send nothing.
test('an alarm of a light only tells: its hub switches', async () => {
  const { receive, sent } = await start('android');
  receive({ request: { identifier: 'a', content: { title: 'Alarm', data: TOGGLE }, trigger: null }, date: SENT });
  expect(await sent()).toEqual([]);
});

// The third identifier shares the beginning `a1b2c3d4e43` but goes on with 0. The underscore at
// the end of the prefix is what keeps it from being cancelled.
test.each<System>(['android', 'ios'])('%s: the reminders of one light end, others stay', async (system) => {
  const coming = ['a1b2c3d4e43_1', 'a1b2c3d4e43_5', 'a1b2c3d4e430_1'].map((identifier) => ({
    identifier,
    content: {},
    trigger: null,
  }));
  const phone = startPhone(system, { answers: { getAllScheduledNotificationsAsync: coming } });
  const { cancelNotices } = phone.load<typeof import('../../src/platform/push')>('./platform/push.ts');
  void cancelNotices('a1b2c3d4e43_');
  await phone.wait(100);
  const ended = phone.calls.filter(([name]) => name === 'cancelScheduledNotificationAsync').map(([, id]) => id);
  expect(ended).toEqual(['a1b2c3d4e43_1', 'a1b2c3d4e43_5']);
});

// Android takes the sound from the channel, so there the channel must have it and the trigger must
// name that channel. On iOS the sound in the content is enough.
test.each<System>(['android', 'ios'])('%s: an alarm has a sound of its own', async (system) => {
  const phone = startPhone(system);
  const { repeatNotice } = phone.load<typeof import('../../src/platform/push')>('./platform/push.ts');
  const notice = { id: 'a1b2c3d4e43_1', title: 'Halvio Alarm', body: '7:5 Turn on Bedside', data: {} };
  void repeatNotice(notice, { weekday: 1, hour: 7, minute: 5 });
  await phone.wait(100);
  const given = (name: string) => phone.calls.findLast(([called]) => called === name) ?? [];
  const [, , content, trigger] = given('scheduleNotificationAsync');
  expect(content).toMatchObject({ sound: 'alarm.wav' });
  if (system === 'android') {
    const [, id, channel] = given('setNotificationChannelAsync');
    expect([channel, trigger]).toMatchObject([{ sound: 'alarm.wav' }, { channelId: id }]);
  }
});
