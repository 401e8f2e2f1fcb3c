/** A home and its cloud account in place of the native library. */
import { steering } from './steering';

declare global {
  var simulatedHome: typeof steering;
}
globalThis.simulatedHome = steering;

export { takeInHand } from './atHand';
export { simulatedAnswer, simulatedLibrary } from './library';
export * as simulatedModules from './modules';
