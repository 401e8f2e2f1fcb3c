import type { Clock } from './home';

interface Pending {
  due: number;
  /** Counts up. */
  turn: number;
  action: () => void;
  key?: string;
  /** Somebody waits for it. */
  awaited?: boolean;
}

const LONGEST_TIMEOUT = 2 ** 31 - 1;

/** Lets everybody who waits for what has just happened go on. */
async function settle(): Promise<void> {
  for (let turn = 0; turn < 20; turn++) await null;
}

export class MovableClock implements Clock {
  private ahead = 0;
  /** By due time; among equals the earlier one first. */
  private pending: Pending[] = [];
  private turns = 0;
  private timer: ReturnType<typeof setTimeout> | undefined;

  now = (): number => Date.now() + this.ahead;

  after = (ms: number, action: () => void, key?: string): (() => void) => {
    if (key) this.pending = this.pending.filter((other) => other.key !== key);
    return this.schedule(this.now() + ms, { action, key });
  };

  every = (ms: number, action: () => void, key?: string): (() => void) => {
    let stop = () => {};
    const next = () => {
      stop = this.after(
        ms,
        () => {
          next();
          action();
        },
        key,
      );
    };
    next();
    return () => stop();
  };

  awaits = (key: string): boolean => this.pending.some((entry) => entry.key === key);

  sleep = (ms: number): Promise<void> => this.until(this.now() + ms);

  until = (moment: number): Promise<void> =>
    new Promise((resolve) => this.schedule(moment, { action: resolve, awaited: true }));

  /** Moves time forward; what falls due on the way happens in its order. */
  async advance(ms: number): Promise<void> {
    const end = this.now() + ms;
    await settle();
    for (let next = this.pending[0]; next && next.due <= end; next = this.pending[0]) {
      this.ahead += Math.max(0, next.due - this.now());
      this.run();
      await settle();
    }
    this.ahead += Math.max(0, end - this.now());
    this.arm();
  }

  /** Drops what is still to come, and lets nobody wait for it. */
  stop(): void {
    const { pending } = this;
    this.pending = [];
    clearTimeout(this.timer);
    for (const { awaited, action } of pending) if (awaited) action();
  }

  private schedule(moment: number, what: Pick<Pending, 'action' | 'key' | 'awaited'>): () => void {
    const entry: Pending = { due: Math.max(this.now(), moment), turn: ++this.turns, ...what };
    const later = this.pending.findIndex((other) => other.due > entry.due);
    this.pending.splice(later < 0 ? this.pending.length : later, 0, entry);
    this.arm();
    return () => {
      this.pending = this.pending.filter((other) => other !== entry);
    };
  }

  private arm(): void {
    clearTimeout(this.timer);
    const [first] = this.pending;
    if (first)
      this.timer = setTimeout(() => this.run(), Math.min(Math.max(0, first.due - this.now()), LONGEST_TIMEOUT));
  }

  /** What a due action starts itself waits for the next turn, so that replies come before the events they cause. */
  private run(): void {
    const now = this.now();
    const turns = this.turns;
    const nextDue = () => this.pending.findIndex((entry) => entry.due <= now && entry.turn <= turns);
    for (let next = nextDue(); next >= 0; next = nextDue()) this.pending.splice(next, 1)[0]?.action();
    this.arm();
  }
}
