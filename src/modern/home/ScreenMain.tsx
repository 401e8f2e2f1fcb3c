/*
 * Polls the main list and draws one card for each system that this edition may show. The rows are
 * held as they were read and filtered on the way out; while none are left, a placeholder takes the
 * place of the cards. The screen itself remembers which list is open, so opening one on any card
 * closes the one before. Each card has its own boundary, so a row that can't be drawn doesn't take
 * the others down.
 */
import { useState } from 'react';
import { RefreshControl, ScrollView, Text, View } from 'react-native';

import { brand } from '../../brand/brand';
import { life, load, refresh, sameRows, useIntervalWhileShown, usePolled, useTimeout } from '../../data';
import { IconLoading } from '../../icons/life';
import { LogoHalvio } from '../../icons/modern';
import { hardware, type Row } from '../../protocol';
import { useLifeNavigation } from '../../state/navigation';
import { useModern } from '../../theme/modern';
import { Boundary } from '../../widgets/Boundary';
import { Touch } from '../../widgets/Touch';
import type { CardList } from './cards';
import { Hardware } from './Hardware';
import { Headline } from './Headline';

/** A search that takes longer has found nothing. */
const GIVES_UP = 30_000;

/**
 * The first three fields tell systems apart: ['a', 'b', 'c', 'd'] gives a_b_c. Both React and the
 * open list go by this key, so a change in later fields neither remounts a card nor closes its
 * list.
 */
const keyOf = (row: Row) => row.slice(0, 3).join('_');

/** An edition for air conditioning hides all else. */
const isShown = (row: Row): boolean => {
  const { sub, kind, islocal, remoteLink } = hardware.read(row);
  // A security system that is not local is hidden when its remoteLink is '0'; this holds in every
  // edition.
  if (kind === 'Security' && !islocal && remoteLink === '0') return false;
  return !brand.acOnlyOEM || sub === '0' || sub === '28';
};

/** Reads the systems again and again; undefined until there is an answer. */
function useMainList() {
  const [rows, setRows] = usePolled<readonly Row[] | undefined>(undefined);
  const [isLate, setLate] = useState(false);
  const later = useTimeout();
  const read = async () => {
    const found = await load(['']);
    // No answer leaves the rows alone. The held array is kept when nothing changed, and also when
    // an empty answer follows, so one empty read doesn't clear the home. The first answer is taken
    // even if it is empty, which ends the undefined state.
    if (found) setRows((held) => (held && (sameRows(held, found) || found.length === 0) ? held : found));
    later('empty', GIVES_UP, () => setLate(true));
  };
  useIntervalWhileShown(read, life.updtMilliSecs / 2);
  // Filtered only here, because the comparison in read needs the held rows as complete as the
  // answer.
  return { rows: rows?.filter(isShown), isLate };
}

function NoSystem({ isLate }: { isLate: boolean }) {
  const { styles } = useModern();
  const { navigate } = useLifeNavigation();
  return (
    <View style={[styles.fill, styles.centred, { gap: 24, padding: 24, minHeight: 400 }]}>
      <LogoHalvio style={{ width: 174, color: 'white' }} />
      {isLate ? (
        <>
          <Text style={[styles.text, { textAlign: 'center' }]}>We can't find any device in your network.</Text>
          <Touch label="Account" onPress={() => navigate('LifeAccount')} style={styles.buttonSelected}>
            <Text style={styles.buttonText}>Go to Your Account</Text>
          </Touch>
        </>
      ) : (
        <View role="status" style={[styles.row, { gap: 8 }]}>
          <IconLoading style={styles.icon} />
          <Text style={styles.text}>Loading devices...</Text>
        </View>
      )}
    </View>
  );
}

/** All systems of the home, one card each. */
export function ScreenMain() {
  const { styles } = useModern();
  const { rows, isLate } = useMainList();
  // Holds both the system and the list, since cards of the same kind share their list objects: the
  // list alone would open it on all of them.
  const [open, setOpen] = useState<{ key: string; list: CardList }>();

  return (
    <View style={[styles.main, { width: undefined, flex: 1 }]}>
      <Headline />
      {!rows?.length ? (
        <NoSystem isLate={isLate} />
      ) : (
        <ScrollView
          showsVerticalScrollIndicator={false}
          refreshControl={<RefreshControl refreshing={false} onRefresh={() => void refresh(['AllLocal'])} />}
          contentContainerStyle={{ paddingBottom: 48 }}
        >
          {rows.map((row) => {
            const key = keyOf(row);
            return (
              <Boundary
                key={key}
                subject={row}
                instead={<Text style={[styles.note, { padding: 12 }]}>This system can't be shown.</Text>}
              >
                <Hardware
                  args={row}
                  open={open?.key === key ? open.list : undefined}
                  onToggle={(list) =>
                    setOpen((held) => (held?.list === list && held.key === key ? undefined : { key, list }))
                  }
                />
              </Boundary>
            );
          })}
        </ScrollView>
      )}
    </View>
  );
}
