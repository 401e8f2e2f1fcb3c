/*
 * Shows which Sonos speakers are linked and offers linking or removal. ConnectPage polls the
 * speaker rows and picks one of three views: a waiting or failure page while no rows have come,
 * NoSpeaker for an empty list, and Linked for the rest. NoSpeaker only leads on to the page for
 * adding speakers. Linked lists the rows and removes the whole system with one command, after a
 * question, and leaves the page once that has succeeded.
 */
import { Text } from 'react-native';

import { brand } from '../../brand/brand';
import { agreesToLose } from '../../control/questions';
import { sendOrTell } from '../../control/sendOrTell';
import { useBusy } from '../../control/useBusy';
import { componentKey, usePolledRows } from '../../data';
import { FormDelete, FormSection } from '../../frames/form/FormPage';
import { PageScroll } from '../../frames/PageScroll';
import { ScreenFrame } from '../../frames/ScreenFrame';
import { IconLoading, IconWarning } from '../../icons/life';
import { CategoryCell } from '../../looks/CategoryCell';
import { openLink } from '../../platform/links';
import { buildSettings } from '../../platform/settings';
import { appCommand, type Row } from '../../protocol';
import { useLifeNavigation } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { EmptyPage } from '../../widgets/EmptyPage';
import { PageButton } from '../../widgets/Touch';
import { TipNoSonosSpeaker, TipUseSpeaker } from '../../widgets/tips';

/** The speakers that are linked to the home, and the way to link them or to let them go. */
export function ConnectPage() {
  // rows is undefined until there is an answer, which is different from an empty list. Rows also
  // win over isSilent: once speakers are known they stay on the page, and silence matters only
  // while there are none to show.
  const { rows: speakers, isSilent } = usePolledRows(['SonosSpeakers']);
  const instead = isSilent ? (
    <EmptyPage icon={<IconWarning />} text="The speakers can't be asked at the moment." />
  ) : (
    <EmptyPage icon={<IconLoading />} text="Looking for speakers…" />
  );
  return (
    <ScreenFrame title="Connect" subtitle="SONOS Speakers">
      {speakers ? speakers.length > 0 ? <Linked speakers={speakers} /> : <NoSpeaker /> : instead}
    </ScreenFrame>
  );
}

function NoSpeaker() {
  const { push } = useLifeNavigation();
  return (
    <PageScroll>
      <TipNoSonosSpeaker />
      <PageButton title="Link Speakers" onPress={() => push('LifeAdd', { topic: 'SPEAKER_LinkSonos' })} />
    </PageScroll>
  );
}

function Linked({ speakers }: { speakers: readonly Row[] }) {
  const { styles, constants } = useLife();
  const { goBack } = useLifeNavigation();
  const [isGoing, during] = useBusy();
  // Each row counts as one zone. Linked is drawn only for a list that isn't empty, so the singular
  // stands for exactly one.
  const zones = speakers.length > 1 ? `${speakers.length} Zones` : '1 Zone';

  // Asks first and returns without sending anything if the answer is no. The question concerns the
  // system as a whole, not a single speaker, so there is one command for all rows.
  const remove = async () => {
    const question = `Are you sure you want to remove Sonos system from ${brand.brandName}?`;
    if (!(await agreesToLose('Remove Sonos', question))) return;
    // The command carries the first field of the last speaker's row, or an empty text if there is
    // none. during keeps isGoing up for the delete button while the command is on its way. Only a
    // truthy result goes back; after a failure the page stays, so the removal can be tried again.
    if (await during(sendOrTell(appCommand('removeSonos', speakers.at(-1)?.[0] ?? '')))) goBack();
  };
  return (
    <PageScroll>
      <Text style={[styles.text, { padding: constants.space.m }]}>
        {`A Sonos System with:\n •  ${zones}\n has been connected.`}
      </Text>
      <FormSection title="Speakers">
        {speakers.map((row) => (
          <CategoryCell key={componentKey(row)} args={row} isGrouped />
        ))}
      </FormSection>
      {buildSettings.speakerAccountURL !== '' && (
        <>
          <TipUseSpeaker />
          <PageButton title="Link Account" onPress={() => void openLink(buildSettings.speakerAccountURL)} />
        </>
      )}
      <FormDelete title="Remove Sonos" isGoing={isGoing} onPress={() => void remove()} />
    </PageScroll>
  );
}
