import type { Message } from '../control/infoMessage';
import { component, type Row } from '../protocol';
import { familyOfScene, nameInNeed, sceneFamilies } from './families';

const freeWords = [...new Set(Object.values(sceneFamilies).flatMap(({ freeName = [] }) => freeName)), 'Pr'];
const freeName = new RegExp(`^(${freeWords.join('|')}) \\d+$`, 'i');

/** Why a scene can't be called so; undefined when it can. */
export function nameProblem(name: string, what = 'scene'): Message | undefined {
  if (name === '') return `warning|Please input a ${what} name`;
  // With such a name the hub would take it for a free place, and the next scene would take that.
  return freeName.test(name) ? 'warning|Your hub calls its free places so. Please choose another name.' : undefined;
}

/** What a stored scene, or a new one, is to be called. One that nobody has touched stays, whatever it is. */
export function savedName(typed: string, stored?: Row): { name: string; problem?: Message } {
  const name = typed.trim();
  if (stored && name === component.read(stored).name) return { name };
  const problem = nameProblem(name, stored && familyOfScene(stored)?.freeName?.toLowerCase());
  const inNeed = problem && stored && nameInNeed(stored);
  return inNeed ? { name: inNeed } : { name, problem };
}
