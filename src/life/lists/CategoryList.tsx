import { Text, View } from 'react-native';

import { useRows } from '../../data';
import { CategoryIcon } from '../../frames/lists/CategoryIcon';
import { PageScroll } from '../../frames/PageScroll';
import { IconGear, IconGift } from '../../icons/life';
import { categoryOf, checkListCategories, listedCategories } from '../../kinds/categories';
import { useLifeNavigation } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { Lines } from '../../widgets/Lines';
import { PageButton, Touch } from '../../widgets/Touch';

interface Props {
  siteid: string;
  /** "pindev" when something is looked for to be pinned to the home. */
  ctx?: string;
}

/** The categories that the site has something of, and after them the others. */
export function CategoryList({ siteid, ctx }: Props) {
  const { styles, constants } = useLife();
  const { navigate } = useLifeNavigation();
  const { rows = [], isRead: isLoaded } = useRows(['CategoryDevices', siteid, 'globaldevices']);
  const present = checkListCategories(rows);
  const isPinning = ctx === 'pindev';
  const offered = listedCategories.filter((key) => !(isPinning && categoryOf(key)?.staysOff));
  const ordered = [...offered.filter((key) => present.has(key)), ...offered.filter((key) => !present.has(key))];

  // Shown before, all would be grey, and change places under the finger.
  if (!isLoaded) return null;
  return (
    <PageScroll>
      {isPinning && (
        <Text style={[styles.value, { padding: constants.space.m }]}>
          Open a device and turn on its Pin: it then has a tile on the home screen.
        </Text>
      )}
      <Lines>
        {ordered.map((key) => {
          const title = categoryOf(key)?.title ?? '';
          const active = present.has(key);
          const End = active ? IconGear : IconGift;
          const dim = !active && { color: constants.secondaryTextColorDim };
          return (
            <Touch
              key={key}
              label={title}
              disabled={!active}
              onPress={() => navigate('LifeCategory', { category: key })}
              style={styles.listRow}
            >
              <View
                style={{
                  width: constants.space.xs,
                  height: '60%',
                  borderRadius: constants.space.xs / 2,
                  backgroundColor: active ? constants.activeInkColor : 'transparent',
                }}
              />
              <CategoryIcon category={key} active={active} />
              <Text style={[styles.main_categorylist_row_devname, dim]}>{title}</Text>
              <End style={[styles.icon, dim]} />
            </Touch>
          );
        })}
      </Lines>
      {!isPinning && <PageButton title="Add New Device" onPress={() => navigate('LifeAdds')} />}
    </PageScroll>
  );
}
