import { ScrollView, Text, View } from 'react-native';

import { brand } from '../brand/brand';
import { ask } from '../control/questions';
import { sendOrTell } from '../control/sendOrTell';
import { load, refresh, refreshCompGroup, send, usePolledRows, useToday, useWhileShown } from '../data';
import { NoticeLine } from '../frames/lists/NoticeLine';
import { spoken } from '../frames/lists/spoken';
import { ScreenFrame } from '../frames/ScreenFrame';
import { Picture, type VectorImage } from '../icons/drawing/Picture';
import { vectorImages } from '../icons/older';
import { byDay, useNotices } from '../kinds/notices';
import { useWayTo } from '../looks';
import { openLink } from '../platform/links';
import { acSystem, appCommand, component, message, type Row } from '../protocol';
import { useChosenSite } from '../state/site';
import { useOlder } from '../theme/older';
import { ListHeading } from '../widgets/ListHeading';
import { Touch } from '../widgets/Touch';

interface Message {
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

/** By the kind word of the row. */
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

interface BlockProps extends Pick<Message, 'title' | 'text'> {
  image: VectorImage;
  /** Of the picture and of the stripe beside it. */
  colour: string;
  onPress?: () => void;
}

function Block({ title, text, image, colour, onPress }: BlockProps) {
  const { styles } = useOlder();
  const content = (
    <>
      <View style={{ width: 5, alignSelf: 'stretch', backgroundColor: colour }} />
      <Picture style={{ width: 40, height: 40, marginLeft: 16 }} image={image} paint={{ d: colour }} />
      <View style={styles.msg_contextBlock}>
        <Text style={styles.msg_contextTitle}>{title}</Text>
        <Text style={styles.msg_contextMessage}>{text}</Text>
      </View>
    </>
  );
  return onPress ? (
    <Touch label={spoken(title, text)} onPress={onPress} style={styles.msg_block}>
      {content}
    </Touch>
  ) : (
    <View style={styles.msg_block}>{content}</View>
  );
}

/** Fills some screens; the security system's card has all. */
const NEWEST = 30;

/** What the security system has noticed: who opens a notification of it comes here. */
function Events() {
  const { notices = [] } = useNotices(useChosenSite());
  const today = useToday();
  const events = notices.filter(({ warning }) => !warning).sort((a, b) => b.time - a.time);
  return byDay(events.slice(0, NEWEST), today).map((day) => [
    <ListHeading key={day.title} title={day.title} />,
    ...day.notices.map((notice) => <NoticeLine key={notice.key} notice={notice} />),
  ]);
}

/** What needs attention in all systems of the home, and what is new in the app. */
export function ScreenMessages() {
  const wayTo = useWayTo();
  const { rows, isSilent, read } = usePolledRows(['Msgs']);
  useWhileShown(() => void refresh(['AllLocal']));
  const settle = async (row: Row) => {
    await refreshCompGroup(row);
    await read();
  };

  const found = (rows ?? []).flatMap((row) =>
    (messagesOf[message.read(row).Type]?.(message.read(row)) ?? []).flatMap((each) => (each ? [{ ...each, row }] : [])),
  );
  return (
    <ScreenFrame title="Messages">
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={{ paddingVertical: 12 }}>
        {found.map(({ title, text, isFault, press, row }) => (
          <Block
            key={`${row.slice(0, 3).join('_')} ${text}`}
            {...{ title, text }}
            image={isFault ? vectorImages.warning : vectorImages.info}
            colour={isFault ? 'orange' : 'lightskyblue'}
            onPress={press ? () => void press(row).then(() => settle(row)) : wayTo(row)}
          />
        ))}
        {isSilent && (
          <Block
            title="No Answer"
            text="Your home can't be read at the moment."
            image={vectorImages.warning}
            colour="orange"
          />
        )}
        {rows && found.length === 0 && (
          <Block title="No Messages" text="No news is good news." image={vectorImages.telescope} colour="gainsboro" />
        )}
        <Events />
      </ScrollView>
    </ScreenFrame>
  );
}
