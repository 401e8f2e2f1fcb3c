/** From a name to an account whose e-mail is known to be right. */

import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Text, type TextInput, View } from 'react-native';
import { messages } from '../../../account/messages';
import {
  forgetRegistration,
  isBegun,
  problemIn,
  tellRegistration,
  useRegistration,
} from '../../../account/registration';
import { useDefaultUser } from '../../../account/useDefaultUser';
import { useTerms } from '../../../account/useTerms';
import { useTypedAddress } from '../../../account/useTypedAddress';
import { useVerification } from '../../../account/useVerification';
import { brand } from '../../../brand/brand';
import { showSheet } from '../../../control/sheetMessages';
import { useBusy } from '../../../control/useBusy';
import { IconEmail, IconEye, IconHomeUser, IconInstaller } from '../../../icons/life';
import { askBeforeReload } from '../../../platform/reload';
import { useApp } from '../../../state/app';
import { typeEmail } from '../../../state/events';
import { goHome, resetTo } from '../../../state/navigation';
import { useLife } from '../../../theme/LifeTheme';
import { FormTextInput } from '../../../widgets/FormTextInput';
import { RichCheckbox } from '../../../widgets/RichCheckbox';
import { Touch } from '../../../widgets/Touch';
import { AddressField } from '../AddressField';
import { TermsText } from '../TermsText';
import { StepPage } from './StepPage';
import { StepPicture } from './StepPicture';
import { useStep } from './steps';

/**
 * Asks for the name, the e-mail and the password. What is typed goes straight into the shared
 * registration, where AccountInfo and AccountTerms read it later; only the problem found last is
 * kept here.
 */
export function AccountBasic() {
  const { styles } = useLife();
  const { goOn } = useStep();
  const person = useRegistration();
  const [problem, setProblem] = useState<ReturnType<typeof problemIn>>();
  const lastName = useRef<TextInput>(null);
  const email = useRef<TextInput>(null);
  const password = useRef<TextInput>(null);
  // The later steps lie over this one: it goes when somebody has registered, or has given up.
  useEffect(() => forgetRegistration, []);
  // The effect depends on this boolean and not on the person, so it doesn't run again with each
  // letter. What askBeforeReload returns becomes the cleanup, which runs when the boolean changes
  // or the page goes.
  const mayBeLost = isBegun(person);
  useEffect(() => (mayBeLost ? askBeforeReload() : undefined), [mayBeLost]);

  // Runs for the button and for a submit in the password field. One problem at a time is told, as
  // a sheet and at its field; without one, the old mark is cleared and the next step opens.
  function check() {
    const found = problemIn(person);
    setProblem(found);
    if (found) void showSheet(...found.message);
    else goOn();
  }
  // The props that tie an input to the registration entry of the same name. A sheet's text can
  // have several lines, and the field takes just the first: of "Too short.\n\nAdd more." it would
  // show "Too short."
  const field = (name: NonNullable<typeof problem>['field']) => ({
    defaultvalue: person[name],
    problem: problem?.field === name ? problem.message[1].split('\n')[0] : undefined,
    // Typing in one field also clears a problem of another, which then stays unmarked until the
    // next check.
    onChangeText(text: string) {
      tellRegistration({ [name]: text });
      setProblem(undefined);
    },
  });
  return (
    <StepPage
      title="Account Information"
      text="Complete the following information to register your account"
      next={{ title: 'Continue', run: check }}
    >
      <FormTextInput
        inputType="name"
        inputtitle="First Name"
        maxlength={127}
        autocomplete="given-name"
        nextref={lastName}
        {...field('firstName')}
      />
      <FormTextInput
        inputType="name"
        inputtitle="Last Name"
        maxlength={127}
        autocomplete="family-name"
        inputref={lastName}
        nextref={email}
        {...field('lastName')}
      />
      <FormTextInput
        inputType="email"
        inputtitle="Username"
        placeholder="e.g. kim@example.org"
        autocomplete="username"
        inputref={email}
        nextref={password}
        {...field('email')}
      />
      <FormTextInput
        inputType="password"
        inputtitle="Password"
        autocomplete="new-password"
        inputref={password}
        onSubmit={check}
        rightIcon={<IconEye style={styles.icon} />}
        {...field('password')}
      />
      <Text style={styles.note}>At least 7 characters, with a number or one of ! # % @ $ among them.</Text>
    </StepPage>
  );
}

/**
 * The text serves as key and, with its line break turned into a space, as the spoken label. The
 * replacement catches one break, so a text should have no more.
 */
const types = [
  { isInstaller: false, text: 'Yes, I’m\na Home User', Icon: IconHomeUser },
  { isInstaller: true, text: 'No, I’m\na Certified Installer', Icon: IconInstaller },
];

/**
 * There is no button to continue: pressing a card is both the answer and the way on.
 */
export function AccountType() {
  const { styles, constants } = useLife();
  const { goOn } = useStep();
  const { m, l } = constants.space;
  return (
    <StepPage
      title="Are you a Home User?"
      text="Certified Installer has completed an online course and received a installer code."
    >
      <View style={{ flexDirection: 'row', gap: m }}>
        {types.map(({ isInstaller, text, Icon }) => (
          <Touch
            key={text}
            label={text.replace('\n', ' ')}
            onPress={() => {
              // hasCode is set for home users too, where it has no effect, as it counts only
              // together with isInstaller. Whoever comes back and chooses the installer again is
              // asked for the code anew, even after saying there was none.
              tellRegistration({ isInstaller, hasCode: true });
              goOn();
            }}
            style={[
              styles.raised,
              styles.fill,
              { alignItems: 'center', paddingVertical: l, paddingHorizontal: m, gap: m },
            ]}
          >
            <Icon style={{ ...styles.main_centericon, color: constants.activeInkColor }} />
            <Text style={[styles.strong, { textAlign: 'center' }]}>{text}</Text>
          </Touch>
        ))}
      </View>
    </StepPage>
  );
}

/** The six digits that installers work with come later: this is the one of their course. */
const LONGEST_CODE = 20;

/**
 * Each row holds the name in the registration, the kind of input, the title and perhaps a
 * placeholder. Of these, AccountInfo insists only on company and phone.
 */
const company = [
  ['company', 'company', 'Company', `e.g. ${brand.brandName}`],
  ['phone', 'phone', 'Phone'],
  ['purchasedFrom', 'purchasedfrom', 'Purchased From'],
  ['supportPhone', 'phone', 'Support Phone'],
  ['supportEmail', 'email', 'Support Email'],
] as const;

/**
 * Two flags make three forms. A home user sees the address alone, an installer with a code sees
 * the code alone, and an installer without one sees the company fields and the address. Pressing
 * "Haven't got a code?" changes the registration, and so the form, without leaving the page.
 */
export function AccountInfo() {
  const { styles, constants } = useLife();
  const { goOn } = useStep();
  const person = useRegistration();
  // Shared by the address field and the way on, so that the check before leaving concerns the very
  // address being typed.
  const typed = useTypedAddress(tellRegistration);
  const { isInstaller, hasCode } = person;
  const knowsCode = isInstaller && hasCode;
  // For a home user the list is empty, and every() is true for an empty list, so Continue is on
  // from the start. An installer without a code who gives a company but only spaces as the phone
  // is held back, because the texts are trimmed before they are compared.
  const needed = knowsCode ? [person.installerCode] : isInstaller ? [person.company, person.phone] : [];
  const isComplete = needed.every((text) => text.trim() !== '');
  // The inputs call this directly on submit, past the button and its isOff, so completeness has to
  // be tested here as well. It comes first: as long as something is missing, nobody is asked to
  // confirm an address.
  const goOnFromAddress = async () => {
    if (isComplete && (await typed.isSettled('Confirm Address'))) goOn();
  };
  return (
    <StepPage
      title={`${isInstaller ? 'Certified Installer' : 'User'} Information`}
      text={isInstaller ? 'Please provide the following information.' : 'Please tell us where your home is.'}
      next={{ title: 'Continue', run: goOnFromAddress, isOff: !isComplete }}
    >
      {knowsCode && (
        <>
          <FormTextInput
            inputType="installercode"
            inputtitle="Installer Code"
            placeholder="e.g. W1234567890"
            maxlength={LONGEST_CODE}
            defaultvalue={person.installerCode}
            onChangeText={(installerCode) => tellRegistration({ installerCode })}
            onSubmit={() => void goOnFromAddress()}
          />
          <Touch
            label="Haven't got a code?"
            onPress={() => tellRegistration({ hasCode: false, installerCode: '' })}
            style={{ alignSelf: 'flex-end', justifyContent: 'center', minHeight: constants.touch }}
          >
            <Text style={[styles.text, { color: constants.activeInkColor }]}>Haven't got a code? </Text>
          </Touch>
        </>
      )}
      {isInstaller &&
        !hasCode &&
        company.map(([name, kind, title, placeholder]) => (
          <FormTextInput
            key={name}
            inputType={kind}
            inputtitle={title}
            placeholder={placeholder}
            defaultvalue={person[name]}
            onChangeText={(text) => tellRegistration({ [name]: text })}
          />
        ))}
      {!knowsCode && <AddressField place={person} typed={typed} onSubmit={() => void goOnFromAddress()} />}
    </StepPage>
  );
}

/** The last step before there is an account. */
export function AccountTerms() {
  // Reads what the earlier steps have gathered and turns it into an account. Register stays off
  // until the terms have loaded and the box is ticked; the box itself appears only along with the
  // text.
  const person = useRegistration();
  const { registerUser, registerInstaller } = useDefaultUser(showSheet);
  const [isAccepted, setAccepted] = useState(false);
  const [isBusy, during] = useBusy();
  const terms = useTerms();

  // The flag isInstaller picks which of the two registrations is sent. If the result is falsy, the
  // page stays as it is, and Register can be pressed again.
  async function register() {
    if (!(await during(person.isInstaller ? registerInstaller(person) : registerUser(person)))) return;
    // Keeps the address for AccountVerify, which names it as long as the user has no e-mail
    // loaded.
    typeEmail(person.email);
    // A reset rather than a push: the forms are gone from the history, so back can't lead to
    // registering a second time.
    resetTo({ name: 'LifeRegister', params: { entrypage: 'AccountVerify' } });
  }
  return (
    <StepPage
      title="Terms and Privacy"
      next={{ title: 'Register', run: register, isOff: !isAccepted || !terms.text }}
      waitsFor={isBusy ? 'Creating your account …' : undefined}
    >
      <TermsText {...terms} />
      {!!terms.text && (
        <View style={{ alignItems: 'flex-start', padding: 10, marginTop: 10 }}>
          <RichCheckbox
            title="I have read and accept the terms"
            value={isAccepted}
            onChange={() => setAccepted(!isAccepted)}
          />
        </View>
      )}
    </StepPage>
  );
}

/**
 * In milliseconds: for ten seconds after the page opens, the button to log in by hand is shown as
 * busy.
 */
const SIGN_IN_LASTS = 10_000;

/** Goes on by itself once the link in the e-mail was followed. */
export function AccountVerify() {
  // Waits for the link in the e-mail to be followed. While nobody is signed in yet, the page
  // offers only the log-in; afterwards it offers the check, another e-mail and logging out.
  const { user, isSignedIn, loadDefaultUser, resendVerificationEmail, logout } = useDefaultUser(showSheet);
  const typedEmail = useApp((app) => app.typedEmail);
  const { isChecking, check } = useVerification();
  // A new account is being signed in.
  const [isOverdue, setOverdue] = useState(false);
  // Runs once for the page and is cleared when it goes. A sign-in doesn't stop it, which does no
  // harm: isOverdue is looked at only while nobody is signed in.
  useEffect(() => {
    const timer = setTimeout(() => setOverdue(true), SIGN_IN_LASTS);
    return () => clearTimeout(timer);
  }, []);
  // An effect event sees the latest loadDefaultUser without being a dependency. So the account is
  // loaded when the page opens and again when isSignedIn changes, but not with every render.
  const begin = useEffectEvent(() => void loadDefaultUser());
  // biome-ignore lint/correctness/useExhaustiveDependencies: signing in brings the account
  useEffect(() => begin(), [isSignedIn]);

  // Only a failure is told here.
  const resend = async () => {
    if (!(await resendVerificationEmail())) void showSheet(...messages.unanswered);
  };
  // With || an empty e-mail is passed over like a missing one, so the typed address shows until
  // the account is there.
  const email = user.email || typedEmail || 'your address';
  const next = isSignedIn
    ? { title: 'I have verified my e-mail', run: check, isBusy: isChecking }
    : { title: 'Log in', run: goHome, isBusy: !isOverdue };
  return (
    <StepPage
      title="Check your mailbox"
      text={`We have sent an e-mail to ${email}. Please follow the link in it to verify your account.`}
      picture={<StepPicture icons={[IconEmail]} />}
      next={next}
      others={
        isSignedIn
          ? [
              { title: 'Send the e-mail again', run: resend },
              { title: 'Log Out', run: logout },
            ]
          : []
      }
    />
  );
}
