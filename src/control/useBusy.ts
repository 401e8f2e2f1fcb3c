import { useState } from 'react';

/** Whether something is under way, for buttons to show it: `const isTaken = await during(save())`. */
export function useBusy() {
  const [isBusy, setBusy] = useState(false);
  const during = <Result>(work: Promise<Result>): Promise<Result> => {
    setBusy(true);
    return work.finally(() => setBusy(false));
  };
  return [isBusy, during] as const;
}
