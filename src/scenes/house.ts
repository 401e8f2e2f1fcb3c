import { acSystem, keyOf, type Row } from '../protocol';
import type { SceneSettings } from '../protocol/texts/sceneRecord';
import { VirtualVRFCpuTyp } from '../protocol/words/acNames';

/** The components of a location, by their keys. */
export type House = ReadonlyMap<string, Row>;
export const houseOf = (rows: readonly Row[]): House => new Map(rows.map((row) => [keyOf(row), row]));

/** What is set, by the component's key. */
export type Settings = Readonly<Record<string, SceneSettings>>;

export const keyAt = (uid: string, group: string, idx: string | number): string => `${uid}_${group}_${idx}`;
export const addressIn = (key: string) => key.split('_') as [uid: string, group: string, idx: string];
export const isInGroup = (key: string, { group }: { group: string }): boolean => addressIn(key)[1] === group;

/** Whether a hub's AC system stands for the first of several fan-coil units. */
export const hasFanCoils = (uid: string, house: House): boolean =>
  acSystem.read(house.get(keyAt(uid, acSystem.group, 0))).cpuType === VirtualVRFCpuTyp;
