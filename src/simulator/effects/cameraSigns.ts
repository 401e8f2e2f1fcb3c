/** What people at a camera hear and see of it. */
import { createStore } from 'zustand/vanilla';

type Sign = 'siren' | 'chime' | 'light';

/** What shows on a camera's picture, by camera key. */
export const cameraSigns = createStore<Readonly<Record<string, readonly Sign[]>>>(() => ({}));

export function setSign(camKey: string, sign: Sign, isOn: boolean): void {
  const others = (cameraSigns.getState()[camKey] ?? []).filter((each) => each !== sign);
  cameraSigns.setState({ [camKey]: isOn ? [...others, sign] : others });
}
