import type { ReactNode } from 'react';
import { View } from 'react-native';
import { usePanel } from '../../control/panel';
import { useShownValue } from '../../control/shownValue';
import { useLife } from '../../theme/LifeTheme';
import { panelSizes } from '../../theme/panelSizes';
import { PanelFrame } from './PanelFrame';
import { SelectTile, type Tab } from './SelectTile';

interface Props {
  tabs: readonly Tab[];
  /** False: the page is chosen by other means. */
  hasTiles?: boolean;
  /** Shown in place of the pages. */
  idle?: ReactNode;
  /** Nothing can be set now: a pressed tile asks first, and opens when this resolves to true. */
  wake?: () => Promise<boolean>;
  /** At the left end of the head row. */
  head?: ReactNode;
  /** A line between page and tiles; it may depend on which page is open. */
  note?: ReactNode | ((page?: string) => ReactNode);
  /** `ActionButton`s. */
  actions: ReactNode;
  hasPin?: boolean;
  /** When it changes, the first page is shown again. */
  subject?: string;
}

/** A control panel with a tile for each thing that can be set: the chosen one's page stands above, or beside, them. */
export function TilePanel({ tabs, hasTiles = true, idle, wake, head, note, actions, hasPin, subject }: Props) {
  const { styles, constants } = useLife();
  const [chosen, setChosen] = useShownValue(usePanel().entrypage ?? '', subject);
  const { isWide, space } = constants;
  const pages = tabs.filter((tab) => tab.page && !tab.ask);
  const open = pages.find((tab) => tab.name === chosen) ?? pages[0];
  const isIdle = (tab: Tab) => !!(wake ?? tab.ask);
  const isTablist = !tabs.some(isIdle);

  const press = async ({ name, ask }: Tab) => {
    if (ask) ask();
    else if (!wake || (await wake())) setChosen(name);
  };

  const { width } = styles.main_controlpanel_wheelrow;
  const page = (
    <View style={[styles.centred, { width, minHeight: styles.main_controlpanel_wheel.height }]}>
      {idle || open?.page}
    </View>
  );
  const line = typeof note === 'function' ? note(open?.name) : note;
  const tiles = hasTiles && (
    <View
      role={isTablist ? 'tablist' : 'group'}
      aria-label="Settings"
      style={isWide ? { gap: space.s } : styles.main_controlpanel_selectrow}
    >
      {tabs.map((tab) => (
        <SelectTile
          key={tab.name}
          tab={tab}
          isOpen={tab === open}
          isIdle={isIdle(tab)}
          isInTablist={isTablist}
          onPress={() => void press(tab)}
        />
      ))}
    </View>
  );

  if (isWide) {
    const { isLow } = panelSizes(constants);
    const between = isLow
      ? { gap: space.l, paddingHorizontal: space.l }
      : { gap: space.xl * 2, paddingHorizontal: space.xl };
    const buttons = <View style={styles.option_row}>{actions}</View>;
    return (
      <PanelFrame head={head} hasPin={hasPin}>
        <View style={[styles.row, between, { maxWidth: '100%' }]}>
          <View style={{ alignItems: 'center' }}>
            {page}
            {isLow && buttons}
          </View>
          <View style={{ flexShrink: 1, width: isLow ? width * 0.8 : width, gap: space.l }}>
            {line}
            {tiles}
            {!isLow && buttons}
          </View>
        </View>
      </PanelFrame>
    );
  }
  return (
    <PanelFrame head={head} hasPin={hasPin} actions={actions}>
      {page}
      {line}
      {tiles}
    </PanelFrame>
  );
}
