/** One screen's copy of the account, and how news change it. */
import { accessibleSystem, defaultUser, type Row } from '../protocol';
import { isInstallerCode } from '../state/app';

export type User = ReturnType<typeof defaultUser.read>;

interface HeldAccount {
  /** The record that the native side keeps, with what the user has typed since. */
  record: Row;
  /** Systems that the account may reach, or that were found on the local network. Undefined until they have been read. */
  accessibleSystems?: readonly Row[];
  isInstaller: boolean;
}

export const nobody: HeldAccount = { record: defaultUser.write({}), isInstaller: false };

const AS_INSTALLER = 2;

/** A new installer code decides alone who is an installer … */
function withRow(held: HeldAccount, record: Row): HeldAccount {
  const { installerCode } = defaultUser.read(record);
  const isSame = installerCode === defaultUser.read(held.record).installerCode;
  const isInstaller = isSame ? held.isInstaller : installerCode.length === 6 && isInstallerCode(installerCode);
  return { ...held, record, isInstaller };
}

/** … and systems that are reached as an installer make one too. */
export const withSystems = (held: HeldAccount, accessibleSystems: readonly Row[]): HeldAccount => ({
  ...held,
  accessibleSystems,
  isInstaller: held.isInstaller || accessibleSystems.some((row) => accessibleSystem.read(row).access === AS_INSTALLER),
});

export const withChange = (held: HeldAccount, change: Partial<User>): HeldAccount =>
  withRow(held, defaultUser.write(change, held.record));

/** Takes over the record of the native side. What it doesn't tell stays; without a first name it tells nothing of the person. */
export function withRecord(held: HeldAccount, text: string): HeldAccount {
  const told = text.split('|');
  const { firstName } = defaultUser.at;
  const length = told[firstName] ? told.length : firstName;
  return withRow(
    held,
    held.record.map((kept, index) => (index < length ? (told[index] ?? kept) : kept)),
  );
}
