/** Boards of a hub: "QMVT" is the Wi-Fi bridge, "Q418", "Q306" and "Q307" are AC controllers. */
export type Board = 'QMVT' | 'Q418' | 'Q306' | 'Q307' | 'QT8B';

/** The version of a board in a hub's firmware list ("QMVT 4.28 2f5,Q418 3.70 a1"): 4.28 is 4028. 0 without the board. */
export function getDevFwVer(firmwareList: string, board: Board): number {
  const entry = firmwareList.split(',').find((part) => part.startsWith(`${board} `));
  const [, major = '0', minor = '0'] = entry?.match(/^\S+ (\d+)\.(\d+)/) ?? [];
  return Number(major) * 1000 + Number(minor);
}
