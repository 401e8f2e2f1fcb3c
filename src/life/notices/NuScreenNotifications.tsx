/*
 * Lists the notices of the chosen site and lets people narrow them to one topic. useNotices
 * delivers them along with a failure flag and a scan function, which serves both the Try Again
 * button and the list once something is mended. The row of topics appears only when there are at
 * least two to choose from.
 */
import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';
import { NoticeList } from '../../frames/lists/NoticeList';
import { ScreenFrame } from '../../frames/ScreenFrame';
import { IconLoading, IconMessage, IconWarning } from '../../icons/life';
import { useNotices } from '../../kinds/notices';
import { topics } from '../../kinds/warnings';
import type { LifeRoutes } from '../../state/navigation';
import { useChosenSite } from '../../state/site';
import { useLife } from '../../theme/LifeTheme';
import { ChoiceRow } from '../../widgets/ChoiceRow';
import { EmptyPage } from '../../widgets/EmptyPage';
import { Button } from '../../widgets/Touch';

/** What needs attention, and what was noticed, day by day. */
export function NuScreenNotifications() {
  const { styles, constants } = useLife();
  const siteid = useChosenSite();
  const { notices, failed, scan } = useNotices(siteid);
  const { entrypage = 'All' } = (useRoute().params ?? {}) as NonNullable<LifeRoutes['LifeMessages']>;
  const [chosen, choose] = useState(entrypage);

  const found = notices ?? [];
  // Filtering topics rather than the notices keeps their fixed order and names each one once.
  const offered = topics.filter((topic) => found.some((notice) => notice.topic === topic));
  // The choice itself is kept, but counts only while it has notices. If the last notice of the
  // chosen topic goes, the page shows All, and returns to the topic should one come back. An entry
  // page that is no topic ends at All too.
  const shown = offered.find((topic) => topic === chosen) ?? 'All';
  // A notice whose topic isn't among topics can be seen only under All.
  const wanted = found.filter(({ topic }) => shown === 'All' || topic === shown);

  return (
    <ScreenFrame title="Notifications">
      {!notices && !failed && <EmptyPage icon={<IconLoading />} text="Looking through your home…" />}
      {!notices && failed && (
        <EmptyPage icon={<IconWarning />} text="Your home can't be read at the moment.">
          <Button title="Try Again" onPress={() => void scan()} />
        </EmptyPage>
      )}
      {notices && offered.length > 1 && (
        <View style={[styles.column, { padding: constants.space.m }]}>
          <ChoiceRow
            label="Kind of notification"
            choices={(['All', ...offered] as const).map((topic) => [topic, topic])}
            chosen={shown}
            onChoose={choose}
          />
        </View>
      )}
      {notices && wanted.length === 0 && <EmptyPage icon={<IconMessage />} text="No Notifications." />}
      {wanted.length > 0 && <NoticeList key={shown} notices={wanted} onMended={scan} />}
    </ScreenFrame>
  );
}
