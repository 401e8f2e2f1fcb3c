import { useEffect } from 'react';
import { Text, View } from 'react-native';

import { keepRows, life, load, rowKey, sameRows, useIntervalWhileShown, usePolled, usePolling } from '../../data';
import { CategoryCell, hasCategoryCell } from '../../life/lists/CategoryCell';
import { SceneCell } from '../../life/scenes/SceneCell';
import type { Row } from '../../protocol';
import { about, useLifeNavigation } from '../../state/navigation';
import { useModern } from '../../theme/modern';
import type { CardList } from './cards';

/** What belongs to a system, each as a line that shows and switches it. */
export function CardRows({ list, row }: { list: CardList; row: Row }) {
  const { styles } = useModern();
  const { push } = useLifeNavigation();
  const [rows, setRows] = usePolled<readonly Row[] | undefined>(undefined);
  const poll = usePolling();
  const { Line } = list;

  useIntervalWhileShown(
    async () => {
      const read = await load(list.query(row));
      if (read) setRows((held) => (held && sameRows(held, read) ? held : Line ? read : keepRows(read)));
    },
    life.updtMilliSecs,
    list.title,
  );
  const keys = Line ? '' : (rows ?? []).map(rowKey).join(' ');
  useEffect(() => poll(keys === '' ? [] : keys.split(' ')), [keys, poll]);

  return (
    <View role="list" aria-label={list.title} style={styles.main_hardware_list}>
      {rows?.length === 0 && <Text style={[styles.note, { padding: 12 }]}>{list.empty}</Text>}
      {rows?.map((each, place) =>
        Line ? (
          <Line key={rowKey(each)} rows={rows} place={place} />
        ) : hasCategoryCell(each) ? (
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
