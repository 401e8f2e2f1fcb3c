import { View } from 'react-native';

import { useToday } from '../../data';
import { byDay } from '../../kinds/notices';
import type { Notice } from '../../kinds/warnings';
import { useLife } from '../../theme/LifeTheme';
import { LongList } from '../../widgets/LongList';
import { NoticeLine } from './NoticeLine';

interface Props {
  notices: readonly Notice[];
  /** One of them has been seen to. */
  onMended?: () => Promise<void>;
}

const nothingFollowed = () => {};

/** Notices day by day, the newest first. */
export function NoticeList({ notices, onMended }: Props) {
  const { styles } = useLife();
  const today = useToday();
  const byKey = new Map(notices.map((notice) => [notice.key, notice]));
  return (
    <View style={styles.fill}>
      <LongList
        sections={byDay(notices, today).map((day) => ({ title: day.title, keys: day.notices.map(({ key }) => key) }))}
        cellHeight={styles.listRow.height}
        onShown={nothingFollowed}
        renderCell={(key) => {
          const notice = byKey.get(key);
          return notice ? <NoticeLine notice={notice} onMended={onMended} /> : <View />;
        }}
      />
    </View>
  );
}
