/*
 * Shows notices in sections by day, with a search only when they are all security events. Each
 * search word filters the notices before byDay groups them; SearchedSections then works with keys
 * alone, which are turned back into notices as lines are drawn.
 */
import { View } from 'react-native';

import { useToday } from '../../data';
import { byDay } from '../../kinds/notices';
import type { Notice } from '../../kinds/warnings';
import { securityEvent } from '../../protocol';
import { useLife } from '../../theme/LifeTheme';
import { NoticeLine } from './NoticeLine';
import { linesInSight, SearchedSections } from './SearchedSections';

interface Props {
  notices: readonly Notice[];
  /** One of them has been seen to. */
  onMended?: () => Promise<void>;
}

const nothingFollowed = () => {};

/** Notices day by day, the newest first. Security events can be searched by the camera or door that has noticed them. */
export function NoticeList({ notices, onMended }: Props) {
  const theme = useLife();
  const today = useToday();
  const byKey = new Map(notices.map((notice) => [notice.key, notice]));
  // One row of another group is enough to turn the search off: isAbout then lets everything
  // through, and an infinite inSight keeps the search bar away, as no count exceeds it.
  const areEvents = notices.every(({ row }) => row[1] === securityEvent.group);
  const isAbout = (word: string) =>
    areEvents
      ? ({ row }: Notice) => securityEvent.read(row).source.toLowerCase().includes(word.toLowerCase())
      : () => true;
  return (
    <SearchedSections
      sectionsWith={(word) =>
        byDay(notices.filter(isAbout(word)), today).map((day) => ({
          title: day.title,
          keys: day.notices.map(({ key }) => key),
        }))
      }
      count={notices.length}
      inSight={areEvents ? linesInSight(theme) : Number.POSITIVE_INFINITY}
      onShown={nothingFollowed}
      renderCell={(key) => {
        // A key without a notice gets an empty view.
        const notice = byKey.get(key);
        return notice ? <NoticeLine notice={notice} onMended={onMended} /> : <View />;
      }}
    />
  );
}
