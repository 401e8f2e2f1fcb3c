/*
 * Looks up a further page by the name in the route, picks its panel by the reported type of the
 * component, and shows it in the common frame once the row is read. Pages marked as an installer's
 * work are put behind HubGate.
 */
import { useRoute } from '@react-navigation/native';

import { usePanel } from '../../control/panel';
import { componentKey } from '../../data';
import { NoSuchPage } from '../../frames/NoSuchPage';
import { ControlPanelLoading } from '../../frames/panels/ControlPanelLoading';
import { ControlPanelUnknown } from '../../frames/panels/ControlPanelUnknown';
import { HubGate } from '../../frames/panels/ownPanels';
import { PanelHost } from '../../frames/panels/PanelHost';
import { subtitleOf } from '../../kinds';
import { component } from '../../protocol';
import type { LifeRoutes } from '../../state/navigation';
import { ComponentFrame } from './ComponentFrame';
import { type ExtraPage, extraPages } from './extraPages';

/** A further page of a component, such as a camera's records. */
export function NuScreenComponentExtra() {
  // The key joins address, page name and entrypage, so a change in any of them mounts a new host
  // and starts the page afresh.
  const { args = [], extra = '', entrypage } = useRoute().params as LifeRoutes['LifeComponentExtra'];
  const page = extraPages[extra];
  return (
    <PanelHost key={`${componentKey(args)} ${extra} ${entrypage}`} row={args} entrypage={entrypage}>
      <Extra page={page} />
    </PanelHost>
  );
}

function Extra({ page }: { page?: ExtraPage }) {
  const { row, reported, isRead, entrypage } = usePanel();
  // Two failures are told apart: a known page without a panel for this type gives NoSuchPage, an
  // unknown page name gives ControlPanelUnknown. FaultHistory for a Split ends in the first, as it
  // lists only Aircon.
  const Panel = page?.panels[component.read(reported).Type]?.() ?? (page ? NoSuchPage : ControlPanelUnknown);
  const { title = 'Unknown' } = page ?? {};
  // Making the element mounts nothing yet: that happens where it is placed below, after the row is
  // read.
  const panel = <Panel />;
  return (
    <ComponentFrame title={typeof title === 'string' ? title : title(row, entrypage)} subtitle={subtitleOf(reported)}>
      {!isRead && <ControlPanelLoading />}
      {isRead && (page?.isInstallers ? <HubGate row={row}>{panel}</HubGate> : panel)}
    </ComponentFrame>
  );
}
