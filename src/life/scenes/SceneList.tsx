/*
 * Shows one of three states: loading while rows is undefined, the empty page for no rows, or the
 * scrolling lines. The add button stands below all three, so something new can be started before
 * the list has been read.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { PageScroll } from '../../frames/PageScroll';
import { keyOf, type Row } from '../../protocol';
import { useLife } from '../../theme/LifeTheme';
import { EmptyPage, type EmptyPageProps } from '../../widgets/EmptyPage';
import { Lines } from '../../widgets/Lines';
import { LoadingPage } from '../../widgets/LoadingPage';
import { PageButton } from '../../widgets/Touch';
import { SceneCell } from './SceneCell';

/**
 * The note is drawn inside the scrolling list, so it doesn't appear while loading or when the list
 * is empty.
 */
interface Props {
  /** Undefined until they have been read. */
  rows: readonly Row[] | undefined;
  empty: EmptyPageProps;
  /** The button below the list. */
  add: { title: string; onPress: () => void };
  /** Above the list. */
  note?: ReactNode;
  /**
   * Gets the row that was tapped; the add button has its own onPress and passes none.
   */
  onOpen: (row: Row) => void;
}

/** Scenes or diverters, and a button for a new one. */
export function SceneList({ rows, empty, add, note, onOpen }: Props) {
  const { styles } = useLife();
  return (
    <View style={styles.fill}>
      {!rows && <LoadingPage />}
      {rows?.length === 0 && <EmptyPage {...empty} />}
      {!!rows && rows.length > 0 && (
        <PageScroll>
          {note}
          <Lines>
            {rows.map((row) => (
              <SceneCell key={keyOf(row)} row={row} onOpen={() => onOpen(row)} />
            ))}
          </Lines>
        </PageScroll>
      )}
      <PageButton title={add.title} onPress={add.onPress} />
    </View>
  );
}
