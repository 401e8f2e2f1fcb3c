/** Whoever opens the page about a new device has that device at hand. In a browser the page's address tells. */
const devices: readonly (readonly [page: RegExp, type: string])[] = [
  [/_Pair(?:CGPO|HeatTC|CoolTC)$/, 'CGPO'],
  [/_PairCACRB$/, 'CACRB'],
  [/_PairCACD$/, 'CACD'],
  [/_PairLight$/, 'CL5'],
  [/_Pair(?:CVFC|DoorStrike|Halvio)$/, 'CVFC'],
  [/_PairCRFL$/, 'switch'],
  [/_PairReed$/, 'reed'],
  [/_PairCT$/, 'power'],
  [/_PairBosmaVideoDoorbell$/, 'DBLBOSP'],
  [/_PairBosmaDoorbellBtn$/, '010402'],
  [/_PairGainsborough$/, 'lock'],
  [/_LinkSonos$/, 'speaker'],
];

export function deviceAtHand(): string | undefined {
  const { location } = globalThis as Partial<typeof globalThis>;
  return devices.find(([page]) => page.test(location?.pathname ?? ''))?.[1];
}
