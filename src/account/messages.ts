/** What account screens tell in sheets, word for word: `showSheetFn(...messages.passwordIncorrect)`. */
import { brand } from '../brand/brand';
import type { SheetMessage } from '../control/sheetMessages';

const texts = {
  emailInvalid: ['warning', 'Invalid Email Account\n Please input a valid email.', 'email'],
  passwordMissing: ['warning', 'Invalid Password\n Please input a password.', 'lock'],
  installerCodeInvalid: ['warning', 'Invalid Installer Code\n Please conact support desk.', 'email'],
  systemIdInvalid: ['warning', 'Invalid System Device ID\n Please conact support desk.', 'email'],

  emailIncorrect: ['warning', 'Incorrect Email\n Please try to login again.', 'email'],
  passwordIncorrect: ['warning', 'Incorrect Password\n Please try to login again.', 'lock'],
  accountLocked: ['warning', 'Account Locked\n Please contact support desk for details.', 'lock'],
  signInUnanswered: ['warning', 'We are unable to login your account, please check your network connection.', 'info'],

  resetEmailSent: ['info', 'A reset email is on the way, please check your mailbox.', 'smallEmail'],
  verificationSent: [
    'info',
    'Verification link is sent to your email\n\nPlease follow the instructions in the email to verify your account.',
    'smallEmail',
  ],
  signUpFailed: [
    'warning',
    `Unable to registe your account.\n\nPlease contact ${brand.brandName} support for assistance.`,
    'smallInfo',
  ],
} satisfies Record<string, SheetMessage>;

export const messages: Readonly<Record<keyof typeof texts, SheetMessage>> = texts;

/** The cloud's own words for why it didn't take a registration. */
export const signUpRefused = (reason: string): SheetMessage => ['warning', reason, 'smallEmail'];
