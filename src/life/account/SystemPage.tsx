/*
 * Shows one hub by the `uid` from the route, in a form that depends on how the account stands to
 * it. A hub that isn't linked offers an invitation to answer or access to request; a linked one
 * shows its settings, HomeKit where it applies, and the people who share it. `useSharing` supplies
 * the state and most actions, while the outcome of an access request is told by native events that
 * open a notice.
 */
import { useRoute } from '@react-navigation/native';
import { Text, View } from 'react-native';

import { isInvitation } from '../../account/sharing';
import { useSharing } from '../../account/useSharing';
import { tell } from '../../control/infoMessage';
import { ask } from '../../control/questions';
import { endReminders } from '../../control/reminders';
import { getSiteList, loadCompRow, useNativeEvent } from '../../data';
import { FormPage, FormSection } from '../../frames/form/FormPage';
import { LineFrame, ValueText } from '../../frames/form/LineFrame';
import { ScreenFrame } from '../../frames/ScreenFrame';
import { IconHub, IconLoading } from '../../icons/life';
import { hub } from '../../protocol';
import { type LifeRoutes, useLifeNavigation, useOpenComponent } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { EmptyPage } from '../../widgets/EmptyPage';
import { PageButton } from '../../widgets/Touch';
import { AccountInfoCell } from './AccountInfoCell';

/** What came of asking the owner of a hub to be let in. */
const requestNotices = {
  onBridgeNeverConnectedServer: ['Request Access Failed', 'Device is offline. Please check its connectivity.'],
  onTakeBridgeOwnership: [
    'Request Access Successfully',
    'Lucky you! You become the owner of the bridge, please relogin to get update.',
  ],
  onWaitOwnerApproval: ['Request Access Pending', 'You request is waiting for the bridge owner to approve.'],
} as const;

/**
 * One listener for one event, with fixed words from the table. `SystemPage` calls it three times
 * in a row at its top, as hooks need the same order at every render.
 */
function useRequestNotice(event: keyof typeof requestNotices) {
  const [title, message] = requestNotices[event];
  useNativeEvent(event, () => void ask(title, ['OK'], { message }));
}

/** The status of an accessible system that HomeKit can use. */
const WITH_HOME_KIT = 2;

/** The cloud keeps the code, and tells it when it's asked. */
function HomeKitLines({ code, askHomeKitCode, startHomeKit }: { code: string } & ReturnType<typeof useSharing>) {
  // An empty code means it hasn't been told yet, so the line asks for it. Pairing is offered only
  // once the code is there to be typed in.
  if (!code) return <LineFrame title="HomeKit Code" says="Show" onPress={() => void askHomeKitCode()} />;
  return (
    <>
      <LineFrame title="HomeKit Code">
        <ValueText text={code} />
      </LineFrame>
      <LineFrame title="HomeKit Pair" says="Start" onPress={() => void startHomeKit()}>
        <ValueText text="Start" />
      </LineFrame>
    </>
  );
}

/** A hub of the account: who shares it, and the way to its settings. */
export function SystemPage() {
  const { styles, constants } = useLife();
  const { uid = '' } = useRoute().params as NonNullable<LifeRoutes['LifeAccount']>;
  const { push, goBack } = useLifeNavigation();
  const openComponent = useOpenComponent();
  const sharing = useSharing(uid);
  const { system, isMissing, isOwner, sharers, hasFailed, list, isBusy, act, requestAccess } = sharing;
  useRequestNotice('onBridgeNeverConnectedServer');
  useRequestNotice('onTakeBridgeOwnership');
  useRequestNotice('onWaitOwnerApproval');

  async function openSettings() {
    // The settings open from a row of the hub's own group. Without such a row there is nothing to
    // open, and the user gets a message instead.
    const row = await loadCompRow([uid, hub.group, '0', '']);
    if (row) openComponent(row, true);
    else tell('info|This hub can not be reached at the moment.');
  }
  async function actOn(sharer: NonNullable<typeof sharers>[number]) {
    const isGone = await act(sharer);
    // Acting on somebody else ends here, and so does an action that didn't succeed. The rest is
    // for users who have removed themselves.
    if (!isGone || !sharer.isMe) return;
    void endReminders([uid, hub.group]);
    // Awaited before going back, so the list of sites has been asked for anew by the time this
    // page closes.
    await getSiteList();
    goBack();
  }
  const answerInvitation = () =>
    push('LifeRegister', { entrypage: 'HubInvitation', invitation: [uid, system?.name ?? ''] });
  // This early return has to stay below all the hooks above, or their number would change between
  // renders.
  if (isMissing) {
    return (
      <ScreenFrame title={uid}>
        <EmptyPage icon={<IconHub />} text="This hub is not among your systems." />
      </ScreenFrame>
    );
  }
  // Also true while `system` is undefined, as undefined isn't 0. That's why both blocks below test
  // `system` too, and neither shows before it is known.
  const isLinked = system?.access !== 0;
  const isInvited = !!system && isInvitation(system);
  // With a name, the name is the title and the `uid` the subtitle; without one the `uid` moves up
  // and isn't repeated. A status of 2 reads "Online" and brings the HomeKit lines, any other
  // truthy status reads "Online" alone. Under "Shared with", a list that has been loaded stays
  // even if a later try fails; the retry line and the loading sign appear only while there is no
  // list.
  return (
    <FormPage title={system?.name || uid} subtitle={system?.name ? uid : undefined}>
      {system && (
        <LineFrame title="Status">
          <ValueText text={system.status ? 'Online' : 'Offline'} />
        </LineFrame>
      )}
      {system && !isLinked && (
        <>
          <Text style={[styles.value, { padding: constants.space.m, paddingBottom: 0 }]}>
            {isInvited
              ? 'The owner of this hub would like to share it with you.'
              : 'This hub is in your network, and not linked to your account.'}
          </Text>
          {isInvited ? (
            <PageButton title="Answer the Invitation" onPress={answerInvitation} />
          ) : (
            <PageButton title="Request Access" loading={isBusy} onPress={() => void requestAccess()} />
          )}
        </>
      )}
      {system && isLinked && (
        <>
          <LineFrame title="Hub Settings" onPress={() => void openSettings()} />
          {system.status === WITH_HOME_KIT && <HomeKitLines code={system.infoJson.HomeKitCode} {...sharing} />}
          <FormSection
            title="Shared with"
            {...(isOwner && {
              add: { label: 'Invite', onPress: () => push('LifeAccount', { entrypage: 'InviteUser', uid }) },
            })}
          >
            {!sharers && hasFailed && <LineFrame title="The cloud has not answered. Try again" onPress={list} />}
            {!sharers && !hasFailed && (
              <View role="status" aria-label="Loading" style={[styles.centred, { height: styles.listRow.height }]}>
                <IconLoading style={styles.icon} />
              </View>
            )}
            {sharers?.map((sharer) => (
              <AccountInfoCell
                key={`shareDeviceAccounts_${sharer.id}`}
                {...sharer}
                rings={sharer.action === 'buzz'}
                onPress={sharer.action && !isBusy ? () => void actOn(sharer) : undefined}
              />
            ))}
          </FormSection>
        </>
      )}
    </FormPage>
  );
}
