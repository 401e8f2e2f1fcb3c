/** What people hold in their hands while they add it, by what the topic of the page ends in. */
const devices: Readonly<Record<string, string>> = {
  PairCGPO: 'CGPO',
  PairHeatTC: 'CGPO',
  PairCoolTC: 'CGPO',
  PairCACRB: 'CACRB',
  PairCACD: 'CACD',
  PairLight: 'CL5',
  PairCVFC: 'CVFC',
  PairDoorStrike: 'CVFC',
  PairHalvio: 'CVFC',
  PairCRFL: 'switch',
  PairReed: 'reed',
  PairCT: 'power',
  PairBosmaVideoDoorbell: 'DBLBOSP',
  PairBosmaDoorbellBtn: '010402',
  PairGainsborough: 'lock',
  LinkSonos: 'speaker',
};

let atHand: string | undefined;

/** Whoever opens the page about a new device has that device at hand, until the page closes. */
export function takeInHand(topic: string | undefined): void {
  atHand = devices[topic?.split('_')[1] ?? ''];
}

export const deviceAtHand = (): string | undefined => atHand;
