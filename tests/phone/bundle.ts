/*
 * Says where the bundle of each system lies and makes bundles by running the Expo command line in
 * a process of its own, with an environment of its own.
 */
import { execFile } from 'node:child_process';
import { promisify } from 'node:util';

/**
 * Promisified, a run that fails rejects with an error that carries `stderr`, which the setup
 * prints.
 */
const run = promisify(execFile);

export const systems = ['android', 'ios'] as const;
export type System = (typeof systems)[number];

export const bundleOf = (system: System) => `dist/phone-tests/${system}.js`;

/** Bundles a file for release builds, as text. */
export const bundle = (system: System, entry: string, output: string, env?: Record<string, string>) =>
  run(
    process.execPath,
    [
      ...['--env-file=expo.env', 'node_modules/expo/bin/cli', 'export:embed', '--dev', 'false', '--minify', 'false'],
      ...['--platform', system, '--entry-file', entry, '--bundle-output', output],
    ],
    { env: { ...process.env, NODE_ENV: 'production', ...env } },
  );
