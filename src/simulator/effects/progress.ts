import type { Home } from '../home';

const STEP = 400;

/** Reports a file's way in tenths, then that it has arrived. */
export function reportProgress(home: Home, event: string, key: string, done: () => string): void {
  let percent = 0;
  const stop = home.clock.every(
    STEP,
    () => {
      percent += 10;
      if (percent <= 100) return home.emit(event, `|${percent}|`);
      stop();
      home.emit(event, `|101|${done()}`);
    },
    key,
  );
}
