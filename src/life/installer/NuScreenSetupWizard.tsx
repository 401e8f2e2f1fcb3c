/*
 * Walks an installer through the setup of an AC system, page by page. The wizard hook holds the
 * current page, the plan, the system and the moves between pages; this screen picks the component
 * for the page and adds the header, the progress line and the guard against leaving. Some pages
 * can do without a plan, the others wait until plan and system are there. The header's arrow
 * leaves the wizard, while the guard sends the system's way back through the pages.
 */
import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { useLeaveGuard } from '../../control/useLeaveGuard';
import { StepProgress, StepsInPlace } from '../../frames/form/StepBody';
import { StepHeader } from '../../frames/form/StepHeader';
import { HubGate } from '../../frames/panels/ownPanels';
import { Frame } from '../../frames/ScreenFrame';
import { useWayBack } from '../../frames/useWayBack';
import { IconQrcode } from '../../icons/life';
import { type PageName, pagesOf, placeIn } from '../../installer/wizard/pages';
import { unitsOf, zonesOf } from '../../installer/wizard/plan';
import { useWizard, type Wizard } from '../../installer/wizard/useWizard';
import type { LifeRoutes } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { ModalChoice } from '../../widgets/choices';
import { Touch } from '../../widgets/Touch';
import { SystemAwaited } from './SystemAwaited';
import { firstPages, readyPages } from './wizard/pages';
import type { PageProps } from './wizard/props';

/** Leads an installer from a new AC system to a working one. */
export function NuScreenSetupWizard() {
  const { args = [] } = useRoute().params as LifeRoutes['LifeWizard'];
  const wizard = useWizard(args);
  const { page, back, goTo } = wizard;

  // The system's own way back leads through the pages, too. While a system is written there is none.
  const before = page === 'Start' ? 'Quick' : back;
  // Does nothing while the system is written, even if there is a page before.
  const stepBack = () => {
    if (before && !wizard.isWriting) goTo(before);
  };
  // During writing the handler is passed even without a page before: it then does nothing, which
  // holds the user here. Only when neither applies is the way back left to the navigation.
  useLeaveGuard(wizard.isUnsaved, before || wizard.isWriting ? stepBack : undefined);

  const scan = { label: 'Rapid Setup', icon: <IconQrcode />, size: 28, onPress: () => goTo('QRCamera') };
  return (
    <Frame
      header={<StepHeader title="Wizard" back={useWayBack(true)} shortcut={page === 'Start' ? scan : undefined} />}
      navi={{ fromwizardsys: args }}
    >
      <HubGate row={args}>
        <Progress {...wizard} />
        <StepsInPlace>
          <Page row={args} wizard={wizard} />
        </StepsInPlace>
      </HubGate>
    </Frame>
  );
}

function Page({ row, wizard }: PageProps) {
  const { page, plan, system, back, goTo, goOn } = wizard;
  // A page name may carry more after a comma: "Zone,1" is drawn by the component for "Zone", which
  // reads the rest from the full name.
  const [kind = ''] = page.split(',');
  const First = firstPages[kind];
  const Ready = readyPages[kind];
  // These pages come before the check for plan and system, because they must work without them.
  if (First) return <First row={row} wizard={wizard} />;
  if (!Ready || !plan || !system) return <SystemAwaited {...wizard} />;
  // Without a page before there is no `back` at all, rather than one that does nothing.
  const steps = { next: { title: 'Next', run: goOn }, back: back && (() => goTo(back)) };
  // Keyed by the full name, so two pages of one kind, such as two zones, don't share what was
  // typed.
  return <Ready key={page} row={row} wizard={wizard} page={page} ready={{ plan, system }} steps={steps} />;
}

/**
 * Pages that are missing here are named after their zone or unit.
 */
const titles: Readonly<Record<string, string>> = {
  Start: 'Name',
  Brand: 'Brand',
  VRF: 'VRF System',
  Climate: 'Climate Settings',
};

/** How far the installer is. A press leads back to what has been done. */
function Progress({ page, plan, system, goTo }: Wizard) {
  const { space, touch } = useLife().constants;
  const [isOpen, setOpen] = useState(false);
  if (!plan || !system) return null;
  const pages = pagesOf(plan, system);
  // A page outside the plan's sequence has place -1 and shows no progress.
  const place = pages.indexOf(page);
  if (place < 0) return null;
  // Zones are recognised by their prefix first, then come the fixed titles; what is left is looked
  // up among the units by its index.
  const titleOf = (name: PageName) => {
    const index = placeIn(name);
    if (name.startsWith('Zone')) return zonesOf(plan, system)[index]?.name ?? '';
    return titles[name] ?? unitsOf(plan, system)[index]?.name ?? '';
  };
  // On the fourth of nine pages the label reads "Step 4 of 9, go back" and the choice offers the
  // first three. On the first page there is nothing to go back to, so the line is disabled.
  return (
    <>
      <Touch
        label={`Step ${place + 1} of ${pages.length}${place > 0 ? ', go back' : ''}`}
        disabled={place === 0}
        onPress={() => setOpen(true)}
        // The line is thin: a finger may hit the header's edge.
        style={{ justifyContent: 'flex-end', minHeight: touch, marginTop: 2 * space.s + space.xs - touch }}
      >
        <StepProgress place={place} count={pages.length} />
      </Touch>
      <ModalChoice
        title="Go Back To"
        visible={isOpen}
        setVisible={setOpen}
        choices={pages.slice(0, place).map((name) => [titleOf(name), name] as const)}
        onChoose={(name) => {
          // The choice doesn't close by the move itself, since this component stays mounted while
          // the pages change.
          setOpen(false);
          goTo(name);
        }}
      />
    </>
  );
}
