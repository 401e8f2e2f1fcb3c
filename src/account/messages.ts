/** What account screens tell in sheets, word for word: `showSheet(...messages.passwordIncorrect)`. */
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
  firstNameInvalid: ['warning', "Invalid First Name Input\n\nFirst name can't be empty or contain special characters."],
  lastNameInvalid: ['warning', "Invalid Last Name Input\n\nLast name can't be empty or contain special characters."],
  newEmailInvalid: ['warning', 'Invalid Email Input\n\nPlease check again.', 'email'],
  newPasswordShort: [
    'warning',
    'Invalid Password Input\n\nFor greater protection, password require at least 7 characters,numbers or special characters(! # % @ $).',
    'lock',
  ],
  newPasswordInvalid: ['warning', 'Invalid Password Input\n\nPlease check again.', 'lock'],
  termsUnanswered: ['warning', 'Oops!\n\n Having problem to connect server, please try again.'],
  notVerified: [
    'warning',
    'Your e-mail has not been verified yet.\n\nPlease follow the link in the e-mail that we have sent.',
    'email',
  ],
  signUpFailed: [
    'warning',
    `Unable to registe your account.\n\nPlease contact ${brand.brandName} support for assistance.`,
    'smallInfo',
  ],

  profileNotSaved: [
    'warning',
    'Your changes have not been saved.\n\nPlease check your internet connection and try again.',
    'user',
  ],
  deleteAccount: [
    'warning',
    'Delete Account\n\nAll your account data will be deleted and linked systems will be unlinked. Would you like to proceed?',
    'user',
    'Delete Account',
  ],
  installerCodeTaken: ['info', 'Apply Installer Code Successfully', 'installer'],
  installerCodeRefused: [
    'warning',
    `Invalid Installer Code\n\nPlease contact ${brand.brandName} for further info.`,
    'installer',
  ],

  scanStopped: [
    'warning',
    `Hub scanning has been stopped\n\nLink ${brand.brandName} hub to account process hasn't been completed.`,
    'hub',
  ],
  hubLinked: ['success', `Your ${brand.brandName} Hub has been linked succesfully to your account`, 'hub'],
  hubNotPlaced: [
    'warning',
    `Your ${brand.brandName} Hub is linked to your account, but doesn't belong to your location yet.\n\nPlease select it there.`,
    'hub',
  ],
  hubNotLinked: [
    'warning',
    `Your ${brand.brandName} Hub has not been linked.\n\nPlease check your internet connection and try again.`,
    'hub',
  ],
  unanswered: ['warning', 'That has not worked.\n\nPlease check your internet connection and try again.', 'info'],
} satisfies Record<string, SheetMessage>;

export const messages: Readonly<Record<keyof typeof texts, SheetMessage>> = texts;

/** The cloud's own words for why it didn't take a registration. */
export const signUpRefused = (reason: string): SheetMessage => ['warning', reason, 'smallEmail'];
