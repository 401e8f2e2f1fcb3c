import { keyOf, type Row } from '../family';

/** Commands for the logs that installers leave with the maker. */
export const manageTemp = {
  uploadInstallerLogs: () => ['manageTemp', 'X', 'UploadInstLog'],
  /** The code is secret. */
  addInstallerLog: (component: Row, installerCode: string, lines: readonly string[]) => [
    'manageTemp',
    'X',
    'AddInstallerLog',
    keyOf(component),
    installerCode,
    lines.join('$'),
  ],
};
