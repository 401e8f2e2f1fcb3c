import { useRef } from 'react';
import { Text, View } from 'react-native';

import { useRows } from '../../data';
import { site } from '../../protocol';
import { useApp } from '../../state/app';
import { useSite } from '../../state/site';
import { useOlder } from '../../theme/older';
import { others, pinned } from '../lists/home';
import type { CardList, OpenedList } from '../lists/list';
import { ButtonTile } from './ButtonTile';
import { CardRows } from './CardRows';

const buttons = [
  { button: { face: 'pinned' }, list: pinned },
  { button: { face: 'others' }, list: others },
] as const;

interface Props {
  open: OpenedList | undefined;
  onToggle: (list: OpenedList) => void;
  onOpened: (card: View | null) => void;
}

/** Read once: what is pinned or added meanwhile brings it anew. Undefined until it is known. */
function useHasRows({ query, useMore }: CardList, siteid: string): boolean | undefined {
  const answer = useRows(siteid ? query([siteid]) : []);
  const { rows, isSilent } = useMore?.(answer, [siteid]) ?? answer;
  return rows || isSilent || !siteid ? !!rows?.length : undefined;
}

/** The location, or all hubs in reach of who isn't signed in: for what has no place on the card of a system. Without any there is no card. */
export function HomeCard({ open, onToggle, onOpened }: Props) {
  const { styles } = useOlder();
  const self = useRef<View>(null);
  const siteid = useApp((app) => app.selectedsiteid);
  const location = useSite(siteid);
  const [what, name] = location ? ['Location', site.read(location).name || 'Home'] : ['Home', 'Other Devices'];
  const there = [useHasRows(pinned, siteid), useHasRows(others, siteid)];
  const offered = buttons.filter((_, place) => there[place]);
  const isOffered = offered.length > 0;
  // Its place is kept until then: the cards below must not move away under a finger.
  if (!isOffered && !there.includes(undefined)) return null;
  // Without its button nobody could close it.
  const shown = offered.find(({ list }) => list === open)?.list;
  return (
    <View ref={self} role="group" aria-label={`${what} ${name}`}>
      <View style={styles.main_hardware_header}>
        <Text style={styles.note}>{what}</Text>
        <Text role="heading" aria-level={2} style={styles.strong}>
          {name}
        </Text>
      </View>
      <View style={{ flexDirection: 'row' }}>
        {!isOffered && <View style={styles.main_hardware_iconComponent} />}
        {offered.map(({ button, list }) => (
          <ButtonTile
            key={button.face}
            button={button}
            text={list.title}
            aria-expanded={list === open}
            onPress={() => onToggle(list)}
          />
        ))}
      </View>
      {shown && <CardRows key={shown.title} list={shown} row={[siteid]} onRead={() => onOpened(self.current)} />}
    </View>
  );
}
