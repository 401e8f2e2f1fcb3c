/** What a button or sensor of a wall switch works on: `But1Sys`, `OccSys` … All devices of a hub can be switched together. */
export const targetKinds = { nothing: 0, group: 1, acSystem: 2, zone: 3, allOff: 4, allOn: 5 } as const;
