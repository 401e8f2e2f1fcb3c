import { parseJson } from '../values/parse';
import type { Argument } from './arguments';
import { shapes } from './commands/appCommand';
import type { Row } from './family';
import { takerOf } from './outcome';

const HIDDEN = '•••';
const appShapes: Readonly<Record<string, readonly Argument[]>> = shapes;

/** The installer's code of a command that has several forms, and the password of the account. */
const secretPlaces: Readonly<Record<string, number>> = { manageTemp: 4, loginUserWithEmailpass: 3 };

/** Scenes and recipes name the account's mailbox by its posting key. */
const POSTING_KEY = /(_farreach_posts_)[^_"|]+/g;

function hidden(codec: Exclude<Argument, string>, text: string): string {
  if (codec.isSecret) return HIDDEN;
  const secrets = Object.entries(codec.members ?? {}).filter(([, member]) => member.isSecret);
  if (secrets.length === 0) return text;
  return JSON.stringify({
    ...(parseJson(text) as object),
    ...Object.fromEntries(secrets.map(([name]) => [name, HIDDEN])),
  });
}

/** The command as it may be shown and kept: secret arguments are blotted out. */
export function withoutSecrets(command: Row): string[] {
  const [name = '', target] = command;
  const isApps = target === 'X';
  const shape = isApps ? appShapes[name] : takerOf(command)?.commands[name]?.args;
  const shown = command.map((text) => text.replace(POSTING_KEY, `$1${HIDDEN}`));
  let place = isApps ? 2 : 5;
  for (const argument of shape ?? []) {
    const text = shown[place];
    if (typeof argument !== 'string' && text !== undefined) shown[place] = hidden(argument, text);
    place += typeof argument === 'string' ? 1 : (argument.spread?.size ?? 1);
  }
  const secretPlace = secretPlaces[name];
  if (secretPlace !== undefined && shown[secretPlace] !== undefined) shown[secretPlace] = HIDDEN;
  return shown;
}
