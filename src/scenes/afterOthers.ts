let others: Promise<unknown> = Promise.resolve();

/** Whatever is saved works out which slots are free: two at a time would take the same ones. */
export function afterOthers<Result>(job: () => Promise<Result>): Promise<Result> {
  const mine = others.then(job);
  others = mine.catch(() => {});
  return mine;
}
