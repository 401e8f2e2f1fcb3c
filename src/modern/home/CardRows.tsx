import { startTransition, useEffect, useEffectEvent, useState } from 'react';
import { Text, View } from 'react-native';

import { keepRows, rowKey, usePolledRows, usePolling } from '../../data';
import { kindOf } from '../../kinds';
import { CategoryCell, hasCategoryCell } from '../../life/lists/CategoryCell';
import { SceneCell } from '../../life/scenes/SceneCell';
import type { Row } from '../../protocol';
import { sceneKind } from '../../scenes/kind';
import { about, useLifeNavigation } from '../../state/navigation';
import { useModern } from '../../theme/modern';
import type { CardList } from './cards';

/** Fills a phone's screen. */
const BATCH = 12;
/** Milliseconds between two batches: whatever else the page does comes in between. */
const PACE = 60;

/** How many of a list's rows are drawn so far: a long list opens at once, and the rest follows. */
function useDrawn(length: number): number {
  const [drawn, setDrawn] = useState(BATCH);
  useEffect(() => {
    if (drawn >= length) return;
    const timer = setTimeout(() => startTransition(() => setDrawn(drawn + BATCH)), PACE);
    return () => clearTimeout(timer);
  }, [drawn, length]);
  return drawn;
}

interface Props {
  list: CardList;
  row: Row;
  onRead: () => void;
}

/** What belongs to a system, each as a line that shows and switches it. */
export function CardRows({ list, row, onRead }: Props) {
  const { styles } = useModern();
  const { push } = useLifeNavigation();
  const { Line } = list;
  const { rows, isSilent } = usePolledRows(list.query(row), Line ? undefined : keepRows);
  const isRead = rows !== undefined;
  const tellRead = useEffectEvent(onRead);
  useEffect(() => {
    if (isRead) tellRead();
  }, [isRead]);
  const drawn = useDrawn(rows?.length ?? 0);
  const poll = usePolling();
  const keys = Line ? '' : (rows ?? []).map(rowKey).join(' ');
  useEffect(() => poll(keys === '' ? [] : keys.split(' ')), [keys, poll]);

  return (
    <View role="list" aria-label={list.title} style={styles.main_hardware_list}>
      {isSilent && <Text style={[styles.note, { padding: 12 }]}>This list can't be read at the moment.</Text>}
      {rows?.length === 0 && <Text style={[styles.note, { padding: 12 }]}>{list.empty}</Text>}
      {rows
        ?.slice(0, drawn)
        .map((each, place) =>
          Line ? (
            <Line key={rowKey(each)} rows={rows} place={place} />
          ) : hasCategoryCell(each) && kindOf(each) !== sceneKind ? (
            <CategoryCell key={rowKey(each)} args={each} isGrouped />
          ) : (
            <SceneCell
              key={rowKey(each)}
              row={each}
              onOpen={() => push('LifeScene', { entrypage: 'Scene Setting', ...about(each) })}
            />
          ),
        )}
    </View>
  );
}
