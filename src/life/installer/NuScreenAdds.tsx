/*
 * Offers what can be added as a list of pictured lines, on two levels that share one route.
 * Without topics for the route's category it lists the categories; choosing one opens the same
 * route again with that category, and choosing a topic there goes on to the adding itself. The row
 * that came with the route is passed along at each of these steps, so a place chosen beforehand
 * isn't lost.
 */
import { useRoute } from '@react-navigation/native';
import type { ComponentType } from 'react';
import { Text } from 'react-native';
import { CategoryIcon } from '../../frames/lists/CategoryIcon';
import { PageScroll } from '../../frames/PageScroll';
import { ScreenFrame } from '../../frames/ScreenFrame';
import { IconRight, IconSpeaker, type LifeIconProps } from '../../icons/life';
import { topicOf, topicsOf } from '../../installer/topics';
import { categoryOf, listedCategories } from '../../kinds/categories';
import { IsWallController } from '../../platform/device';
import { type LifeRoutes, useLifeNavigation } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { Lines } from '../../widgets/Lines';
import { Touch } from '../../widgets/Touch';
import { productIcons } from './productIcons';

/**
 * The route can be opened without parameters; the empty object lets the callers destructure all
 * the same.
 */
const useParams = () => (useRoute().params as LifeRoutes['LifeAdds']) ?? {};

/** What can be added: first the categories, then what there is in one of them. */
export function NuScreenAdds() {
  const { category = '' } = useParams();
  return (
    <ScreenFrame title="Add New Device" subtitle={categoryOf(category)?.title}>
      {topicsOf(category) ? <Topics category={category} /> : <Categories />}
    </ScreenFrame>
  );
}

/** Speakers have a page of their own, and no category. */
const SPEAKERS = 'Speakers';

/**
 * Tells the registration route at which of its pages to begin.
 */
const HUB = { entrypage: 'HubInstall' } as const;

/** Wall controllers are added by signing in on them; radios are part of those. */
const isOffered = (key: string) => {
  // A hub can't be added from a wall controller, so the category is left out there.
  if (key === 'Bridge') return !IsWallController;
  return key !== 'Tablet' && key !== 'FMRadio';
};

function Categories() {
  const { navigate, push } = useLifeNavigation();
  const { args } = useParams();
  // A key with topics opens their list, the hub goes to its own registration, and anything else
  // ends on the page for unknown addresses.
  const open = (key: string) => {
    // The target is the route already shown. Pushing puts a second page on the stack, so the way
    // back leads from the topics to the categories.
    if (topicsOf(key)) push('LifeAdds', { category: key, args });
    else if (key === 'Bridge') navigate('LifeRegister', HUB);
    else navigate('Life404');
  };
  return (
    <Choice
      intro="Select the category of new device"
      lines={[
        ...listedCategories.filter(isOffered).map((key) => ({
          key,
          // A line hands its icon nothing but a style, so the category is bound in here.
          icon: ({ style }: LifeIconProps) => <CategoryIcon category={key} active style={style} />,
          label: categoryOf(key)?.title ?? key,
          onPress: () => open(key),
        })),
        { key: SPEAKERS, icon: IconSpeaker, label: SPEAKERS, onPress: () => open(SPEAKERS) },
      ]}
    />
  );
}

/**
 * Shown only for a category that has topics; the empty list further down merely satisfies the
 * type.
 */
function Topics({ category }: { category: string }) {
  const { navigate } = useLifeNavigation();
  const { args } = useParams();
  return (
    <Choice
      intro="What device would you wish to add?"
      lines={(topicsOf(category) ?? []).map((key) => ({
        key,
        icon: productIcons[key],
        label: topicOf(key).label,
        // The row becomes the preselected place on the page that adds the device.
        onPress: () => navigate('LifeAdd', { topic: key, args }),
      }))}
    />
  );
}

/**
 * What both levels have in common, so that one list can draw either.
 */
interface Line {
  key: string;
  /**
   * A component and not an element, because the list gives it size and colour.
   */
  icon: ComponentType<LifeIconProps>;
  label: string;
  onPress: () => void;
}

/**
 * Knows nothing of categories or topics: where a press leads is decided by the `onPress` of each
 * line.
 */
function Choice({ intro, lines }: { intro: string; lines: readonly Line[] }) {
  const { styles, constants } = useLife();
  return (
    <PageScroll>
      <Text style={[styles.value, { padding: constants.space.m, paddingTop: constants.space.l }]}>{intro}</Text>
      <Lines>
        {lines.map(({ key, icon: Icon, label, onPress }) => (
          <Touch key={key} label={label} onPress={onPress} style={styles.listRow}>
            <Icon style={[styles.main_categorylist_row_icon, { color: constants.secondaryTextColor }]} />
            <Text numberOfLines={2} style={styles.main_categorylist_row_devname}>
              {label}
            </Text>
            <IconRight style={styles.icon} />
          </Touch>
        ))}
      </Lines>
    </PageScroll>
  );
}
