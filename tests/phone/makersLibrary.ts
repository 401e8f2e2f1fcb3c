import { simulatedLibrary } from '../../src/simulator';

/** The maker's library as a native module: it lives on while the app's own timers are stopped. */
export function makersLibrary(emit: (event: string, payload: string) => void) {
  simulatedHome.reset('family');
  const { on, ...methods } = simulatedLibrary;
  const told = new Set<string>();
  return {
    ...methods,
    addListener(event: string) {
      if (!told.has(event)) on(event, (payload) => emit(event, payload));
      told.add(event);
    },
    removeListeners() {},
  };
}
