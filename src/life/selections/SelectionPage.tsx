import { useRef, useState } from 'react';
import { type LayoutChangeEvent, type ScrollView, Text, View } from 'react-native';

import { useSelection } from '../../control/useSelection';
import { HelpLink } from '../../frames/form/HelpLink';
import { PageScroll } from '../../frames/PageScroll';
import { IconLoading } from '../../icons/life';
import { OptionLine } from '../../looks/OptionLine';
import type { Selection } from '../../state/selection';
import { useLife } from '../../theme/LifeTheme';
import { ListHeading } from '../../widgets/ListHeading';
import { PageButton } from '../../widgets/Touch';

/** The values that one setting can have, the present one ticked. */
export function SelectionPage({ selection }: { selection: Selection<unknown> }) {
  const { styles, constants } = useLife();
  const { options, isLoading, isTicked, choose, button, isDone, press } = useSelection(selection);
  const { intro, help } = selection.choice;
  const { space, devHeight } = constants;

  const page = useRef<ScrollView>(null);
  const [present] = useState(() => options.findIndex(isTicked));
  /** What is set may stand far down. */
  const showPresent = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    page.current?.scrollTo({ y: layout.y - devHeight / 3, animated: false });
  return (
    <View style={styles.fill}>
      <PageScroll ref={page}>
        <Text style={[styles.value, { padding: space.m, paddingTop: space.xl }]}>{intro}</Text>
        <View role="radiogroup" aria-label={selection.title}>
          {options.map((option, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: several may stand for one value, and they never change places
            <View key={index} onLayout={index === present ? showPresent : undefined}>
              {option.heading && option.heading !== options[index - 1]?.heading && (
                <ListHeading title={option.heading} />
              )}
              <OptionLine option={option} isTicked={isTicked(option)} onPress={() => choose(option)} />
            </View>
          ))}
        </View>
        {isLoading && <IconLoading style={[styles.icon, { alignSelf: 'center', margin: space.l }]} />}
        {!isLoading && options.length === 0 && (
          <Text style={[styles.value, { padding: space.m }]}>There is nothing to choose from.</Text>
        )}
      </PageScroll>
      {button && <PageButton title={button} loading={isDone} onPress={press} />}
      {help && <HelpLink {...help} />}
    </View>
  );
}
