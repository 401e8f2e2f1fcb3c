/** What account screens tell in sheets, word for word: `showSheetFn(...messages.passwordIncorrect)`. */
import type { ComponentType } from 'react';

import { brand } from '../brand/brand';
import { IconEmail, IconInfo, IconLock, type LifeIconProps } from '../icons/life';
import type { SheetMessage } from '../widgets/messageSheet';

const icon = (Icon: ComponentType<LifeIconProps>) => <Icon style={{ width: 80, height: 80, color: 'white' }} />;
const smallIcon = (Icon: ComponentType<LifeIconProps>) => (
  <Icon style={{ width: 50, height: 50, marginTop: 20, color: 'white' }} />
);

const texts = {
  emailInvalid: ['warning', 'Invalid Email Account\n Please input a valid email.', icon(IconEmail)],
  passwordMissing: ['warning', 'Invalid Password\n Please input a password.', icon(IconLock)],
  installerCodeInvalid: ['warning', 'Invalid Installer Code\n Please conact support desk.', icon(IconEmail)],
  systemIdInvalid: ['warning', 'Invalid System Device ID\n Please conact support desk.', icon(IconEmail)],

  emailIncorrect: ['warning', 'Incorrect Email\n Please try to login again.', icon(IconEmail)],
  passwordIncorrect: ['warning', 'Incorrect Password\n Please try to login again.', icon(IconLock)],
  accountLocked: ['warning', 'Account Locked\n Please contact support desk for details.', icon(IconLock)],
  signInUnanswered: [
    'warning',
    'We are unable to login your account, please check your network connection.',
    icon(IconInfo),
  ],

  resetEmailSent: ['info', 'A reset email is on the way, please check your mailbox.', smallIcon(IconEmail)],
  verificationSent: [
    'info',
    'Verification link is sent to your email\n\nPlease follow the instructions in the email to verify your account.',
    smallIcon(IconEmail),
  ],
  signUpFailed: [
    'warning',
    `Unable to registe your account.\n\nPlease contact ${brand.brandName} support for assistance.`,
    smallIcon(IconInfo),
  ],
} satisfies Record<string, SheetMessage>;

export const messages: Readonly<Record<keyof typeof texts, SheetMessage>> = texts;

/** The cloud's own words for why it didn't take a registration. */
export const signUpRefused = (reason: string): SheetMessage => ['warning', reason, smallIcon(IconEmail)];
