import { Text, View } from 'react-native';

import { nameOf } from '../../control/kind';
import { usePanel } from '../../control/panel';
import { componentKey, useFreshRows } from '../../data';
import { LineFrame, ValueText } from '../../frames/form/LineFrame';
import { PageScroll } from '../../frames/PageScroll';
import { kindOf, titleOf } from '../../kinds';
import { membersOf, type SystemList } from '../../kinds/systemLists';
import type { TypeCode } from '../../protocol';
import { useOpenComponent } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { ListHeading } from '../../widgets/ListHeading';

/** All that belongs to a system, each leading to its settings. */
export function MembersPage() {
  const { reported } = usePanel();
  return (
    <PageScroll>
      {membersOf[reported[6] as TypeCode]?.map((list) => (
        <Members key={list.title} list={list} />
      ))}
    </PageScroll>
  );
}

export function Members({ list: { title, query, empty, has, asKnown, adds } }: { list: SystemList }) {
  const { styles, constants } = useLife();
  const { reported } = usePanel();
  const open = useOpenComponent();
  const { rows = [], isRead: isLoaded } = useFreshRows(query(reported));
  const known = asKnown ? rows.map(asKnown) : rows;
  const there = known.filter((row) => (has?.(row) ?? true) && (kindOf(row)?.isThere?.(row) ?? true));
  return (
    <View>
      <ListHeading title={title} />
      {isLoaded && there.length === 0 && <Text style={[styles.note, { padding: constants.space.m }]}>{empty}</Text>}
      {there.map((row) => {
        const text = [titleOf(row), adds?.(row)].filter(Boolean).join(', ');
        return (
          <LineFrame
            key={componentKey(row)}
            title={nameOf(row, kindOf(row))}
            says={text}
            onPress={() => open(row, true)}
          >
            <ValueText text={text} />
          </LineFrame>
        );
      })}
    </View>
  );
}
