import { life, load, sameRows, useIntervalWhileShown, usePolled } from '../data';
import type { Query, Row } from '../protocol';

interface Answer {
  /** Undefined until there is one. */
  rows?: readonly Row[];
  /** Nobody answers, and nobody has. */
  isSilent: boolean;
}

/** Speakers, tracks or lamps, read again and again while they are shown. `read` asks at once. */
export function useMusicList(query: Query): Answer & { read: () => Promise<void> } {
  const [answer, setAnswer] = usePolled<Answer>({ isSilent: false });
  const read = async () => {
    const rows = await load(query);
    setAnswer((held) => {
      if (!rows) return held.rows || held.isSilent ? held : { isSilent: true };
      return held.rows && sameRows(held.rows, rows) ? held : { rows, isSilent: false };
    });
  };
  useIntervalWhileShown(read, life.updtMilliSecs, query.join());
  return { ...answer, read };
}
