/** The brand's logos. `menuLogo.d` takes the colour of where it stands, `extras` keep their own. */

/** "halvio" in small letters; the dot of the i, a little house, is missing. */
const wordMark = [
  'M2 7a2 2 0 0 1 4 0v24.5a2 2 0 0 1-4 0z',
  'M2 26a7.5 7.5 0 0 1 15 0v5.5a2 2 0 0 1-4 0V26a3.5 3.5 0 0 0-7 0z',
  'M20 26a7.5 7.5 0 1 1 15 0a7.5 7.5 0 1 1-15 0zM24 26a3.5 3.5 0 1 0 7 0a3.5 3.5 0 1 0-7 0z',
  'M31 20.5a2 2 0 0 1 4 0v11a2 2 0 0 1-4 0z',
  'M38 7a2 2 0 0 1 4 0v24.5a2 2 0 0 1-4 0z',
  'M48.8 19.6L52.5 27l3.7-7.4a2 2 0 0 1 3.6 1.8l-5.5 11a2 2 0 0 1-3.6 0l-5.5-11a2 2 0 0 1 3.6-1.8z',
  'M63 20.5a2 2 0 0 1 4 0v11a2 2 0 0 1-4 0z',
  'M70 26a7.5 7.5 0 1 1 15 0a7.5 7.5 0 1 1-15 0zM74 26a3.5 3.5 0 1 0 7 0a3.5 3.5 0 1 0-7 0z',
].join('');

export const brandSvgs = {
  menuLogo: {
    vb: '0 0 87 39',
    d: wordMark,
    extras: [{ color: 'rgba(255,184,34,1)', d: 'M65 5.5l5 5h-2.5v5h-5v-5H60z' }],
  },
  /** A house with the brand's first letter cut out. */
  tileLogo: {
    vb: '0 0 24 24',
    d: 'M12 2L1 12h3v9h16v-9h3z',
    d1: 'M8.5 9h2v3.5c.6-.6 1.4-1 2.3-1 1.7 0 2.7 1.2 2.7 3V19h-2v-4.3c0-.8-.4-1.3-1.2-1.3s-1.8.6-1.8 1.6v4h-2z',
  },
};
