/*
 * Finds the settings page that fits a component's reported row and kind, and shows it in the
 * common frame. Pages of systems and hubs go through HubGate, those of other components show as
 * soon as the row is read. Without a page, NoSuchPage shows at once and nothing waits for the
 * read.
 */
import { useRoute } from '@react-navigation/native';

import { nameOf, settingsOf } from '../../control/kind';
import { usePanel } from '../../control/panel';
import type { SettingsPage as Page } from '../../control/settings';
import { componentKey } from '../../data';
import { unknownSettings } from '../../devices/outputSettings';
import { useRoom } from '../../devices/useRoom';
import { NoSuchPage } from '../../frames/NoSuchPage';
import { ControlPanelLoading } from '../../frames/panels/ControlPanelLoading';
import { HubGate } from '../../frames/panels/ownPanels';
import { PanelHost } from '../../frames/panels/PanelHost';
import { subtitleOf, titleOf } from '../../kinds';
import { component, device, hub } from '../../protocol';
import type { LifeRoutes } from '../../state/navigation';
import { HubLine } from '../settings/PlaceLines';
import { SettingsPage } from '../settings/SettingsPage';
import { ComponentFrame } from './ComponentFrame';

/** What can be set of one component. */
export function NuScreenSetting() {
  const { args = [] } = useRoute().params as LifeRoutes['LifeSetting'];
  return (
    <PanelHost key={componentKey(args)} row={args}>
      <Settings />
    </PanelHost>
  );
}

/**
 * Copies the page without its head, place and sections, so that the rest, such as remove, stays.
 * The page itself must not be changed, since the same render also passes it whole to the gate.
 */
const onlyRemoval = (page: Page): Page => ({ ...page, head: [], hasPlace: false, sections: [] });

function Settings() {
  const { reported, isRead, kind } = usePanel();
  const { sub, Type } = component.read(reported);
  const room = useRoom();
  // A device may take another role meanwhile: then it has the settings of that one.
  const page = kind ? settingsOf(reported, kind) : sub === device.group ? unknownSettings : undefined;
  // True for kinds that are systems and for a hub's row, even one without a kind. HubGate then
  // also gets a version for guests, cut down by onlyRemoval, if the page's remove is meant for
  // them.
  const isOfHub = kind?.isSystem || sub === hub.group;
  // Keyed by type, so that a device that takes another role gets a newly mounted page, with no
  // state left from the old one. A hub's own page does without the HubLine.
  const settings = page && (
    <SettingsPage key={Type} page={page}>
      {sub !== hub.group && <HubLine />}
    </SettingsPage>
  );
  const name = nameOf(reported, kind);
  const title = titleOf(reported);
  // A function of a system has no name of its own: that of the system stands beneath.
  const about = title === name ? subtitleOf(reported) : title;
  return (
    <ComponentFrame title={name} subtitle={page?.hasPlace ? room.name : about}>
      {page && !isRead && <ControlPanelLoading />}
      {page && isRead && !isOfHub && settings}
      {page && isRead && isOfHub && (
        <HubGate row={reported} forGuests={page.remove?.isForGuests && <SettingsPage page={onlyRemoval(page)} />}>
          {settings}
        </HubGate>
      )}
      {!page && <NoSuchPage />}
    </ComponentFrame>
  );
}
