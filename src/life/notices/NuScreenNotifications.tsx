import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';

import { IconLoading, IconMessage, IconWarning } from '../../icons/life';
import { type Topic, topics, useNotices } from '../../kinds/warnings';
import { useApp } from '../../state/app';
import { useLife } from '../../theme/LifeTheme';
import { EmptyPage } from '../../widgets/EmptyPage';
import { Button, Touch } from '../../widgets/Touch';
import { ScreenFrame } from '../screens/ScreenFrame';
import { NoticeList } from './NoticeList';

interface TopicsProps {
  offered: readonly Topic[];
  chosen: Topic | undefined;
  choose: (topic: Topic | undefined) => void;
}

function TopicBar({ offered, chosen, choose }: TopicsProps) {
  const { styles, constants } = useLife();
  return (
    <View>
      <ScrollView
        horizontal
        role="radiogroup"
        aria-label="Kind of notification"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={{ gap: constants.space.s, padding: constants.space.m }}
      >
        {[undefined, ...offered].map((topic) => {
          const isChosen = topic === chosen;
          return (
            <Touch
              key={topic ?? 'All'}
              role="radio"
              label={topic ?? 'All'}
              aria-checked={isChosen}
              onPress={() => choose(topic)}
              style={[
                styles.centred,
                {
                  minHeight: constants.touch,
                  paddingHorizontal: constants.space.l,
                  borderRadius: constants.touch / 2,
                  backgroundColor: isChosen ? constants.btnActiveBgColor : constants.btnBgColor,
                },
              ]}
            >
              <Text style={[styles.value, isChosen && { color: 'white' }]}>{topic ?? 'All'}</Text>
            </Touch>
          );
        })}
      </ScrollView>
    </View>
  );
}

/** What needs attention, and what was noticed, day by day. */
export function NuScreenNotifications() {
  const siteid = useApp((app) => app.selectedsiteid);
  const { notices, failed, scan, scanWhenNoted } = useNotices(siteid);
  const [chosen, choose] = useState<Topic>();

  const found = notices ?? [];
  const offered = topics.filter((topic) => found.some((notice) => notice.topic === topic));
  const wanted = found.filter(({ topic }) => !chosen || !offered.includes(chosen) || topic === chosen);

  return (
    <ScreenFrame title="Notifications">
      {!notices && !failed && <EmptyPage icon={IconLoading} text="Looking through your home…" />}
      {!notices && failed && (
        <EmptyPage icon={IconWarning} text="Your home can't be read at the moment.">
          <Button title="Try Again" onPress={() => void scan()} />
        </EmptyPage>
      )}
      {notices && offered.length > 1 && <TopicBar {...{ offered, chosen, choose }} />}
      {notices && wanted.length === 0 && <EmptyPage icon={IconMessage} text="No Notifications." />}
      {wanted.length > 0 && <NoticeList notices={wanted} onMended={scanWhenNoted} />}
    </ScreenFrame>
  );
}
