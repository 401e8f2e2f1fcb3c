/** The brand's logos. */
export const brandSvgs = {
  /** `d` takes the colour of where it stands, `extras` keep their own. */
  menuLogo: {
    vb: '0 0 138 70',
    d: 'M10 10h118v50h-118z',
    extras: [{ color: 'rgba(255,184,34,1)', d: 'M20 20h10v10h-10z' }],
  },
  tileLogo: { vb: '0 0 24 24', d: 'M2 2h20v20h-20z', d1: '' },
};
