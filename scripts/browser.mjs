// Makes sure that there is a Chromium for the browser tests: installs Debian's where that is possible, else says what to do.
import { spawnSync } from 'node:child_process';

const finds = (name) => spawnSync('which', [name]).status === 0;
const run = (...command) =>
  spawnSync(command[0], command.slice(1), { stdio: ['ignore', 'ignore', 'inherit'] }).status === 0;

const isThere = () => !!process.env.CHROMIUM || ['chromium', 'chromium-browser', 'google-chrome'].some(finds);

if (!isThere()) {
  const mayInstall = process.getuid?.() === 0 && finds('apt-get');
  if (mayInstall) run('apt-get', 'update') && run('apt-get', 'install', '-y', '--no-install-recommends', 'chromium');
  if (!isThere()) {
    console.error('No Chromium found: install it (Debian: apt-get install chromium) or name its path in CHROMIUM.');
    process.exitCode = 1;
  }
}
