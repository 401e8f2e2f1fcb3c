import { forgetMessage } from '../control/infoMessage';
import { useDraft } from '../control/useDraft';
import { acSystem, keyOf, type Row } from '../protocol';
import type { SceneSettings } from '../protocol/texts/sceneRecord';
import { favourites } from './favourites';
import { isInGroup } from './house';
import { memberKind } from './memberKinds';
import { type SceneDraft, storedDraft } from './planScene';
import { type Known, sceneAt } from './readScene';
import { NEVER } from './slots';

const empty: SceneDraft = { name: '', settings: {}, others: [], schedule: NEVER, place: '' };

/** What the component does now: so a chosen one starts. */
function settingsNow(row: Row): SceneSettings {
  const { sleep, maxAir, ...settings } = memberKind(row)?.read(row) ?? {};
  return settings;
}

/**
 * A scene while it's edited. `args` names the stored one; without it a new one begins. `isAlone`: it's a favourite, and only
 * that.
 */
export function useSceneDraft(args: Row | undefined, known: Known | undefined, isAlone?: boolean) {
  const scene = known && args && sceneAt(known, keyOf(args));
  const stored = scene && known ? storedDraft(scene, known) : empty;
  const editor = useDraft(stored);
  const { draft, change } = editor;
  const favourite = isAlone ? favourites[scene?.[1] ?? ''] : undefined;
  /** Without settings the component leaves the scene. */
  const set = (key: string, settings?: SceneSettings) => {
    forgetMessage(); // it may have asked for this
    change(({ settings: before }) => {
      const { [key]: _, ...others } = before;
      if (!settings) return { settings: others };
      const chosen = known && favourite?.chosen?.(key, settings, known.house, stored.settings[key]);
      return { settings: { ...before, [key]: chosen ?? settings } };
    });
  };

  return {
    /** The stored scene; undefined for a new one, and for one that is gone. */
    scene,
    ...editor,
    /** The settings that its hubs have. */
    stored: stored.settings,
    set,
    /** Adds a component as it is now, or takes it out. No favourite switches the air off. */
    toggle(row: Row): void {
      const shown = isAlone && isInGroup(keyOf(row), acSystem) ? acSystem.write({ power: true }, row) : row;
      set(keyOf(row), draft.settings[keyOf(row)] ? undefined : settingsNow(shown));
    },
  };
}
