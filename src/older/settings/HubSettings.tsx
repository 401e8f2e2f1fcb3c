import { useState } from 'react';
import { ScrollView, View } from 'react-native';

import { useAppConfigs } from '../../account/useAppConfigs';
import { nameOf, settingsOf } from '../../control/kind';
import { usePanel } from '../../control/panel';
import { partOf } from '../../control/settings';
import { useShownValue } from '../../control/shownValue';
import { useBusy } from '../../control/useBusy';
import { useRows, useWhileShown } from '../../data';
import { hubAt, hubKind } from '../../devices/hub';
import { LineFrame } from '../../frames/form/LineFrame';
import { ControlPanelLoading } from '../../frames/panels/ControlPanelLoading';
import { PanelHost } from '../../frames/panels/PanelHost';
import { ScreenFrame } from '../../frames/ScreenFrame';
import { IconSearch } from '../../icons/life';
import { DEVICE_TYPE } from '../../platform/device';
import { component, entertainmentSystem, keyOf, type Row, securitySystem, settingsSystem } from '../../protocol';
import { useSiteOf } from '../../state/site';
import { TabRow } from '../../widgets/ChoiceRow';
import { EmptyPage } from '../../widgets/EmptyPage';
import { RichSwitch } from '../../widgets/RichSwitch';
import { PageButton } from '../../widgets/Touch';
import { hasSystem } from '../edition';
import { CallSettings, Members, SettingsPage } from '../sharedParts';
import { inOrder, isShown, type Page, type System, show, systemOf, textOf } from './systems';

interface HideProps {
  row: Row;
  onChange: () => Promise<void>;
}

function HideLine({ row, onChange }: HideProps) {
  const [isBusy, during] = useBusy();
  const title = row[1] === entertainmentSystem.group ? 'Hide Entertainment' : 'Hide System in App';
  const [isHidden, hide] = useShownValue(!isShown(row));
  const toggle = async () => {
    hide(!isHidden);
    if (!(await show(row, isHidden))) hide(isHidden);
    await onChange();
  };
  return (
    <LineFrame title={title}>
      <RichSwitch label={title} value={isHidden} loading={isBusy} onChange={() => void during(toggle())} />
    </LineFrame>
  );
}

/** What of the panel's component stands on one page, and beneath it what belongs there. */
function PageBody({ page, hideLine }: { page: Pick<Page, 'parts' | 'lists' | 'add'>; hideLine?: HideProps }) {
  const { reported, isRead, isMissing, kind } = usePanel();
  const { parts, lists = [], add } = page;
  if (isMissing)
    return <EmptyPage icon={<IconSearch />} text="This system can't be found. It may have been removed." />;
  if (!isRead) return <ControlPanelLoading />;
  const own = parts && settingsOf(reported, kind);
  const { sub } = component.read(reported);
  const members = lists.map((list) => <Members key={list.title} list={list} />);
  return (
    <SettingsPage
      page={own ? partOf(own, parts === 'all' ? undefined : parts) : { head: [] }}
      above={parts === 'all' ? undefined : members}
    >
      {parts === 'all' && members}
      {add && <PageButton title="Add Device" onPress={() => add(reported)} />}
      {hideLine && sub === securitySystem.group && DEVICE_TYPE === 'android' && <CallSettings />}
      {hideLine && <HideLine {...hideLine} />}
    </SettingsPage>
  );
}

/** The pages of one system. */
function SystemPages({ row, system, onChange }: HideProps & { system: System }) {
  const [chosen, choose] = useState<Page['key']>('system');
  const pages = system.pages.filter((page, index) => index === 0 || (isShown(row) && (page.if?.(row) ?? true)));
  const page = pages.find(({ key }) => key === chosen) ?? pages[0];
  const isFirst = page === pages[0];
  const hideLine = { row, onChange };
  return (
    <View style={{ flex: 1 }}>
      {pages.length > 1 && (
        <TabRow
          label={system.name}
          choices={pages.map(({ key, title }) => [key, textOf(title, row)])}
          chosen={page?.key ?? chosen}
          onChoose={choose}
        />
      )}
      {page && isShown(row) && row[1] !== entertainmentSystem.group ? (
        <PanelHost row={component.write({ Type: system.type }, row.slice(0, 4))}>
          <PageBody key={page.key} page={page} hideLine={isFirst ? hideLine : undefined} />
        </PanelHost>
      ) : (
        <ScrollView>
          <HideLine {...hideLine} />
        </ScrollView>
      )}
    </View>
  );
}

/** The key of the hub itself, beside those of its systems. */
const HUB = 'hub';

interface Props {
  uid: string;
  /** All of it can be set up, and not only some of its systems. */
  isWhole: boolean;
  /** The group of the one that people have come for: with it the page begins where it doesn't with the hub. */
  first?: string;
  /** The settings of the hub's systems. */
  rows: readonly Row[];
  onChange: () => Promise<void>;
}

/** All that can be set of one hub: a tab for each of its systems. */
export function HubSettings({ uid, isWhole, first, rows, onChange }: Props) {
  const siteid = useSiteOf([uid]);
  const { homeName, loadAppConfigs } = useAppConfigs();
  useWhileShown(() => void loadAppConfigs());
  const { rows: [hub = []] = [] } = useRows(['GetDevKV', uid, '35', '0', '0']);
  const [chosen, choose] = useState(HUB);
  const tabs = inOrder(rows).flatMap((row) => {
    const system = hasSystem(settingsSystem.read(row).sub, homeName) ? systemOf(row) : undefined;
    return system ? [{ key: keyOf(row), title: textOf(system.tab, row), system, row }] : [];
  });
  const open =
    tabs.find(({ key }) => key === chosen) ??
    (isWhole ? undefined : (tabs.find(({ system }) => system.group === first) ?? tabs[0]));
  return (
    <ScreenFrame title="Settings" subtitle={hub.length > 0 ? nameOf(hub, hubKind) : uid}>
      <TabRow
        label="Systems"
        choices={[...(isWhole ? [{ key: HUB, title: 'GENERAL' }] : []), ...tabs].map(({ key, title }) => [key, title])}
        chosen={open?.key ?? HUB}
        onChoose={choose}
      />
      {open ? (
        <SystemPages key={open.key} row={open.row} system={open.system} onChange={onChange} />
      ) : (
        <PanelHost row={hubAt(uid, siteid)}>
          <PageBody page={{ parts: 'all' }} />
        </PanelHost>
      )}
    </ScreenFrame>
  );
}
