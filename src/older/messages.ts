/** What needs attention in all systems of the home, and what is new in the app: for the page, and for the mark on its tab. */
import { brand } from '../brand/brand';
import { ask } from '../control/questions';
import { sendOrTell } from '../control/sendOrTell';
import { load, refresh, send, useIntervalWhileShown, usePolledRows } from '../data';
import { openLink } from '../platform/links';
import { acSystem, appCommand, component, message, type Row } from '../protocol';

export interface Message {
  title: string;
  text: string;
  /** Something doesn't work. The others only want to be known. */
  isFault?: true;
  /** Resolves when the list may be shorter. By default a press opens the component. */
  press?: (row: Row) => Promise<unknown>;
}

async function resetReminder(row: Row) {
  if (await sendOrTell(acSystem.command('dismissFilterAlert', row))) await ask('Clean filter reminder is reset');
}

async function tellTarget(row: Row) {
  const { uid, subject } = message.read(row);
  const [target] = (await load(['SwitchTarget', uid, subject])) ?? [];
  await ask('Switch', ['OK'], { message: `Controlling ${component.read(target).name || 'nothing at the moment'}` });
}

async function tellNews(row: Row) {
  const { version } = message.read(row);
  const choice = await ask("What's new", ['Read', 'Close'], { message: `App Ver.${version}`, dismissable: true });
  if (choice === 'Read') await openLink(brand.brandWebsite);
  if (choice) await send(appCommand('setWhatsNew', version));
}

/** The messages by the kind word of the row. */
const messagesOf: Readonly<Record<string, (fields: ReturnType<typeof message.read>) => readonly (Message | false)[]>> =
  {
    Aircon: ({ subject, problem, service, proto }) => [
      problem !== '' &&
        !problem.includes('OK') && { title: `Aircon: ${subject}`, text: `AC Unit Fault:${problem}`, isFault: true },
      service === 'filter' && {
        title: `Aircon: ${subject}`,
        text: 'Clean Filter Reminder',
        press: proto === '2' ? resetReminder : undefined,
      },
    ],
    ZONE: ({ subject, problem, service }) => [
      problem === '2' && { title: `Zone: ${subject}`, text: 'Wireless sensor battery critical' },
      problem !== '2' && service === '3' && { title: `Zone: ${subject}`, text: 'Wireless sensor signal weak' },
    ],
    SWITCH: ({ uid, subject, problem }) => [
      {
        title: `Switch: ${Number(subject) + 1} (${uid})`,
        text: problem === '2' ? 'Switch battery critical' : 'Switch battery low',
        press: tellTarget,
      },
    ],
    ...(!brand.acOnlyOEM && {
      Irrigation: ({ subject, problem }) => [
        { title: `ReticSys: ${subject}`, text: `Irrigation controller ${problem} error`, isFault: true },
      ],
      STATION: ({ subject }) => [{ title: `ReticStn: ${subject}`, text: 'Irrigation station error', isFault: true }],
      Monitor: ({ subject, problem }) => [
        problem !== '' && { title: `Power: ${subject}`, text: `Device ${problem} battery critical`, isFault: true },
      ],
      WhatsNew: ({ version }) => [{ title: "What's new", text: `App Ver.${version}`, press: tellNews }],
    }),
  };

const MINUTE = 60_000;

export function useMessages() {
  const { rows, isSilent, read } = usePolledRows(['Msgs']);
  useIntervalWhileShown(() => refresh(['AllLocal']), MINUTE);
  const messages = rows?.flatMap((row) => {
    const fields = message.read(row);
    return (messagesOf[fields.Type]?.(fields) ?? []).flatMap((each) => (each ? [{ ...each, row }] : []));
  });
  return { messages, isSilent, read };
}
