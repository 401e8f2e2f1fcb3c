import { useEffect } from 'react';
import { Text, View } from 'react-native';

import { keepRows, rowKey, usePolledRows, usePolling } from '../../data';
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
  const { Line } = list;
  const { rows, isSilent } = usePolledRows(list.query(row), Line ? undefined : keepRows);
  const poll = usePolling();
  const keys = Line ? '' : (rows ?? []).map(rowKey).join(' ');
  useEffect(() => poll(keys === '' ? [] : keys.split(' ')), [keys, poll]);

  return (
    <View role="list" aria-label={list.title} style={styles.main_hardware_list}>
      {isSilent && <Text style={[styles.note, { padding: 12 }]}>This list can't be read at the moment.</Text>}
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
