/** The order of the steps. Each is a page of its own: back leads to the one before, in a browser too. */
import { StackActions, useNavigation, useRoute } from '@react-navigation/native';

import { type LifeRoutes, type RegisterStep, useLifeNavigation } from '../../../state/navigation';

/**
 * A chapter is what the progress counts. The steps aside form chapters of their own, so they show
 * no progress and leave the count of the main way at five.
 */
const chapters = [
  {
    title: 'Register Account',
    steps: ['AccountBasic', 'AccountType', 'AccountInfo', 'AccountTerms', 'AccountVerify'],
  },
  { title: 'Link Device To Account', steps: ['HubInstall', 'HubConnect', 'HubCheck', 'HubScan', 'HubLink'] },
  /** Steps aside. */
  { title: 'Link Device To Account', steps: ['HubLinkLater'] },
  { title: 'Link Device To Account', steps: ['HubInvitation'] },
] as const satisfies readonly { title: string; steps: readonly RegisterStep[] }[];

/**
 * Works out from the route alone where the person is; no step is remembered elsewhere. 'HubCheck',
 * for example, gives chapter 1 and place 2 of 5, and goOn then pushes 'HubScan'.
 */
export function useStep() {
  const { entrypage, invitation, found } = (useRoute().params as LifeRoutes['LifeRegister']) ?? {};
  const { push } = useLifeNavigation();
  const { dispatch } = useNavigation();
  const names: readonly (readonly string[])[] = chapters.map(({ steps }) => steps);
  // A missing or unknown entrypage gives -1, which is raised to 0 here and again for the place, so
  // it ends at 'AccountBasic'.
  const chapter = Math.max(
    names.findIndex((steps) => steps.includes(entrypage ?? '')),
    0,
  );
  const steps = names[chapter] ?? [];
  const place = Math.max(steps.indexOf(entrypage ?? ''), 0);
  const goTo = (step: RegisterStep) => push('LifeRegister', { entrypage: step });
  return {
    name: steps[place] as RegisterStep,
    chapter: chapters[chapter]?.title ?? '',
    place,
    count: steps.length,
    invitation,
    found,
    goTo,
    /** Back then leads past this step. */
    turnInto: (step: RegisterStep, params?: LifeRoutes['LifeRegister']) =>
      dispatch(StackActions.replace('LifeRegister', { ...params, entrypage: step })),
    // Needs a following step in the same chapter, so the last one has to leave by another way, as
    // AccountVerify and HubLink do.
    goOn: () => goTo(steps[place + 1] as RegisterStep),
  };
}
