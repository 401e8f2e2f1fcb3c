import { ScrollView, Text, View } from 'react-native';

import { refreshCompGroup, useToday } from '../data';
import { NoticeLine } from '../frames/lists/NoticeLine';
import { spoken } from '../frames/lists/spoken';
import { ScreenFrame } from '../frames/ScreenFrame';
import { Picture, type VectorImage } from '../icons/drawing/Picture';
import { vectorImages } from '../icons/older';
import { byDay, useNotices } from '../kinds/notices';
import { useWayTo } from '../looks';
import { keyOf, type Row } from '../protocol';
import { useChosenSite } from '../state/site';
import { useOlder, warningColor } from '../theme/older';
import { ListHeading } from '../widgets/ListHeading';
import { Touch } from '../widgets/Touch';
import { type Message, useMessages } from './messages';

/** The colour is that of the picture and of the stripe beside it. */
const looks = {
  info: [vectorImages.info, 'lightskyblue'],
  warning: [vectorImages.warning, warningColor],
  error: [vectorImages.crossCicle, 'darksalmon'],
  none: [vectorImages.telescope, 'gainsboro'],
} satisfies Record<string, readonly [VectorImage, colour: string]>;

interface BlockProps extends Pick<Message, 'title' | 'text'> {
  look: keyof typeof looks;
  onPress?: () => void;
}

function Block({ title, text, look, onPress }: BlockProps) {
  const { styles } = useOlder();
  const [image, colour] = looks[look];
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
  const { messages, isSilent, read } = useMessages();
  const settle = async (row: Row) => {
    await refreshCompGroup(row);
    await read();
  };

  return (
    <ScreenFrame title="Messages">
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={{ paddingVertical: 12 }}>
        {messages?.map(({ title, text, isFault, press, row }) => (
          <Block
            key={`${keyOf(row)} ${text}`}
            {...{ title, text }}
            look={isFault ? 'warning' : 'info'}
            onPress={press ? () => void press(row).then(() => settle(row)) : wayTo(row)}
          />
        ))}
        {isSilent && <Block title="No Answer" text="Your home can't be read at the moment." look="error" />}
        {messages?.length === 0 && <Block title="No Messages" text="No news is good news." look="none" />}
        <Events />
      </ScrollView>
    </ScreenFrame>
  );
}
