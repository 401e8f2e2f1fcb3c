/*
 * Ends the wizard with up to two reminders, shown one after the other under the same
 * congratulation. The page's number says at which reminder to begin, so that earlier ones are left
 * out, and local state walks through those that remain. The button moves on until the last
 * reminder, where it goes home instead.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';

import { StepBody, StepProgress } from '../../../frames/form/StepBody';
import { StepIcon } from '../../../frames/form/StepIcon';
import { MakersPicture } from '../../../frames/MakersPicture';
import { IconGift, IconHomeUser, IconTempSensor } from '../../../icons/life';
import { placeIn } from '../../../installer/wizard/pages';
import { goHome } from '../../../state/navigation';
import { useLife } from '../../../theme/LifeTheme';
import type { ReadyProps } from './props';

/** What is left to others, or for later. */
const words = [
  {
    picture: '/images/tempsensor.png',
    icon: IconTempSensor,
    title: "Don't forget to empower zone control by pairing temperature sensors.",
    text: 'Go to "MENU->Devices->Airconditioning->Temperature Sensor"',
  },
  {
    picture: '/images/lethomeownertoregister.png',
    icon: IconHomeUser,
    title: 'Hold off on registering with your account.',
    text: "Leave the customer welcome card to home owner. We encourage them to register when they're ready.",
  },
] as const;

/** The wizard's end: what the installer is to remember, and to leave to the owner of the home. */
export function LastWordPage({ page }: ReadyProps) {
  const { styles, constants } = useLife();
  // Counts within the reminders that are told, not within words. It is also the key of StepBody,
  // so each reminder gets a newly mounted body that keeps no state of the one before.
  const [place, setPlace] = useState(0);
  // A number of 0 tells both reminders, 1 only the one about registering.
  const told = words.slice(placeIn(page));
  const word = told[place];
  // Also holds when nothing is left to tell: the place 0 is not below -1, so the page offers Done
  // and shows no reminder.
  const isLast = place >= told.length - 1;
  return (
    <StepBody
      key={place}
      picture={<StepIcon icon={<IconGift />} />}
      title="Congratulations"
      text="Your system is now ready."
      next={isLast ? { title: 'Done', run: goHome } : { title: 'Next', run: () => setPlace(place + 1) }}
      back={place > 0 ? () => setPlace(place - 1) : undefined}
    >
      {word && (
        <>
          <MakersPicture
            key={word.picture}
            path={word.picture}
            style={{ width: '100%', height: 180 * constants.zoomfactor }}
            otherwise={<StepIcon icon={<word.icon />} />}
          />
          <Text style={[styles.strong, { textAlign: 'center', marginVertical: constants.space.m }]}>{word.title}</Text>
          <Text style={[styles.value, { textAlign: 'center' }]}>{word.text}</Text>
        </>
      )}
      {told.length > 1 && (
        <View style={{ marginTop: constants.space.l }}>
          <StepProgress place={place} count={told.length} />
        </View>
      )}
    </StepBody>
  );
}
