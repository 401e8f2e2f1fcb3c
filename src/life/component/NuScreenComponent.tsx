/*
 * Takes the component's address from the route, puts a PanelHost around it, and picks the control
 * panel to show in the common frame. The type in the address is kept as openedType and compared
 * with the reported one, so that the page can go to the overview when they differ. Until the row
 * is read, a loading panel stands in for the chosen one.
 */
import { useRoute } from '@react-navigation/native';

import { firstUnitName } from '../../climate/acUnitSettings/general';
import { useVirtualVrfName } from '../../climate/firstUnit';
import { settingsOf } from '../../control/kind';
import { usePanel } from '../../control/panel';
import { componentKey, useWhileShown } from '../../data';
import { NoSuchPage } from '../../frames/NoSuchPage';
import { ControlPanelLoading } from '../../frames/panels/ControlPanelLoading';
import { ControlPanelUnknown } from '../../frames/panels/ControlPanelUnknown';
import { PanelHost } from '../../frames/panels/PanelHost';
import { subtitleOf, titleOf } from '../../kinds';
import { lookOf } from '../../looks';
import { component } from '../../protocol';
import { goToOverview, type LifeRoutes, useLifeNavigation, useOpenComponent } from '../../state/navigation';
import { ComponentFrame } from './ComponentFrame';
import { controlPanels } from './controlPanels';
import { RenameTitle } from './RenameTitle';

/** One component, full screen: its control panel under a header with its name. */
export function NuScreenComponent() {
  // The key below makes React mount a new host when the address changes, so no state of one
  // component's panel carries over to the next.
  const { args = [], draft, entrypage } = useRoute().params as LifeRoutes['LifeComponent'];
  return (
    <PanelHost key={componentKey(args)} row={args} draft={draft} entrypage={entrypage}>
      <ComponentPage openedType={component.read(args).Type} />
    </PanelHost>
  );
}

/** An address may get a component of another kind, for which the open panel is the wrong one. */
function useLeaveWhenReplaced(openedType: string, type: string) {
  const { canGoBack } = useLifeNavigation();
  // Both types must be known, as an empty one proves no replacement. Opened as CL5 and now
  // reported as CACD, the page leaves; it stays if there is nothing to go back to.
  useWhileShown(() => {
    if (openedType && type && type !== openedType && canGoBack()) goToOverview();
  }, type);
}

function ComponentPage({ openedType }: { openedType: string }) {
  const open = useOpenComponent();
  const { reported, isRead, kind } = usePanel();
  // When there is such a name it takes the place of the subtitle, and the title then renames
  // through firstUnitName instead of the page's own name line.
  const vrfName = useVirtualVrfName(reported);
  const type = component.read(reported).Type;
  useLeaveWhenReplaced(openedType, type);

  // A known kind that has no panel gives NoSuchPage; a row without a known kind gives
  // ControlPanelUnknown.
  const WithoutPanel = kind ? NoSuchPage : ControlPanelUnknown;
  const { panel, status: Status } = lookOf(reported) ?? {};
  const settings = settingsOf(reported, kind);
  // The call only fetches the component. It is rendered as an element further down, so its hooks
  // belong to it and not to this page.
  const ShownPanel = panel ? controlPanels[panel]() : WithoutPanel;
  const Panel = isRead ? ShownPanel : ControlPanelLoading;
  return (
    <ComponentFrame
      title={titleOf(reported)}
      subtitle={vrfName ?? subtitleOf(reported)}
      titleField={
        isRead && settings && <RenameTitle page={settings} line={vrfName === undefined ? undefined : firstUnitName} />
      }
      status={isRead && Status && <Status row={reported} />}
      action={settings && { icon: 'settings', onPress: () => open(reported, true) }}
    >
      <Panel />
    </ComponentFrame>
  );
}
