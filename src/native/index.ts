/** The way to the native library. Where it is missing (a browser, a plain phone build), a simulated home answers. */
import type { Call, Row } from '../protocol';
import { type EventName, type EventValue, readEvent } from '../protocol/events';
import { simulatedLibrary } from '../simulator';
import { type HomeLibrary, nativeLibrary } from './library';
import { nativeModule } from './modules';

const makers = nativeModule('LibHalvio');
export const library: HomeLibrary = makers ? nativeLibrary(makers) : simulatedLibrary;

/** Milliseconds after which nobody will answer any more. */
const ORDER = 30_000;
const QUESTION = 7000;
/** How long a hub may take that answers once it has found something, or has stopped looking for it. */
const SEARCH = 120_000;
const searches: ReadonlySet<string | undefined> = new Set(['pair', 'rfpair', 'csrf2pair']);

/** What the call answers, or `otherwise` once the time is up. */
const within = <T>(ms: number, call: Promise<T>, otherwise: T): Promise<T> =>
  new Promise((resolve, reject) => {
    const timer = setTimeout(() => resolve(otherwise), ms);
    void call.then(resolve, reject).finally(() => clearTimeout(timer));
  });

/** Sends a command. Without an answer it counts as refused. */
export const sendCommand = (command: Call): Promise<string> =>
  within(searches.has(command[0]) ? SEARCH : ORDER, library.sendCommand(command), 'ERR');
/** For commands that only find out whether a hub answers; "" when it doesn't. */
export const sendProbe = (command: Call): Promise<string> => within(QUESTION, library.sendCommand(command), '');
export const loadDevices = (query: Call): Promise<Row[] | undefined> =>
  within<Row[] | undefined>(QUESTION, library.loadDevices(query), undefined);
export const refreshDevices = (request: Call): Promise<void> =>
  within(QUESTION, library.refreshDevices(request), undefined);
/** Runs `listener` with what each of these events tells, until the result is called. */
export const onNativeEvent = <N extends EventName>(name: N, listener: (value: EventValue<N>) => unknown) =>
  library.on(name, (text) => void listener(readEvent(name, text)));

/** The page about a new device is open: where the simulated home answers, that device is what it finds. */
export { takeInHand } from '../simulator';
