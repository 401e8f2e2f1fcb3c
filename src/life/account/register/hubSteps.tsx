/** From a hub in its box to one that belongs to the account. */
import { type ComponentProps, useRef, useState } from 'react';
import { type ScrollView, View } from 'react-native';

import { type FoundHub, ownHubs, saysOf } from '../../../account/foundHubs';
import { messages } from '../../../account/messages';
import { useDefaultUser } from '../../../account/useDefaultUser';
import { useHubLink } from '../../../account/useHubLink';
import { useHubSearch } from '../../../account/useHubSearch';
import { brand } from '../../../brand/brand';
import { showSheet } from '../../../control/sheetMessages';
import { useBusy } from '../../../control/useBusy';
import { getSiteList } from '../../../data';
import { IconHomeInvitation, IconHub, IconLoading, IconPower, IconRouter } from '../../../icons/life';
import { useApp } from '../../../state/app';
import { handOver, useHandedOver } from '../../../state/handovers';
import { goHome, openDiagnosis, resetTo, useLifeNavigation } from '../../../state/navigation';
import { useLife } from '../../../theme/LifeTheme';
import { RichCheckbox } from '../../../widgets/RichCheckbox';
import { FormLocalHubLinkSelector } from './FormLocalHubLinkSelector';
import { StepPage } from './StepPage';
import { StepPicture } from './StepPicture';
import { useStep } from './steps';

/** A home shows only hubs that stand in a location: a new one, or one that is to take them. */
const openLocation = (siteid?: string) => resetTo({ name: 'LifeHome' }, { name: 'LifeSite', params: { siteid } });

/**
 * A hook, since it calls useStep: steps have to call it on every render and not within a
 * condition.
 */
function useSkip() {
  const { goTo } = useStep();
  return { title: "Skip, I'll link it later", run: () => goTo('HubLinkLater') };
}

/**
 * Whatever isn't title or text goes on to StepPicture unchanged.
 */
interface InstructionProps extends ComponentProps<typeof StepPicture> {
  title: string;
  text: string;
}

/** A step that only says what to do. */
function Instruction({ title, text, ...picture }: InstructionProps) {
  const { goOn } = useStep();
  return (
    <StepPage
      title={title}
      text={text}
      picture={<StepPicture {...picture} />}
      next={{ title: 'Continue', run: goOn }}
      others={[useSkip()]}
    />
  );
}

export const HubInstall = () => (
  <Instruction
    title={`Plug in your ${brand.brandName} Hub`}
    text="Put the hub in a dry place with good reception, and connect it to power."
    icons={[IconPower, IconHub]}
  />
);

export const HubConnect = () => (
  <Instruction
    title="Connect it to your network"
    text="Connect the hub to the network of your home. This device must be in the same network to find it."
    icons={[IconRouter, IconHub]}
  />
);

/**
 * The tick is the person's own word; nothing here asks the hub. It lives in this page alone and
 * decides what the main button does: before it, the button only scrolls, and after it, the search
 * opens.
 */
export function HubCheck() {
  const { constants } = useLife();
  const { goOn } = useStep();
  const [isLit, setLit] = useState(false);
  // Handed to the page, which scrolls, and used by the button. On a small screen the checkbox may
  // lie below the edge, and scrolling to the end brings it into view.
  const scroller = useRef<ScrollView>(null);
  return (
    <StepPage
      title="Check the global LED"
      text="It lights up on the hub as soon as the hub has reached the internet. That may take two minutes."
      picture={<StepPicture icons={[IconHub]} light={constants.successColor} />}
      next={
        isLit
          ? { title: 'Scan for Hub', run: goOn }
          : { title: 'Check Global LED', run: () => scroller.current?.scrollToEnd(), isDimmed: true }
      }
      others={[useSkip()]}
      scroller={scroller}
    >
      <View style={{ alignItems: 'center', padding: 10 }}>
        <RichCheckbox title="The global LED is on" value={isLit} onChange={() => setLit(!isLit)} />
      </View>
    </StepPage>
  );
}

/**
 * One text for each state that useHubSearch reports. HubScan looks them up by that state, so a new
 * one needs an entry here.
 */
const searchSays = {
  searching: 'This takes a few seconds once the hub is connected. This device must be in the same network.',
  missing:
    'No hub has been found yet. Check that it has power, and that this device is in the same network. We keep looking …',
  asking: 'A hub was found. We are checking whether it can be linked …',
  unanswered: "A hub was found, but the internet can't be reached. We keep trying …",
};

/**
 * Searches as long as it is open and leaves by itself once hubs are found. The diagnosis is
 * offered only when the search has found nothing or gets no answer, not while it is still under
 * way.
 */
export function HubScan() {
  const { styles } = useLife();
  const { goTo, turnInto } = useStep();
  // Replacing this page makes back lead from the hubs to the LED check and not into another
  // search. The hubs themselves aren't put in the route: handOver gives something to pass along,
  // and HubLink gets them back for it with useHandedOver.
  const search = useHubSearch((found) => turnInto('HubLink', { found: handOver(found) }));
  // The sheet isn't awaited, so the next page opens beneath it at once.
  const cancel = () => {
    void showSheet(...messages.scanStopped);
    goTo('HubLinkLater');
  };
  return (
    <StepPage
      title="Looking for your hub"
      text={searchSays[search]}
      picture={<StepPicture icons={[IconHub]} />}
      next={search === 'missing' || search === 'unanswered' ? { title: 'Diagnosis', run: openDiagnosis } : undefined}
      others={[{ title: 'Cancel', run: cancel }]}
    >
      <View role="status" aria-label="Searching" style={styles.centred}>
        <IconLoading style={styles.icon_large} />
      </View>
    </StepPage>
  );
}

const OFFLINE = 'This hub is offline.\n\nPlease check that its global LED is on, and search again.';
const PREOWNED = 'This hub is linked to another account.\n\nIts owner can invite you, or let you in when you ask.';

/**
 * Lists the hubs that were found and links the chosen ones. Ready hubs are toggled, and the others
 * explain on a press why they can't be linked. The buttons follow from the list: linking if a hub
 * is ready, else a way on and a new search.
 */
export function HubLink() {
  const step = useStep();
  const skip = useSkip();
  // If nothing was handed over, the list is empty and the page reads "No hub to link", with a new
  // search on offer.
  const found = useHandedOver(step.found) ?? [];
  // Runs after linking. A hub that is already taken into a location leads home; otherwise the
  // location opens, because a home doesn't show the hub before it stands in one.
  const { hubs, chosen, toggle, isLinking, link } = useHubLink(found, ({ siteid, isTaken }) =>
    isTaken ? goHome() : openLocation(siteid),
  );
  const { push } = useLifeNavigation();
  // Called only for hubs that aren't ready. An offline hub gets just the advice; any other state
  // counts as belonging to another account, and agreeing to ask the owner opens the page for it
  // with the hub's uid.
  const explain = async ({ uid, state }: FoundHub) => {
    if (state === 'Offline') return showSheet('info', OFFLINE, 'hub');
    if (await showSheet('info', PREOWNED, 'hub', 'Ask the Owner')) push('LifeAccount', { entrypage: 'System', uid });
  };
  // One ready hub is enough: with one ready and two offline, the page still offers Link, which
  // stays off until something is chosen.
  const canLink = hubs.some(({ state }) => state === 'Ready');
  // Nothing is left to list, yet hubs of this account were among those found. Then the way on is
  // home, as a diagnosis would have nothing to look for.
  const hasAll = hubs.length === 0 && ownHubs(found).length > 0;
  // Used only when no hub can be linked.
  const wayOn = hasAll
    ? { title: 'Continue', run: goHome }
    : { title: 'Diagnosis', run: () => resetTo({ name: 'LifeAccount', params: { entrypage: 'Diagnosis' } }) };
  return (
    <StepPage
      title={canLink ? 'Link your hub' : 'No hub to link'}
      text={saysOf(found)}
      next={canLink ? { title: 'Link', run: link, isOff: chosen.length === 0 } : wayOn}
      waitsFor={isLinking ? 'Linking your hub …' : undefined}
      others={canLink ? [skip] : [{ title: 'Search Again', run: () => step.turnInto('HubScan') }, skip]}
    >
      {hubs.map((hub) => (
        <FormLocalHubLinkSelector
          key={hub.uid}
          devuid={hub.uid}
          devtitle={hub.says}
          devtyp={hub.state}
          isSelected={chosen.includes(hub.uid)}
          onSelect={() => (hub.state === 'Ready' ? toggle(hub.uid) : explain(hub))}
        />
      ))}
    </StepPage>
  );
}

/**
 * The hint depends on where the person stands: with a home, the menu has the entry; without one,
 * the home page offers the link itself.
 */
export function HubLinkLater() {
  const { logout } = useDefaultUser();
  const hasMenu = useApp((app) => app.standing === 'home');
  const where = hasMenu
    ? 'open the menu, choose Account and then Link A New System'
    : 'the home page offers it as long as there is none';
  return (
    <StepPage
      title="Link your hub later"
      text={`You can link your ${brand.brandName} Hub whenever you like: ${where}.`}
      picture={<StepPicture icons={[IconHub]} />}
      next={{ title: 'OK, I understand.', run: goHome }}
      others={[{ title: 'Log Out', run: logout }]}
    />
  );
}

/** The owner of a hub shares it with this account. */
export function HubInvitation() {
  // The invitation is a pair of uid and name. The defaults cover a missing pair as well as a
  // missing part, so the texts never read "undefined".
  const { invitation: [uid = '', name = ''] = [] } = useStep();
  const { acceptLinkInvitation } = useDefaultUser(showSheet);
  const [isBusy, during] = useBusy();

  // The list of sites is fetched anew only after a yes, and before this resolves, so that the
  // location opened next can already know the system. As one promise, both calls share one waiting
  // text.
  async function join(): Promise<boolean> {
    const isAccepted = await acceptLinkInvitation(uid);
    if (isAccepted) await getSiteList();
    return isAccepted;
  }
  // On a no the page stays, and Accept can be tried again. On a yes the sheet is awaited first,
  // and the location opens once it is closed.
  async function accept() {
    if (!(await during(join()))) return showSheet(...messages.unanswered);
    await showSheet('success', `You can use ${name || uid} now.`, 'hub');
    openLocation();
  }
  return (
    <StepPage
      title="You are invited"
      text={`The owner of ${name || 'a system'} would like to share it with you.\n\nHub: ${uid}`}
      picture={<StepPicture icons={[IconHomeInvitation]} />}
      next={{ title: 'Accept', run: accept }}
      waitsFor={isBusy ? 'Accepting the invitation …' : undefined}
      others={[{ title: 'Not now', run: goHome }]}
    />
  );
}
