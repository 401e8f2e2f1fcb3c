/** The list without the entry, or with it at the end where it hasn't been there. */
export const toggled = <Entry>(list: readonly Entry[], entry: Entry): readonly Entry[] =>
  list.includes(entry) ? list.filter((each) => each !== entry) : [...list, entry];
